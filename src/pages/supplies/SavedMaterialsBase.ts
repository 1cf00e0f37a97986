/*
 * Gives the read-only line screen its material rows, keyed by materialId, and the six facts shown
 * for each. A subclass adds the title, the path and the key of its document.
 */
import type { Fact } from './Facts';
import type { HlStorageDetailDTO } from './records';
import { SavedLinesBase } from './SavedLinesBase';

/** The saved materials of one document. */
export abstract class SavedMaterialsBase<Params> extends SavedLinesBase<HlStorageDetailDTO, Params> {
  override idKey = 'materialId' as const;
  override facts: Fact<HlStorageDetailDTO>[] = [
    ['名称', 'materialName', ''],
    ['规格型号', 'materialModal'],
    ['单位', 'unitName'],
    ['数量', 'materialAmount'],
    ['价格', 'materialPrice'],
    ['总金额', 'materialTotalPrice'],
  ];
}
