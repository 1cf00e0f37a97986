/*
 * Shows the saved materials of one storage-out, found by the storageOutId in its params.
 */
import type { Routes } from '../../common';
import { SavedMaterialsBase } from './SavedMaterialsBase';

export class HLStorageOutListDetail extends SavedMaterialsBase<Routes['HLStorageOutListDetail']> {
  override title = '出库明细';
  override path = '/biz/hl/storage/out/detail';
  override parentKey = 'storageOutId' as const;
}
