/*
 * Shows the answers given on one audited item and, once the audit has ended, the people who were
 * sent a copy. Two requests feed it: the inherited list brings the answers, and loadChoices brings
 * the item itself. The item's reply names the audit configuration, and only then can the
 * recipients be asked for. Subclasses supply the address and id key of their kind of item.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, Line, NoOptions, PagedListScreen, type Reply } from '../../common';
import type { AuditCcConfigDTO, AuditNodeRecordDTO } from './records';

export interface HistoryParams {
  auditItemId?: number;
  auditTypeCode?: string;
  refresh?: () => void;
}

export type HistoryRoute =
  | 'PaymengApplyDetail'
  | 'MaterialAuditBacklogDetail'
  | 'InventoryAuditBacklogDetail'
  | 'HLStorageInAuditDetail'
  | 'HLStorageOutAuditDetail'
  | 'HLMedicineStorageInAuditDetail';

interface AuditedItem {
  auditState: string | number;
  auditConfigId?: number | null;
}

/** How the auditors answered one item and, at its end, who got a copy. */
export abstract class AuditHistoryBase extends PagedListScreen<
  AuditNodeRecordDTO,
  HistoryParams,
  object,
  { copied: AuditCcConfigDTO }
> {
  override title = '审核详情';
  override idKey = 'recordId' as const;
  override path = '/biz/audit/node/record';
  /**
   * Has to stay false while pageOf reverses the rows: reversed page by page, answers 4, 3 and then
   * 2, 1 would stand as 3, 4, 1, 2.
   */
  override isPaged = false;
  abstract itemPath: string;
  abstract itemIdKey: string;
  /**
   * Read while the instance is being built; a subclass for a single type can set a fixed code
   * instead.
   */
  auditTypeCode = this.params.auditTypeCode;

  /**
   * Undefined until the item's reply arrives. It is kept outside the state, which is why
   * loadChoices calls forceUpdate after setting it.
   */
  private item?: AuditedItem;

  override listPath() {
    return `${this.path}/auditListByItemId`;
  }

  override canLoad() {
    return !!this.params.auditItemId && !!this.auditTypeCode;
  }

  /**
   * Leaves out tasks that still wait ("I"), so renderRow can show every result other than "Y" as a
   * rejection.
   */
  override requestFilters() {
    const { auditItemId } = this.params;
    return { auditItemId, excludeAuditResult: 'I', auditTypeCode: this.auditTypeCode };
  }

  /** The latest answer comes first, and stands last. */
  override pageOf(data: Reply<AuditNodeRecordDTO>['data']) {
    // Array.reverse works in place, so a copy is reversed and the reply keeps its order; data that
    // is not an array passes through as it is.
    return super.pageOf(Array.isArray(data) ? [...data].reverse() : data);
  }

  override loadChoices() {
    if (!this.canLoad()) return;
    this.fetchData<AuditedItem>(this.itemPath, { [this.itemIdKey]: this.params.auditItemId }, (item) => {
      this.item = item;
      this.forceUpdate();
      const { auditConfigId } = item;
      if (auditConfigId) this.loadOptions('copied', '/biz/audit/cc/config/list', { auditConfigId });
    });
  }

  override renderRow(answer: AuditNodeRecordDTO) {
    return (
      <Card>
        <Text style={styles.name}>{answer.nodeName}</Text>
        <Line label="审核人" value={answer.userName} />
        <Line label="审核批复" value={answer.auditResult === 'Y' ? '同意' : '驳回'} />
        <Line label="审核意见" value={answer.auditOpinion} />
        <Line label="审核时间" value={answer.gmtModified || answer.gmtCreated} />
      </Card>
    );
  }

  override flatListFooterComponent() {
    const { dataSource, currentPage } = this.state;
    if (currentPage === 1) return super.flatListFooterComponent();
    const { auditState, auditConfigId } = this.item ?? {};
    // String() lets the number 3 and the text "3" match alike. Before the item has arrived the
    // value becomes "undefined", which matches neither, so no recipients are shown.
    const isFinished = ['3', '4'].includes(String(auditState));
    if (!dataSource.length || !isFinished) return null;
    const { copied } = this.options;
    // With a configuration the recipients are still on their way, so a loading note stands in;
    // without one there is nothing to wait for.
    if (auditConfigId && !copied) return <NoOptions isLoaded={false} />;
    return (
      <Text style={styles.copied}>
        <Text style={styles.name}>抄送人：</Text>
        {copied?.map(({ userName }) => userName).join('、')}
      </Text>
    );
  }
}

const styles = StyleSheet.create({
  name: { fontSize: 16, lineHeight: 28, fontWeight: 'bold' },
  copied: { margin: 20, fontSize: 16, lineHeight: 28 },
});
