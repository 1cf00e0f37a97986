/*
 * Keeps percent and amount of a contract share in step and guards the total before saving. Typing
 * a percent sets the amount; typing an amount sets the percent only where amountLeads is true.
 * beforeSave asks the server for the percent already booked on the contract, takes this record's
 * earlier share into account, and either refuses or writes the percent to book into the fields and
 * then saves. Subclasses name the two fields through percentKey and amountKey and compose their
 * form from the protected field methods.
 */
import { ChipField, getFailToastOpts, RecordFormScreen, showToast, TextField, type Routes } from '../../common';
import type { CollectMoneyPointDTO } from './records';
import { amountOf, percentLeft, percentOf, percentToBook } from './shares';

export interface Share {
  contractId: number | '';
  pointId: number | null;
}

type Params = Routes['CollectMoneyPlanAdd'] & Routes['CollectMoneyActualAdd'];

/** Books a share of one contract at a node, as a percent and as an amount; all shares never pass the whole contract. */
export abstract class MoneyAddBase<Fields extends Share> extends RecordFormScreen<
  Fields,
  Params,
  { points: CollectMoneyPointDTO }
> {
  override noun = '';
  /**
   * The key of the percent in the subclass's fields; the handlers, the check before saving and the
   * input all go through it.
   */
  abstract percentKey: keyof Fields & string;
  abstract amountKey: keyof Fields & string;
  /** Whether a typed amount changes the percent. */
  amountLeads = false;
  /**
   * Sent as a filter when the nodes are loaded; undefined unless a subclass sets it.
   */
  pointType?: 'E';
  /**
   * Page size of the node request, and so the limit on how many nodes can be offered.
   */
  pointCount = 30;

  /** The record's percent as it was loaded, which the server's sum contains. */
  private ownPercent = 0;
  /**
   * Tells beforeSave whether the percent was typed or came from an amount; the handler that ran
   * last decides.
   */
  private isPercentWorkedOut = false;

  override loadChoices() {
    const filters = { pageSize: this.pointCount, pointType: this.pointType };
    this.loadOptions('points', '/biz/contract/collect/money/point/list', filters);
  }

  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    // Taken before the user can change anything, since the field itself will hold the new percent
    // by the time of saving. Null and an empty text both become 0 here.
    this.ownPercent = Number(fields[this.percentKey]);
    return fields;
  }

  /**
   * The amount follows a typed percent whatever amountLeads says; that flag governs the opposite
   * direction only.
   */
  private typePercent = (percent: string) => {
    this.isPercentWorkedOut = false;
    const amount = amountOf(percent, this.params.contractAmount);
    this.changeFields({ [this.percentKey]: percent, [this.amountKey]: amount } as Partial<Fields>);
  };

  private typeAmount = (amount: string) => {
    this.isPercentWorkedOut = this.amountLeads;
    // When amounts do not lead, `share` is false, and spreading false adds no keys, so the percent
    // stays as it was.
    const share = this.amountLeads && { [this.percentKey]: percentOf(amount, this.params.contractAmount) };
    this.changeFields({ ...share, [this.amountKey]: amount } as Partial<Fields>);
  };

  /**
   * The server's sum includes what this record had booked before, so ownPercent goes into
   * percentLeft. Otherwise, saving a record again with its old 30 percent would count those 30
   * twice.
   */
  override beforeSave(save: () => void) {
    const { contractId } = this.state.fields;
    this.askBeforeSave<number>(`${this.path}/sum`, { contractId }, ({ code, message, data }) => {
      if (code !== 200) return showToast(message);
      const left = percentLeft(data, this.ownPercent);
      // Read when the answer arrives, so that a change made while waiting is what gets checked.
      const wanted = this.state.fields[this.percentKey] as string | number;
      const percent = percentToBook(wanted, left, this.isPercentWorkedOut);
      // Undefined means that the wanted percent does not fit. Returning here leaves the form open
      // and unsaved.
      if (percent === undefined) return showToast(getFailToastOpts('比例超过100，请重新输入比例'));
      // `save` runs as setState's callback, once the new percent is in the state. Called right
      // after setState, it could still read the old one.
      this.setState(({ fields }) => ({ fields: { ...fields, [this.percentKey]: percent } }), save);
    });
  }

  protected pointField(label: string, required = true) {
    // Undefined until the nodes have been loaded, which the ChipField has to put up with.
    const options = this.options.points?.map(({ pointId, pointName }) => ({ value: pointId, label: pointName }));
    const onChange = (pointId: number) => this.changeFields({ pointId } as Partial<Fields>);
    return <ChipField {...{ label, required, options, onChange }} value={this.state.fields.pointId} />;
  }

  protected percentField(label: string) {
    const percent = this.state.fields[this.percentKey] as string | number | null;
    // Only the number NaN is shown as blank. Number.isNaN does not convert, so a typed text such
    // as "12" passes through as it is, and the state keeps its value.
    const value = Number.isNaN(percent) ? '' : percent;
    return <TextField label={label} required numeric unit="%" value={value} onChange={this.typePercent} />;
  }

  /**
   * `required` is only handed to the input here; whether an empty amount stops the saving is up to
   * the subclass's checks.
   */
  protected amountField(label: string, required = false) {
    const amount = this.state.fields[this.amountKey] as string | number | null;
    return <TextField label={label} required={required} numeric value={amount} onChange={this.typeAmount} />;
  }
}
