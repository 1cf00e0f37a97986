import type { ReactNode } from 'react';
import { Image, KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CommonHeadScreen } from './CommonHeadScreen';
import { CommonStyles } from './CommonStyles';
import { httpPost } from './http';
import { getFailToastOpts, getSuccessToastOpts, showToast } from './overlay';
import type { ApiResponse, PageResult } from './records';
import type { RouteName } from './routes';
import { Screen } from './Screen';

/** A condition that stops a save, with the text that tells why. */
export type Check = [fails: boolean, text: string];

interface FormState<Fields> {
  fields: Fields;
  /** Whether the record to edit has arrived; until then nothing can be typed or saved over it. */
  hasArrived: boolean;
}

/** Adds a record or edits one. A screen says its noun, paths, fields and checks, and overrides the method that differs. */
export abstract class RecordFormScreen<Fields extends object, Params = unknown> extends Screen<
  Params,
  FormState<Fields>
> {
  /** What the title calls the record. */
  abstract noun: string;
  /** The key of the record's id in params, requests and replies. */
  abstract idKey: string;
  /** Where the kind's paths begin. */
  abstract path: string;
  /** The list behind the header's link; without it there is no link. */
  listRoute?: RouteName;
  savedText = '保存完成';

  override state: FormState<Fields> = { fields: this.initialRecord(), hasArrived: false };

  private isSaving = false;
  private loadFailure?: { message?: string };

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  abstract initialRecord(): Fields;
  /** In the order in which they are tried; the first that fails stops the save. */
  abstract checks(fields: Fields): Check[];
  abstract renderFields(): ReactNode;

  get recordId() {
    return (this.params as { [key: string]: number | undefined })[this.idKey];
  }

  /** The title's first word. */
  get operate() {
    return this.recordId ? '编辑' : '新增';
  }

  override componentDidMount() {
    if (this.recordId) this.loadRecord();
  }

  getPath() {
    return `${this.path}/get`;
  }

  loadRecord() {
    this.loadFailure = undefined;
    httpPost(this.getPath(), { [this.idKey]: this.recordId }, this.loadRecordCallBack, () => {
      this.loadFailure = {};
    });
  }

  loadRecordCallBack = (reply: ApiResponse<Partial<Fields>>) => {
    if (reply.code === 200 && reply.data) {
      this.setState({ fields: this.fieldsOf(reply.data), hasArrived: true });
    } else {
      this.loadFailure = reply;
      showToast(reply.message);
    }
  };

  /** The form's fields of a record; what the record lacks keeps its initial value. */
  fieldsOf(record: Partial<Fields>): Fields {
    const fields = this.initialRecord();
    for (const key of Object.keys(fields) as (keyof Fields)[]) fields[key] = record[key] ?? fields[key];
    return fields;
  }

  /** Loads the whole list behind a choice. */
  loadOptions<Row>(path: string, filters: object, callBack: (rows: Row[]) => void, pageSize = 1000) {
    httpPost<PageResult<Row>>(path, { currentPage: 1, pageSize, ...filters }, (reply) => {
      if (reply.code === 401) this.showFailure(reply);
      if (reply.code === 200 && reply.data?.dataList) callBack(reply.data.dataList);
    });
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
    this.isSaving = true;
    const body = { [this.idKey]: this.recordId ?? '', ...this.saveBody(this.state.fields) };
    httpPost(this.savePath(), body, this.saveRecordCallBack, () => {
      this.isSaving = false;
    });
  };

  private retryLoad() {
    if (!this.loadFailure) return;
    if (this.loadFailure.message) showToast(this.loadFailure.message);
    this.loadRecord();
  }

  saveRecordCallBack = (reply: ApiResponse) => {
    if (reply.code !== 200) {
      this.isSaving = false;
      return showToast(reply.message);
    }
    (this.params as { refresh?: () => void }).refresh?.();
    showToast(getSuccessToastOpts(this.savedText));
    this.close();
  };

  /** The text of the header's link to the list. */
  listTitle() {
    return `${this.noun}管理`;
  }

  override renderRightItem(): ReactNode {
    const { listRoute } = this;
    return (
      listRoute && (
        <Text role="link" style={CommonStyles.headRightText} onPress={() => this.open(listRoute)}>
          {this.listTitle()}
        </Text>
      )
    );
  }

  override render() {
    const canType = !this.recordId || this.state.hasArrived;
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <CommonHeadScreen
          title={this.operate + this.noun}
          leftItem={() => this.renderLeftItem()}
          rightItem={() => this.renderRightItem()}
        />
        <ScrollView keyboardShouldPersistTaps="handled">
          <View style={{ pointerEvents: canType ? 'auto' : 'none' }}>{this.renderFields()}</View>
          <View style={CommonStyles.btnRowStyle}>
            <Pressable role="button" style={CommonStyles.btnRowLeftCancelBtnView} onPress={this.close}>
              <Image source={require('../assets/icon/iconfont/cancel.png')} style={CommonStyles.image} />
              <Text style={CommonStyles.btnRowLeftCancelBtnText}>取消</Text>
            </Pressable>
            <Pressable role="button" style={CommonStyles.btnRowRightSaveBtnView} onPress={this.saveRecord}>
              <Image source={require('../assets/icon/iconfont/save.png')} style={CommonStyles.image} />
              <Text style={CommonStyles.btnRowRightSaveBtnText}>保存</Text>
            </Pressable>
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#ffffff' } });
