/*
 * Serves six routes with one form: the route's name picks a `kind`, and the address, id key,
 * titles and labels come from it. Inside the form the day has one fixed key, `day`; fieldsOf fills
 * it from the record's own key and saveBody puts it back. Supplier and cost belong only to the
 * kind that is bought, so the checks, the body and the fields all ask isBought.
 */
import {
  ChipField,
  constants,
  DateField,
  isEmpty,
  RecordFormScreen,
  TextField,
  type Check,
  type FormParams,
  type RouteName,
} from '../../common';
import { plainMovementOf } from './plainMovements';
import type { MaterialClassifyDTO, PlainMovementDTO } from './records';

interface MovementFields {
  classifyId: number | '';
  amount: number | string;
  supplier: string;
  actualCast: number | string;
  /** Under the key of its kind. */
  day: string;
}

/** Adds or edits a movement of material that nobody audits; its route tells which. */
class PlainMovementAdd extends RecordFormScreen<
  MovementFields,
  FormParams<'checkoutId' | 'storageId' | 'sortingId'>,
  { classes: MaterialClassifyDTO }
> {
  /**
   * Has to stand above the other fields, since initialisers run in order and those below read it.
   * A route name that plainMovementOf doesn't know gives undefined, and the next line throws.
   */
  private kind = plainMovementOf(this.props.route.name);
  override noun = this.kind.noun;
  override idKey = this.kind.idKey;
  override path = this.kind.path;
  /**
   * MaterialStorageAdd leads back to MaterialStorageList, so the two names may differ only in
   * their endings.
   */
  override listRoute = this.props.route.name.replace(/Add$/, 'List') as RouteName;
  override listTitle = this.kind.title;
  protected override hasBackText = true;
  /** Material that comes in is bought. */
  private isBought = this.path === '/biz/material/storage';

  override loadChoices() {
    const { classifyType } = this.kind;
    this.loadOptions('classes', '/biz/material/classify/list', { pageSize: 100, classifyType });
  }

  override initialRecord(): MovementFields {
    return { classifyId: '', amount: '', supplier: '', actualCast: '', day: '' };
  }

  /**
   * The day is added before the base class picks its fields: a checkout's checkoutTime arrives as
   * `day`.
   */
  override fieldsOf(record: object) {
    const day = (record as PlainMovementDTO)[this.kind.dayKey];
    return super.fieldsOf({ ...record, day });
  }

  /**
   * Cost and day may stay empty; the supplier is asked for only where material is bought.
   */
  override checks({ classifyId, amount, supplier }: MovementFields): Check[] {
    return [
      [!classifyId, `请勾选${this.kind.classLabel}`],
      [isEmpty(amount), '请输入数量'],
      [this.isBought && !supplier, '请输入供应商'],
    ];
  }

  /**
   * Where nothing is bought, spreading `false` adds no keys, so supplier and actualCast are not
   * sent. The last key is computed: a storage record sends its day as storageTime.
   */
  override saveBody({ classifyId, amount, supplier, actualCast, day }: MovementFields) {
    return {
      classifyId,
      amount,
      ...(this.isBought && { supplier, actualCast }),
      operator: constants.loginUser?.userName,
      [this.kind.dayKey]: day,
    };
  }

  override renderFields() {
    const { classLabel, dayLabel } = this.kind;
    const options = this.options.classes?.map(({ classifyId, classifyName }) => ({
      value: classifyId,
      label: classifyName,
    }));
    return (
      <>
        <ChipField label={classLabel} options={options} {...this.field('classifyId')} />
        <TextField label="数量" required numeric {...this.field('amount')} />
        {this.isBought && (
          <>
            <TextField label="供应商" required {...this.field('supplier')} />
            <TextField label="费用" numeric {...this.field('actualCast')} />
          </>
        )}
        <DateField label={dayLabel} {...this.field('day')} />
      </>
    );
  }
}

/**
 * The names equal the route names in materialsScreens.
 */
export {
  PlainMovementAdd as MaterialCheckoutAdd,
  PlainMovementAdd as MaterialStorageAdd,
  PlainMovementAdd as SortingCheckoutAdd,
  PlainMovementAdd as SortingStorageAdd,
  PlainMovementAdd as SpecCheckoutAdd,
  PlainMovementAdd as SpecStorageAdd,
};
