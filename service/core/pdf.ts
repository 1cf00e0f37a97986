import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { buffer } from 'node:stream/consumers';
import type PDFDocument from 'pdfkit';
import { isEmpty, type Body, type Call, type Route } from './call';
import { ensureWhole } from './png';
import { timeText } from './time';

/** What stands below each heading: a key of the rows, or what to make of a row. */
type Columns<Row> = Record<string, (keyof Row & string) | ((row: Row) => unknown)>;

interface Grid {
  head: string[];
  rows: string[][];
}

interface Photo {
  photo: Buffer;
}

type Part = string | Grid | Photo;

const textOf = (value: unknown) => (isEmpty(value) ? '无' : String(value));

/** The font lacks the small figures of Al₂O₃ and 10⁻⁶. */
const printable = (text: string) =>
  text
    .replace(/[₀-₎]/g, (sign) => sign.normalize('NFKC'))
    .replace(/[¹²³]*[⁰⁴-ⁿ][¹²³⁰⁴-ⁿ]*/g, (power) => `^${power.normalize('NFKC')}`);

/** What a PDF tells of one record, a line for each label. */
export const facts = (values: Body) =>
  Object.entries(values)
    .map(([label, value]) => `${label}：${textOf(value)}`)
    .join('\n');

/** Rows under their headings, which every page repeats. */
export const table = <Row>(rows: Row[] | null | undefined, columns: Columns<Row>): Grid => ({
  head: Object.keys(columns),
  rows: (rows ?? []).map((row) =>
    Object.values(columns).map((cell) => textOf(typeof cell === 'string' ? row[cell] : cell(row))),
  ),
});

/** Answers an export with the address of a PDF that holds these texts, tables and photos. */
export const pdf =
  (title: string | ((body: Body) => string), contentOf: (call: Call) => Part[]): Route =>
  async (call) => {
    const name = `${randomUUID()}.pdf`;
    const heading = typeof title === 'string' ? title : title(call.body);
    call.db.documents.set(name, { type: 'application/pdf', bytes: await draw(heading, contentOf(call)) });
    return `${call.origin}/files/${name}`;
  };

const margin = 40;
const padding = 4;
const lineHeight = 13;

// Both take a while to load, so that they wait for the first PDF.
const pdfkit = (): typeof PDFDocument => require('pdfkit');
let font: Buffer | undefined;

async function draw(title: string, content: Part[]) {
  const Document = pdfkit();
  font ??= readFileSync(require.resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf'));
  const isWide = content.some((part) => typeof part !== 'string' && 'head' in part && part.head.length > 7);
  const doc = new Document({ size: 'A4', layout: isWide ? 'landscape' : 'portrait', margin, info: { Title: title } });
  doc.font(font).fontSize(16).text(title, { align: 'center' });
  doc.fontSize(9).text(timeText(), { align: 'center' });
  for (const part of content) {
    doc.moveDown();
    if (typeof part === 'string') doc.text(printable(part));
    else if ('photo' in part) drawPhoto(doc, part);
    else drawTable(doc, { head: part.head, rows: part.rows.map((row) => row.map(printable)) });
  }
  doc.end();
  return buffer(doc);
}

const isPng = (photo: Buffer) => photo.toString('latin1', 1, 4) === 'PNG';

/** Draws a PNG or JPEG. */
function drawPhoto(doc: PDFKit.PDFDocument, { photo }: Photo) {
  try {
    if (isPng(photo)) ensureWhole(photo);
    doc.image(photo, { fit: [110, 140] });
  } catch {
    doc.text('（照片的格式不支持导出）');
  }
}

function drawTable(doc: PDFKit.PDFDocument, { head, rows }: Grid) {
  const widths = widthsOf(doc, [head, ...rows]);
  const wrap = (row: string[]) => row.map((text, i) => linesOf(doc, text, widths[i] - 2 * padding));
  const linesLeft = () => Math.floor((doc.page.height - margin - doc.y - 2 * padding) / lineHeight);

  const drawCells = (cells: string[][], colour: string) => {
    const top = doc.y;
    const height = Math.max(...cells.map((lines) => lines.length)) * lineHeight + 2 * padding;
    let left = margin;
    cells.forEach((lines, i) => {
      doc.rect(left, top, widths[i], height).fillAndStroke(colour, '#999999').fillColor('#000000');
      lines.forEach((line, n) => doc.text(line, left + padding, top + padding + n * lineHeight, { lineBreak: false }));
      left += widths[i];
    });
    doc.x = margin;
    doc.y = top + height;
  };
  const drawHead = () => drawCells(wrap(head), '#EEEEEE');

  /** Begins a new page for a row that would be cut; one that is longer than a page goes on over the next. */
  const drawRow = (cells: string[][], isFirst = false) => {
    const room = linesLeft();
    const isCut = cells.some((lines) => lines.length > room);
    if (isCut && !isFirst) {
      doc.addPage();
      drawHead();
      return drawRow(cells, true);
    }
    drawCells(
      cells.map((lines) => lines.slice(0, room)),
      '#FFFFFF',
    );
    if (isCut) drawRow(cells.map((lines) => lines.slice(room)));
  };

  if (linesLeft() < 5) doc.addPage();
  drawHead();
  for (const row of rows.length ? rows : [head.map(() => '无')]) drawRow(wrap(row));
}

/** Narrow columns get what they need, the others share the rest. */
function widthsOf(doc: PDFKit.PDFDocument, rows: string[][]) {
  const needed = rows[0].map((_, i) => Math.max(...rows.map((row) => doc.widthOfString(row[i]))) + 2 * padding + 1);
  const widths = [...needed];
  let room = doc.page.width - 2 * margin;
  const narrowFirst = [...needed.keys()].sort((a, b) => needed[a] - needed[b]);
  narrowFirst.forEach((column, place) => {
    widths[column] = Math.min(needed[column], room / (needed.length - place));
    room -= widths[column];
  });
  return widths.map((width) => width + room / widths.length);
}

/** Breaks a text into lines; a word or number breaks only where it is wider than the column. */
function linesOf(doc: PDFKit.PDFDocument, text: string, width: number) {
  return text.split('\n').flatMap((paragraph) => {
    const words = paragraph.match(/(?:[!-~]+ *|[^])[，。、；：！？）》”]*/gu) ?? [];
    const pieces = words.flatMap((word) => (doc.widthOfString(word) > width ? [...word] : word));
    const lines = [''];
    let used = 0;
    for (const piece of pieces) {
      const wide = doc.widthOfString(piece);
      if (used && used + wide > width) {
        lines.push('');
        used = 0;
      }
      lines[lines.length - 1] += piece;
      used += wide;
    }
    return lines;
  });
}
