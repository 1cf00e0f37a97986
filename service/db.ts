import type { Picture } from './pictures';
import { hoursAgo, timeText } from './time';

interface Stamps {
  tenantId: number;
  gmtCreated: string;
  gmtModified?: string;
}
export type Stored<T> = T & Stamps;
export type Sample<T> = T & { tenantId: number; gmtCreated?: string };

export interface Table<T> {
  id: keyof T & string;
  /** The records that every new service begins with, oldest first. */
  sample?: () => Sample<T>[];
}

interface Content<T> {
  rows: Stored<T>[];
  lastId: number;
}

/** One service's records, in memory. A table gets its sample records when it is first used. */
export class Db {
  /** The signed-in users' ids by their cookies. */
  readonly sessions = new Map<string, number>();
  readonly pictures = new Map<string, Picture>();
  private readonly contents = new Map<object, unknown>();

  private content<T>(table: Table<T>) {
    if (!this.contents.has(table)) this.contents.set(table, firstContent(table));
    return this.contents.get(table) as Content<T>;
  }

  /** The table's records of all tenants, oldest first. */
  rows<T>(table: Table<T>) {
    return this.content(table).rows;
  }

  add<T>(table: Table<T>, tenantId: number, record: Partial<T>) {
    const content = this.content(table);
    const id = ++content.lastId;
    const now = timeText();
    const row = { ...record, tenantId, gmtCreated: now, gmtModified: now, [table.id]: id } as Stored<T>;
    content.rows.push(row);
    return row;
  }

  remove<T>(table: Table<T>, row: Stored<T>) {
    const rows = this.rows(table);
    const place = rows.findIndex((other) => other[table.id] === row[table.id]);
    if (place >= 0) rows.splice(place, 1);
  }
}

// The first sample record is too old to be edited where lists lock by age; the others follow hour by hour.
function firstContent<T>(table: Table<T>): Content<T> {
  const sample = table.sample?.() ?? [];
  const rows = sample.map((row, i) => {
    const gmtCreated = row.gmtCreated ?? hoursAgo(i === 0 ? 200 : sample.length - i);
    return { gmtModified: gmtCreated, ...row, gmtCreated };
  });
  return { rows, lastId: Math.max(0, ...rows.map((row) => Number(row[table.id]))) };
}
