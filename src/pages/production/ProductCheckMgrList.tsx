/*
 * Shows the sorting records of one day, which can be narrowed to one brick type. Day and type live
 * in the filters; changing them alters what requestFilters sends, and a pull sets both back. Each
 * card shows its counts according to two tenant options, the same ones that hide inputs in the
 * form. The floating row offers both filters and an export.
 */
import { Card, Columns, hasTenantOption, Line, type Pull } from '../../common';
import { BrickTypeButton, type PickedType } from '../masterdata/BrickTypeButton';
import { DayListBase, type OfDay } from './DayListBase';
import { orNone } from './orNone';
import type { ProductCheckDTO } from './records';

/**
 * A type of null means that no brick type is picked.
 */
interface Filters extends OfDay {
  type: PickedType | null;
}

/** How the fired bricks were sorted on one day. */
export class ProductCheckMgrList extends DayListBase<ProductCheckDTO, Filters> {
  override title = '成品检选';
  override noun = '条检选记录';
  override idKey = 'checkId' as const;
  override path = '/biz/product/check';
  override formRoute = 'ProductCheckMgrAdd' as const;
  /**
   * The chosen day is sent as gmtCreated, while the card shows checkTime as the sorting date.
   */
  override dayKey = 'gmtCreated';
  override dropsSurplus = true;
  /**
   * DayListBase resets only the day; naming type here too keeps a picked brick type from
   * outlasting a pull.
   */
  override onPull: Pull<Filters> = { resets: ['day', 'type'], asks: ['day'] };

  /**
   * Read once when the screen is created, so all cards of the list agree. ProductCheckMgrAdd tests
   * the same options, and a change to their meaning touches both.
   */
  private hidesGoods = hasTenantOption('excludeGoodsTenantIdList');
  private hidesOthers = hasTenantOption('excludeTemAndSecTenantIdList');

  override initialFilters(): Filters {
    return { ...super.initialFilters(), type: null };
  }

  /**
   * The key brickTypeId is sent in either case: a picked type with id 12 gives 12, no type gives
   * null. The day comes from the base class and must stay in the spread.
   */
  override requestFilters() {
    return { ...super.requestFilters(), brickTypeId: this.state.filters.type?.brickTypeId ?? null };
  }

  /**
   * Returns undefined without a record; with one, it passes the workshop along so that the form
   * can open on it.
   */
  override formParams(check?: ProductCheckDTO) {
    return check && { checkId: check.checkId, productionLineId: check.productionLineId };
  }

  override renderFloating() {
    return (
      <>
        {this.dayButton()}
        <BrickTypeButton {...this.pickedFilter('type')} />
        {this.exportButton('product_check')}
      </>
    );
  }

  /**
   * The waste lines are shown whatever the tenant options say; only the good counts and the two
   * other grades can be hidden.
   */
  override renderRow(check: ProductCheckDTO) {
    const { pieceWeight, goodsWeight, owedAmount } = check;
    return (
      <Card buttons={this.rowButtons(check)}>
        <Line label="检选日期" value={check.checkTime} />
        <Line label="砖型" value={check.orderName} />
        <Line label="单重" value={orNone(pieceWeight)} unit="Kg" />
        {!this.hidesGoods && (
          <>
            <Columns>
              <Line label="正品数量" value={orNone(check.goodsNumber)} />
              <Line label="累计正品数量" value={orNone(check.accumulateGoodsNumber)} />
            </Columns>
            <Columns>
              <Line label="正品重量" value={goodsWeight ?? ''} unit="吨" empty="吨" />
              <Line label="下欠数量" value={owedAmount} />
            </Columns>
          </>
        )}
        {check.spProductCheckWasteDetailDTOList?.map((line) => (
          <Columns key={line.detailId}>
            <Line label="废品原因" value={line.causeTitle} />
            <Line label="数量" value={line.wasteNumber} empty="" />
          </Columns>
        ))}
        {!this.hidesOthers && (
          <>
            <Line label="回火数量" value={orNone(check.temperingNumber)} />
            <Line label="二级品数量" value={orNone(check.secondLevelNumber)} />
          </>
        )}
      </Card>
    );
  }
}
