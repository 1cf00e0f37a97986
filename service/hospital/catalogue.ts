import { ensure, ensureFilled, same } from '../core/call';
import type { Db, Table } from '../core/db';
import { records, type Kind } from '../core/records';
import { medicinesNaming } from '../medicines/facts';
import { suppliesNaming } from '../supplies/facts';
import { doctors, hospitalDepartments, materials, medicines, patients, pharmacies } from './tables';

/** What names records of the catalogues by their own id keys, with its word in a refusal. */
const users: [noun: string, rowsOf: (db: Db) => readonly object[]][] = [
  ['科室', (db) => db.rows(hospitalDepartments)],
  ['药房', (db) => db.rows(pharmacies)],
  ['医生', (db) => db.rows(doctors)],
  ['病患', (db) => db.rows(patients)],
  ['物资', (db) => db.rows(materials)],
  ['药品', (db) => db.rows(medicines)],
  ['出入库单', suppliesNaming],
  ['药品出入库单', medicinesNaming],
];

/** What names the record with this id, such as “药品”; nothing if it is free. */
export const userOf = (db: Db, key: string, id: unknown, itself?: object) =>
  users.find(([, rowsOf]) =>
    rowsOf(db).some((row) => row !== itself && same((row as { [name: string]: unknown })[key], id)),
  )?.[0];

interface Catalogue<T> extends Kind<T> {
  /** What a record can't be without, with the words that ask for it. */
  required: { [Key in keyof T]?: string };
}

/** A kind whose records can't be deleted while others name them. */
export function catalogue<T extends object>(path: string, table: Table<T>, { required, ...kind }: Catalogue<T>) {
  const { id } = table;
  return records(path, table, {
    ...kind,
    beforeSave: (record, ...rest) => {
      ensureFilled<T>(record, required);
      kind.beforeSave?.(record, ...rest);
    },
    beforeDelete: (record, { db }) => {
      const user = userOf(db, id, record[id], record);
      ensure(!user, `仍有${user}关联该${kind.noun}，不能删除`);
    },
  });
}
