/*
 * Lists the contracts with suppliers and leads on to their planned and actual payments.
 * fixedFilters keeps the list to the type that ExpenditureContractAdd saves. Each card hands its
 * contract's id and amount to the payment screens, together with a callback into this list.
 */
import { Card, EditDeleteTimeLock, FoldingPictures, Line, RowButton } from '../../common';
import { ContractListBase } from './ContractListBase';
import type { ContractDTO } from './records';

/** The contracts with suppliers, each under a sales contract. */
export class ExpenditureContractList extends ContractListBase<ContractDTO> {
  override title = '外协合同';
  override noun = '支出合同';
  override formRoute = 'ExpenditureContractAdd' as const;
  override hint = '总包合同/合同/甲方/乙方/签订时间';
  /**
   * Sends the search word under a key of this list's own, to go with the columns that the hint
   * names.
   */
  override wordKey = 'searchKeyWordEx';

  override fixedFilters() {
    // Must stay equal to the contractType in ExpenditureContractAdd's saveBody, or newly saved
    // contracts would not show up here.
    return { contractType: 'E' };
  }

  override renderRow(contract: ContractDTO) {
    const { contractId, contractAmount } = contract;
    // Shared by both payment buttons. The amount is needed further on, where payments are shown
    // against it and percents are turned into amounts; `refresh` lets the opened screen call back
    // into this list.
    const money = { contractId, contractAmount, refresh: this.callBackFunction };
    const buttons = (
      <>
        <RowButton
          text="付款计划"
          look="detail"
          icon={require('../../assets/icon/iconfont/plan.png')}
          onPress={() => this.open('ExpenditureMoneyPlanList', money)}
        />
        <RowButton
          text="实际付款"
          look="detail"
          icon={require('../../assets/icon/iconfont/money.png')}
          onPress={() => this.open('ExpenditureMoneyActualList', money)}
        />
        {this.rowButtons(contract, EditDeleteTimeLock(contract))}
      </>
    );
    // renderName takes a name and an abbreviation, and for these contracts party A fills both.
    const signer = { name: contract.partyAEnterpriseName, abbreviation: contract.partyAEnterpriseAbbreviation };
    return (
      <Card buttons={buttons} wrapsButtons>
        {this.renderName(contract, signer)}
        <Line label="合同编号" value={contract.contractCode} />
        <Line label="合同金额" value={contractAmount || null} />
        <Line label="乙方" value={contract.supplierName} />
        <Line label="签订日期" value={contract.signingTime} />
        <Line label="总包合同名称" value={contract.parentContractName} />
        <Line label="总包合同甲方" value={contract.parentContractCustomerName} />
        <FoldingPictures files={contract.compressFileList} />
      </Card>
    );
  }
}
