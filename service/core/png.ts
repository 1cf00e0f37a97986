import assert from 'node:assert/strict';
import { inflateSync } from 'node:zlib';

/** How much a picture may unpack to. */
const limit = 100 * 1024 * 1024;

/** How many values a pixel has, by the picture's kind of colours. */
const valuesOf: { [colours: number]: number | undefined } = { 0: 1, 2: 3, 3: 1, 4: 2, 6: 4 };

/** Where each part of an interlaced picture begins, and how far apart its columns and rows are. */
const interlaced = [
  [0, 0, 8, 8],
  [4, 0, 8, 8],
  [0, 4, 4, 8],
  [2, 0, 4, 4],
  [0, 2, 2, 4],
  [1, 0, 2, 2],
  [0, 1, 1, 2],
];

/** Throws for a PNG that isn't whole. Whoever reads one unchecked can loop for ever, or fail where nobody catches it. */
export function ensureWhole(png: Buffer) {
  const typeAt = (at: number) => png.toString('latin1', at + 4, at + 8);
  assert(png.readUInt32BE(8) === 13 && typeAt(8) === 'IHDR');
  const [width, height] = [png.readUInt32BE(16), png.readUInt32BE(20)];
  const [depth, colours, , , interlace] = png.subarray(24);
  const packed: Buffer[] = [];
  for (let at = 33; typeAt(at) !== 'IEND';) {
    const end = at + 8 + png.readUInt32BE(at);
    // A second header would change the size; beside an alpha channel the PDF library reads what tRNS holds as parts.
    assert(typeAt(at) !== 'IHDR' && (typeAt(at) !== 'tRNS' || colours < 4));
    if (typeAt(at) === 'IDAT') packed.push(png.subarray(at + 8, end));
    at = end + 4;
  }

  const pixels = inflateSync(Buffer.concat(packed), { maxOutputLength: limit });
  const bits = depth * (valuesOf[colours] ?? NaN);
  let at = 0;
  for (const [x, y, across, down] of interlace === 1 ? interlaced : [[0, 0, 1, 1]]) {
    const line = 1 + Math.ceil((Math.ceil((width - x) / across) * bits) / 8);
    // Each line begins with the number of its filter.
    for (let row = Math.ceil((height - y) / down); row > 0; row--, at += line) assert(pixels[at] <= 4);
  }
  assert(at <= pixels.length);
}
