import { exact } from '../../src/common/numbers';
import type { NaturalGasFlowDTO } from '../../src/pages/materials/records';
import type { Db } from '../core/db';
import { classifies } from './tables';

/** The names of a material and its category. */
export function materialNames(db: Db, classifyId: number) {
  const material = db.find(classifies, classifyId);
  const category = db.find(classifies, material?.parentClassifyId);
  return {
    classifyName: material?.classifyName,
    parentClassifyId: category?.classifyId,
    parentClassifyName: category?.classifyName,
  };
}

/** Purchases of gas share the table of the readings. */
export const isPurchase = ({ flowType }: NaturalGasFlowDTO) => flowType === 'I';

/** What a road used during a shift. */
export const gasUsed = ({ flowStartValue, flowEndValue }: NaturalGasFlowDTO) =>
  exact(Math.abs(Number(flowEndValue) - Number(flowStartValue)));
