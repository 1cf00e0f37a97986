/*
 * Edits one supplier, new or existing: its name, code, kind and place in the order. A loaded kind
 * is adjusted to the chips before the form shows it.
 */
import { ChipField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { knownChip } from './knownChip';
import { supplierTypes, type PortalSupplierDTO } from './records';

/**
 * The abbreviation is no field here, so this form neither shows nor changes it.
 */
type SupplierFields = Omit<PortalSupplierDTO, 'supplierId' | 'supplierAbbreviation'>;

export class HLPortalSupplierAdd extends RecordFormScreen<SupplierFields, Routes['HLPortalSupplierAdd']> {
  override noun = '供货单位';
  override idKey = 'supplierId' as const;
  override path = '/biz/portal/supplier';
  override listRoute = 'HLPortalSupplierList' as const;
  override listTitle = '供货单位';

  override initialRecord(): SupplierFields {
    return { supplierName: '', supplierCode: '', supplierType: 'M', supplierSort: 0 };
  }

  /**
   * The kind is matched against supplierTypes, the same list that the ChipField offers; the two
   * must stay the same list.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    return { ...fields, supplierType: knownChip(supplierTypes, fields.supplierType) };
  }

  /**
   * Only the name is checked; kind and order begin with values.
   */
  override checks({ supplierName }: SupplierFields): Check[] {
    return [[!supplierName, '请填写供货单位']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="供货单位" required placeholder="请输入供货单位名称" {...this.field('supplierName')} />
        <TextField label="关联标识" {...this.field('supplierCode')} />
        <ChipField label="单位分类" required options={supplierTypes} {...this.field('supplierType')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('supplierSort')} />
      </>
    );
  }
}
