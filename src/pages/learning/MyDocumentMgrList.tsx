/*
 * Lists the signed-in user's own documents by course level, on cards without a creator line.
 */
import { constants } from '../../common';
import { CourseLevelListBase } from './CourseLevelListBase';
import { DocumentCard } from './DocumentCard';
import type { DocumentDTO } from './records';

export class MyDocumentMgrList extends CourseLevelListBase<DocumentDTO> {
  override title = '我的文档';
  override idKey = 'documentId' as const;
  override path = '/biz/document';

  override requestFilters() {
    // The user's id comes after the filters, so none of them can replace it.
    return { ...this.state.filters, userId: constants.loginUser?.userId };
  }

  override renderRow(document: DocumentDTO) {
    return <DocumentCard document={document} />;
  }
}
