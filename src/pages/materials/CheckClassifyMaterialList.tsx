/*
 * Walks the user down from categories to materials to the records of one material, with the same
 * class serving both levels and four routes. Opened without a `parentClassifyId` it lists
 * categories, and a tap opens the same route again with that category as parent. On the second
 * level a tap leaves for the list that `targets` names for the route.
 */
import { ChooserList, type Routes } from '../../common';
import type { MaterialClassifyDTO } from './records';

/** Where each route leads with a material. */
const targets = {
  CheckClassifyMaterialPurchaseList: 'MaterialPurchaseList',
  CheckClassifyMaterialStorageList: 'MaterialInventoryInList',
  CheckClassifyMaterialCheckoutList: 'MaterialInventoryOutList',
  CheckClassifyMaterialInventoryList: 'MaterialInventoryList',
} as const;

/** Leads over the categories and their materials to the records of one. */
class CheckClassifyMaterialList extends ChooserList<MaterialClassifyDTO, Routes['CheckClassifyMaterialInventoryList']> {
  /**
   * Has to stand above `title`, since fields are set in the order they are written and `title`
   * reads it, as `label` then reads `title`.
   */
  private parentClassifyId = this.params.parentClassifyId ?? null;
  /**
   * The cast holds only while the class is registered under the keys of `targets`; another route
   * name would find no target.
   */
  private ownRoute = this.props.route.name as keyof typeof targets;
  override title = this.parentClassifyId ? '原料名称' : '原料类别';
  override idKey = 'classifyId' as const;
  override path = '/biz/material/classify';
  override label = this.title;
  override nameKey = 'classifyName' as const;
  protected override hasBackText = this.ownRoute !== 'CheckClassifyMaterialInventoryList';

  override requestFilters() {
    return { parentClassifyId: this.parentClassifyId };
  }

  override openNext({ classifyId, classifyName, parentClassifyId }: MaterialClassifyDTO) {
    const { callBackFunction: refresh } = this;
    // The row itself tells the level. On `CheckClassifyMaterialStorageList`, a category with id 3
    // has no parent and opens the same route with `parentClassifyId` 3; a material with id 12
    // under it opens `MaterialInventoryInList` with `classifyId` 12.
    if (parentClassifyId) this.open(targets[this.ownRoute], { classifyId, classifyName, refresh });
    else this.open(this.ownRoute, { parentClassifyId: classifyId, refresh });
  }
}

export {
  CheckClassifyMaterialList as CheckClassifyMaterialPurchaseList,
  CheckClassifyMaterialList as CheckClassifyMaterialStorageList,
  CheckClassifyMaterialList as CheckClassifyMaterialCheckoutList,
  CheckClassifyMaterialList as CheckClassifyMaterialInventoryList,
};
