/*
 * Enters the lines of an arrival; storageInFlag 'D' names the department's form as formRoute,
 * anything else the central one.
 */
import type { RouteName, Routes } from '../../common';
import { MaterialEntryBase } from './MaterialEntryBase';

export class HLStorageInAddDetail extends MaterialEntryBase<Routes['HLStorageInAddDetail']> {
  override formRoute: RouteName = this.params.storageInFlag === 'D' ? 'HLStorageInDAdd' : 'HLStorageInMAdd';
  override linesKey = 'hlStorageInDetailDTOList' as const;
}
