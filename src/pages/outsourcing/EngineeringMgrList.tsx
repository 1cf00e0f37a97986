/*
 * Lists what building sites received or sent back, serving both routes with a single component.
 * The route name is looked up once through siteKindOf, and the kind it yields supplies the title,
 * the noun, the request path and the extra filter. The same route name also decides which form
 * opens, and formParams picks the few fields of a row which that form is given.
 */
import { Card, Line, PagedListScreen, type RouteName } from '../../common';
import type { EngineeringAcceptanceDTO } from './records';
import { siteKindOf } from './siteKinds';

/** What building sites received or sent back; its route tells which. */
class EngineeringMgrList extends PagedListScreen<EngineeringAcceptanceDTO> {
  /**
   * Has to stand above title, noun and path, because class fields are initialized from top to
   * bottom and those three read it.
   */
  private kind = siteKindOf(this.props.route.name);
  override title = this.kind.title;
  override noun = this.kind.noun;
  override idKey = 'acceptanceId' as const;
  override path = this.kind.path;
  /**
   * Only the ending changes: EngineeringBackMgrList opens EngineeringBackMgrAdd. The cast keeps
   * the compiler from checking the result, so each list route needs an Add route of the same
   * beginning.
   */
  override formRoute = this.props.route.name.replace(/List$/, 'Add') as RouteName;

  override requestFilters() {
    // Returns send acceptanceType "O"; receipts have no mark and add nothing.
    return this.kind.mark ?? {};
  }

  override formParams(record?: EngineeringAcceptanceDTO) {
    if (!record) return undefined;
    const { acceptanceId, orderId, customerName, positionName, contractName } = record;
    return { acceptanceId, orderId, customerName, positionName, contractName };
  }

  override renderRow(record: EngineeringAcceptanceDTO) {
    return (
      <Card buttons={this.rowButtons(record)}>
        <Line label="客户名称" value={record.customerName} empty="" />
        <Line label="合同名称" value={record.contractName} empty="" />
        <Line label="砖型" value={record.orderName} empty="" />
        <Line label="部位" value={record.positionName} />
        <Line label="接收数量(块)" value={record.acceptanceAmount} empty="" />
        <Line label="单重(Kg)" value={record.pieceWeight} empty="" />
        <Line label="总重(吨)" value={record.totalWeight} empty="" />
        <Line label="创建时间" value={record.gmtCreated} empty="" />
      </Card>
    );
  }
}

export { EngineeringMgrList as EngineeringAcceptanceMgrList, EngineeringMgrList as EngineeringBackMgrList };
