/*
 * Builds small HTML pages from a title and a body. The title and the fact lines are escaped here,
 * but the body goes in as it stands, so callers must escape what they put there.
 */
import { isEmpty } from './call';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/**
 * A single pass, so ampersands that it brings in aren't escaped again.
 */
export const escape = (value: unknown) => String(value ?? '').replace(/[&<>"']/g, (sign) => escapes[sign]);

/** What a page tells of a record; a line without a value is left out. */
type Lines = [label: string, value: unknown][];

export const factLines = (lines: Lines) =>
  lines
    .filter(([, value]) => !isEmpty(value))
    .map(([label, value]) => `<p>${escape(label)}：${escape(value)}</p>`)
    .join('\n');

export const webPage = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escape(title)}</title>
<link rel="stylesheet" href="/html/page.css">
<h1>${escape(title)}</h1>
${body}
</html>`;
