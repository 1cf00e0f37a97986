/*
 * Shows one order on a page: its facts with share, delete and edit buttons, then what was shipped,
 * then a card for each production step. The order's facts come from the route params, while
 * loadChoices requests the shipment sums and the step records separately. The sums land in state
 * and the records in options, and render puts both together, so either can arrive first. Deleting
 * or editing reports back through the opener's refresh callback.
 */
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import {
  Card,
  CommonStyles,
  confirm,
  DeleteButton,
  EditButton,
  EditDeleteTimeLock,
  exact,
  httpPost,
  joinNames,
  Line,
  LoadFailed,
  NoOptions,
  Screen,
  showToast,
  type Routes,
} from '../../common';
import type { OrderDTO, OrderStateRecordDTO } from './records';
import { ShareButton } from './ShareButton';

interface Shipped {
  storageOutAmountSum: number;
  storageOutWeightSum: number;
  gmtModified: string;
}

/**
 * The shipped figures sit beside the failure flag, so a failed request leaves the figures as they
 * were.
 */
interface State extends Shipped {
  /** Whether it isn't known what was shipped. */
  hasFailed?: boolean;
}

interface Options {
  records: OrderStateRecordDTO;
}

/** What isn't known yet stays blank here. */
const Fact = (line: ComponentProps<typeof Line>) => <Line empty="" {...line} />;

/** The unit in which a step counts. */
const unitShow = (ordinal: number) => (ordinal >= 6 ? '完成数量' : ordinal === 0 ? '数量' : '完成数量(块)');

/** How far an order has come; it is shown as it was handed over. */
export class OrderStateTracking extends Screen<Routes['OrderStateTracking'], State, Options> {
  /**
   * Zero sums keep the shipment card hidden until an answer brings a positive amount.
   */
  override state: State = { storageOutAmountSum: 0, storageOutWeightSum: 0, gmtModified: '' };

  /**
   * Taken from the params once, when the screen is constructed. With no order handed over it is an
   * empty object, so the cards can read its fields without a null check.
   */
  private order: Partial<OrderDTO> = this.params._orderItem ?? {};

  override loadChoices() {
    const { orderId } = this.params;
    // Without an id neither request is sent.
    if (!orderId) return;
    // Zero, null or missing fields keep the value already in state. If state holds 250 bricks and
    // a reply says 0, 250 stays.
    const show = (data: Partial<Shipped>) =>
      this.setState(({ storageOutAmountSum, storageOutWeightSum, gmtModified }) => ({
        storageOutAmountSum: data.storageOutAmountSum || storageOutAmountSum,
        storageOutWeightSum: data.storageOutWeightSum || storageOutWeightSum,
        gmtModified: data.gmtModified || gmtModified,
      }));
    // Clears the flag of an earlier attempt, since a retry runs this same method.
    this.setState({ hasFailed: false });
    // An answer without data knows of no shipment.
    this.fetchData('/biz/order/qryCheckOutAmountSpOrderById', { orderId }, show, (reply) =>
      this.setState({ hasFailed: reply?.code !== 200 }),
    );
    // One request with a page size of 100 is made and no further page is asked for here.
    this.loadOptions('records', '/biz/order/state/record/list', { pageSize: 100, orderId });
  }

  /**
   * An arrow property keeps its "this" when it is handed to the form as refresh. It does nothing
   * if the opener passed no refresh.
   */
  callBackFunction = () => this.params.refresh?.();

  private deleteOrder = () =>
    this.sendOnce(this, httpPost, '/biz/order/delete', { orderId: this.params.orderId }, (reply) => {
      // Success needs both code 200 and truthy data; otherwise the failure is shown and the opener
      // isn't refreshed.
      if (reply.code !== 200 || !reply.data) return this.showFailure(reply, '操作失败');
      showToast('成功删除');
      this.callBackFunction();
    });

  private openForm = () => this.open('OrderAdd', { orderId: this.params.orderId, refresh: this.callBackFunction });

  private renderOrder() {
    const { order } = this;
    // One lock result is worked out from the order and shared by the delete and edit buttons, so
    // the two can't disagree.
    const locked = EditDeleteTimeLock(order);
    // The delete request goes out from the confirm callback, not from the tap itself.
    const ask = () => confirm('您确定要删除该订单吗？', this.deleteOrder);
    const buttons = (
      <>
        <ShareButton order={order} end=" ?" />
        <DeleteButton locked={locked} onPress={ask} />
        <EditButton locked={locked} onPress={this.openForm} />
      </>
    );
    return (
      <Card buttons={buttons}>
        <Fact label="客户名称" value={order.customerName} />
        <Fact label="订单名称" value={order.orderName} />
        <Fact label="订单时间" value={order.gmtCreated} />
        <Fact label="所属合同" value={order.contractName} />
        <Fact label="砖型" value={joinNames(order.seriesName, order.brickTypeName)} />
        <Fact label="数量" value={order.brickAmount} />
        <Fact label="重量" value={order.orderWeight} />
        <Fact label="预计生产时间" value={order.schedulingProductionTime} />
        <Fact label="预计完成时间" value={order.schedulingCompletedTime} />
      </Card>
    );
  }

  private renderShipped() {
    const { storageOutAmountSum, storageOutWeightSum, gmtModified } = this.state;
    // A missing amount gives NaN and a null one gives 0; both are falsy, so the unshipped line
    // shows "-". With 1000 ordered and 250 shipped, the difference is 750.
    const ordered = Number(this.order.brickAmount);
    return (
      <Card>
        <Text style={styles.step}>开始装车发运</Text>
        <Fact label="发货数量(块)" value={storageOutAmountSum} />
        <Fact label="发货重量(吨)" value={storageOutWeightSum} />
        <Fact label="未发货数量(块)" value={ordered ? exact(ordered - storageOutAmountSum) : '-'} />
        <Fact label="更新时间" value={gmtModified} />
      </Card>
    );
  }

  /**
   * A count of exactly 0 shows the planned times in place of a quantity. Null isn't 0, so it takes
   * the quantity branch. There unitShow picks the label: ordinal 0 gives "数量", 3 gives "完成数量(块)"
   * and 6 gives "完成数量".
   */
  private renderStep = (record: OrderStateRecordDTO, place: number, records: OrderStateRecordDTO[]) => {
    const { order } = this;
    // Of three records the one at index 2 is last, and its card also carries the order's weight.
    const isLast = place === records.length - 1;
    return (
      <Card key={record.checkId}>
        <Text style={styles.step}>{record.orderStateName}</Text>
        {record.completeNumber === 0 ? (
          <>
            <Fact label="预计生产时间" value={order.schedulingProductionTime} />
            <Fact label="预计完成时间" value={order.schedulingCompletedTime} />
          </>
        ) : (
          <Fact label={unitShow(record.orderStatorOrdinal)} value={record.completeNumber} />
        )}
        {isLast && <Fact label="重量" value={order.orderWeight} />}
        <Text style={styles.time}>{record.gmtCreated}</Text>
      </Card>
    );
  };

  override render() {
    const { records } = this.options;
    const { storageOutAmountSum } = this.state;
    // Either request failing brings up the one retry notice, and its retry repeats both. While the
    // records are absent without a failure, the placeholder stands in their place.
    const hasFailed = this.state.hasFailed || this.loads.records?.state === 'failed';
    return this.renderPage(
      '订单跟踪',
      <ScrollView contentContainerStyle={[CommonStyles.readableViewStyle, styles.cards]}>
        {this.renderOrder()}
        {hasFailed && <LoadFailed onRetry={() => this.loadChoices()} />}
        {storageOutAmountSum > 0 && this.renderShipped()}
        {records ? records.map(this.renderStep) : !hasFailed && <NoOptions isLoaded={false} />}
      </ScrollView>,
    );
  }
}

const styles = StyleSheet.create({
  cards: { paddingBottom: 15 },
  step: { fontSize: 16, fontWeight: 'bold', lineHeight: 28 },
  time: { color: '#808080', fontSize: 14, lineHeight: 24 },
});
