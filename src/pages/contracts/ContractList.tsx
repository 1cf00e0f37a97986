import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  Badge,
  Card,
  confirm,
  constants,
  contantChinese,
  copyUrlAndOpen,
  EditDeleteTimeLock,
  Fold,
  FoldingPictures,
  httpPost,
  joinNames,
  Line,
  PagedListScreen,
  RowButton,
  SearchBar,
  YearChips,
  yearFilters,
} from '../../common';
import type { OrderDTO } from '../orders/records';
import type { ContractDTO } from './records';

interface Filters {
  year: number | null;
  searchKeyWord: string;
}

const inForce = {
  text: '关闭',
  ground: '#909090',
  icon: require('../../assets/icon/iconfont/close.png'),
  next: '0AB',
};
const closed = {
  text: '重启',
  ground: '#F08020',
  icon: require('../../assets/icon/iconfont/restart.png'),
  next: '0AA',
};

export class ContractList extends PagedListScreen<ContractDTO, undefined, Filters> {
  override title = '合同管理';
  override noun = '合同';
  override idKey = 'contractId' as const;
  override path = '/biz/contract';
  override formRoute = 'ContractAdd' as const;

  override initialFilters(): Filters {
    return { year: null, searchKeyWord: '' };
  }

  override requestFilters() {
    const { year, searchKeyWord } = this.state.filters;
    return { ...yearFilters(year), searchKeyWord };
  }

  override renderFilters() {
    return (
      <>
        <YearChips {...this.filter('year')} />
        <SearchBar placeholder="客户/合同/签订时间" {...this.search('searchKeyWord')} />
      </>
    );
  }

  private share({ contractCode, contractId }: ContractDTO) {
    const shown = `${constants.service_addr}/html/order/contract.html?contractCode=${contractCode ?? ''}`;
    // Two contracts can bear the same Chinese number.
    copyUrlAndOpen(contantChinese(shown) ? `${shown}&contractXY=${contractId}` : shown, { shown });
  }

  private modifyContractState = (contractId: number, contractState: string) =>
    httpPost(`${this.path}/modify`, { contractId, contractState }, (reply) => this.finishChange(reply, '状态修改完成'));

  private stateButton({ contractId, contractState }: ContractDTO) {
    const { next, ...button } = contractState === '0AA' ? inForce : closed;
    const ask = () => confirm(`您确定要${button.text}合同吗？`, () => this.modifyContractState(contractId, next));
    return <RowButton look="detail" {...button} onPress={ask} />;
  }

  private openOrder = (order: OrderDTO) =>
    this.open('OrderStateTracking', { orderId: order.orderId, _orderItem: order, refresh: this.callBackFunction });

  private renderOrders({ orderDTOList }: ContractDTO) {
    return (
      <Fold label="合同内容" empty="暂无内容" isEmpty={!orderDTOList?.length}>
        <View style={styles.orders}>
          {orderDTOList?.map((order, place) => (
            <Pressable
              key={order.orderId}
              role="link"
              style={[styles.order, place % 2 ? styles.green : styles.red]}
              onPress={() => this.openOrder(order)}
            >
              <Text style={styles.orderText}>{joinNames(order.seriesName, order.brickTypeName)}</Text>
            </Pressable>
          ))}
        </View>
      </Fold>
    );
  }

  override renderRow(contract: ContractDTO) {
    const enterprise = contract.enterpriseAbbreviation || contract.enterpriseName;
    const buttons = (
      <>
        <RowButton text="分享" look="detail" icon={shareIcon} onPress={() => this.share(contract)} />
        {this.stateButton(contract)}
        {this.rowButtons(contract, EditDeleteTimeLock(contract))}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="合同名称" value={contract.contractName} badge={enterprise && <Badge text={enterprise} />} />
        <Line label="合同编号" value={contract.contractCode} />
        <Line label="合同金额" value={contract.contractAmount || ''} />
        <Line label="合同重量" value={contract.contractWeight || ''} unit="吨" />
        {contract.deliveryDate && <Line label="交付日期" value={contract.deliveryDate} />}
        <Line label="签订时间" value={contract.signingTime} />
        <Line label="客户名称" value={contract.customerName} />
        {this.renderOrders(contract)}
        <FoldingPictures files={contract.compressFileList} />
      </Card>
    );
  }
}

const shareIcon = require('../../assets/icon/iconfont/export.png');

const styles = StyleSheet.create({
  orders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  order: { paddingHorizontal: 10, paddingVertical: 6, borderRadius: 4 },
  red: { backgroundColor: 'rgba(203, 65, 57, 0.15)' },
  green: { backgroundColor: 'rgba(58, 178, 64, 0.15)' },
  orderText: { fontSize: 15 },
});
