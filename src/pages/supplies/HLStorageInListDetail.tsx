import type { Routes } from '../../common';
import { materialFacts } from './materialLines';
import type { HlStorageDetailDTO } from './records';
import { SavedLinesBase } from './SavedLinesBase';

export class HLStorageInListDetail extends SavedLinesBase<HlStorageDetailDTO, Routes['HLStorageInListDetail']> {
  override title = '入库明细';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/storage/in/detail';
  override parentKey = 'storageInId' as const;
  override facts = materialFacts;
}
