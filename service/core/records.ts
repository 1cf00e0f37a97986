import type { PageResult } from '../../src/common/records';
import { ensure, ensureFilled, isEmpty, same, type Body, type Call, type Routes } from './call';
import type { Stored, Table } from './db';
import { asNumber } from './numbers';

/** What a kind of records is called, shows and refuses. */
export interface Kind<T> {
  /** What messages call a record. */
  noun: string;
  /** Kept as numbers, however they were typed; all other keys stay as they came. */
  numbers?: (keyof T & string)[];
  /** The keys by which a list can be filtered; a day finds every time within it. */
  filters?: (keyof T & string)[];
  /** Filters that are more than equal values. */
  matches?: (record: Stored<T>, call: Call) => boolean;
  /** The keys in which `searchKeyWord` is looked for, those that `shown` adds included. */
  search?: string[];
  /** What replies carry beside the record, such as the names behind its ids. */
  shown?: (record: Stored<T>, call: Call) => object;
  /** A number that orders the list, the smallest first; without it the newest record comes first. */
  sort?: keyof T & string;
  /** The last word of the path that finds a record by its name, and the name's key. */
  byName?: [path: string, key: keyof T & string];
  /** Names the one user who sees and changes a record. */
  owner?: keyof T & string;
  /** Keys that only the service writes. */
  readOnly?: (keyof T & string)[];
  /** A null in a change leaves the value as it is; otherwise it is the new value. */
  nullKeeps?: boolean;
  /** An `add` with an id replaces that record. */
  addReplaces?: boolean;
  /** Shows records of other tenants as well. */
  shared?: (record: Stored<T>, tenantId: number) => boolean;
  /** Keeps a record from some users of its tenant, for whom it doesn't exist. */
  hidden?: (record: Stored<T>, call: Call) => boolean;
  /** Refuses a record that must not be saved like this; `others` are the tenant's other records. */
  beforeSave?: (record: T, others: T[], call: Call, replaced?: Stored<T>) => void;
  /** Changes other records where nothing can be computed, too late to refuse; `replaced` is the record as it was. */
  afterSave?: (record: Stored<T>, call: Call, replaced?: Stored<T>) => void;
  beforeDelete?: (record: Stored<T>, call: Call) => void;
  afterDelete?: (record: Stored<T>, call: Call) => void;
}

export interface RecordKind<T> {
  table: Table<T>;
  routes: Routes;
  list: (call: Call) => PageResult<Stored<T>>;
  get: (call: Call) => Stored<T>;
  add: (call: Call) => Stored<T>;
  modify: (call: Call) => Stored<T>;
  remove: (call: Call) => boolean;
}

/** Answers a table's plain paths: `list`, `get`, `add`, `modify` and `delete`. */
export function records<T extends object>(path: string, table: Table<T>, kind: Kind<T>): RecordKind<T> {
  const { id } = table;
  const { noun, filters = [], search = [], sort, byName, owner, readOnly = [] } = kind;
  const numbers: string[] = kind.numbers ?? [];
  // What a body never changes.
  const fixed: unknown[] = [id, owner, 'tenantId', 'operateTenantId', 'gmtCreated', 'gmtModified', ...readOnly];

  const shown = (row: Stored<T>, call: Call) => ({ ...row, ...kind.shown?.(row, call) });
  const isVisible = (row: Stored<T>, tenantId: number) => row.tenantId === tenantId || !!kind.shared?.(row, tenantId);
  const shownTo = (call: Call) => call.db.rows(table).filter((row) => !kind.hidden?.(row, call));
  const visible = (call: Call) => {
    const { tenantId, user } = call;
    const rows = shownTo(call).filter((row) => isVisible(row, tenantId) && (!owner || row[owner] === user.userId));
    return sort ? rows.sort((a, b) => Number(a[sort]) - Number(b[sort])) : rows.reverse();
  };
  const matching = (call: Call) => {
    const asked = filters.filter((key) => !isEmpty(call.body[key]));
    return visible(call).filter(
      (row) => asked.every((key) => fits(row[key], call.body[key])) && (!kind.matches || kind.matches(row, call)),
    );
  };
  const found = (row: Stored<T> | undefined) => {
    ensure(row, `该${noun}不存在`);
    return row;
  };
  const find = (call: Call) => {
    // Some calls name only the record: the platform's operator reaches those of every tenant.
    const rows = call.isOperator && !owner ? shownTo(call) : visible(call);
    return found(rows.find((row) => same(row[id], call.body[id])));
  };
  const shaped = shapedFor(table);
  const given = (body: Body) => {
    const entries = Object.entries(body).filter(([key]) => !fixed.includes(key));
    const kept = Object.entries(shaped(Object.fromEntries(entries)));
    return Object.fromEntries(kept.map(([key, value]) => [key, numbers.includes(key) ? asNumber(value) : value]));
  };
  const check = (record: T, call: Call, replaced?: Stored<T>) => {
    const tenantId = replaced?.tenantId ?? call.tenantId;
    const others = visible({ ...call, tenantId }).filter((row) => row !== replaced);
    kind.beforeSave?.(record, others, call, replaced);
  };

  const list = (call: Call) => {
    const word = isEmpty(call.body.searchKeyWord) ? '' : String(call.body.searchKeyWord);
    const rows = matching(call);
    if (!word) return page(rows, call.body, (row) => shown(row, call));
    const hasWord = (row: Body) => search.some((key) => String(row[key] ?? '').includes(word));
    return page(
      rows.map((row) => shown(row, call)).filter((row) => hasWord(row as Body)),
      call.body,
    );
  };
  const get = (call: Call) => shown(find(call), call);
  const add = (call: Call) => {
    const { db, tenantId, user } = call;
    const record = { ...db.blank(table), ...given(call.body), ...(owner && { [owner]: user.userId }) } as T;
    check(record, call);
    const added = db.add(table, tenantId, record);
    kind.afterSave?.(added, call);
    return added;
  };
  const modify = (call: Call) => {
    const record = find(call);
    const entries = Object.entries(given(call.body)).filter(([, value]) => !kind.nullKeeps || value !== null);
    const replaced = { ...record };
    const changed = { ...record, ...Object.fromEntries(entries) };
    check(changed, call, record);
    call.db.change(table, record, changed);
    kind.afterSave?.(record, call, replaced);
    return record;
  };
  const remove = (call: Call) => {
    const record = find(call);
    kind.beforeDelete?.(record, call);
    call.db.remove(table, record);
    kind.afterDelete?.(record, call);
    return true;
  };

  const routes: Routes = {
    [`POST ${path}/list`]: list,
    [`POST ${path}/get`]: get,
    [`POST ${path}/add`]: kind.addReplaces ? (call) => (isEmpty(call.body[id]) ? add : modify)(call) : add,
    [`POST ${path}/modify`]: modify,
    [`DELETE ${path}/delete`]: remove,
  };
  if (byName) {
    const [last, key] = byName;
    routes[`POST ${path}/${last}`] = (call) =>
      shown(found(matching(call).find((row) => same(row[key], call.body[key]))), call);
  }
  return { table, routes, list, get, add, modify, remove };
}

/**
 * Gives a body's values as the table's samples have them: a number becomes a text where they have texts. Refuses an
 * object, a list with gaps, and a list in the place of a single value or the other way round: whatever reads the record
 * later would fail.
 */
export function shapedFor<T>(table: Table<T>) {
  let samples: Body[] | undefined;
  const sampleOf = (key: string) => (samples ??= table.sample?.() ?? []).find((row) => !isEmpty(row[key]))?.[key];
  const shape = (key: string, value: unknown) => {
    if (isEmpty(value)) return value;
    const sample = sampleOf(key);
    const isList = Array.isArray(value);
    const fits = isEmpty(sample) || isList === Array.isArray(sample);
    ensure(fits && (isList ? !value.includes(null) : typeof value !== 'object'), '请求格式不正确');
    return typeof sample === 'string' ? String(value) : value;
  };
  return (body: Body): Body => Object.fromEntries(Object.entries(body).map(([key, value]) => [key, shape(key, value)]));
}

/** The page of the rows that a list request asks for; all of them where it names no size. */
export function page<T, Shown = T>(
  rows: T[],
  body: Body,
  shown = (row: T) => row as unknown as Shown,
): PageResult<Shown> {
  const asked = isEmpty(body.pageSize) ? { currentPage: 1, pageSize: rows.length } : body;
  const currentPage = Math.max(1, Math.trunc(Number(asked.currentPage)) || 1);
  const pageSize = Math.max(1, Math.trunc(Number(asked.pageSize)) || 15);
  return {
    dataList: rows.slice((currentPage - 1) * pageSize, currentPage * pageSize).map(shown),
    currentPage,
    totalPage: Math.ceil(rows.length / pageSize),
    totalRecord: rows.length,
  };
}

/** Every row of a list by the call's filters, whatever page it names; `filters` replace the call's own. */
export const allRows = <Row>(list: (call: Call) => PageResult<Row>, call: Call, filters: Body = {}) =>
  list({ ...call, body: { ...call.body, ...filters, pageSize: null } }).dataList;

const isDay = (value: unknown) => /^\d{4}-\d\d-\d\d$/.test(String(value));

const fits = (value: unknown, asked: unknown) =>
  same(value, asked) || (isDay(asked) && String(value).startsWith(`${asked} `));

/** A `beforeSave` for kinds in which a name stands for one record. */
export const unique =
  <T>(key: keyof T, message: string) =>
  (record: T, others: T[]) => {
    ensureFilled(record, { [key]: '名称不能为空' } as Partial<Record<keyof T, string>>);
    ensure(!others.some((other) => other[key] === record[key]), message);
  };

/** The tenant's records, oldest first. */
export const ownRows = <T>(table: Table<T>, { db, tenantId }: Call) =>
  db.rows(table).filter((row) => row.tenantId === tenantId);

/** Answers with the one of some fixed records whose name the body has. */
export const byNameIn =
  <T>(all: T[], key: keyof T & string, message: string) =>
  ({ body }: { body: Body }) => {
    const found = all.find((one) => one[key] === body[key]);
    ensure(found, message);
    return found;
  };

/** Tells the ids of the tenant's records. */
export const isOwnIn =
  <T>(table: Table<T>, { db, tenantId }: Call) =>
  (id: number) =>
    db.find(table, id)?.tenantId === tenantId;

/** The tenant's record with this id; refuses the call when there is none. */
export function ownRecord<T>(table: Table<T>, id: unknown, { db, tenantId }: Call, message: string) {
  const record = db.find(table, id);
  ensure(record?.tenantId === tenantId, message);
  return record;
}
