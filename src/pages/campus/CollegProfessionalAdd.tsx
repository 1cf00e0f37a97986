/*
 * Supplies a record form with the fields of a major, of which only the name is checked before
 * saving. It overrides no `saveBody`, so nothing here reshapes the fields on their way out.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { CollegProfessionalDTO } from './records';

/**
 * The id stays out of the editable fields; `idKey` names it for the base class.
 */
type MajorFields = Omit<CollegProfessionalDTO, 'professionalId'>;

export class CollegProfessionalAdd extends RecordFormScreen<MajorFields, Routes['CollegProfessionalAdd']> {
  override noun = '专业';
  override idKey = 'professionalId' as const;
  override path = '/biz/colleg/professional';
  override listRoute = 'CollegProfessionalList' as const;

  override initialRecord(): MajorFields {
    return { professionalName: '', professionalAbbreviation: '', professionalSort: 0 };
  }

  override checks(major: MajorFields): Check[] {
    return [[!major.professionalName, '请填写专业名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="专业名称" required {...this.field('professionalName')} />
        <TextField label="专业简称" {...this.field('professionalAbbreviation')} />
        <TextField label="排序(升序)" required {...this.field('professionalSort')} />
      </>
    );
  }
}
