/*
 * Defines the catalogues of goods and what describes them, and joins their routes into one table.
 * Each kind goes through catalogue, which checks the required fields before the kind's own
 * beforeSave and refuses to delete a record that others still name. Materials and medicines name
 * units by id, so a unit in use by either can't be deleted.
 */
import { ensure, type Routes } from '../core/call';
import { countOf } from '../core/numbers';
import { ownRecord, unique } from '../core/records';
import { catalogue, userOf } from './catalogue';
import { unitName } from './facts';
import { materials, medicines, storageOutTypes, suppliers, transferModes, units } from './tables';

const transferModeKind = catalogue('/biz/hl/transfer/mode', transferModes, {
  noun: '流转方式',
  numbers: ['transferModeSort'],
  sort: 'transferModeSort',
  required: { transferModeName: '请填写流转方式' },
  beforeSave: unique('transferModeName', '该流转方式已存在'),
});

const unitKind = catalogue('/biz/portal/unit', units, {
  noun: '单位',
  numbers: ['unitSort'],
  sort: 'unitSort',
  byName: ['getUnitByName', 'unitName'],
  required: { unitName: '请填写单位名称' },
  beforeSave: unique('unitName', '该单位名称已存在'),
});

const storageOutTypeKind = catalogue('/biz/hl/storage/out/type', storageOutTypes, {
  noun: '出库类型',
  numbers: ['storageOutTypeSort'],
  sort: 'storageOutTypeSort',
  byName: ['getStorageOutTypeByName', 'storageOutTypeName'],
  required: { storageOutTypeName: '请填写出库类型名称' },
  beforeSave: unique('storageOutTypeName', '该出库类型已存在'),
});

const supplierKind = catalogue('/biz/portal/supplier', suppliers, {
  noun: '供货单位',
  numbers: ['supplierSort'],
  filters: ['supplierType'],
  sort: 'supplierSort',
  required: { supplierName: '请填写供货单位' },
  beforeSave: ({ supplierId, supplierType }, _, { db }, replaced) => {
    ensure(['M', 'P'].includes(supplierType), '请选择单位分类');
    // A new supplier has no documents yet, and an unchanged type can't upset old ones, so only a
    // real change, such as from "M" to "P", leads to the search.
    if (!replaced || supplierType === replaced.supplierType) return;
    // Its documents could no longer be saved.
    const user = userOf(db, 'supplierId', supplierId);
    ensure(!user, `仍有${user}关联该供货单位，不能修改单位分类`);
  },
});

const materialKind = catalogue('/biz/hl/material/listing', materials, {
  noun: '物资',
  numbers: ['unitId', 'materialPrice'],
  // The name is looked up through the id, so a renamed unit shows here without any change to the
  // material.
  shown: ({ unitId }, { db }) => ({ unitName: unitName(db, unitId) }),
  required: { materialName: '请输入物资名称', materialModal: '请输入规格型号', materialPrice: '请输入单价' },
  beforeSave: ({ unitId, materialPrice }, _, call) => {
    // The unit isn't under required; this call asks for it and also refuses an id that isn't among
    // the caller's own units.
    ownRecord(units, unitId, call, '请选择单位');
    // The result isn't used: the call is here to refuse a bad price.
    countOf(materialPrice, '单价');
  },
});

const medicineKind = catalogue('/biz/hl/medicine', medicines, {
  noun: '药品',
  numbers: ['unitId', 'guidingPrice', 'salePrice', 'medicingSort'],
  sort: 'medicingSort',
  shown: ({ unitId }, { db }) => ({ unitName: unitName(db, unitId) }),
  required: { medicineName: '请输入药品名称', medicineSpec: '请输入规格型号', guidingPrice: '请输入指导价格' },
  beforeSave: ({ unitId, guidingPrice, salePrice }, _, call) => {
    ownRecord(units, unitId, call, '请选择单位');
    countOf(guidingPrice, '指导价格');
    // The retail price isn't under required, so a medicine can get this far without one.
    countOf(salePrice, '零售价格');
  },
});

export const goodsRoutes: Routes = {
  ...transferModeKind.routes,
  ...unitKind.routes,
  ...storageOutTypeKind.routes,
  ...supplierKind.routes,
  ...materialKind.routes,
  ...medicineKind.routes,
};
