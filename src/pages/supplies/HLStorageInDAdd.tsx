/*
 * Fills in an arrival at a department's store, either a purchase from a supplier or a return by a
 * person. sourceId decides which of the two party inputs is drawn, which one openLines insists on
 * and which one saveBody keeps. The lines are entered on a separate screen that writes them back
 * into the form's field through its refresh callback.
 */
import {
  ChipField,
  constants,
  DateField,
  dayAfter,
  getFailToastOpts,
  RecordFormScreen,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { PortalSupplierDTO } from '../hospital/records';
import { DocumentLines } from './DocumentLines';
import { MaterialFacts } from './MaterialFacts';
import type { HlStorageInDTO } from './records';
import { SupplierField } from './SupplierField';

const purchase = 1;
const giveBack = 2;

const kinds = [
  { value: purchase, label: '采购入库' },
  { value: giveBack, label: '归还入库' },
];

type ArrivalFields = Pick<
  HlStorageInDTO,
  'departmentId' | 'storageInDate' | 'operator' | 'receiptRemark' | 'backPeople' | 'hlStorageInDetailDTOList'
> & {
  sourceId: number;
  supplierId: number | null;
  supplierName: string | null;
};

/** Takes into a department's store what it bought or what somebody gave back. */
export class HLStorageInDAdd extends RecordFormScreen<
  ArrivalFields,
  Routes['HLStorageInDAdd'],
  { suppliers: PortalSupplierDTO }
> {
  override noun = '入库';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/storage/in';
  override listRoute = 'HLStorageInDList' as const;
  override listTitle = '科室入库';

  override loadChoices() {
    this.loadOptions('suppliers', '/biz/portal/supplier/list', { pageSize: 100, supplierType: 'P' });
  }

  override initialRecord(): ArrivalFields {
    return {
      sourceId: purchase,
      supplierId: null,
      supplierName: '',
      backPeople: '',
      departmentId: this.params.departmentId ?? null,
      storageInDate: dayAfter(0),
      operator: constants.loginUser?.userName ?? '',
      receiptRemark: '',
      hlStorageInDetailDTOList: [],
    };
  }

  /**
   * The options hold numbers, so a saved sourceId of '2' becomes 2; whatever isn't 2, such as
   * null, counts as a purchase, so that one kind is chosen in any case.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    return { ...fields, sourceId: Number(fields.sourceId) === giveBack ? giveBack : purchase };
  }

  /**
   * A null list and an empty one fail alike, since the length is then undefined or 0.
   */
  override checks({ storageInDate, hlStorageInDetailDTOList }: ArrivalFields): Check[] {
    return [
      [!storageInDate, '请选择入库日期'],
      [!hlStorageInDetailDTOList?.length, '至少新增一条明细'],
    ];
  }

  override saveBody(arrival: ArrivalFields) {
    // Switching the kind leaves the other party's value in the fields. With supplierId 7 picked
    // first and sourceId then set to 2, the body goes out with supplierId null and keeps
    // backPeople.
    const party = arrival.sourceId === purchase ? { backPeople: null } : { supplierId: null };
    // The order of the spreads matters: party must come after arrival to override it.
    return { ...arrival, ...party, storageOutFlag: 'D' };
  }

  /**
   * Needs the party before lines are entered, and shows a toast instead of leaving the form when
   * it is missing. A document not saved yet has no id and passes an empty string.
   */
  private openLines = () => {
    const { sourceId, supplierId, backPeople, hlStorageInDetailDTOList } = this.state.fields;
    if (sourceId === purchase && !supplierId) return showToast(getFailToastOpts('您还没有选择供货单位'));
    if (sourceId === giveBack && !backPeople) return showToast(getFailToastOpts('您还没有填写归还人'));
    this.open('HLStorageInAddDetail', {
      storageInId: this.params.storageInId ?? '',
      storageInFlag: 'D',
      hlStorageInDetailDTOList,
      refresh: this.field('hlStorageInDetailDTOList').onChange,
    });
  };

  override renderFields() {
    return (
      <>
        <ChipField label="入库类型" required options={kinds} {...this.field('sourceId')} />
        {this.state.fields.sourceId === purchase ? (
          <SupplierField
            noRows="请先添加供货单位"
            rows={this.options.suppliers}
            {...this.picked('supplierId', 'supplierName')}
          />
        ) : (
          <TextField label="归还人" required {...this.field('backPeople')} />
        )}
        <DateField label="入库日期" required {...this.field('storageInDate')} />
        <TextField label="经办人" required {...this.field('operator')} />
        <TextField label="备注说明" {...this.field('receiptRemark')} />
        <DocumentLines {...this.field('hlStorageInDetailDTOList')} addText="+ 入库明细" onAdd={this.openLines}>
          {(line) => <MaterialFacts line={line} />}
        </DocumentLines>
      </>
    );
  }
}
