/*
 * Records how many fired bricks of an order were good, re-tempered, second grade or waste.
 * Workshop, order and waste rows come from the base classes; this form adds the date, the weight
 * and the counts. Saving passes through checks, then through beforeSave, which lets the server
 * refuse the good count, and then saveBody builds the request. Two tenant options hide inputs,
 * whose fields still exist and are still sent.
 */
import {
  constants,
  DateField,
  dayAfter,
  hasTenantOption,
  isEmpty,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { recentOrderWindow } from './recentOrderWindow';
import type { ProductCheckDTO } from './records';
import { WasteAddBase } from './WasteAddBase';
import { wasteLines } from './WasteCauseRows';

/**
 * The counts keep the types of the record, while orderId may also be '' as long as no order is
 * chosen.
 */
type ProductCheckFields = Pick<
  ProductCheckDTO,
  | 'checkTime'
  | 'pieceWeight'
  | 'goodsNumber'
  | 'temperingNumber'
  | 'secondLevelNumber'
  | 'spProductCheckWasteDetailDTOList'
> & { orderId: number | '' | null; orderName: string | null };

/** Sorts the fired bricks of an order. */
export class ProductCheckMgrAdd extends WasteAddBase<ProductCheckFields, Routes['ProductCheckMgrAdd']> {
  override noun = '检选';
  override idKey = 'checkId' as const;
  override path = '/biz/product/check';
  override listRoute = 'ProductCheckMgrList' as const;
  override listTitle = '成品检选';
  override savedText = '检选完成';
  override causeType = 'P' as const;
  override wasteKey = 'spProductCheckWasteDetailDTOList' as const;

  /**
   * The window is worked out anew whenever the orders are requested.
   */
  override orderFilters() {
    return { excludeOrderStateList: ['A', 'B', 'C', 'K'], ...recentOrderWindow(), encastage: 'Y' };
  }

  override initialRecord(): ProductCheckFields {
    return {
      orderId: '',
      orderName: '',
      checkTime: dayAfter(0),
      pieceWeight: '',
      goodsNumber: '',
      temperingNumber: '',
      secondLevelNumber: '',
      spProductCheckWasteDetailDTOList: [],
    };
  }

  /**
   * Only the order is required; the weight and all counts may stay empty.
   */
  override checks({ orderId }: ProductCheckFields): Check[] {
    return [[!orderId, '请选择砖型']];
  }

  /** The server compares the good bricks with those that were loaded. */
  override beforeSave(save: () => void) {
    const { orderId, goodsNumber } = this.state.fields;
    // An empty count is compared as 0, also when the tenant option hides the input on a new
    // record. The field itself stays as it was, so saveBody sends it unchanged.
    const goodsAmount = isEmpty(goodsNumber) ? 0 : goodsNumber;
    // A new record has no id yet and sends '' for it. Only code 200 runs save; with another code
    // the message is shown and save is not called.
    const asked = { checkId: this.recordId ?? '', orderId, goodsAmount };
    this.askBeforeSave(`${this.path}/compareEncastage`, asked, ({ code, message }) =>
      code === 200 ? save() : showToast(message),
    );
  }

  /**
   * Leaves out orderName, converts the waste rows with wasteLines and adds the id of the user who
   * is logged in.
   */
  override saveBody({ orderName, spProductCheckWasteDetailDTOList: rows, ...check }: ProductCheckFields) {
    const userId = constants.loginUser?.userId;
    return { ...check, spProductCheckWasteDetailDTOList: wasteLines(rows), userId };
  }

  /**
   * The date can be set only on a new record. The good count depends on one tenant option, the
   * re-tempered and second grade counts together on the other.
   */
  override renderFields() {
    return (
      <>
        <DateField label="检选日期" placeholder="请选择成品检选日期" fixed={!this.isNew} {...this.field('checkTime')} />
        {this.renderWorkshops()}
        {this.renderOrder()}
        <TextField label="单重（Kg）" numeric {...this.field('pieceWeight')} />
        {!hasTenantOption('excludeGoodsTenantIdList') && (
          <TextField label="正品数量" numeric {...this.field('goodsNumber')} />
        )}
        {!hasTenantOption('excludeTemAndSecTenantIdList') && (
          <>
            <TextField label="回火数量" numeric {...this.field('temperingNumber')} />
            <TextField label="二级品数量" numeric {...this.field('secondLevelNumber')} />
          </>
        )}
        {this.renderWaste()}
      </>
    );
  }
}
