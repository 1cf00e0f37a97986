/*
 * Form for adding or changing a pharmacy of one campus, built on RecordFormScreen. The campuses
 * loaded under "hospitals" feed the picker, which fills both the campus id and its name in the
 * record. Of those two, the id alone goes into the save.
 */
import { RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { HlHospitalDTO, HlPharmacyDTO } from './records';

/**
 * The id may be '' here, unlike in the DTO, so that a new form can start with no campus chosen.
 */
type PharmacyFields = Omit<HlPharmacyDTO, 'pharmacyId' | 'hospitalId'> & { hospitalId: number | '' };

export class HlPharmacyAdd extends RecordFormScreen<
  PharmacyFields,
  Routes['HlPharmacyAdd'],
  { hospitals: HlHospitalDTO }
> {
  override noun = '药房';
  override idKey = 'pharmacyId' as const;
  override path = '/biz/hl/pharmacy';
  override listRoute = 'HLPharmacyList' as const;
  override listTitle = '药房设置';

  override loadChoices() {
    this.loadOptions('hospitals', '/biz/hl/hospital/list');
  }

  /**
   * A campus passed in the route is filled in from the start; without one both its fields are ''.
   */
  override initialRecord(): PharmacyFields {
    return {
      pharmacyName: '',
      hospitalId: this.params.hospitalId ?? '',
      hospitalName: this.params.hospitalName ?? '',
      pharmacyAddr: '',
      pharmacyCode: '',
      pharmacySort: 0,
    };
  }

  /**
   * A true condition means the field is missing: a hospitalId still at '' gives [true, '请选择所属院区'].
   */
  override checks(pharmacy: PharmacyFields): Check[] {
    return [
      [!pharmacy.pharmacyName, '请填写药房名称'],
      [!pharmacy.pharmacyAddr, '请填写药房位置'],
      [!pharmacy.hospitalId, '请选择所属院区'],
    ];
  }

  /**
   * Takes hospitalName out, as it is there for the picker to show; hospitalId stays in the body.
   */
  override saveBody({ hospitalName, ...pharmacy }: PharmacyFields) {
    return pharmacy;
  }

  override renderFields() {
    return (
      <>
        <TextField label="药房名称" required {...this.field('pharmacyName')} />
        <RecordField
          label="所属院区"
          required
          kind="Hospital"
          placeholder="请选择院区"
          noRows="没有有效状态的院区，请确认"
          {...this.named('hospitals', '/biz/hl/hospital/getHospitalByName', 'hospitalName', 'hospitalId')}
        />
        <TextField label="药房位置" required {...this.field('pharmacyAddr')} />
        <TextField label="关联ID号" {...this.field('pharmacyCode')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('pharmacySort')} />
      </>
    );
  }
}
