import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { CompressFileDTO } from '../../src/common/records';
import { ensure, isEmpty, type Call, type Route, type Routes } from './call';
import type { Db, Stored, Table } from './db';
import { sampleFiles } from './folder';
import { ownRecord } from './records';

/** How the bytes of each kind of picture begin. */
const kinds: [type: string, extension: string, start: RegExp][] = [
  ['image/png', 'png', /^\x89PNG\r\n/],
  ['image/jpeg', 'jpg', /^\xff\xd8\xff/],
  ['image/gif', 'gif', /^GIF8[79]a/],
  ['image/webp', 'webp', /^RIFF[^]{4}WEBP/],
];

/** Keeps the pictures of an upload under names of the service's own, or none of them if one is no picture. */
async function keep({ db, files }: Call): Promise<CompressFileDTO[]> {
  ensure(files.length, '请选择图片');
  const pictures = await Promise.all(
    files.map(async (file) => {
      const bytes = Buffer.from(await file.arrayBuffer());
      const kind = kinds.find(([, , start]) => start.test(bytes.toString('latin1', 0, 16)));
      ensure(kind, '只能上传 PNG、JPEG、GIF 或 WebP 图片');
      return { type: kind[0], bytes, compressFile: `${randomUUID()}.${kind[1]}` };
    }),
  );
  for (const { compressFile, ...picture } of pictures) db.pictures.set(compressFile, picture);
  return pictures.map(({ compressFile }) => ({ compressFile }));
}

/** The keys under which the areas' records name pictures: a new one belongs here. */
const pictureKeys = [
  'auditPatchAttach',
  'compressFile',
  'electronicPhotos',
  'enterpriseLogo',
  'examPersonPhoto',
  'exchangeGoodsImage',
  'userPhoto',
];

/** Refuses a name that leads out of the pictures' folder: everyone who sees the record would load what lies there. */
export const ensurePictureName = (name: unknown) =>
  ensure(isEmpty(name) || /^\w[\w.-]*$/.test(String(name)), '该图片不存在，请重新上传');

export function ensurePictureNames(body: object) {
  for (const [key, value] of Object.entries(body)) {
    if (pictureKeys.includes(key)) ensurePictureName(value);
    else if (value && typeof value === 'object') ensurePictureNames(value);
  }
}

/** What a stored picture holds. */
export function pictureBytes(db: Db, name: unknown) {
  const sample = sampleFiles(String(name));
  return db.pictures.get(String(name))?.bytes ?? (sample && readFileSync(sample));
}

/** Answers a form that attaches a picture at once; a new record gets its picture with its first save. */
export const attachPicture =
  <T>(table: Table<T>, key: keyof T & string, check?: (record: Stored<T>, call: Call) => void): Route =>
  (call) => {
    const { [table.id]: id, [key]: picture } = call.body;
    if (isEmpty(id)) return true;
    const record = ownRecord(table, id, call, '该记录不存在');
    check?.(record, call);
    call.db.change(table, record, { [key]: picture } as Partial<T>);
    return true;
  };

export const pictureRoutes: Routes = {
  'POST /biz/upload/image/multi_image_upLoad': keep,
  'POST /biz/upload/image/single_image_upLoad': async (call) => (await keep(call))[0],
};
