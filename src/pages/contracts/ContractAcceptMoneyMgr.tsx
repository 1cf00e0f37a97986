/*
 * Lists contracts with their invoiced and outstanding amounts and opens the collection plans or
 * actual receipts of the one whose button is pressed. Paging, year and word filters come from the
 * base class, which adds the result of fixedFilters to what it requests.
 */
import { Card, constants, hasTenantOption, Line, RowButton } from '../../common';
import { ContractListBase } from './ContractListBase';
import { ContractOrders } from './ContractOrders';
import type { ContractDTO } from './records';

/** The sales contracts with what is invoiced of them, leading to their plans and receipts. */
export class ContractAcceptMoneyMgr extends ContractListBase<ContractDTO> {
  override title = '合同回款';

  /**
   * Without the tenant option, or for a user who has no roleEnterpriseId, this is null. It is
   * worked out once, when the screen object is made.
   */
  private partyB = (hasTenantOption('customTenantId') && constants.loginUser?.roleEnterpriseId) || null;

  override fixedFilters() {
    return { partyB: this.partyB };
  }

  override renderRow(contract: ContractDTO) {
    const { contractId, contractAmount, owedInvoiceTotalAmount } = contract;
    // Both buttons pass on the amount beside the id, so the opened list receives it from this row.
    const money = { contractId, contractAmount };
    const buttons = (
      <>
        <RowButton
          text="收款计划"
          look="detail"
          icon={require('../../assets/icon/iconfont/plan.png')}
          onPress={() => this.open('CollectMoneyPlanList', money)}
        />
        <RowButton
          text="实际收款"
          look="edit"
          icon={require('../../assets/icon/iconfont/money.png')}
          onPress={() => this.open('CollectMoneyActualList', money)}
        />
      </>
    );
    // The outstanding amount depends on the contract amount: at 0 or null the line asks for an
    // amount to be added, at 5000 with 0 outstanding it gets null, and at 5000 with 2000
    // outstanding it gets 2000.
    return (
      <Card buttons={buttons}>
        {this.renderName(contract, { name: contract.enterpriseName, abbreviation: contract.enterpriseAbbreviation })}
        <Line label="合同编号" value={contract.contractCode} />
        <Line label="合同金额" value={contractAmount || null} />
        <Line label="已开票金额" value={contract.actualInvoiceTotalAmount || null} />
        <Line label="未开票金额" value={contractAmount ? owedInvoiceTotalAmount || null : '请添加合同金额'} />
        {contract.deliveryDate && <Line label="交付日期" value={contract.deliveryDate} />}
        <Line label="签订时间" value={contract.signingTime} />
        <Line label="客户名称" value={contract.customerName} />
        <ContractOrders screen={this} orders={contract.orderDTOList} />
      </Card>
    );
  }
}
