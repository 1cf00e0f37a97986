/*
 * Serves six routes with one list: the route's name picks a `kind`, which gives the address, the
 * id key, the texts and the key of the day. Supplier and cost appear only for
 * /biz/material/storage, the same test that PlainMovementAdd makes.
 */
import { Card, Line, PagedListScreen, type RouteName } from '../../common';
import { plainMovementOf } from './plainMovements';
import type { PlainMovementDTO } from './records';

/** Movements of material that nobody audits; its route tells which. */
class PlainMovementList extends PagedListScreen<PlainMovementDTO> {
  /**
   * Has to come before the fields that read it, as they are initialised in this order.
   */
  private kind = plainMovementOf(this.props.route.name);
  override title = this.kind.title;
  override noun = this.kind.deleted;
  override idKey = this.kind.idKey;
  override path = this.kind.path;
  /**
   * SpecStorageList opens SpecStorageAdd; both names lead plainMovementOf to the same kind.
   */
  override formRoute = this.props.route.name.replace(/List$/, 'Add') as RouteName;
  protected override hasBackText = true;
  override addText = this.kind.addText;

  /**
   * `dayKey` is checkoutTime or storageTime, so one line shows the day of either direction.
   */
  override renderRow(movement: PlainMovementDTO) {
    const { classLabel, dayKey, dayLabel } = this.kind;
    return (
      <Card buttons={this.rowButtons(movement)}>
        <Line label={classLabel} value={movement.classifyName} empty="" />
        <Line label="数量" value={movement.amount} empty="" />
        {this.path === '/biz/material/storage' && (
          <>
            <Line label="供应商" value={movement.supplier} empty="" />
            <Line label="费用" value={movement.actualCast} empty="" />
          </>
        )}
        <Line label="经办人" value={movement.operator} empty="" />
        <Line label={dayLabel} value={movement[dayKey]} empty="" />
        <Line label="创建时间" value={movement.gmtCreated} empty="" />
      </Card>
    );
  }
}

export {
  PlainMovementList as MaterialCheckoutList,
  PlainMovementList as MaterialStorageList,
  PlainMovementList as SortingCheckoutList,
  PlainMovementList as SortingStorageList,
  PlainMovementList as SpecCheckoutList,
  PlainMovementList as SpecStorageList,
};
