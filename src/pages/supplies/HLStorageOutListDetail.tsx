import type { Routes } from '../../common';
import { materialFacts } from './materialLines';
import type { HlStorageDetailDTO } from './records';
import { SavedLinesBase } from './SavedLinesBase';

export class HLStorageOutListDetail extends SavedLinesBase<HlStorageDetailDTO, Routes['HLStorageOutListDetail']> {
  override title = '出库明细';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/storage/out/detail';
  override parentKey = 'storageOutId' as const;
  override facts = materialFacts;
}
