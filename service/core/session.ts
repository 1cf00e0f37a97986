/*
 * Ties a request to a user through a random key in the SESSION cookie, looked up in db.sessions.
 * The key is read once, from the request: start gives the browser a new one, but this object keeps
 * the old, so userId and endOthers go by the key that came in.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Db } from './db';

const cookie = (value: string) => `SESSION=${value}; Path=/; HttpOnly; SameSite=Lax`;

/** The login that a request's cookie stands for, if any. */
export class Session {
  private readonly key: string;

  constructor(
    private readonly db: Db,
    request: IncomingMessage,
    private readonly response: ServerResponse,
  ) {
    this.key = /(?:^|; *)SESSION=([^;]+)/.exec(request.headers.cookie ?? '')?.[1] ?? '';
  }

  get userId() {
    return this.db.sessions.get(this.key);
  }

  start(userId: number) {
    // Logging in again replaces the login this request came with.
    this.db.sessions.delete(this.key);
    const key = randomUUID();
    this.db.sessions.set(key, userId);
    this.response.setHeader('Set-Cookie', cookie(key));
  }

  /** Ends a user's logins elsewhere. */
  endOthers(userId: number) {
    for (const [key, id] of this.db.sessions) {
      if (id === userId && key !== this.key) this.db.sessions.delete(key);
    }
  }

  end() {
    this.db.sessions.delete(this.key);
    // Max-Age=0 makes the browser drop the cookie.
    this.response.setHeader('Set-Cookie', `${cookie('')}; Max-Age=0`);
  }
}
