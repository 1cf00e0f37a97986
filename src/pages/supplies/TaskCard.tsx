import type { ReactNode } from 'react';
import { Card, Line } from '../../common';
import type { Filed } from './records';

interface Props {
  document: Filed;
  buttons: ReactNode;
  /** The lines above the remark. */
  head: ReactNode;
  /** The lines of those who carry and get the goods. */
  children?: ReactNode;
}

/** A storage document that the user audits. */
export const TaskCard = ({ document, buttons, head, children }: Props) => (
  <Card buttons={buttons}>
    {head}
    <Line label="单据备注" value={document.receiptRemark} empty="暂无信息" />
    <Line label="经办人" value={document.operator} />
    {children}
    <Line label="记账人" value={document.bookKeeper} empty="暂无" />
    <Line label="记账日期" value={document.bookKeepingDate} />
    <Line label="提交时间" value={document.gmtModified || document.gmtCreated} />
  </Card>
);
