/*
 * Form for a post within a department. The department id comes from the route params into the
 * initial record and has no field of its own, while name, number of posts and power level are
 * entered and checked.
 */
import { isEmpty, RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface JobFields {
  departmentId: number | null;
  jobName: string;
  jobAmount: string | number | null;
  powerLevel: string;
}

/**
 * Ten rows, from "1" at index 0 to "10" at index 9, as strings to match the powerLevel field.
 */
const powerLevels = Array.from({ length: 10 }, (_, i) => ({ powerLevelId: String(i + 1) }));

export class JobMgrAdd extends RecordFormScreen<JobFields, Routes['JobMgrAdd']> {
  override noun = '职位';
  override idKey = 'jobId' as const;
  override path = '/biz/job';
  override listRoute = 'JobMgrList' as const;

  override initialRecord(): JobFields {
    return { departmentId: this.params.departmentId ?? null, jobName: '', jobAmount: '', powerLevel: '' };
  }

  override checks(job: JobFields): Check[] {
    // The amount may be a number or a string, so it goes through isEmpty where the strings use
    // plain negation.
    return [
      [!job.jobName, '请输入职位名称'],
      [isEmpty(job.jobAmount), '请输入职位个数'],
      [!job.powerLevel, '请选择职位权重'],
    ];
  }

  override renderFields() {
    // The picker takes onPick where the field offers onChange, so the binding is unpacked and not
    // spread.
    const { value, onChange } = this.field('powerLevel');
    return (
      <>
        <TextField label="职位名称" required {...this.field('jobName')} />
        <TextField label="职位个数" required numeric {...this.field('jobAmount')} />
        <RecordField label="职位权重" required kind="PowerLevel" rows={powerLevels} value={value} onPick={onChange} />
      </>
    );
  }
}
