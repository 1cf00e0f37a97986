import { httpPost } from '../http';
import { confirm } from './confirm';
import { copyUrlAndOpen } from './copyUrlAndOpen';
import { showToast } from './overlay';

export interface ExportTexts {
  question?: string;
  /** What the toast calls the file. */
  file?: string;
  /** As a rule an export that failed says nothing. */
  showsRefusal?: boolean;
}

/** Has the server write a report, and offers to open it in the browser, on whatever screen the user is by then. */
export const exportPdfFile = (
  kind: string,
  body: object,
  { question = '您确定要导出PDF文件吗？', file = 'PDF', showsRefusal = false }: ExportTexts = {},
) =>
  confirm(question, () =>
    httpPost<string>(`/biz/generate/pdf/${kind}`, body, ({ code, message, data: url }) => {
      if (code === 200 && url) copyUrlAndOpen(url, { names: [`导出的${file}访问路径`, '导出地址'], end: ' ?' });
      else if (showsRefusal) showToast(message);
    }),
  );
