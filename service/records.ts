import type { PageResult } from '../src/common/records';
import { ensure, isEmpty, same, type Body, type Call, type Routes } from './call';
import type { Stored, Table } from './db';
import { timeText } from './time';

interface Kind<T> extends Table<T> {
  /** What messages call a record. */
  noun: string;
  /** Kept as numbers, however they were typed; all other keys stay as they came. */
  numbers?: (keyof T & string)[];
  /** The keys by which a list can be filtered. */
  filters?: (keyof T & string)[];
  /** The texts in which `searchKeyWord` is looked for. */
  search?: (keyof T & string)[];
  /** A number that orders the list, the smallest first; without it the newest record comes first. */
  sort?: keyof T & string;
  /** The last word of the path that finds a record by its name, and the name's key. */
  byName?: [path: string, key: keyof T & string];
  /** Names the one user who sees and changes a record. */
  owner?: keyof T & string;
  /** Refuses a record that must not be saved like this; `others` are the tenant's other records. */
  beforeSave?: (record: T, others: T[], call: Call) => void;
  beforeDelete?: (record: T, call: Call) => void;
}

/** A plain record kind: a table with the paths `list`, `get`, `add`, `modify` and `delete`. */
export function records<T extends object>(path: string, kind: Kind<T>): Table<T> & { routes: Routes } {
  const { id, noun, filters = [], search = [], sort, byName, owner } = kind;
  const numbers: string[] = kind.numbers ?? [];
  // What a body never changes.
  const kept: unknown[] = [id, owner, 'tenantId', 'operateTenantId', 'gmtCreated', 'gmtModified'];

  const visible = ({ db, tenantId, user }: Call) => {
    const rows = db.rows(kind).filter((row) => row.tenantId === tenantId && (!owner || row[owner] === user.userId));
    return sort ? rows.sort((a, b) => Number(a[sort]) - Number(b[sort])) : rows.reverse();
  };
  const find = (call: Call, key = id) => {
    const found = visible(call).find((row) => same(row[key], call.body[key]));
    ensure(found, `该${noun}不存在`);
    return found;
  };
  const given = (body: Body) => {
    const entries = Object.entries(body).filter(([key]) => !kept.includes(key));
    return Object.fromEntries(entries.map(([key, value]) => [key, numbers.includes(key) ? asNumber(value) : value]));
  };
  const check = (record: T, call: Call, replaced?: Stored<T>) => {
    const others = visible(call).filter((row) => row !== replaced);
    kind.beforeSave?.(record, others, call);
  };

  const routes: Routes = {
    [`POST ${path}/list`]: (call) => {
      const { body } = call;
      const asked = filters.filter((key) => !isEmpty(body[key]));
      const word = isEmpty(body.searchKeyWord) ? '' : String(body.searchKeyWord);
      const rows = visible(call)
        .filter((row) => asked.every((key) => same(row[key], body[key])))
        .filter((row) => !word || search.some((key) => String(row[key] ?? '').includes(word)));
      return page(rows, body);
    },
    [`POST ${path}/get`]: (call) => find(call),
    [`POST ${path}/add`]: (call) => {
      const record = { ...given(call.body), ...(owner && { [owner]: call.user.userId }) } as T;
      check(record, call);
      return call.db.add(kind, call.tenantId, record);
    },
    [`POST ${path}/modify`]: (call) => {
      const record = find(call);
      const changed = { ...record, ...given(call.body), gmtModified: timeText() };
      check(changed, call, record);
      return Object.assign(record, changed);
    },
    [`DELETE ${path}/delete`]: (call) => {
      const record = find(call);
      kind.beforeDelete?.(record, call);
      call.db.remove(kind, record);
      return true;
    },
  };
  if (byName) routes[`POST ${path}/${byName[0]}`] = (call) => find(call, byName[1]);
  return Object.assign(kind, { routes });
}

/** The page of the rows that a list request asks for. */
export function page<T>(rows: T[], body: Body): PageResult<T> {
  const currentPage = Math.max(1, Math.trunc(Number(body.currentPage)) || 1);
  const pageSize = Math.max(1, Math.trunc(Number(body.pageSize)) || 15);
  return {
    dataList: rows.slice((currentPage - 1) * pageSize, currentPage * pageSize),
    currentPage,
    totalPage: Math.ceil(rows.length / pageSize),
    totalRecord: rows.length,
  };
}

function asNumber(value: unknown) {
  if (isEmpty(value) || String(value).trim() === '') return value;
  const number = Number(value);
  ensure(Number.isFinite(number), `“${value}”不是有效的数字`);
  return number;
}

/** A `beforeSave` for kinds in which a name stands for one record. */
export const unique =
  <T>(key: keyof T, message: string) =>
  (record: T, others: T[]) =>
    ensure(!others.some((other) => other[key] === record[key]), message);
