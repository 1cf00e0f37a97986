import { readFile } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { answer, type Site } from './api';
import { Db, type StoredFile } from './db';
import { folder, sampleFiles } from './folder';
import { Interference, type Fault } from './interference';
import { webPage } from './webPage';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** Serves the areas' paths and pages, with records of its own; `web` is the folder of an exported web app. */
export function serve(site: Site, { web }: { web?: string } = {}) {
  const db = new Db();
  const interference = new Interference();
  const icons = folder(join(__dirname, '../../src/assets/icon'));
  const documents = folder(join(__dirname, '../html'));
  const app = web === undefined ? undefined : folder(web);

  async function answerCall(path: string, req: IncomingMessage, res: ServerResponse) {
    const planned = interference.next(path);
    const fault = planned?.fault;
    if (fault === 'broken') return req.destroy();
    if (fault === 'page') return send(res, types['.html'], '<!doctype html><h1>Internal Server Error</h1>', 500);
    const reply = typeof fault === 'object' ? JSON.stringify(fault) : await answer(path, db, site, req, res);
    if (fault === 'late') await interference.hold(planned!);
    send(res, types['.json'], reply);
  }

  /** Answers the request, or gives false when the path isn't the service's. */
  function handle(req: IncomingMessage, res: ServerResponse): boolean {
    // A value in the query can hold a question mark too.
    const [path, ...query] = req.url!.split('?');
    const [, top, rest] = /^\/(\w+)\/(.*)/.exec(path) ?? [];
    const page = site.routes.get(`GET ${path}`);
    if (top === 'biz') void answerCall(path, req, res);
    else if (top === 'files') sendStored(res, db.pictures.get(rest) ?? db.documents.get(rest), sampleFiles(rest));
    else if (top === 'icon') sendFile(res, icons(rest));
    else if (page && 'page' in page) sendPage(res, page.page(db, new URLSearchParams(query.join('?'))));
    else if (top === 'html') sendFile(res, documents(rest));
    else if (app) sendFile(res, app(path.slice(1)) ?? (extname(path) ? undefined : app('index.html')));
    else return false;
    return true;
  }

  const server = createServer((req, res) => {
    if (!handle(req, res)) sendNothing(res);
  });

  return {
    db,
    handle,
    /** Spoils the next reply to a path; gives the function that releases a late one. */
    interfere: (path: string, how: Fault) => interference.plan(path, how),
    /** How many replies wait for their release now. */
    get held() {
      return interference.held;
    },
    listen: (port = 0, host = '127.0.0.1') =>
      new Promise<string>((done, fail) => {
        server.once('error', fail);
        server.listen(port, host, () => done(`http://${host}:${(server.address() as AddressInfo).port}`));
      }),
    close: () =>
      new Promise<void>((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

function send(res: ServerResponse, type: string, content: string | Buffer, status = 200, headers = {}) {
  res.writeHead(status, { 'Content-Type': type, 'X-Content-Type-Options': 'nosniff', ...headers }).end(content);
}

/** Sends a file, or the one part of it that is asked for: films are played and wound on in parts. */
function sendBytes(res: ServerResponse, type: string, bytes: Buffer) {
  const accepts = { 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(res.req.headers.range ?? '') ?? [];
  if (!from && !to) return send(res, type, bytes, 200, accepts);
  const last = bytes.length - 1;
  // Without a beginning these are the file's last bytes.
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const end = from && to ? Math.min(Number(to), last) : last;
  if (start > end) return send(res, type, '', 416, { 'Content-Range': `bytes */${bytes.length}` });
  const range = { 'Content-Range': `bytes ${start}-${end}/${bytes.length}` };
  send(res, type, bytes.subarray(start, end + 1), 206, { ...accepts, ...range });
}

const sendNothing = (res: ServerResponse) => send(res, 'text/plain', 'Not found', 404);

function sendFile(res: ServerResponse, file?: string) {
  if (!file) return sendNothing(res);
  readFile(file, (error, bytes) => {
    if (error) sendNothing(res);
    else sendBytes(res, types[extname(file)] ?? 'application/octet-stream', bytes);
  });
}

/** Those who follow a shared link read the app's language. */
const noPage = webPage('页面不存在', '<p>该链接无效，或内容已被删除。</p>');

const sendPage = (res: ServerResponse, page = noPage) => send(res, types['.html'], page, page === noPage ? 404 : 200);

function sendStored(res: ServerResponse, file?: StoredFile, sample?: string) {
  if (file) sendBytes(res, file.type, file.bytes);
  else sendFile(res, sample);
}
