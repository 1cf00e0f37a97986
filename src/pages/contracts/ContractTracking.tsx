/*
 * Narrows the progress list to the contracts whose party B contact is the signed-in user, and adds
 * payments and a notes button to each card. fixedFilters does the narrowing. renderMore supplies
 * the additions, which the base's renderRow places below the figures and after its own buttons.
 * The payments come with the row, and SubContract draws them for one expenditure contract at a
 * time, leaving out the heading of an empty list.
 */
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { constants, Fold, Line, RowButton } from '../../common';
import { ContractProgressListBase } from './ContractProgressListBase';
import type { ContractProgressDTO, SubContractDTO } from './records';

const Heading = ({ text }: { text: string }) => <Text style={styles.heading}>{text}</Text>;

/** What is planned and paid on one expenditure contract. */
const SubContract = ({ contract }: { contract: SubContractDTO }) => (
  <View>
    <Text style={styles.name}>{contract.contractName}</Text>
    {!!contract.planList?.length && <Heading text="付款计划" />}
    {contract.planList?.map((plan) => (
      <View key={plan.planId} style={styles.entry}>
        <Line label="节点名称" value={plan.pointName} />
        <Line label="发票类型" value={plan.invoiceTypeName} />
        <Line label="计划付款比例" value={plan.planProportion} unit="%" />
        <Line label="计划付款金额" value={plan.planAmount} />
        <Line label="计划付款日期" value={plan.planDate} />
      </View>
    ))}
    {!!contract.actualList?.length && <Heading text="实际付款" />}
    {contract.actualList?.map((payment) => (
      <View key={payment.actualId} style={styles.entry}>
        <Line label="付款节点" value={payment.pointName} />
        <Line label="发票类型" value={payment.invoiceTypeName} />
        <Line label="发票日期" value={payment.invoiceDate} />
        <Line label="发票金额" value={payment.actualInvoiceAmount || null} />
        <Line label="付款比例" value={payment.actualProportion} unit="%" />
        <Line label="付款金额" value={payment.actualAmount} />
        <Line label="付款日期" value={payment.actualDate} />
      </View>
    ))}
  </View>
);

/** The contracts that the user looks after, with what is paid under them. */
export class ContractTracking extends ContractProgressListBase {
  override title = '合同跟踪';

  override fixedFilters() {
    // Read at each call and not once for the class, so it follows the current user; with nobody
    // signed in the value is undefined.
    return { partyBContact: constants.loginUser?.userId };
  }

  /**
   * Called by renderRow for each card, so what it returns must depend on the given row alone.
   */
  override renderMore({ contractId, subContractList }: ContractProgressDTO) {
    // ContractTrackingList has contractId as its parentKey, so the id must go along for it to know
    // whose notes to show.
    const openNotes = () => this.open('ContractTrackingList', { contractId });
    // A missing list and an empty one both make isEmpty true, and the optional map then yields no
    // children.
    return {
      lines: (
        <Fold label="付款信息" empty="暂无内容" isEmpty={!subContractList?.length}>
          {subContractList?.map((contract) => (
            <Fragment key={contract.contractId}>
              <SubContract contract={contract} />
            </Fragment>
          ))}
        </Fold>
      ),
      buttons: <RowButton text="跟踪" look="edit" onPress={openNotes} />,
    };
  }
}

const styles = StyleSheet.create({
  name: { padding: 6, backgroundColor: '#3ab240', color: '#ffffff', fontSize: 16, fontWeight: 'bold' },
  heading: { fontSize: 16, fontWeight: 'bold', lineHeight: 32 },
  entry: { paddingBottom: 12 },
});
