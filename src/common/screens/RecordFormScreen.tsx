import type { ReactNode } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { HeadText } from '../pieces/CommonHeadScreen';
import { red } from '../pieces/CommonStyles';
import { confirm } from '../pieces/confirm';
import { FormButtons } from '../pieces/FormButtons';
import { httpPost } from '../http';
import { LoadFailed } from '../pieces/listPieces';
import { getFailToastOpts, showToast } from '../pieces/overlay';
import type { ApiResponse, PageResult } from '../records';
import type { RouteName } from '../routes';
import { Screen } from './Screen';

/** A condition that stops a save, with the text that tells why. */
export type Check = [fails: boolean, text: string];

interface FormState<Fields, Options> {
  fields: Fields;
  /** The lists behind the form's choices, each absent until it was loaded. */
  options: { [Name in keyof Options]?: Options[Name][] };
  /** Whether the record to edit has arrived; until then nothing can be typed or saved over it. */
  hasArrived: boolean;
  /** The reply that refused the record, empty when there was none. */
  loadFailure?: { message?: string };
}

/** Adds a record or edits one. A screen says its noun, paths, fields and checks, and overrides the method that differs. */
export abstract class RecordFormScreen<
  Fields extends object,
  Params = unknown,
  Options extends object = object,
> extends Screen<Params, FormState<Fields, Options>> {
  /** What the title calls the record. */
  abstract noun: string;
  /** The key of the record's id in params, requests and replies; a form without it only sends. */
  idKey?: keyof NonNullable<Params> & string;
  /** Where the kind's paths begin. */
  abstract path: string;
  /** The list behind the header's link; without it there is no link. */
  listRoute?: RouteName;
  saveText = '保存';
  savedText = '保存完成';
  /** Asked before a save whose checks have passed. */
  saveQuestion?: string;

  override state: FormState<Fields, Options> = { fields: this.initialRecord(), options: {}, hasArrived: false };

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  abstract initialRecord(): Fields;
  /** In the order in which they are tried; the first that fails stops the save. */
  abstract checks(fields: Fields): Check[];
  abstract renderFields(): ReactNode;

  get recordId() {
    return this.idKey && this.params[this.idKey];
  }

  /** The title's first word. */
  get operate(): string {
    if (this.recordId) return '编辑';
    return this.idKey ? '新增' : '';
  }

  override componentDidMount() {
    if (this.recordId) this.loadRecord();
  }

  getPath() {
    return `${this.path}/get`;
  }

  loadRecord() {
    this.setState({ loadFailure: undefined });
    httpPost<object>(
      this.getPath(),
      { [this.idKey!]: this.recordId },
      (reply) => this.loadRecordCallBack(reply),
      () => this.setState({ loadFailure: {} }),
    );
  }

  loadRecordCallBack(reply: ApiResponse<object>) {
    if (reply.code === 200 && reply.data) {
      this.setState({ fields: this.fieldsOf(reply.data), hasArrived: true });
    } else {
      this.setState({ loadFailure: reply });
      showToast(reply.message);
    }
  }

  /** The form's fields of a record; what the record lacks keeps its initial value. */
  fieldsOf(record: object): Fields {
    const fields = this.initialRecord();
    const found = record as unknown as Partial<Fields>;
    for (const key of Object.keys(fields) as (keyof Fields)[]) fields[key] = found[key] ?? fields[key];
    return fields;
  }

  private latestOptions: { [Name in keyof Options]?: object } = {};

  /** Loads the whole list behind a choice; a reply to an earlier request for it no longer counts. */
  loadOptions<Name extends keyof Options>(
    name: Name,
    path: string,
    filters: object = {},
    then?: (rows: Options[Name][]) => void,
  ) {
    const all = { currentPage: 1, pageSize: 1000, ...filters };
    this.latestOptions[name] = all;
    httpPost<PageResult<Options[Name]> | Options[Name][]>(path, all, (reply) => {
      if (this.latestOptions[name] !== all) return;
      if (reply.code === 401) this.showFailure(reply);
      // A few paths answer with the bare list.
      const rows = Array.isArray(reply.data) ? reply.data : reply.data?.dataList;
      if (reply.code !== 200 || !rows) return;
      this.setState(({ options }) => ({ options: { ...options, [name]: rows } }));
      then?.(rows);
    });
  }

  /** Takes back lists that no longer fit what is chosen above them. */
  dropOptions(...names: (keyof Options)[]) {
    for (const name of names) delete this.latestOptions[name];
    const none = Object.fromEntries(names.map((name) => [name, undefined]));
    this.setState(({ options }) => ({ options: { ...options, ...none } }));
  }

  changeFields(change: Partial<Fields>) {
    this.setState(({ fields }) => ({ fields: { ...fields, ...change } }));
  }

  /** Binds an input to a field of the record. */
  field<Key extends keyof Fields>(key: Key) {
    return {
      value: this.state.fields[key],
      onChange: (value: Fields[Key]) => this.changeFields({ [key]: value } as unknown as Partial<Fields>),
    };
  }

  savePath() {
    if (!this.idKey) return this.path;
    return `${this.path}/${this.recordId ? 'modify' : 'add'}`;
  }

  /** What a save sends beside the id. */
  saveBody(fields: Fields): object {
    return fields;
  }

  saveRecord = () => {
    if (this.isSaving) return;
    if (this.recordId && !this.state.hasArrived) return this.retryLoad();
    const failed = this.checks(this.state.fields).find(([fails]) => fails);
    if (failed) return showToast(getFailToastOpts(failed[1]));
    this.beforeSave(this.sendRecord);
  };

  /** What stands between the checks and the save: `save` sends the record once nothing speaks against it. */
  beforeSave(save: () => void) {
    if (this.saveQuestion) confirm(this.saveQuestion, save);
    else save();
  }

  private sendRecord = () => {
    const id = this.idKey && { [this.idKey]: this.recordId ?? '' };
    const body = { ...id, ...this.saveBody(this.state.fields) };
    this.postSave(this.savePath(), body, (reply) => this.saveRecordCallBack(reply));
  };

  private retryLoad() {
    const { loadFailure } = this.state;
    if (!loadFailure) return;
    showToast(loadFailure.message);
    this.loadRecord();
  }

  saveRecordCallBack(reply: ApiResponse) {
    this.finishSave(reply, this.savedText);
  }

  /** The text of the header's link to the list. */
  listTitle() {
    return `${this.noun}管理`;
  }

  openList() {
    this.open(this.listRoute!);
  }

  override renderRightItem(): ReactNode {
    return this.listRoute && <HeadText text={this.listTitle()} role="link" onPress={() => this.openList()} />;
  }

  renderButtons(): ReactNode {
    return <FormButtons onCancel={this.close} saveText={this.saveText} onSave={this.saveRecord} />;
  }

  private renderWaiting() {
    if (this.state.loadFailure) return <LoadFailed onRetry={() => this.loadRecord()} />;
    return <ActivityIndicator size="large" color={red} style={styles.waiting} />;
  }

  override render() {
    const canType = !this.recordId || this.state.hasArrived;
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        {this.renderHead(this.operate + this.noun)}
        <ScrollView keyboardShouldPersistTaps="handled">
          {canType ? this.renderFields() : this.renderWaiting()}
          {this.renderButtons()}
        </ScrollView>
      </KeyboardAvoidingView>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  waiting: { margin: 40 },
});
