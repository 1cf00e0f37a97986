import { StyleSheet, Text } from 'react-native';
import { Card, Line, PagedListScreen, type PageResult, type Reply } from '../../common';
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
  auditState: string;
  auditConfigId?: number | null;
}

/** How the auditors answered one item and, at its end, who got a copy. */
export abstract class AuditHistoryBase extends PagedListScreen<AuditNodeRecordDTO, HistoryParams> {
  override title = '审核详情';
  override idKey = 'recordId' as const;
  override path = '/biz/audit/node/record';
  override isPaged = false;
  abstract itemPath: string;
  abstract itemIdKey: string;
  auditTypeCode = this.params.auditTypeCode;

  private item?: AuditedItem;
  private copied: AuditCcConfigDTO[] = [];

  override listPath() {
    return `${this.path}/auditListByItemId`;
  }

  override canLoad() {
    return !!this.params.auditItemId && !!this.auditTypeCode;
  }

  override requestFilters() {
    const { auditItemId } = this.params;
    return { auditItemId, excludeAuditResult: 'I', auditTypeCode: this.auditTypeCode };
  }

  /** The latest answer comes first, and stands last. */
  override pageOf(data: Reply<AuditNodeRecordDTO>['data']) {
    return super.pageOf(Array.isArray(data) ? data.toReversed() : data);
  }

  override loadChoices() {
    if (this.canLoad()) this.loadItem();
  }

  private loadItem() {
    this.fetchData<AuditedItem>(this.itemPath, { [this.itemIdKey]: this.params.auditItemId }, (item) => {
      this.item = item;
      this.forceUpdate();
      if (item.auditConfigId) this.loadCopied(item.auditConfigId);
    });
  }

  private loadCopied(auditConfigId: number) {
    const asked = { currentPage: 1, pageSize: 1000, auditConfigId };
    this.fetchData<PageResult<AuditCcConfigDTO>>('/biz/audit/cc/config/list', asked, ({ dataList }) => {
      this.copied = dataList ?? [];
      this.forceUpdate();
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
    const isFinished = this.item?.auditState === '3' || this.item?.auditState === '4';
    if (!dataSource.length || !isFinished) return null;
    return (
      <Text style={styles.copied}>
        <Text style={styles.name}>抄送人：</Text>
        {this.copied.map(({ userName }) => userName).join('、')}
      </Text>
    );
  }
}

const styles = StyleSheet.create({
  name: { fontSize: 16, lineHeight: 28, fontWeight: 'bold' },
  copied: { margin: 20, fontSize: 16, lineHeight: 28 },
});
