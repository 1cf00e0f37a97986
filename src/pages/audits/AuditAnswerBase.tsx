import type { ReactNode } from 'react';
import { ChipField, RecordFormScreen, TextField, type ApiResponse, type Check, type FormParams } from '../../common';
import type { AuditNodeRecordDTO } from './records';

const replies = [
  { value: 'Y', label: '同意' },
  { value: 'N', label: '驳回' },
];

interface AnswerFields<Added> {
  task: AuditNodeRecordDTO | null;
  auditResult: string;
  auditOpinion: string;
  added: Added;
}

/** Lets an auditor answer one task; `Added` is what an agreeing auditor may add to the item. */
export abstract class AuditAnswerBase<Item extends object, Added extends object = object> extends RecordFormScreen<
  AnswerFields<Partial<Added>>,
  FormParams<'recordId'>
> {
  override title = '审核';
  override idKey = 'recordId' as const;
  override path = '/biz/audit/node/record';
  /** The key under which a task carries the item. */
  abstract itemKey: keyof AuditNodeRecordDTO;
  abstract itemIdKey: keyof Item & string;
  abstract answerPath: string;

  abstract renderItem(item: Partial<Item>): ReactNode;
  /** What the item gets with an answer. */
  additionsOf(_added: Partial<Added>): object {
    return {};
  }

  protected add(change: Partial<Added>) {
    this.changeFields({ added: { ...this.state.fields.added, ...change } });
  }

  override initialRecord(): AnswerFields<Partial<Added>> {
    return { task: null, auditResult: 'Y', auditOpinion: '', added: {} };
  }

  /** The list below may still show a task that was refused because its item has changed. */
  private renewList({ code }: ApiResponse<unknown>) {
    if (code !== 200 && code !== 401) this.params.refresh?.();
  }

  override saveRecordCallBack(reply: ApiResponse) {
    this.renewList(reply);
    super.saveRecordCallBack(reply);
  }

  /** Nobody can answer for an item that didn't come with its task. */
  override loadRecordCallBack(reply: ApiResponse<object>) {
    this.renewList(reply);
    const task = reply.data as AuditNodeRecordDTO | null | undefined;
    super.loadRecordCallBack(this.itemOf(task) ? reply : { ...reply, data: null });
  }

  override fieldsOf(record: object) {
    return { ...this.initialRecord(), task: record as AuditNodeRecordDTO };
  }

  private itemOf(task?: AuditNodeRecordDTO | null) {
    return (task?.[this.itemKey] as Item[] | null | undefined)?.[0];
  }

  get item(): Partial<Item> {
    return this.itemOf(this.state.fields.task) ?? {};
  }

  /** Whether the node asks its auditor for these data. */
  protected isAsked(fillData: string) {
    return !!this.state.fields.task?.fillDataList?.includes(fillData);
  }

  /** What stops an auditor who agrees. */
  agreeChecks(_added: Partial<Added>): Check[] {
    return [];
  }

  override checks({ auditResult, added }: AnswerFields<Partial<Added>>) {
    return auditResult === 'Y' ? this.agreeChecks(added) : [];
  }

  override savePath() {
    return this.path + this.answerPath;
  }

  override saveBody({ task, auditResult, auditOpinion, added }: AnswerFields<Partial<Added>>) {
    // Opened without a task there is nothing to name; the server refuses it in words.
    const { nodeId = '', auditUserId = '', auditTypeCode = '' } = task ?? {};
    const item = { [this.itemIdKey]: this.item[this.itemIdKey] ?? '', ...this.additionsOf(added) };
    return { ...item, nodeId, auditUserId, auditTypeCode, auditResult, auditOpinion };
  }

  /** Stands between the reply and the opinion. */
  renderAttachment(): ReactNode {
    return null;
  }

  override renderFields() {
    return (
      <>
        {this.renderItem(this.item)}
        <ChipField label="审核批复" required options={replies} {...this.field('auditResult')} />
        {this.renderAttachment()}
        <TextField label="审核意见" multiline style={{ height: 150 }} {...this.field('auditOpinion')} />
      </>
    );
  }
}
