/*
 * Lists contracts and lets the user share, close, restart, edit or delete them. The button for the
 * state is chosen from two fixed descriptions, each of which also holds the state that a press
 * leads to. Sharing builds two forms of one address, a readable one and one fit for opening. State
 * changes go to the server through postChange, and finishChange deals with the reply.
 */
import {
  Card,
  confirm,
  constants,
  contantChinese,
  copyUrlAndOpen,
  EditDeleteTimeLock,
  FoldingPictures,
  Line,
  RowButton,
} from '../../common';
import { ContractListBase } from './ContractListBase';
import { ContractOrders } from './ContractOrders';
import type { ContractDTO } from './records';

/**
 * Offered while a contract is in state "0AA"; a confirmed press sends "0AB".
 */
const inForce = {
  text: '关闭',
  ground: '#909090',
  icon: require('../../assets/icon/iconfont/close.png'),
  next: '0AB',
};
/**
 * Offered in any state other than "0AA", and leads back to it.
 */
const closed = {
  text: '重启',
  ground: '#F08020',
  icon: require('../../assets/icon/iconfont/restart.png'),
  next: '0AA',
};

/** A code stays readable, unless it has signs that mean something else in an address. */
const inAddress = (code: string) => (/[\s#%&+]/.test(code) ? encodeURIComponent(code) : code);

export class ContractList extends ContractListBase<ContractDTO> {
  override title = '合同管理';
  override noun = '合同';
  override formRoute = 'ContractAdd' as const;

  private share({ contractCode, contractId }: ContractDTO) {
    // The number is appended at the end, so a contract without one gives an address that stops
    // after the equals sign.
    const page = `${constants.service_addr}/html/order/contract.html?contractCode=`;
    const shown = page + (contractCode ?? '');
    // For the number "A#1" the shown address ends in "A#1" and the opened one in "A%231"; left as
    // it is, the sign would cut the number off as a fragment. Chinese characters alone do not
    // cause encoding, but they do add the contract's id as contractXY.
    const url = page + inAddress(contractCode ?? '');
    // Two contracts can bear the same Chinese number.
    copyUrlAndOpen(contantChinese(shown) ? `${url}&contractXY=${contractId}` : url, { shown });
  }

  private modifyContractState(contract: ContractDTO, contractState: string) {
    // Only the id and the new state are sent, not the whole contract.
    const body = { contractId: contract.contractId, contractState };
    this.postChange(contract, `${this.path}/modify`, body, (reply) => this.finishChange(reply, '状态修改完成'));
  }

  private stateButton(contract: ContractDTO) {
    // The next state is split off here, so that what remains can be spread onto RowButton as its
    // props.
    const { next, ...button } = contract.contractState === '0AA' ? inForce : closed;
    const ask = () => confirm(`您确定要${button.text}合同吗？`, () => this.modifyContractState(contract, next));
    return <RowButton look="detail" {...button} onPress={ask} />;
  }

  override renderRow(contract: ContractDTO) {
    const buttons = (
      <>
        <RowButton text="分享" look="detail" icon={shareIcon} onPress={() => this.share(contract)} />
        {this.stateButton(contract)}
        {this.rowButtons(contract, EditDeleteTimeLock(contract))}
      </>
    );
    return (
      <Card buttons={buttons}>
        {this.renderName(contract, { name: contract.enterpriseName, abbreviation: contract.enterpriseAbbreviation })}
        <Line label="合同编号" value={contract.contractCode} />
        <Line label="合同金额" value={contract.contractAmount || ''} />
        <Line label="合同重量" value={contract.contractWeight || ''} unit="吨" />
        {contract.deliveryDate && <Line label="交付日期" value={contract.deliveryDate} />}
        <Line label="签订时间" value={contract.signingTime} />
        <Line label="客户名称" value={contract.customerName} />
        <ContractOrders screen={this} orders={contract.orderDTOList} />
        <FoldingPictures files={contract.compressFileList} />
      </Card>
    );
  }
}

/**
 * Read only when a row is drawn, by which time the module has run to its end.
 */
const shareIcon = require('../../assets/icon/iconfont/export.png');
