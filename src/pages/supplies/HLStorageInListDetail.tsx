/*
 * Shows the saved lines of one arrival, which SavedMaterialsBase finds by the storageInId passed
 * in.
 */
import type { Routes } from '../../common';
import { SavedMaterialsBase } from './SavedMaterialsBase';

export class HLStorageInListDetail extends SavedMaterialsBase<Routes['HLStorageInListDetail']> {
  override title = '入库明细';
  override path = '/biz/hl/storage/in/detail';
  override parentKey = 'storageInId' as const;
}
