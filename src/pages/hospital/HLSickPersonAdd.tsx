/*
 * Edits one patient, new or existing. The insurance type is held as a name for the field and as an
 * id for the record, and only the id is saved. Loaded gender and marital state are adjusted to the
 * chips on offer, while the campus id travels through the form without a field.
 */
import {
  ChipField,
  DateField,
  dayAfter,
  RecordField,
  RecordFormScreen,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { sexes } from '../organisation/records';
import { knownChip } from './knownChip';
import { maritalStates, type HlMedicalInsuranceTypeDTO, type HlSickPersonDTO } from './records';

/**
 * The insurance type's id is '' until one is chosen, which the check refuses.
 */
type PatientFields = Omit<
  HlSickPersonDTO,
  'sickPersonId' | 'medicalInsuranceTypeId' | 'hospitalId' | 'hospitalName'
> & {
  medicalInsuranceTypeId: number | '';
  /** Not on the form, which keeps it. */
  hospitalId: number | '';
};

export class HLSickPersonAdd extends RecordFormScreen<
  PatientFields,
  Routes['HLSickPersonAdd'],
  { types: HlMedicalInsuranceTypeDTO }
> {
  override noun = '病患';
  override idKey = 'sickPersonId' as const;
  override path = '/biz/hl/sick/person';
  override listRoute = 'HLSickPersonList' as const;
  override listTitle = '病患信息';

  /**
   * Fills the picker only; unlike the campus of a new department, no type is chosen beforehand.
   */
  override loadChoices() {
    this.loadOptions('types', '/biz/hl/medical/insurance/type/list');
  }

  /**
   * Gender, marital state and birth date begin with values, so checks doesn't ask for them.
   */
  override initialRecord(): PatientFields {
    return {
      sickPersonName: '',
      gender: 'M',
      idCard: '',
      contactTel: '',
      medicalCardNo: '',
      socialSecurityCardNo: '',
      medicalInsuranceTypeId: '',
      medicalInsuranceTypeName: '',
      birthDate: dayAfter(0),
      maritalFlag: 'Y',
      job: '',
      workUnits: '',
      hospitalId: '',
    };
  }

  /**
   * Each value is matched against the list that its own ChipField offers, sexes or maritalStates;
   * a chip list changed in renderFields has to change here too.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    const { gender, maritalFlag } = fields;
    return { ...fields, gender: knownChip(sexes, gender), maritalFlag: knownChip(maritalStates, maritalFlag) };
  }

  /**
   * The type is checked by its id, not by the name on show, because the id is what gets saved.
   */
  override checks(patient: PatientFields): Check[] {
    return [
      [!patient.sickPersonName, '请输入病患姓名'],
      [!patient.idCard, '请输入身份证号'],
      [!patient.medicalInsuranceTypeId, '请输入医保类型'],
    ];
  }

  /**
   * Takes out only the type's name. Everything else goes into the body, including hospitalId,
   * which no field shows.
   */
  override saveBody({ medicalInsuranceTypeName, ...patient }: PatientFields) {
    return patient;
  }

  /**
   * The insurance field is given the names of both keys, so that a picked type can fill the name
   * and the id; the same pair appears in saveBody and checks.
   */
  override renderFields() {
    return (
      <>
        <TextField label="姓名" required placeholder="请输入病患姓名" {...this.field('sickPersonName')} />
        <ChipField label="性别" required options={sexes} {...this.field('gender')} />
        <TextField label="身份证号" required {...this.field('idCard')} />
        <TextField label="联系电话" numeric {...this.field('contactTel')} />
        <TextField label="就诊卡号" {...this.field('medicalCardNo')} />
        <TextField label="社保卡号" {...this.field('socialSecurityCardNo')} />
        <RecordField
          label="医保类型"
          required
          kind="MedicalInsuranceType"
          noRows="请先添加医保类型"
          {...this.named(
            'types',
            '/biz/hl/medical/insurance/type/getMedicalInsuranceTypeByName',
            'medicalInsuranceTypeName',
            'medicalInsuranceTypeId',
          )}
        />
        <DateField label="出生日期" required {...this.field('birthDate')} />
        <ChipField label="婚姻状况" options={maritalStates} {...this.field('maritalFlag')} />
        <TextField label="职业" {...this.field('job')} />
        <TextField label="工作单位" placeholder="请输入单位名称" {...this.field('workUnits')} />
      </>
    );
  }
}
