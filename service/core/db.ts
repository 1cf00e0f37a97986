import { same } from './call';
import { hoursAgo, timeText } from './time';

interface Stamps {
  tenantId: number;
  gmtCreated: string;
  gmtModified?: string;
}
export type Stored<T> = T & Stamps;
type NullableKeys<T> = { [K in keyof T]-?: null extends T[K] ? K : never }[keyof T];
/** A record to begin with; what it leaves out is null. */
export type Sample<T> = Omit<T, NullableKeys<T>> & Partial<T> & { tenantId: number; gmtCreated?: string };

export interface Table<T> {
  id: keyof T & string;
  /**
   * The records that every new service begins with, oldest first. They are the table's pattern too: replies carry every
   * key that stands in one of them, and a key that holds texts or lists there is kept as such.
   */
  sample?: () => Sample<T>[];
}

/** Any of the tables whose records have a key. */
type TableWith<Key extends string> = { id: string; sample?: () => { [key in Key]?: unknown }[] };

/** A file that anyone who knows its name can load. */
export interface StoredFile {
  type: string;
  bytes: Buffer;
}

interface Content<T> {
  rows: Stored<T>[];
  lastId: number;
}

/** One service's records, in memory. A table gets its sample records when it is first used. */
export class Db {
  /** The signed-in users' ids by their cookies. */
  readonly sessions = new Map<string, number>();
  readonly pictures = new Map<string, StoredFile>();
  readonly documents = new Map<string, StoredFile>();
  private readonly contents = new Map<object, unknown>();

  private content<T>(table: Table<T>) {
    if (!this.contents.has(table)) this.contents.set(table, firstContent(table));
    return this.contents.get(table) as Content<T>;
  }

  /** The table's records of all tenants, oldest first; only the methods below add and remove some. */
  rows<T>(table: Table<T>): readonly Stored<T>[] {
    return this.content(table).rows;
  }

  /** The record with this id, of whichever tenant. */
  find<T>(table: Table<T>, id: unknown) {
    return this.rows(table).find((row) => same(row[table.id], id));
  }

  /** Whether a record of these tables names another by its id. */
  isNamed<Key extends string>(tables: readonly TableWith<Key>[], key: Key, id: number) {
    return tables.some((table) =>
      this.rows(table as Table<{ [name: string]: unknown }>).some((row) => row[key] === id),
    );
  }

  /** A record in which nothing is entered yet: null under every key that the table's records have. */
  blank<T>(table: Table<T>) {
    return blankOf(this.rows(table));
  }

  /** Gives the record the next id, or one that it shares with another table's record. */
  add<T>(table: Table<T>, tenantId: number, record: Partial<T>, sharedId?: number) {
    const content = this.content(table);
    const id = sharedId ?? content.lastId + 1;
    content.lastId = Math.max(content.lastId, id);
    const now = timeText();
    const row = { ...record, tenantId, gmtCreated: now, gmtModified: now, [table.id]: id } as Stored<T>;
    content.rows.push(row);
    fillUp(content.rows);
    return row;
  }

  change<T>(table: Table<T>, row: Stored<T>, change: Partial<T>) {
    Object.assign(row, change, { gmtModified: timeText() });
    fillUp(this.rows(table));
    return row;
  }

  removeWhere<T>(table: Table<T>, isGone: (row: Stored<T>) => boolean) {
    for (const row of this.rows(table).filter(isGone)) this.remove(table, row);
  }

  remove<T>(table: Table<T>, row: Stored<T>) {
    const { rows } = this.content(table);
    const place = rows.findIndex((other) => other[table.id] === row[table.id]);
    if (place >= 0) rows.splice(place, 1);
  }
}

// The first sample record is too old to be edited where lists lock by age; the others follow hour by hour.
function firstContent<T>(table: Table<T>): Content<T> {
  const sample = table.sample?.() ?? [];
  const rows = sample.map((row, i) => {
    const gmtCreated = row.gmtCreated ?? hoursAgo(i === 0 ? 200 : sample.length - i);
    return { gmtModified: gmtCreated, ...row, gmtCreated } as unknown as Stored<T>;
  });
  fillUp(rows);
  return { rows, lastId: Math.max(0, ...rows.map((row) => Number(row[table.id]))) };
}

const blankOf = <T>(rows: readonly Stored<T>[]) =>
  Object.fromEntries(rows.flatMap((row) => Object.keys(row)).map((key) => [key, null])) as Record<keyof T, null>;

/** Gives all records the same keys, with null for what one lacks. */
function fillUp<T>(rows: readonly Stored<T>[]) {
  const keys = Object.keys(blankOf(rows)) as (keyof T)[];
  for (const row of rows) for (const key of keys) row[key] ??= null as never;
}
