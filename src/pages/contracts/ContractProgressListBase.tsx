/*
 * Draws sales contracts as cards with their production, shipping and invoice figures, and with
 * buttons for the detail screen and two PDF reports. The list behaviour comes from
 * ContractListBase. For each card renderRow first asks renderMore for a subclass's additions and
 * then places them after its own lines and buttons, so a subclass can extend a card without
 * rebuilding it.
 */
import type { ReactNode } from 'react';
import { Card, Columns, exportPdfFile, Line, RowButton, twoDecimals } from '../../common';
import { ContractListBase } from './ContractListBase';
import type { ContractProgressDTO } from './records';

const exportIcon = require('../../assets/icon/iconfont/export.png');

/** How far the sales contracts are, with their reports. */
export abstract class ContractProgressListBase extends ContractListBase<ContractProgressDTO> {
  override path = '/biz/contract/progress';

  /** A pull that asks anew drops the search. */
  override _loadFreshData() {
    // Clearing goes through applyFilters with a null search word. When asksByPull() is false this
    // method does nothing.
    if (this.asksByPull()) this.applyFilters({ searchKeyWord: null });
  }

  /** What stands below a contract's figures, and further buttons. */
  renderMore(_contract: ContractProgressDTO): { lines?: ReactNode; buttons?: ReactNode } {
    // An empty object leaves both parts undefined, which React renders as nothing, so renderRow
    // needs no check.
    return {};
  }

  override renderRow(contract: ContractProgressDTO) {
    const { contractId, contractAmount, contractWeight, owedInvoiceTotalAmount } = contract;
    const { lines, buttons } = this.renderMore(contract);
    // What is owed can only be told against a contract weight, so without one, or with 0, the line
    // asks the user to add it. With a contract weight of 50 and no owed figure it gives 0.
    const owedWeight = (weight?: number | null) => (contractWeight ? weight || 0 : '请添加合同重量');
    // The two reports differ only in their caption and in the kind passed to exportPdfFile; the
    // contract id is the sole filter.
    const report = (text: string, kind: string) => (
      <RowButton text={text} look="detail" icon={exportIcon} onPress={() => exportPdfFile(kind, { contractId })} />
    );
    const allButtons = (
      <>
        <RowButton text="详情" look="edit" onPress={() => this.open('ContractProgressDetail', { contractId })} />
        {report('进度单', 'contract_progress_detail')}
        {report('明细表', 'contract_progress_detail_column')}
        {buttons}
      </>
    );
    // Contract and settled figures of 0 are passed as null, like missing ones. Tonnes produced,
    // good and shipped fall back to 0 instead, because "none yet" is itself an answer there.
    return (
      <Card buttons={allButtons}>
        {this.renderName(contract, { name: contract.enterpriseName, abbreviation: contract.enterpriseAbbreviation })}
        <Line label="客户名称" value={contract.customerName} empty="" />
        <Line label="合同编号" value={contract.contractCode} empty="" />
        <Line label="合同重量" value={contractWeight || null} unit="吨" />
        <Line label="实结重量" value={contract.actualWeight || null} unit="吨" />
        <Line label="合同金额" value={contractAmount || null} />
        <Line label="实结金额" value={contract.actualAmount || null} />
        <Line label="已开票金额" value={contract.actualInvoiceTotalAmount || null} />
        <Line label="未开票金额" value={contractAmount ? owedInvoiceTotalAmount || null : '请添加合同金额'} />
        {contract.materialInfoList?.map(({ detailId, materialName, materialWeight }) => (
          <Columns key={detailId}>
            <Line label="产品材质" value={materialName} />
            <Line label="所属重量(吨)" value={twoDecimals(materialWeight)} />
          </Columns>
        ))}
        <Line label="已生产吨位" value={contract.semiFinishedWeight || 0} />
        <Line label="正品吨位" value={contract.goodsWeight || 0} />
        <Line label="发运吨位" value={contract.storageOutWeight || 0} />
        <Line label="未发运吨位" value={owedWeight(contract.storageOutOwedWeight)} />
        <Line label="未生产吨位" value={owedWeight(contract.semiFinishedOwedWeight)} />
        <Line label="签订时间" value={contract.signingTime} />
        {lines}
      </Card>
    );
  }
}
