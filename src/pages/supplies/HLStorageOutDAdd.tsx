/*
 * Fills in what a department gives out of its store: who receives it, when, for which use and
 * which materials. The department has no input here; it goes on to the line screen, which checks
 * amounts against that department's stock. The lines come back through refresh into the form's
 * field.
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
import { DocumentLines } from './DocumentLines';
import { MaterialFacts } from './MaterialFacts';
import { usages, type HlStorageOutDTO } from './records';

type UseFields = Pick<
  HlStorageOutDTO,
  'recipient' | 'storageOutDate' | 'operator' | 'receiptRemark' | 'hlStorageOutDetailDTOList'
> & {
  departmentId: number | null;
  storageOutUsage: string | null;
};

/** Gives materials out of a department's own store. */
export class HLStorageOutDAdd extends RecordFormScreen<UseFields, Routes['HLStorageOutDAdd']> {
  override noun = '出库';
  override idKey = 'storageOutId' as const;
  override path = '/biz/hl/storage/out';
  override listRoute = 'HLStorageOutDList' as const;
  override listTitle = '科室出库';

  /**
   * A new document starts with the first usage, so usages must not be empty, and an absent
   * department becomes null.
   */
  override initialRecord(): UseFields {
    return {
      departmentId: this.params.departmentId ?? null,
      recipient: '',
      storageOutDate: dayAfter(0),
      storageOutUsage: usages[0].value,
      operator: constants.loginUser?.userName ?? '',
      receiptRemark: '',
      hlStorageOutDetailDTOList: [],
    };
  }

  /**
   * storageOutUsage starts filled, but its type allows null, so it is checked as well.
   */
  override checks(use: UseFields): Check[] {
    return [
      [!use.recipient, '请填写领用人'],
      [!use.storageOutDate, '请选择出库日期'],
      [!use.hlStorageOutDetailDTOList?.length, '至少新增一条明细'],
      [!use.storageOutUsage, '请选择用途'],
    ];
  }

  /**
   * The flag marks the document as a department's; the department list asks with the same 'D'.
   */
  override saveBody(use: UseFields) {
    return { ...use, storageOutFlag: 'D' };
  }

  /**
   * Asks for the recipient first and stays on the form without one. departmentId must go along
   * with flag 'D', since the line screen looks up the stock for exactly that pair.
   */
  private openLines = () => {
    const { recipient, departmentId, hlStorageOutDetailDTOList } = this.state.fields;
    if (!recipient) return showToast(getFailToastOpts('请您先填入领用人'));
    this.open('HLStorageOutAddDetail', {
      storageOutId: this.params.storageOutId ?? '',
      storageOutFlag: 'D',
      departmentId,
      hlStorageOutDetailDTOList,
      refresh: this.field('hlStorageOutDetailDTOList').onChange,
    });
  };

  override renderFields() {
    return (
      <>
        <TextField label="领用人" required {...this.field('recipient')} />
        <DateField label="出库日期" required {...this.field('storageOutDate')} />
        <ChipField label="用途" required options={usages} {...this.field('storageOutUsage')} />
        <TextField label="经办人" required {...this.field('operator')} />
        <TextField label="备注说明" {...this.field('receiptRemark')} />
        <DocumentLines {...this.field('hlStorageOutDetailDTOList')} addText="+ 出库明细" onAdd={this.openLines}>
          {(line) => <MaterialFacts line={line} />}
        </DocumentLines>
      </>
    );
  }
}
