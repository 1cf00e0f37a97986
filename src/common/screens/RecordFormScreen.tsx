import { createRef, type ReactNode } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { httpPost } from '../http';
import { HeadText } from '../pieces/CommonHeadScreen';
import { CommonStyles, red } from '../pieces/CommonStyles';
import { confirm } from '../pieces/confirm';
import { Foot, FootButton } from '../pieces/FootButton';
import { FormButtons } from '../pieces/FormButtons';
import { LoadFailed } from '../pieces/listPieces';
import { explainMissing, tellWait } from '../pieces/optionLoads';
import { getFailToastOpts, showToast } from '../pieces/overlay';
import { UploadCount } from '../pieces/pictures';
import type { ApiResponse } from '../records';
import type { RouteName, Routes } from '../routes';
import type { ListUse } from './Requests';
import { Screen } from './Screen';

/** A condition that stops a save, with the text that tells why. */
export type Check = [fails: boolean, text: string];

interface FormState<Fields> {
  fields: Fields;
  /** Whether the record to edit has arrived; until then nothing can be typed or saved over it. */
  hasArrived: boolean;
  hasFailed?: boolean;
}

/** For a list behind a choice that the server gives whole: it is asked for without page keys. */
export const withoutPageKeys = { currentPage: undefined, pageSize: undefined };

interface Naming<Field, List> {
  /** What the lookup sends beside the name. */
  filters?: object;
  field?: Field;
  under?: List[];
}

/** Adds a record or edits one. A screen says its noun, paths, fields and checks, and overrides what differs. */
export abstract class RecordFormScreen<
  Fields extends object,
  Params = unknown,
  Options extends object = object,
> extends Screen<Params, FormState<Fields>, Options> {
  /** What the title calls the record. */
  abstract noun: string;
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

  override state: FormState<Fields> = { fields: this.initialRecord(), hasArrived: false };

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  abstract initialRecord(): Fields;
  /** In the order in which they are tried; the first that fails stops the save. */
  abstract checks(fields: Fields): Check[];
  abstract renderFields(): ReactNode;

  get recordId() {
    return this.idKey && this.params[this.idKey];
  }

  /** The form of the login user's own record, whose id comes from the session, says no whatever that holds. */
  get isNew(): boolean {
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

  /** Binds an input to a field of the record. */
  field<Key extends keyof Fields>(key: Key) {
    return {
      value: this.state.fields[key],
      onChange: (value: Fields[Key]) => {
        // Ids and lines hang on what an answer brings; texts are the user's own.
        if (typeof value === 'string') this.typedAt[key] = ++this.typings;
        this.changeFields({ [key]: value } as unknown as Partial<Fields>);
      },
    };
  }

  /** Binds a `SearchField` to the id and the name that the form keeps of a record, under the record's own keys. */
  picked<Id extends keyof Fields, Name extends keyof Fields>(idKey: Id, labelKey: Name) {
    const { [idKey]: value, [labelKey]: name } = this.state.fields;
    const onPick = (record: Pick<Fields, Id | Name>) =>
      this.changeFields({ [idKey]: record[idKey], [labelKey]: record[labelKey] } as unknown as Partial<Fields>);
    return { idKey, labelKey, value, name, onPick };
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

  /**
   * Binds a `RecordField` to a list whose records are picked by their names. `path` finds the record, which counts once
   * it has come: the form keeps its name and `keep`, or does with it what `keep` says. Where the form keeps the name
   * under another key than the record, `field` tells it; `under` names the picks that the list hangs on.
   */
  named<Name extends keyof Options & string, Key extends keyof Options[Name] & string>(
    list: Name,
    path: string,
    nameKey: Key,
    keep: (keyof Options[Name] & keyof Fields) | ((record: Options[Name]) => void),
    { filters = {}, field = nameKey as never, under = [] }: Naming<keyof Fields, keyof Options & string> = {},
  ) {
    const take = (name: string) => (record: Options[Name]) => {
      if (typeof keep === 'function') keep({ ...record, [nameKey]: name });
      else this.changeFields({ [keep]: record[keep], [field]: name } as unknown as Partial<Fields>);
    };
    return {
      rows: this.offered(list, ...under),
      value: (this.askedFor(list)?.[nameKey] ?? this.state.fields[field]) as string | null,
      onPick: (name: string) => this.lookUp(list, path, { ...filters, [nameKey]: name }, take(name)),
    };
  }

  /** A list that hangs on picks above it: while one of them is looked up, it still is that of the one before. */
  offered<Name extends keyof Options & string>(list: Name, ...under: (keyof Options & string)[]) {
    return under.some((pick) => this.askedFor(pick)) ? undefined : this.options[list];
  }

  // An answer leaves alone what was typed since it was asked for: `typings` counts what is typed, and serves as a clock.
  private typings = 0;
  private typedAt: { [Key in keyof Fields]?: number } = {};
  /** When the answer was asked for that is being taken in; absent while the user acts. */
  protected askedAt?: number;

  /** What the user does changes all of the fields, an answer those that weren't typed since. */
  changeFields(change: Partial<Fields>) {
    const { typedAt, askedAt = Infinity } = this;
    const taken = { ...change };
    for (const key in change) if (typedAt[key]! > askedAt) delete taken[key];
    this.setState(({ fields }) => ({ fields: { ...fields, ...taken } }));
  }

  /** Makes an answer, and what it asks for in turn, as old as the request for it; a form that was left takes none. */
  private dated<Answer>(take: (answer: Answer) => unknown) {
    const askedAt = this.askedAt ?? this.typings;
    return (answer: Answer) => {
      if (this.wasLeft) return;
      this.askedAt = askedAt;
      try {
        take(answer);
      } finally {
        this.askedAt = undefined;
      }
    };
  }

  override fetchData<T>(
    path: string,
    body: object,
    found: (data: T) => void,
    otherwise?: (reply?: ApiResponse) => void,
    purpose?: string,
  ) {
    super.fetchData(path, body, this.dated(found), otherwise && this.dated(otherwise), purpose);
  }

  override loadOptions<Name extends keyof Options>(
    name: Name,
    path: string,
    filters?: object,
    { choose, ...use }: ListUse<Options[Name]> = {},
  ) {
    super.loadOptions(name, path, filters, { ...use, choose: choose && this.dated(choose) });
    // An edit begins with what was stored: only a list asked for since brings something.
    this.loads[name]!.isNeeded = !!choose && (this.isNew || this.state.hasArrived);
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

  private wasLeft = false;

  override componentWillUnmount() {
    this.wasLeft = true;
    // A list that is still on its way would tell the next screen that there is nothing to choose.
    this.loads = {};
  }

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
    if (!this.isNew && !this.state.hasArrived) {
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
    showToast('加载失败，正在重新加载');
    this.loadRecord();
  }

  saveRecordCallBack(reply: ApiResponse) {
    this.finishSave(reply, this.savedText);
  }

  /** While it saves, a form opens nothing: it will be gone by the time the user comes back. */
  override open<N extends RouteName>(name: N, ...rest: [params?: Routes[N], options?: { asNew: boolean }]) {
    if (name === 'LoginView' || !this.isSaving) super.open(name, ...rest);
  }

  /** Whether a picked record is still looked up, which it then tells: what hangs on it has to wait. */
  protected mustWait() {
    const waits = this.isLookingUp();
    if (waits) tellWait();
    return waits;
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
    const canType = this.isNew || this.state.hasArrived;
    const buttons = this.renderButtons();
    const page = this.renderPage(
      this.operate + this.noun,
      <>
        <ScrollView
          ref={this.page}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={CommonStyles.readableViewStyle}
        >
          <UploadCount value={this.countUpload}>{canType ? this.renderFields() : this.renderWaiting()}</UploadCount>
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
