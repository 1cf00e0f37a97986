import type { Fact } from './Facts';
import type { HlStorageDetailDTO } from './records';

/** What the saved lines of a document tell. */
export const materialFacts: Fact<HlStorageDetailDTO>[] = [
  ['名称', 'materialName', ''],
  ['规格型号', 'materialModal'],
  ['单位', 'unitName'],
  ['数量', 'materialAmount'],
  ['价格', 'materialPrice'],
  ['总金额', 'materialTotalPrice'],
];
