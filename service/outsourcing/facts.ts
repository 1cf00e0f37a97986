import type { SetPlace } from '../../src/pages/outsourcing/records';
import { nameNow } from '../account/accounts';
import { contracts, customers } from '../contracts/tables';
import type { Call } from '../core/call';
import type { Db } from '../core/db';
import { ensureCovered } from '../core/stock';
import { positions } from '../masterdata/tables';
import { acceptances, returns, setIns, setOuts } from './tables';

/** Pre-laid sets that came into the yard or, below 0, left it. */
interface SetMovement extends SetPlace {
  amount: number;
  operatorName?: string;
  gmtCreated: string;
}

/** Whose sets they are: the contract's customer, which can be corrected after they were stored. */
const ownerOf = (db: Db, { contractId, customerId }: SetPlace) => db.find(contracts, contractId)?.partyA ?? customerId;

/** Every movement of all tenants, the oldest first. */
export function setMovements(db: Db): SetMovement[] {
  const arrived = db.rows(setIns).map((row) => ({
    ...row,
    amount: Number(row.completedSetNumber),
    operatorName: nameNow(db, row.userId, row.userName),
  }));
  const sent = db.rows(setOuts).flatMap(({ spBlockWorkStorageOutDetailDTOList: lines, operator, gmtCreated }) =>
    (lines ?? []).map((line) => ({
      ...line,
      amount: -Number(line.outSetNumber),
      operatorName: operator,
      gmtCreated,
    })),
  );
  return [...arrived, ...sent]
    .map((row) => ({ ...row, customerId: ownerOf(db, row) }))
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));
}

/** What tells places apart: the contract tells the customer. */
const placeKeys = ['contractId', 'positionId'] as const;

export const isSamePlace = (one: SetPlace, other: SetPlace) => placeKeys.every((key) => one[key] === other[key]);

/** Refuses a change that would leave fewer sets for a place than none. */
export const ensureSets = ({ db }: Call, changes: (SetPlace & { amount: number })[]) =>
  ensureCovered(setMovements(db), changes, placeKeys, ({ positionId }, stock) => {
    const name = db.find(positions, positionId)?.positionName;
    return `部位“${name}”的出库套数不能大于库存套数[${stock}]`;
  });

/** The customer of a place, and the names behind its ids. */
export function placeNames(db: Db, place: SetPlace) {
  const customerId = ownerOf(db, place);
  return {
    customerId,
    customerName: db.find(customers, customerId)?.customerName,
    contractName: db.find(contracts, place.contractId)?.contractName,
    positionName: db.find(positions, place.positionId)?.positionName,
  };
}

/** The records of pre-laid sets and building sites with their lines, for what they name. */
export const recordsOutside = (db: Db): object[] => [
  ...db.rows(setIns).flatMap((row) => [row, ...(row.spBlockworkStorageInDetailDTOList ?? [])]),
  ...db.rows(setOuts).flatMap((row) => [row, ...(row.spBlockWorkStorageOutDetailDTOList ?? [])]),
  ...db.rows(acceptances),
  ...db.rows(returns),
];
