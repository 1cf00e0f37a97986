/*
 * Builds the web page of a course document, found by the code in the query: its name as the title,
 * then course, author and creation time. An unknown or missing code gives undefined instead of an
 * error.
 */
import { accounts } from '../account/tables';
import { same } from '../core/call';
import type { Db } from '../core/db';
import { factLines, webPage } from '../core/webPage';
import { courses, documents } from './tables';

export function documentPage(db: Db, query: URLSearchParams) {
  const code = query.get('documentCode');
  const document = db.rows(documents).find(({ documentCode }) => same(documentCode, code));
  if (!document) return undefined;
  const about = factLines([
    ['课程', db.find(courses, document.courseId)?.courseName],
    ['创建人', db.find(accounts, document.userId)?.userName],
    ['创建时间', document.gmtCreated],
  ]);
  return webPage(document.documentName, about);
}
