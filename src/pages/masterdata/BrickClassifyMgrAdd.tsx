/*
 * Sets up the form for one product class, with its name and its sort number. The class supplies
 * only the starting record, the check and the fields, and makes no request itself.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface BrickClassFields {
  brickClassName: string;
  /**
   * Starts as the number 0 but may be text as well, so convert it before any arithmetic.
   */
  brickClassSort: string | number;
}

export class BrickClassifyMgrAdd extends RecordFormScreen<BrickClassFields, Routes['BrickClassifyMgrAdd']> {
  override noun = '产品分类';
  override idKey = 'brickClassId' as const;
  override path = '/biz/brick/class';
  override listRoute = 'BrickClassifyMgrList' as const;

  override initialRecord(): BrickClassFields {
    return { brickClassName: '', brickClassSort: 0 };
  }

  override checks(brickClass: BrickClassFields): Check[] {
    // A pair holds the condition of a mistake and its message: the name '' gives true.
    return [[!brickClass.brickClassName, '请输入产品分类名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="产品分类名称" required {...this.field('brickClassName')} />
        <TextField
          label="排序(升序)"
          required
          numeric
          placeholder="请输入产品分类排序"
          {...this.field('brickClassSort')}
        />
      </>
    );
  }
}
