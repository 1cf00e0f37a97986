/*
 * Enters or corrects the result of one inspection, with a text field for each item of the chosen
 * standard. The route name decides the type of inspection, and through it the standards on offer,
 * the wording and whether there is a declaration. Picking a standard puts its order, brick type
 * and items into the form's fields, and the values are typed into those items. Saving packs the
 * items into the one text `resultValue`, which `fieldsOf` unpacks again for an edit.
 */
import {
  ChipField,
  DateField,
  dayAfter,
  FormHeading,
  hasOption,
  isEmpty,
  NoOptions,
  RecordFormScreen,
  showToast,
  TextField,
  withoutPageKeys,
  type Check,
  type RouteName,
  type Routes,
} from '../../common';
import { inspectionOf } from './inspectionTypes';
import { itemResultsIn, resultValueOf } from './itemResults';
import type { ItemResult, VerifyResultDTO, VerifyStandardDTO } from './records';

type ResultFields = Pick<
  VerifyResultDTO,
  'verifyDate' | 'reportDate' | 'verifyAmount' | 'remark' | 'resultDeclare' | 'organization' | 'examine' | 'approval'
> & {
  /**
   * Null until `pickStandard` has run, which sets it together with `orderId`, `brickTypeId` and
   * `items`, so the four belong to one standard.
   */
  standardId: number | null;
  orderId: number | null;
  orderName: string | null;
  brickTypeId: number | null;
  items: ItemResult[];
};

const declaration = [
  '1.检验报告无检验报告专用章无效。',
  '2.复制检验报告无效。',
  '3.检验报告涂改无效。',
  '4.对检验报告若有异议，应于收到检验报告起十五日内提出，逾期不予受理。',
  '5.本检验报告仅对来样负责。',
].join('\n');

/** Records what an inspection found, item by item of the order's standard. */
class VerifyResultAdd extends RecordFormScreen<
  ResultFields,
  Routes['VerifyInternalResultAdd'],
  { standards: VerifyStandardDTO }
> {
  /**
   * Has to stand above `listTitle`: class fields are set from top to bottom, and that one reads
   * it.
   */
  private type = inspectionOf(this.props.route.name);
  override noun = '结果';
  override idKey = 'resultId' as const;
  override path = '/biz/verify/result';
  /**
   * The result list of the same type: `VerifyInternalResultAdd` leads to
   * `VerifyInternalResultList`.
   */
  override listRoute = this.props.route.name.replace(/Add$/, 'List') as RouteName;
  override listTitle = `${this.type.word}结果`;

  /** What was typed for the standards that were chosen before, by their ids. */
  private typed: { [standardId: number]: ItemResult[] } = {};

  override loadChoices() {
    const { standardType, word } = this.type;
    const filters = { standardType, ...withoutPageKeys };
    // An empty list has no `first`, and then nothing is picked. An edit passes neither callback,
    // as picking here would put the first standard's items over those of the record.
    const choose = ([first]: VerifyStandardDTO[]) => first && this.pickStandard(first);
    const whenEmpty = () => showToast(`没有中${word}标准`);
    this.loadOptions('standards', '/biz/verify/standard/eff_list', filters, this.isNew ? { choose, whenEmpty } : {});
  }

  private pickStandard({ standardId, orderId, brickTypeId, spVerifyItemDTOList }: VerifyStandardDTO) {
    const { standardId: before, items } = this.state.fields;
    // Puts the typed values aside before the items are replaced. Going from standard 3 to 5 and
    // back to 3 brings back what was typed for 3, and picking 3 twice in a row keeps it as well.
    // On the first pick `before` is null, and there is nothing to keep.
    if (before) this.typed[before] = items;
    this.changeFields({ standardId, orderId, brickTypeId, items: this.typed[standardId] ?? spVerifyItemDTOList ?? [] });
  }

  override initialRecord(): ResultFields {
    // Asks the route instead of `this.type`, so it works even before the fields of this class are
    // set. For the type "I" the declaration stays null, and `saveBody` leaves it out.
    const hasDeclaration = inspectionOf(this.props.route.name).standardType === 'E';
    return {
      standardId: null,
      orderId: null,
      orderName: null,
      brickTypeId: null,
      verifyDate: dayAfter(0),
      verifyAmount: '',
      reportDate: dayAfter(0),
      items: [],
      remark: null,
      resultDeclare: hasDeclaration ? declaration : null,
      organization: null,
      examine: null,
      approval: null,
    };
  }

  override fieldsOf(record: object) {
    // The record has its items as JSON text, so they are added by hand. A text that can't be read
    // gives an empty list, and `renderItems` then shows its hint in place of the fields.
    return { ...super.fieldsOf(record), items: itemResultsIn((record as VerifyResultDTO).resultValue) };
  }

  override checks({ brickTypeId, orderId, verifyAmount }: ResultFields): Check[] {
    // Brick type and order both come from the picked standard, so these two checks catch a form
    // without one. Their messages differ by the full stop alone.
    return [
      [!brickTypeId, '请选择要入库的砖型'],
      [!orderId, '请选择要入库的砖型.'],
      [isEmpty(verifyAmount), '请输入试样数量.'],
    ];
  }

  /** What nobody has filled in stays out. */
  override saveBody({ orderName, items, ...result }: ResultFields) {
    // Leaves out null but not an empty string: a remark of null isn't sent, a remark of '' is.
    const filled = Object.entries(result).filter(([, value]) => value !== null);
    return {
      ...Object.fromEntries(filled),
      standardType: this.type.standardType,
      resultValue: resultValueOf(items),
    };
  }

  /** The chips of the standards on offer, of which an order can have several; a record's may be offered no longer. */
  private standardOptions() {
    const { standardId, orderName } = this.state.fields;
    const options = this.options.standards?.map((one) => ({ value: one.standardId, label: one.orderName ?? '' }));
    // While the standards load, the options are undefined and are handed on like that. `orderName`
    // stays null in a new form, since `pickStandard` doesn't set it, so just a loaded record can
    // get the extra chip: with 4 and 6 on offer and a record of standard 2, a third chip with the
    // value 2 follows.
    if (!options || !standardId || !orderName || hasOption(options, standardId)) return options;
    return [...options, { value: standardId, label: orderName }];
  }

  private renderItems() {
    const { items } = this.state.fields;
    if (!items.length) {
      const title = `请新增${this.type.word}要求`;
      return <NoOptions isLoaded={!!this.options.standards} title={title} />;
    }
    // Makes the handler for the item at one place. The list may be the very one of a standard on
    // offer, so the list and the changed item are copied, not altered. Places serve as keys
    // because `itemId` is optional and names may repeat.
    const change = (place: number) => (itemResultValue: string) =>
      this.changeFields({ items: items.map((item, other) => (other === place ? { ...item, itemResultValue } : item)) });
    return items.map(({ itemName, itemResultValue }, place) => (
      <TextField
        key={place}
        label={itemName ?? ''}
        placeholder={`请输入${itemName ?? ''}`}
        value={itemResultValue ?? ''}
        onChange={change(place)}
      />
    ));
  }

  override renderFields() {
    // The `!` after `find` below relies on the chips coming from this list. The one chip that may
    // be missing from it is the extra of `standardOptions`, which appears in edits, where the
    // field is `fixed`.
    const { standards = [] } = this.options;
    return (
      <>
        <ChipField
          label="订单名称"
          required
          options={this.standardOptions()}
          value={this.state.fields.standardId}
          fixed={!this.isNew}
          onChange={(standardId) => this.pickStandard(standards.find((one) => one.standardId === standardId)!)}
        />
        <DateField label="检验日期" required {...this.field('verifyDate')} />
        <TextField label="试样数量" required numeric {...this.field('verifyAmount')} />
        <DateField label="报告日期" required {...this.field('reportDate')} />
        <FormHeading text="检验结果" />
        {this.renderItems()}
        <FormHeading text="其它" />
        <TextField label="备注" multiline {...this.field('remark')} />
        {this.type.standardType === 'E' && <TextField label="声明" multiline {...this.field('resultDeclare')} />}
        <TextField label="编制" {...this.field('organization')} />
        <TextField label="审核" {...this.field('examine')} />
        <TextField label="批准" {...this.field('approval')} />
      </>
    );
  }
}

export { VerifyResultAdd as VerifyExternalResultAdd, VerifyResultAdd as VerifyInternalResultAdd };
