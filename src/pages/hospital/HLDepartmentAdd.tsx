/*
 * Edits one department, new or existing, and ties it to a campus. The campus comes from the
 * params, from the first loaded row or from the user's pick, and the last two go through
 * chooseHospital, which sets id and name in one change. The field shows the name while the check
 * looks at the id, so the two have to stay in step.
 */
import { ChipField, isEmpty, RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { HlDepartmentDTO, HlHospitalDTO } from './records';

/**
 * The campus id is '' until one is chosen; '' is falsy, so the check on it fails until then.
 */
type DepartmentFields = Omit<HlDepartmentDTO, 'departmentId' | 'hospitalId'> & { hospitalId: number | '' };

const answers = [
  { value: 'Y', label: '是' },
  { value: 'N', label: '否' },
] as const;

export class HLDepartmentAdd extends RecordFormScreen<
  DepartmentFields,
  Routes['HLDepartmentAdd'],
  { hospitals: HlHospitalDTO }
> {
  override noun = '科室';
  override idKey = 'departmentId' as const;
  override path = '/biz/hl/department';

  override loadChoices() {
    const list = ['hospitals', '/biz/hl/hospital/list', { pageSize: 15 }] as const;
    // An existing department, or one opened from a campus, already has its campus, so the rows
    // only fill the picker and mustn't replace it.
    if (!this.isNew || this.params.hospitalId) return this.loadOptions(...list);
    // A new department without a campus begins in the first.
    const choose = ([first]: HlHospitalDTO[]) => first && this.chooseHospital(first);
    // With an empty list, first is undefined, nothing is chosen and hospitalId stays ''.
    this.loadOptions(...list, { choose, whenRefused: (reply) => this.showFailure(reply) });
  }

  private chooseHospital = ({ hospitalId, hospitalName }: HlHospitalDTO) =>
    this.changeFields({ hospitalId, hospitalName });

  override initialRecord(): DepartmentFields {
    return {
      departmentName: '',
      hospitalId: this.params.hospitalId ?? '',
      hospitalName: this.params.hospitalName ?? '',
      departmentLocation: '',
      departmentRatedBed: '',
      departmentExtraBed: '',
      departmentCode: '',
      logisticsFlag: 'Y',
      departmentSort: 0,
    };
  }

  /**
   * The bed counts go through isEmpty because a plain ! would also refuse a numeric 0.
   */
  override checks(department: DepartmentFields): Check[] {
    return [
      [!department.departmentName, '请输入科室名称'],
      [!department.hospitalId, '请选择院区'],
      [!department.departmentLocation, '请输入科室位置'],
      [isEmpty(department.departmentRatedBed), '请输入额定床位'],
      [isEmpty(department.departmentExtraBed), '请输入额外床位'],
      [!department.logisticsFlag, '请选择是否为后勤科室'],
    ];
  }

  override renderFields() {
    const { hospitals } = this.options;
    // The picker hands back a name, not a row. When campuses share a name the last one wins: with
    // 1 "A", 2 "B", 3 "A", picking "A" gives 3. A campus without a name is matched as ''.
    const pick = (name: string) =>
      this.chooseHospital(hospitals!.findLast((one) => (one.hospitalName ?? '') === name)!);
    return (
      <>
        <TextField label="科室名称" required {...this.field('departmentName')} />
        <RecordField
          label="所属院区"
          required
          kind="Hospital"
          rows={hospitals}
          noRows="没有创建院区，请添加对应的院区"
          value={this.state.fields.hospitalName ?? null}
          onPick={pick}
        />
        <TextField label="科室位置" required {...this.field('departmentLocation')} />
        <TextField label="额定床位" required numeric {...this.field('departmentRatedBed')} />
        <TextField label="额外床位" required numeric {...this.field('departmentExtraBed')} />
        <TextField label="关联标识" placeholder="请输入外系统关联标识" {...this.field('departmentCode')} />
        <ChipField label="后勤科室" required options={answers} {...this.field('logisticsFlag')} />
        <TextField label="排序" required numeric {...this.field('departmentSort')} />
      </>
    );
  }
}
