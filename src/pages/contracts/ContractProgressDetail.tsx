/*
 * Shows one sales contract: its head data, the planned and the actual receipts, then the progress
 * of its orders. getBody turns the route's contract id into the request, and renderRecord lays out
 * the answer, handing each order to Order. Order looks up a block for each stage that the server
 * reports, and adds blocks for shipping, acceptance and returns where their quantity is above
 * zero. Stage works out what is left of the plan and gets the weights from tonnes. The figures are
 * derived afresh on each render, so nothing has to be kept in step with the loaded record.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  changeTwoDecimal,
  CommonStyles,
  EmptyRowViewComponent,
  exact,
  Line,
  numberOf,
  RecordScreen,
  type Figure,
  type Routes,
} from '../../common';
import { DRIED, weigh } from '../masterdata/weights';
import type { ContractProgressDTO, ContractProgressOrderDTO } from './records';

/** So many bricks in tonnes: null without the weight of one, an empty text without a number of bricks. */
export function tonnes(
  bricks: Figure,
  { theorySingleWeight }: Pick<ContractProgressOrderDTO, 'theorySingleWeight'>,
  rest = 1,
) {
  // A weight of 0 counts as none, since `!` turns down 0 as well as undefined. Stage depends on
  // null and the empty text staying different: null makes its line say 无, the empty text leaves it
  // blank.
  if (!numberOf(theorySingleWeight)) return null;
  // Zero bricks are still a number and get weighed, hence the comparison with undefined and not a
  // plain `!`. `rest` scales the weight before changeTwoDecimal sees it: at 0.5 a weighed 10
  // becomes 5, at the default 1 it stays 10.
  return numberOf(bricks) === undefined ? '' : changeTwoDecimal(weigh(bricks, theorySingleWeight) * rest);
}

const Bar = ({ text }: { text: string }) => <Text style={styles.bar}>{text}</Text>;

/**
 * `!!title` turns an empty title into false, because React Native does not take a bare text inside
 * a View.
 */
const Block = ({ title, children }: { title?: string | null; children: ReactNode }) => (
  <View style={[styles.block, CommonStyles.rowSplitViewStyle]}>
    {!!title && <Text style={styles.title}>{title}</Text>}
    {children}
  </View>
);

/**
 * Input of one stage block. The second of the `words` decides whether the lines about the
 * remainder appear at all.
 */
interface StageProps {
  order: ContractProgressOrderDTO;
  title: string;
  /** What the lines call the bricks that are done, and those that are left. */
  words: readonly [done: string, left?: string];
  amount: Figure;
  time?: string | null;
  /**
   * Factor on the tonnes of the finished bricks only; the remainder is weighed without it. When
   * absent, tonnes falls back to 1.
   */
  rest?: number;
}

function Stage({ order, title, words: [done, left], amount, time, rest }: StageProps) {
  const planned = numberOf(order.plannedProductionQuantity);
  const finished = numberOf(amount);
  // Without a plan, or with a plan of 0, there is no remainder to speak of, and the same holds
  // while the finished quantity is unknown. With 1000 planned and 400 finished it is 600; with
  // 1200 finished it is -200, so a surplus stays visible by its sign.
  const open = planned && finished !== undefined ? exact(planned - finished) : '';
  // Kept in a variable because the remainder's line needs it too: null means that the weight of a
  // single brick is missing, and then neither tonnes line can have a figure.
  const weight = tonnes(amount, order, rest);
  return (
    <Block title={title}>
      <Line label={`${done}数量`} value={amount} empty="" />
      <Line label={`${done}吨数`} value={weight} empty={weight === null ? '无' : ''} />
      {left && (
        <>
          <Line label={`${left}数量`} value={open} empty={planned ? '' : '无'} />
          <Line label={`${left}吨数`} value={tonnes(open, order)} empty={planned && weight !== null ? '' : '无'} />
        </>
      )}
      <Line label="更新时间" value={time} empty="" />
    </Block>
  );
}

/** The stages that have a block, by the names that the server gives them. */
const stages: { [name: string]: Pick<StageProps, 'title' | 'words' | 'rest'> } = {
  开始加工半成品: { title: '半成品加工', words: ['已完成'], rest: DRIED },
  开始装窑: { title: '装窑', words: ['已完成'] },
  开始烧制: { title: '烧制', words: ['已完成'] },
  开始打包入库: { title: '成品入库', words: ['已完成', '未完成'] },
};

/**
 * Puts the order's own data first, then the stages in the order of orderStateList, then what
 * happened after production. Quantities and weights of 0 go to Line as null, the same as missing
 * ones.
 */
function Order({ order }: { order: ContractProgressOrderDTO }) {
  // These three come with the order itself and not as entries of orderStateList, so they get fixed
  // blocks below. Number() makes 0 of null and NaN of undefined, and neither is above 0, so an
  // absent quantity draws no block.
  const { orderCheckOutAmount: shipped, acceptanceAmount: accepted, backAmount: returned } = order;
  return (
    <>
      <Bar text={`${order.orderName}执行进度情况`} />
      <Block>
        <Line label="砖型" value={order.brickTypeName} />
        <Line label="部位" value={order.positionName} />
        <Line label="数量" value={order.brickAmount || null} />
        <Line label="重量" value={order.orderWeight || null} />
        <Line label="当前状态" value={order.orderState} />
        <Line label="创建时间" value={order.gmtOrderCreated} />
        <Line label="生产单位" value={order.outSourcingTenantName} />
        <Line label="计划生产数量" value={order.plannedProductionQuantity || null} />
        <Line label="理论单重（Kg）" value={order.theorySingleWeight || null} />
        <Line label="理论总重（吨）" value={order.theoryTotalWeight || null} />
        <Line label="预计生产时间" value={order.schedulingProductionTime} empty="" />
        <Line label="预计完成时间" value={order.schedulingCompletedTime} empty="" />
      </Block>
      {order.orderStateList?.map(({ recordId, orderStateName, completeNumber, gmtModified, gmtCreated }) => {
        // The lookup needs the server's name to match a key exactly. Any other name gives
        // undefined, and that entry draws nothing.
        const stage = stages[orderStateName];
        // The creation time stands in for as long as an entry has no time of change.
        const time = gmtModified || gmtCreated;
        // The spread brings title, words and, for 开始加工半成品 alone, `rest`.
        return stage && <Stage key={recordId} order={order} {...stage} amount={completeNumber} time={time} />;
      })}
      {Number(shipped) > 0 && (
        <Stage
          order={order}
          title="装车发运"
          words={['已完成', '发货下欠']}
          amount={shipped}
          time={order.orderGmtModified}
        />
      )}
      {Number(accepted) > 0 && (
        <Stage
          order={order}
          title="现场工程接收"
          words={['现场接收']}
          amount={accepted}
          time={order.acceptanceGmtModified}
        />
      )}
      {Number(returned) > 0 && (
        <Stage order={order} title="现场工程退货" words={['现场退货']} amount={returned} time={order.backGmtModified} />
      )}
    </>
  );
}

/** One sales contract with its money and what was done for each of its orders. */
export class ContractProgressDetail extends RecordScreen<ContractProgressDTO, Routes['ContractProgressDetail']> {
  override title = '进度详情';
  override path = '/biz/contract/progress/get';

  /**
   * Null stands for "nothing to ask for": without a contract id, or with an id of 0, no body is
   * built.
   */
  override getBody() {
    const { contractId } = this.params;
    return contractId ? { contractId } : null;
  }

  /**
   * A list may be missing as well as empty. `!list?.length` is true for both and shows the empty
   * row, while the optional map then adds nothing. Orders have no such row, so a contract without
   * any ends after the receipts.
   */
  override renderRecord(contract: ContractProgressDTO) {
    return (
      <>
        <Block>
          <Line label="合同名称" value={contract.contractName} empty="" />
          <Line label="客户名称" value={contract.customerName} empty="" />
          <Line label="合同编号" value={contract.contractCode} empty="" />
          <Line label="签订时间" value={contract.signingTime} empty="" />
          <Line label="合同金额" value={contract.contractAmount || null} />
          <Line label="合同重量" value={contract.contractWeight || null} unit="吨" />
          <Line label="交付日期" value={contract.deliveryDate} />
          <Line label="实结重量（吨）" value={contract.actualWeight || null} />
          <Line label="实结金额" value={contract.actualAmount || null} />
          <Line label="乙方联系人" value={contract.userName || contract.partyBContact} />
          <Line label="乙方联系电话" value={contract.partyBTel} />
          <Line label="创建时间" value={contract.gmtCreated} empty="" />
        </Block>
        <Bar text="收款计划" />
        {!contract.planList?.length && <EmptyRowViewComponent />}
        {contract.planList?.map((plan) => (
          <Block key={plan.planId} title={plan.pointName}>
            <Line label="计划收款日期" value={plan.planDate} />
            <Line label="计划收款比例" value={plan.planProportion} />
            <Line label="计划收款金额" value={plan.planAmount} />
          </Block>
        ))}
        <Bar text="实际收款" />
        {!contract.actualList?.length && <EmptyRowViewComponent />}
        {contract.actualList?.map((receipt) => (
          <Block key={receipt.actualId} title={receipt.pointName}>
            <Line label="实际收款日期" value={receipt.actualDate} />
            <Line label="实际收款比例" value={receipt.actualProportion} />
            <Line label="实际收款金额" value={receipt.actualAmount} />
          </Block>
        ))}
        {contract.orderList?.map((order) => (
          <Order key={order.orderId} order={order} />
        ))}
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: { padding: 10, backgroundColor: '#F6F9FA', fontSize: 17, fontWeight: 'bold' },
  block: { padding: 10 },
  title: { fontSize: 16, fontWeight: 'bold', lineHeight: 28 },
});
