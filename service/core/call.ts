import { isEmpty } from '../../src/common/text';
import type { Db, Stored } from './db';
import type { Session } from './session';

export { isEmpty };

export type Body = Record<string, unknown>;

/** What a path has before anyone is signed in. */
export interface OpenCall {
  db: Db;
  /** The JSON body, or the text parts of an upload. */
  body: Body;
  /** The files of an upload, in the order sent. */
  files: File[];
  session: Session;
  /** How the addresses begin that a reply names, such as "http://localhost:8081": where the call came to. */
  origin: string;
}

/** Someone who can log in; the area that keeps the accounts adds what they hold. */
export interface User {
  userId: number;
}

/** Who acts in a call, and for whom. */
export interface Actor {
  /** Who acts: always the session's user, whatever the body says. */
  user: Stored<User>;
  /** Whose records the call is about. */
  tenantId: number;
  /** The screens that the user's role opens. */
  rights: Set<string>;
  /** Whether the user keeps the tenants, which opens their records. */
  isOperator: boolean;
}

export interface Call extends OpenCall, Actor {}

/** The text of a page by its query, if there is what it tells of. */
type Page = (db: Db, query: URLSearchParams) => string | undefined;

/**
 * Answers a path: what it returns is the reply's `data`. Only `beforeLogin` paths work without a session; a `page` is
 * for anyone who knows a record's code.
 */
export type Route = ((call: Call) => unknown) | { beforeLogin: (call: OpenCall) => unknown } | { page: Page };

/** The paths of an area, such as "POST /biz/org/list" or "GET /html/order/track.html". */
export type Routes = Record<string, Route>;

/** Ends a call with a message for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 400,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

export function ensure(condition: unknown, message: string, code?: number): asserts condition {
  if (!condition) throw new Refusal(message, code);
}

export const ensureRight = ({ rights }: Call, screen: string) => ensure(rights.has(screen), '没有权限进行该操作');

/** Refuses a record by the message of the first key that has no value, blanks being none. */
export function ensureFilled<T>(record: T, messages: Partial<Record<keyof T, string>>) {
  for (const [key, message] of Object.entries(messages)) {
    const value = record[key as keyof T];
    ensure(!isEmpty(value) && String(value).trim(), String(message));
  }
}

/** Ids and filters come as numbers or as texts; an empty one matches nothing. */
export const same = (a: unknown, b: unknown) => !isEmpty(a) && String(a) === String(b);
