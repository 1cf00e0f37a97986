import { createRef, type ReactNode } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { httpPost } from '../http';
import { HeadText } from '../pieces/CommonHeadScreen';
import { CommonStyles, red } from '../pieces/CommonStyles';
import { confirm } from '../pieces/confirm';
import { Foot, FootButton } from '../pieces/FootButton';
import { FormButtons } from '../pieces/FormButtons';
import { LoadFailed } from '../pieces/listPieces';
import { explainMissing, tellRetry } from '../pieces/optionLoads';
import { getFailToastOpts, showToast } from '../pieces/overlay';
import { UploadCount } from '../pieces/pictures';
import type { ApiResponse } from '../records';
import type { RouteName, Routes } from '../routes';
import { FormFields } from './FormFields';

/** A condition that stops a save, with the text that tells why. */
export type Check = [fails: boolean, text: string];

/** Adds a record or edits one. A screen says its noun, paths, fields and checks, and overrides what differs. */
export abstract class RecordFormScreen<
  Fields extends object,
  Params = unknown,
  Options extends object = object,
> extends FormFields<Fields, Params, Options> {
  /** What the title calls the record. */
  noun = '';
  /** Where the title isn't 新增 or 编辑 with the noun. */
  title?: string;
  /** The key of the record's id in params, requests and replies; a form without it only sends. */
  idKey?: keyof NonNullable<Params> & string;
  /** Where the kind's paths begin; of a form that only sends, the whole path. */
  abstract path: string;
  /** The list behind the header's link; without it there is no link. */
  listRoute?: RouteName;
  /** The link's text, where it isn't the noun and 管理. */
  listTitle?: string;
  cancelText = '取消';
  saveText = '保存';
  savedText = '保存完成';
  /** Asked before a save whose checks have passed. */
  saveQuestion?: string;
  /** Asked as soon as 保存 is tapped, before the checks. */
  firstQuestion?: string;
  /** Asked before 取消 closes the form. */
  cancelQuestion?: string;

  /** The part that scrolls. */
  protected page = createRef<ScrollView>();

  /** In the order in which they are tried; the first that fails stops the save. */
  abstract checks(fields: Fields): Check[];
  abstract renderFields(): ReactNode;

  get recordId() {
    return this.idKey && this.params[this.idKey];
  }

  /** The form of the login user's own record, whose id comes from the session, says no whatever that holds. */
  override get isNew(): boolean {
    return !this.recordId;
  }

  /** The title's first word. */
  get operate(): string {
    if (!this.isNew) return '编辑';
    return this.idKey ? '新增' : '';
  }

  override componentDidMount() {
    super.componentDidMount();
    if (!this.isNew) this.loadRecord();
  }

  getPath() {
    return `${this.path}/get`;
  }

  /** What tells the server which record to give. */
  getBody(): object {
    return { [this.idKey!]: this.recordId };
  }

  loadRecord() {
    this.setState({ hasFailed: false });
    httpPost<object>(
      this.getPath(),
      this.getBody(),
      (reply) => this.loadRecordCallBack(reply),
      () => this.setState({ hasFailed: true }),
    );
  }

  loadRecordCallBack(reply: ApiResponse<object>) {
    if (reply.code === 200 && reply.data) {
      this.setState({ fields: this.fieldsOf(reply.data), hasArrived: true });
    } else {
      this.setState({ hasFailed: true });
      this.showFailure(reply);
    }
  }

  /** The form's fields of a record, as they came: a null that nobody touches is saved as null. */
  fieldsOf(record: object): Fields {
    const found = record as Partial<Fields>;
    const keys = Object.keys(this.initialRecord()) as (keyof Fields)[];
    return Object.fromEntries(keys.map((key) => [key, found[key] ?? null])) as Fields;
  }

  /** Binds a `PictureField` whose picture belongs to the record as soon as it is chosen, before any save. */
  attachedField<Key extends keyof Fields & string>(key: Key) {
    const { value, onChange } = this.field(key);
    const attach = (picture: Fields[Key]) => {
      onChange(picture);
      httpPost(`${this.path}/uploading_image`, { [this.idKey!]: this.recordId ?? '', [key]: picture }, () => {});
    };
    return { value, onChange: attach };
  }

  savePath() {
    if (!this.idKey) return this.path;
    return `${this.path}/${this.isNew ? 'add' : 'modify'}`;
  }

  /** What a save sends beside the id. */
  saveBody(fields: Fields): object {
    return fields;
  }

  saveRecord = () => {
    // What stands between can take a while, in which the user may type on or leave.
    if (this.isComplete()) this.beforeSave(() => !this.wasLeft && this.isComplete() && this.sendRecord());
  };

  private isComplete() {
    if (!this.canSave()) return false;
    const failed = this.checks(this.state.fields).find(([fails]) => fails);
    if (failed) showToast(getFailToastOpts(failed[1]));
    return !failed;
  }

  /** What stands between the checks and the save, such as a limit that the server knows: see `askBeforeSave`. */
  beforeSave(save: () => void) {
    if (this.saveQuestion) confirm(this.saveQuestion, save);
    else save();
  }

  /** A save beside 保存 that checks nothing, such as that of a draft: `change` takes the place of what 保存 sends. */
  protected saveUnchecked(change: Partial<Fields> = {}) {
    if (this.canSave()) this.sendRecord(change);
  }

  private uploads = 0;

  private countUpload = (change: 1 | -1) => {
    this.uploads += change;
  };

  /** Nothing is saved twice, over a record that hasn't arrived, or without what was just picked or is to be chosen. */
  protected canSave() {
    if (this.isSaving) return false;
    if (!this.isReady) {
      this.retryLoad();
      return false;
    }
    return !explainMissing(Object.values(this.loads), this.uploads > 0 || this.isLookingUp());
  }

  private sendRecord(change?: Partial<Fields>) {
    const id = this.idKey && { [this.idKey]: this.recordId ?? '' };
    const body = { ...id, ...this.saveBody(this.state.fields), ...change };
    this.postSave(this.savePath(), body, (reply) => this.saveRecordCallBack(reply));
  }

  private retryLoad() {
    if (!this.state.hasFailed) return;
    tellRetry();
    this.loadRecord();
  }

  saveRecordCallBack(reply: ApiResponse) {
    this.finishSave(reply, this.savedText);
  }

  /** While it saves, a form opens nothing: it will be gone by the time the user comes back. */
  override open<N extends RouteName>(name: N, ...rest: [params?: Routes[N], options?: { asNew: boolean }]) {
    if (name === 'LoginView' || !this.isSaving) super.open(name, ...rest);
  }

  openList() {
    this.open(this.listRoute!);
  }

  override renderRightItem(): ReactNode {
    const { listRoute, listTitle = `${this.noun}管理` } = this;
    return listRoute && <HeadText text={listTitle} role="link" onPress={() => this.openList()} />;
  }

  renderButtons(): ReactNode {
    const { cancelText, saveText, isSaving, firstQuestion, cancelQuestion } = this;
    const cancel = () => (cancelQuestion ? confirm(cancelQuestion, this.close) : this.close());
    const save = () => (firstQuestion ? confirm(firstQuestion, this.saveRecord) : this.saveRecord());
    if (this.isWhite) {
      return (
        <Foot>
          <FootButton text={saveText} isBusy={isSaving} onPress={save} />
        </Foot>
      );
    }
    return <FormButtons {...{ cancelText, saveText, isSaving }} onCancel={cancel} onSave={save} />;
  }

  private renderWaiting() {
    if (this.state.hasFailed) return <LoadFailed onRetry={() => this.loadRecord()} />;
    return <ActivityIndicator size="large" color={red} style={styles.waiting} />;
  }

  override render() {
    const buttons = this.renderButtons();
    const page = this.renderPage(
      this.title ?? this.operate + this.noun,
      <>
        <ScrollView
          ref={this.page}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={CommonStyles.readableViewStyle}
        >
          <UploadCount value={this.countUpload}>
            {this.isReady ? this.renderFields() : this.renderWaiting()}
          </UploadCount>
          {!this.isWhite && buttons}
        </ScrollView>
        {this.isWhite && buttons}
      </>,
    );
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        {page}
      </KeyboardAvoidingView>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  waiting: { margin: 40 },
});
