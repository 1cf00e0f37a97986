/*
 * Creates or edits a supplier. The base form works from the settings given here: it starts with
 * initialRecord, binds each input to its key through field, and takes its rules from checks, where
 * the name is the one entry asked for.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { SupplierDTO } from './records';

/**
 * The id and the creation time are left out because the user doesn't enter them; the id is named
 * by idKey instead.
 */
type SupplierFields = Omit<SupplierDTO, 'supplierId' | 'gmtCreated'>;

export class SupplierMgrAdd extends RecordFormScreen<SupplierFields, Routes['SupplierMgrAdd']> {
  override noun = '供应商';
  override idKey = 'supplierId' as const;
  override path = '/biz/supplier';
  override listRoute = 'SupplierMgrList' as const;
  override listTitle = '供应商';

  /**
   * None of these keys is optional in SupplierFields, so a required column added to SupplierDTO
   * won't compile until it gets a start value here.
   */
  override initialRecord(): SupplierFields {
    return {
      supplierName: '',
      supplierAbbreviation: '',
      supplierContact: '',
      supplierTel: '',
      supplierSort: 0,
      address: '',
      taxpayerIdNumber: '',
      bankAccountRealName: '',
      openingAccountBank: '',
      bankAccount: '',
    };
  }

  override checks(supplier: SupplierFields): Check[] {
    return [[!supplier.supplierName, '请填写供应商名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="供应商名称" required {...this.field('supplierName')} />
        <TextField label="供应商简称" {...this.field('supplierAbbreviation')} />
        <TextField label="联系人" {...this.field('supplierContact')} />
        <TextField label="联系电话" numeric {...this.field('supplierTel')} />
        <TextField label="地址" {...this.field('address')} />
        <TextField label="纳税人识别号" {...this.field('taxpayerIdNumber')} />
        <TextField label="开户名" {...this.field('bankAccountRealName')} />
        <TextField label="开户银行" {...this.field('openingAccountBank')} />
        <TextField label="账号" numeric {...this.field('bankAccount')} />
        <TextField label="排序(升序)" required numeric {...this.field('supplierSort')} />
      </>
    );
  }
}
