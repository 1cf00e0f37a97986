/*
 * Sets up the form for one model of a product. The seriesId is part of the record from the start
 * but has no field, so the user can't change it here.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { BrickTypeDTO } from './records';

/**
 * The seriesId is declared anew instead of picked, because the DTO allows only a number and a
 * record here may begin without one.
 */
type TypeFields = Pick<BrickTypeDTO, 'brickTypeName' | 'standardSize' | 'standardWeight' | 'brickTypeSort'> & {
  seriesId: number | '';
};

export class BrickTypeMgrAdd extends RecordFormScreen<TypeFields, Routes['BrickTypeMgrAdd']> {
  override noun = '型号';
  override idKey = 'brickTypeId' as const;
  override path = '/biz/brick/series/type';
  override listRoute = 'BrickTypeMgrList' as const;

  override initialRecord(): TypeFields {
    // With seriesId 12 in the params the record starts with 12, and without one it starts with ''.
    const seriesId = this.params.seriesId ?? '';
    return { brickTypeName: '', seriesId, standardSize: '', standardWeight: '', brickTypeSort: 0 };
  }

  override checks(type: TypeFields): Check[] {
    return [[!type.brickTypeName, '请输入砖型名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="产品型号" required {...this.field('brickTypeName')} />
        <TextField label="尺寸" {...this.field('standardSize')} />
        <TextField label="单重(KG)" numeric {...this.field('standardWeight')} />
        <TextField label="排序(升序)" numeric {...this.field('brickTypeSort')} />
      </>
    );
  }
}
