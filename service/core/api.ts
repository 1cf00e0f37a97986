import type { IncomingMessage, ServerResponse } from 'node:http';
import { ensure, Refusal, type Actor, type Body, type OpenCall, type Route } from './call';
import type { Db } from './db';
import { ensurePictureNames } from './pictures';
import { Session } from './session';

/** What the areas bring to the server. */
export interface Site {
  routes: Map<string, Route>;
  /** Who acts in a call to a path that needs a login. */
  actorOf: (call: OpenCall, path: string) => Actor;
}

const bodyLimit = 20 * 1024 * 1024;

/** Answers one call of the app with the JSON text of its envelope. */
export async function answer(
  path: string,
  db: Db,
  { routes, actorOf }: Site,
  req: IncomingMessage,
  res: ServerResponse,
) {
  try {
    const route = routes.get(`${req.method} ${path}`);
    ensure(route && !('page' in route), `接口不存在：${path}`, 404);
    const session = new Session(db, req, res);
    const call = { db, session, origin: `http://${req.headers.host}`, ...(await readBody(req)) };
    ensurePictureNames(call.body);
    if ('beforeLogin' in route) return envelope(200, '操作成功', await route.beforeLogin(call));

    return envelope(200, '操作成功', await route({ ...call, ...actorOf(call, path) }));
  } catch (error) {
    if (error instanceof Refusal) return envelope(error.code, error.message, error.data);
    if (!req.errored) console.error(path, error);
    return envelope(500, '服务出错，请稍后再试');
  }
}

const envelope = (code: number, message: string, data?: unknown) =>
  JSON.stringify({ code, message, data }, nullForEmpty);

/** What a record lacks is null, the lists within it included; a list that was asked for itself can be empty. */
function nullForEmpty(key: string, value: unknown) {
  if (Array.isArray(value) && !value.length && key !== 'data' && key !== 'dataList') return null;
  return value === undefined ? null : value;
}

async function readBody(req: IncomingMessage): Promise<{ body: Body; files: File[] }> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of req) {
    size += chunk.length;
    if (size <= bodyLimit) chunks.push(chunk); // the rest is read and dropped, so that the refusal arrives
  }
  ensure(size <= bodyLimit, '上传的内容不能超过 20 MB', 413);

  const bytes = Buffer.concat(chunks);
  const type = req.headers['content-type'] ?? '';
  return type.startsWith('multipart/form-data') ? readForm(bytes, type) : { body: readJson(bytes), files: [] };
}

async function readForm(bytes: Buffer, type: string) {
  const response = new Response(new Uint8Array(bytes), { headers: { 'content-type': type } });
  const form = await response.formData().catch(() => undefined);
  ensure(form, '请求格式不正确');
  const parts = [...(form as unknown as Iterable<[string, string | File]>)]; // React Native's types hide this
  return {
    body: Object.fromEntries(parts.filter(([, value]) => typeof value === 'string')),
    files: parts.map(([, value]) => value).filter((value) => typeof value !== 'string'),
  };
}

function readJson(bytes: Buffer): Body {
  if (!bytes.length) return {};
  let body: unknown;
  try {
    // A key of this name would change what the record inherits once it is copied.
    body = JSON.parse(bytes.toString(), (key, value) => (key === '__proto__' ? undefined : value));
  } catch {}
  ensure(typeof body === 'object' && body && !Array.isArray(body), '请求格式不正确');
  return body as Body;
}
