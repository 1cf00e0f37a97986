/*
 * Fills in what one patient is given: the patient, the diagnosis, the doctor, the pharmacy and the
 * medicines. As with a storage-in, the medicines come from a second screen that receives the
 * current lines and a callback into this form. That screen measures amounts against the stock of
 * the chosen pharmacy, so patient, campus and pharmacy must be set before it opens. Saving runs
 * the checks and sends the fields without their display names.
 */
import {
  DateField,
  dayAfter,
  getFailToastOpts,
  RecordFormScreen,
  SearchField,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { HlDoctorDTO, HlSickPersonDTO } from '../hospital/records';
import { DocumentLines } from '../supplies/DocumentLines';
import { DispensedFacts } from './DispensedFacts';
import { HospitalPharmacySelect, noPlace, type PharmacyChoice, type PharmacyOptions } from './HospitalPharmacySelect';
import type { HlMedicineStorageOutDetailDTO } from './records';

/**
 * Ids start as '' and become numbers once picked. The names beside them are kept so the form can
 * show the choice without looking it up again.
 */
interface DispensingFields extends PharmacyChoice {
  storageOutDate: string;
  sickPersonId: number | '';
  sickPersonName: string;
  gender: string;
  sickPersonAge: string;
  diagnosisResult: string;
  doctorId: number | '';
  doctorName: string;
  hlMedicineStorageOutDetailDTOList: HlMedicineStorageOutDetailDTO[];
}

interface Options extends PharmacyOptions {
  patients: HlSickPersonDTO;
  doctors: HlDoctorDTO;
}

/** Gives medicines to a patient; what was given is never edited. */
export class HLMedicineStorageOutAdd extends RecordFormScreen<
  DispensingFields,
  Routes['HLMedicineStorageOutAdd'],
  Options
> {
  override title = '新增出库';
  /**
   * Unlike the storage-in form, which names a common stem, this is the address for adding, and no
   * idKey is set.
   */
  override path = '/biz/hl/medicine/storage/out/add';
  override listRoute = 'HLMedicineStorageOutList' as const;
  override listTitle = '药品出库';

  /**
   * Patients and doctors are each asked for with a page size of 100.
   */
  override loadChoices() {
    this.loadOptions('patients', '/biz/hl/sick/person/list', { pageSize: 100 });
    this.loadOptions('doctors', '/biz/hl/doctor/list', { pageSize: 100 });
  }

  /**
   * The blank place is spread in first and supplies the campus and pharmacy fields, so the type is
   * complete from the start.
   */
  override initialRecord(): DispensingFields {
    return {
      ...noPlace,
      storageOutDate: dayAfter(0),
      sickPersonId: '',
      sickPersonName: '',
      gender: '',
      sickPersonAge: '',
      diagnosisResult: '',
      doctorId: '',
      doctorName: '',
      hlMedicineStorageOutDetailDTOList: [],
    };
  }

  /**
   * True marks a field as wrong. Age is not among the conditions, so it may stay empty.
   */
  override checks(dispensing: DispensingFields): Check[] {
    return [
      [!dispensing.storageOutDate, '请选择出库日期'],
      [!dispensing.sickPersonId, '请选择病患'],
      [!dispensing.diagnosisResult, '请填写医疗诊断'],
      [!dispensing.doctorId, '请选择开立医生'],
      [!dispensing.hospitalId, '请选择院区'],
      [!dispensing.pharmacyId, '请选择药房'],
      [!dispensing.hlMedicineStorageOutDetailDTOList.length, '至少新增一条明细'],
    ];
  }

  override saveBody(dispensing: DispensingFields) {
    // These fields serve the form's display and are left out; the ids that stand for them remain
    // in sent.
    const { sickPersonName, gender, doctorName, hospitalName, pharmacyName, pharmacyAddr, ...sent } = dispensing;
    // The form has no storageOutId field, so nothing in the spread replaces the '' and the request
    // carries an empty id.
    return { storageOutId: '', ...sent };
  }

  private openLines = () => {
    // The lines are judged by the stock of the pharmacy that was picked last.
    if (this.mustWait()) return;
    // Read at the moment of the tap, so the second screen gets the place and lines as they now
    // stand. The first missing choice ends the method with its own toast.
    const { sickPersonId, hospitalId, pharmacyId, hlMedicineStorageOutDetailDTOList } = this.state.fields;
    if (!sickPersonId) return showToast(getFailToastOpts('请您先选择病患'));
    if (!hospitalId) return showToast(getFailToastOpts('请您先选择院区'));
    if (!pharmacyId) return showToast(getFailToastOpts('请您先选择药房'));
    // The lines screen asks for stock with these two place ids. Its result returns through
    // refresh, which is the onChange of the lines field and so changes this form directly.
    this.open('HLMedicineStorageOutDetailAdd', {
      storageOutId: '',
      pharmacyId,
      hospitalId,
      hlMedicineStorageOutDetailDTOList,
      refresh: this.field('hlMedicineStorageOutDetailDTOList').onChange,
    });
  };

  /**
   * Takes the gender along with the id and name, since the fixed gender field has no input of its
   * own. The handler is given after the spread of picked, so it wins over any onPick in there;
   * without it a new patient could be shown with the previous one's gender.
   */
  private pickPatient = ({ sickPersonId, sickPersonName, gender }: HlSickPersonDTO) =>
    this.changeFields({ sickPersonId, sickPersonName, gender });

  override renderFields() {
    const { sickPersonId, gender } = this.state.fields;
    // An empty gender also gives 女 here, so the field shows this text only once a patient's id is
    // set. Before that it is '' and the placeholder appears.
    const sex = gender === 'M' ? '男' : '女';
    return (
      <>
        <DateField label="出库日期" required {...this.field('storageOutDate')} />
        <SearchField<HlSickPersonDTO>
          label="病患姓名"
          required
          placeholder="选择病患"
          hint="病患姓名"
          byReturnKey
          noun="患者"
          noRows="暂无病患"
          rows={this.options.patients}
          {...this.picked('sickPersonId', 'sickPersonName')}
          onPick={this.pickPatient}
        />
        <TextField label="性别" required fixed placeholder="请先选择病患" value={sickPersonId ? sex : ''} />
        <TextField label="年龄" {...this.field('sickPersonAge')} />
        <TextField label="医疗诊断" required {...this.field('diagnosisResult')} />
        <SearchField
          label="开立医生"
          required
          placeholder="选择开立医生"
          hint="医生姓名"
          byReturnKey
          noun="开立医生"
          noRows="暂无医生"
          rows={this.options.doctors}
          {...this.picked('doctorId', 'doctorName')}
        />
        <HospitalPharmacySelect form={this} />
        <DocumentLines {...this.field('hlMedicineStorageOutDetailDTOList')} addText="+ 出库明细" onAdd={this.openLines}>
          {(line) => (
            <DispensedFacts
              line={line}
              doses={[
                ['总量', 'totalAmount'],
                ['每次用量', 'everyTimeAmount'],
                ['频率', 'frequency'],
              ]}
            />
          )}
        </DocumentLines>
      </>
    );
  }
}
