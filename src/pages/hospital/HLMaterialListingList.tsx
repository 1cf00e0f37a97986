/*
 * Lists the materials by page, with buttons on each card to act on the row.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { HlMaterialListingDTO } from './records';

export class HLMaterialListingList extends PagedListScreen<HlMaterialListingDTO> {
  override title = '物资目录';
  override noun = '条目录';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/material/listing';
  override formRoute = 'HLMaterialListingAdd' as const;

  /**
   * A price that is 0 or no number is passed as null: "0.00" becomes null, while "12.50" is shown
   * as it stands. The form also takes 0 for no price.
   */
  override renderRow(material: HlMaterialListingDTO) {
    return (
      <Card buttons={this.rowButtons(material)}>
        <Line label="名称" value={material.materialName} />
        <Line label="规格型号" value={material.materialModal} />
        <Line label="单位" value={material.unitName} />
        <Line label="单价" value={Number(material.materialPrice) ? material.materialPrice : null} />
        <Line label="关联标识" value={material.materialCode} />
      </Card>
    );
  }
}
