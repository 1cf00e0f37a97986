/*
 * Lists the dispatches that left partner factories' stock, each as a card with its company,
 * customer, contract, transport and lines. Loading, transport details and the buttons themselves
 * come from StorageOutListBase; this class narrows the request and arranges the card. The path and
 * the storageOutType are the ones its form saves with.
 */
import { StyleSheet, View } from 'react-native';
import { Badge, Card, EditDeleteTimeLock, hasTenantOption, joinNames, Line } from '../../common';
import { DispatchedLine } from '../stock/DispatchLine';
import type { StorageOutDTO } from '../stock/records';
import { StorageOutListBase } from '../stock/StorageOutListBase';

/** What left for customers from the stock of partner factories. */
export class OutsourcingStorageOutList extends StorageOutListBase<StorageOutDTO> {
  override title = '外协出库';
  override path = '/biz/storage/out';
  override formRoute = 'OutsourcingStorageOutAdd' as const;
  /**
   * Read once when the screen is created, so a later change of the option does not reach a list
   * that is already open.
   */
  override hasCarModels = hasTenantOption('customTenantId');

  override requestFilters() {
    // Spread last, so the type holds even if the base filters carry one, and the other base
    // filters stay in force.
    return { ...super.requestFilters(), storageOutType: 'B' };
  }

  private buttons(dispatch: StorageOutDTO) {
    // Worked out once per dispatch and handed to both buttons, so that they agree on the lock.
    const locked = EditDeleteTimeLock(dispatch);
    return (
      <>
        {this.pdfButton(dispatch, locked, '导出PDF')}
        {this.deleteButton(dispatch, locked)}
      </>
    );
  }

  override renderRow(dispatch: StorageOutDTO) {
    const { enterpriseName, enterpriseAbbreviation } = dispatch;
    // Without a company name the badge is left out together with its spacer. Otherwise the
    // abbreviation is preferred, and the full name stands in when there is none.
    const company = enterpriseName && (
      <>
        <Badge text={enterpriseAbbreviation || enterpriseName} />
        <View style={styles.besideFloating} />
      </>
    );
    return (
      <Card buttons={this.buttons(dispatch)}>
        <Line label="发货日期" value={dispatch.checkOutTime} badge={company} />
        <Line label="需货单位" value={dispatch.customerName} />
        <Line label="需货合同" value={dispatch.contractName} />
        {this.renderTransport(dispatch)}
        <Line label="出库时间" value={dispatch.gmtCreated} />
        {dispatch.spStorageOutDetailDTOList?.map((line) => (
          <DispatchedLine key={line.detailId} line={line}>
            <Line label="外协仓库" value={line.outsourcingTenantAbbreviation || line.outsourcingTenantName} />
            <Line label="订单名称" value={line.orderName} />
            <Line label="砖型" value={joinNames(line.seriesName, line.brickTypeName)} />
          </DispatchedLine>
        ))}
      </Card>
    );
  }
}

// The round buttons over the list would cover the first row's company.
const styles = StyleSheet.create({ besideFloating: { width: 40 } });
