/*
 * Enters outgoing lines, holding each amount against the stock of its store. Confirming a material
 * loads its stock; stockLeft then allows for what the document's lines already take, and both the
 * check and the fixed field read that figure. The loaded stock belongs to one material, so it is
 * dropped when another is picked or the next entry begins.
 */
import { isSame, TextField, type Check, type RouteName, type Routes } from '../../common';
import type { HlMaterialListingDTO } from '../hospital/records';
import { stockLeft } from './amounts';
import { MaterialEntryBase, type MaterialEntry, type MaterialOptions } from './MaterialEntryBase';
import type { HlMaterialInventoryDTO } from './records';

interface Options extends MaterialOptions {
  /** What the store has of the chosen material. */
  stock: HlMaterialInventoryDTO;
}

/** Enters what leaves a store, each line against what the store still has. */
export class HLStorageOutAddDetail extends MaterialEntryBase<Routes['HLStorageOutAddDetail'], Options> {
  override formRoute: RouteName = this.params.storageOutFlag === 'D' ? 'HLStorageOutDAdd' : 'HLStorageOutMAdd';
  override linesKey = 'hlStorageOutDetailDTOList' as const;

  override nextEntry() {
    this.dropOptions('stock');
    return super.nextEntry();
  }

  /**
   * Undefined until the stock has loaded. With lines of 2 and 3 already entered for this material,
   * taken is [2, 3]; lines of other materials don't count.
   */
  private stockLeft() {
    const { stock } = this.options;
    const { material } = this.state.fields;
    const taken = this.lines
      .filter(({ materialId }) => isSame(materialId, material?.materialId))
      .map(({ materialAmount }) => materialAmount);
    return stock && stockLeft(stock, 'storageInAmount', 'storageOutAmount', taken);
  }

  override checks(entry: MaterialEntry): Check[] {
    const left = this.stockLeft();
    // An unknown stock counts as short, so nothing passes before it is loaded. With 5 left, 5
    // passes and 6 does not.
    const isShort = left === undefined || Number(entry.materialAmount) > left;
    return [...super.checks(entry), [isShort, '库存数量不足，请重新输入出库数量']];
  }

  protected override pick = (material: HlMaterialListingDTO) => {
    if (material.materialId !== this.state.fields.material?.materialId) this.dropOptions('stock');
    this.changeFields({ material });
  };

  protected override confirmMaterial() {
    super.confirmMaterial();
    const { storageOutFlag: inventoryFlag, departmentId = null } = this.params;
    const { materialId } = this.state.fields.material!;
    // departmentId is sent only for a department's store; otherwise it goes as null even if the
    // route has one.
    const store = { inventoryFlag, departmentId: inventoryFlag === 'D' ? departmentId : null };
    this.loadLimit('stock', '/biz/hl/material/inventory/list', { pageSize: 100, materialId, ...store });
  }

  protected override renderStock() {
    return <TextField label="库存数量" fixed placeholder="请先选择物资" value={this.stockLeft() ?? ''} />;
  }
}
