/*
 * Lists materials and opens the movements of the tapped one with storageOutFlag 'M'. Unlike the
 * department list it needs no choice first, so openNext goes straight on, passing just five fields
 * of the row.
 */
import { ChooserList } from '../../common';
import type { HlMaterialListingDTO } from '../hospital/records';

/** Leads to what moved in the central store. */
export class HLMaterialInventoryMList extends ChooserList<HlMaterialListingDTO> {
  override title = '物资库存';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/material/listing';
  override label = '物资名称';
  override nameKey = 'materialName' as const;

  override openNext({ materialId, materialName, unitName, materialPrice, materialModal }: HlMaterialListingDTO) {
    const material = { materialId, materialName, unitName, materialPrice, materialModal };
    this.open('HlMaterialInventoryDetailList', { ...material, storageOutFlag: 'M' });
  }
}
