/*
 * Edits one campus, new or existing, which has just a name and a place in the order.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { HlHospitalDTO } from './records';

/**
 * The id is no form field; idKey names it for the base class.
 */
type HospitalFields = Pick<HlHospitalDTO, 'hospitalName' | 'hospitalSort'>;

export class HLHospitalAdd extends RecordFormScreen<HospitalFields, Routes['HLHospitalAdd']> {
  override noun = '院区';
  override idKey = 'hospitalId' as const;
  override path = '/biz/hl/hospital';
  override listRoute = 'HLHospitalList' as const;
  override listTitle = '院区设置';

  override initialRecord(): HospitalFields {
    return { hospitalName: '', hospitalSort: 0 };
  }

  /**
   * Only the name can be missing in a new campus, as the order starts at 0.
   */
  override checks({ hospitalName }: HospitalFields): Check[] {
    return [[!hospitalName, '请填写院区名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="院区名称" required {...this.field('hospitalName')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('hospitalSort')} />
      </>
    );
  }
}
