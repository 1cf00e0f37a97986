/*
 * Draws one document as a card with a button that opens its file; the creator's line appears only
 * when the caller asks for it.
 */
import { Card, copyUrlAndOpen, Line, RowButton, showToast } from '../../common';
import type { DocumentDTO } from './records';

interface Props {
  document: DocumentDTO;
  /** Whether the documents of several people stand together. */
  hasCreator?: boolean;
}

/**
 * A missing or empty path leads to a toast in place of an attempt to open nothing.
 */
const openFile = ({ documentAccessPath: url }: DocumentDTO) =>
  url ? copyUrlAndOpen(url) : showToast('该文档还没有文件');

export const DocumentCard = ({ document, hasCreator }: Props) => (
  <Card buttons={<RowButton text="查看" look="detail" onPress={() => openFile(document)} />}>
    <Line label="文档名称" value={document.documentName} />
    <Line label="课程名称" value={document.courseName} />
    <Line label="所属职级" value={document.courseLevelName} />
    {hasCreator && <Line label="创建人" value={document.userName} />}
    <Line label="创建时间" value={document.gmtCreated} />
  </Card>
);
