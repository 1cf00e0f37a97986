/*
 * Adds or edits a purchase of gas and shows beside it the volume that is left and the volume that
 * its day uses. A new form asks for both at once, an edited one after its record has come, and
 * picking another day asks again. The two volumes are kept outside the form's fields, so they are
 * shown but not saved.
 */
import {
  constants,
  DateField,
  dayAfter,
  exact,
  isEmpty,
  numberOf,
  RecordFormScreen,
  TextField,
  type ApiResponse,
  type Check,
  type Routes,
} from '../../common';
import type { NaturalGasFlowDTO } from './records';

interface PurchaseFields {
  addTime: string;
  flowValue: number | string;
  supplier: string;
}

type Volume = number | '';

export class NaturalGasPurchaseAdd extends RecordFormScreen<PurchaseFields, Routes['NaturalGasPurchaseAdd']> {
  override noun = '购进';
  override idKey = 'flowId' as const;
  override path = '/biz/natural/gas/flow';
  override listRoute = 'NaturalGasPurchaseList' as const;
  override listTitle = '天燃气购进';

  /** What is left without this purchase, and what its day uses. */
  private left: Volume = '';
  private consumed: Volume = '';

  override loadChoices() {
    // An edit has to wait for its record, whose day and creation time the requests need.
    if (this.isNew) this.loadVolumes(this.state.fields.addTime);
  }

  override initialRecord(): PurchaseFields {
    return { addTime: dayAfter(0), flowValue: '', supplier: '' };
  }

  override loadRecordCallBack(reply: ApiResponse<object>) {
    super.loadRecordCallBack(reply);
    if (reply.code !== 200 || !reply.data) return;
    const { addTime, gmtCreated } = reply.data as NaturalGasFlowDTO;
    this.loadVolumes(addTime, { qryCreatedTime: gmtCreated });
  }

  /**
   * `until` touches the left volume alone: by default it goes by the day, for a stored purchase by
   * its creation time. The consumed volume goes by the day in both cases.
   */
  private loadVolumes(day: string, until: object = { qryConsumeTime: day }) {
    this.loadVolume('leftValue', until, (volume) => {
      this.left = volume;
    });
    this.loadVolume('consumeValue', { qryConsumeTime: day }, (volume) => {
      this.consumed = volume;
    });
  }

  /** None is an answer too. */
  private loadVolume(last: string, until: object, keep: (volume: Volume) => void) {
    // `keep` writes to a plain field, which React doesn't watch, so the new volume shows only
    // after a forced render.
    const show = (volume: Volume) => {
      keep(volume);
      this.forceUpdate();
    };
    const asked = { flowType: 'O', ...until };
    this.fetchData<number>(`${this.path}/${last}`, asked, show, (reply) => {
      // A reply with code 200 that ends up here empties the volume; another code is shown as a
      // failure.
      if (reply?.code === 200) show('');
      else if (reply) this.showFailure(reply);
    });
  }

  override checks({ addTime, flowValue, supplier }: PurchaseFields): Check[] {
    return [
      [!addTime, '请选择日期'],
      [isEmpty(flowValue), '请输入购进量'],
      [!supplier, '请输入供应商'],
    ];
  }

  override saveBody(purchase: PurchaseFields) {
    // "I" is the type that NaturalGasPurchaseList filters by, while the volumes above are asked
    // for with "O".
    return { ...purchase, flowType: 'I', operator: constants.loginUser?.userName };
  }

  private pickDay = (addTime: string) => {
    // Emptied before the day changes, so that the former day's volumes don't stand beside the new
    // one.
    this.left = '';
    this.consumed = '';
    this.changeFields({ addTime });
    this.loadVolumes(addTime);
  };

  override renderFields() {
    const { addTime, flowValue } = this.state.fields;
    // Follows the typing: with 500 left and 200 entered it shows 700. A part without a number
    // counts as 0.
    const left = exact((numberOf(this.left) ?? 0) + (numberOf(flowValue) ?? 0));
    return (
      <>
        <DateField
          label="购进日期"
          required
          placeholder="请选择日期"
          value={addTime}
          fixed={!this.isNew}
          onChange={this.pickDay}
        />
        <TextField label="购进量(m³)" required numeric {...this.field('flowValue')} />
        <TextField label="供应商" required {...this.field('supplier')} />
        <TextField label="剩余量(m³)" fixed placeholder="0" value={left} />
        <TextField label="消耗量(m³)" fixed placeholder="0" value={this.consumed} />
      </>
    );
  }
}
