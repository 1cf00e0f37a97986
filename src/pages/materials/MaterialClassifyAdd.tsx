/*
 * Edits either level of the material tree with one form. A `parentClassifyId` in the params makes
 * the record a material of that category; without it the record is a category. That choice is made
 * once, when the form is set up, and steers the wording and the parent that a new record begins
 * with.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { MaterialClassifyDTO } from './records';

type ClassifyFields = Pick<MaterialClassifyDTO, 'classifyName' | 'parentClassifyId' | 'classifySort'>;

/** Adds or edits a category or, with one in its params, a material of it. */
export class MaterialClassifyAdd extends RecordFormScreen<ClassifyFields, Routes['MaterialClassifyAdd']> {
  /**
   * Must precede `noun` and `listTitle`, which read it. Null and absent both mean a category.
   */
  private isMaterial = !!this.params.parentClassifyId;
  override noun = this.isMaterial ? '原料' : '类别';
  override idKey = 'classifyId' as const;
  override path = '/biz/material/classify';
  override listRoute = 'MaterialClassifyList' as const;
  override listTitle = this.isMaterial ? '原料管理' : '原料类别';

  override initialRecord(): ClassifyFields {
    // The parent has no input on the form; it goes into the record here, as null for a category.
    return { classifyName: '', parentClassifyId: this.params.parentClassifyId ?? null, classifySort: 0 };
  }

  override checks({ classifyName }: ClassifyFields): Check[] {
    return [[!classifyName, '原料']];
  }

  override renderFields() {
    return (
      <>
        <TextField label={this.isMaterial ? '原料名称' : '原料类别'} required {...this.field('classifyName')} />
        <TextField label="排序(升序)" required numeric {...this.field('classifySort')} />
      </>
    );
  }
}
