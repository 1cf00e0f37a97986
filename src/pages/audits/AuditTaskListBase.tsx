import { constants, PagedListScreen, RowButton } from '../../common';
import type { AuditNodeRecordDTO } from './records';

/** What a list of tasks is narrowed to. */
export interface Answered {
  auditResult?: string | null;
  excludeAuditResult?: string | null;
}

/** What the user is asked to audit or has audited. */
export abstract class AuditTaskListBase<Filters extends object = object> extends PagedListScreen<
  AuditNodeRecordDTO,
  undefined,
  Filters
> {
  override idKey = 'recordId' as const;
  override path = '/biz/audit/node/record';

  /** Waiting tasks, answered ones, or all. */
  abstract answered(): Answered;

  override requestFilters() {
    return { auditUserId: constants.loginUser?.userId, ...this.answered() };
  }

  /** A task is answered once; the history of its item stays open. */
  auditButtons({ auditResult }: AuditNodeRecordDTO, answer: () => void, showHistory: () => void) {
    return (
      <>
        {auditResult === 'I' && <RowButton text="审核" look="edit" onPress={answer} />}
        <RowButton text="详情" look="detail" onPress={showHistory} />
      </>
    );
  }
}
