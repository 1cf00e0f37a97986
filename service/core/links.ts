import { isEmpty, type Body, type Call } from './call';
import type { Db, Sample, Table } from './db';

/** That a record belongs to an owner: a menu to a role, a user to a job. */
export interface Link {
  linkId: number;
  ownerId: number;
  memberId: number;
}

export const links = (sample?: () => Sample<Link>[]): Table<Link> => ({ id: 'linkId', sample });

export const membersOf = (db: Db, table: Table<Link>, ownerId: number) =>
  db
    .rows(table)
    .filter((link) => link.ownerId === ownerId)
    .map((link) => link.memberId);

/** Takes a record out of every link on one side of them. */
export const unlink = (db: Db, table: Table<Link>, side: 'ownerId' | 'memberId', id: number) =>
  db.removeWhere(table, (link) => link[side] === id);

const idsIn = (list: Body[string]) =>
  new Set((Array.isArray(list) ? list : []).filter((id) => !isEmpty(id)).map(Number));

/** Adds what a multi-select chose anew and removes what it gave up; whatever changed meanwhile stays. */
export function saveSelection(
  { db, body, tenantId }: Call,
  table: Table<Link>,
  ownerId: number,
  [chosenKey, beforeKey]: readonly [string, string],
  allowed: (id: number) => boolean,
) {
  const chosen = idsIn(body[chosenKey]);
  const before = idsIn(body[beforeKey]);
  const held = membersOf(db, table, ownerId);
  for (const id of chosen) {
    if (!before.has(id) && !held.includes(id) && allowed(id)) db.add(table, tenantId, { ownerId, memberId: id });
  }
  const isGivenUp = (id: number) => before.has(id) && !chosen.has(id);
  db.removeWhere(table, (link) => link.ownerId === ownerId && isGivenUp(link.memberId));
  return true;
}
