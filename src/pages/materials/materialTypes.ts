import settings from '../../../settings.json';
import { constants, labelOf } from '../../common';

export const materialTypes = [
  { value: 'Y', label: '定型' },
  { value: 'N', label: '不定型' },
];

export const materialTypeName = (type?: string | null) => labelOf(materialTypes, type) ?? '暂未选择';

/** The workshops that take each type of material, where the tenant's outbounds ask for it. */
export function materialWorkshops() {
  const all: { [tenantId: string]: { [type: string]: number } | undefined } = settings.materialWorkshops;
  return all[String(constants.loginUser?.tenantId)];
}
