import type { RouteName } from '../../common';

interface SimpleCatalogue {
  listRoute: RouteName;
  formRoute: RouteName;
  path: string;
  idKey: 'transferModeId' | 'unitId' | 'storageOutTypeId' | 'medicalInsuranceTypeId';
  nameKey: string;
  /** Where records carry the id of another system. */
  codeKey?: string;
  sortKey: string;
  title: string;
  noun: string;
  /** What a row calls the name, and what the form does. */
  rowLabel: string;
  nameLabel: string;
  hint: string;
  /** Told when the name is missing. */
  noName: string;
  /** The form's link to the list is a picture. */
  hasIconLink?: boolean;
}

const catalogues: SimpleCatalogue[] = [
  {
    listRoute: 'HLTransforModeList',
    formRoute: 'HLTransferModeAdd',
    path: '/biz/hl/transfer/mode',
    idKey: 'transferModeId',
    nameKey: 'transferModeName',
    codeKey: 'transferModeCode',
    sortKey: 'transferModeSort',
    title: '流转方式',
    noun: '流转方式',
    rowLabel: '流转方式',
    nameLabel: '流转方式',
    hint: '请填写流转方式名称',
    noName: '请填写流转方式',
  },
  {
    listRoute: 'HLPortalUnitList',
    formRoute: 'HLPortalUnitAdd',
    path: '/biz/portal/unit',
    idKey: 'unitId',
    nameKey: 'unitName',
    codeKey: 'unitCode',
    sortKey: 'unitSort',
    title: '单位设置',
    noun: '单位',
    rowLabel: '单位名称',
    nameLabel: '单位名称',
    hint: '请填写单位名称',
    noName: '请填写单位名称',
  },
  {
    listRoute: 'HLStorageOutTypeList',
    formRoute: 'HLStorageOutTypeAdd',
    path: '/biz/hl/storage/out/type',
    idKey: 'storageOutTypeId',
    nameKey: 'storageOutTypeName',
    sortKey: 'storageOutTypeSort',
    title: '出库类型',
    noun: '出库类型',
    rowLabel: '出库类型',
    nameLabel: '类型名称',
    hint: '请填写出库类型名称',
    noName: '请填写出库类型名称',
  },
  {
    listRoute: 'HLMedicalInsuranceTypeList',
    formRoute: 'HLMedicalInsuranceTypeAdd',
    path: '/biz/hl/medical/insurance/type',
    idKey: 'medicalInsuranceTypeId',
    nameKey: 'medicalInsuranceTypeName',
    sortKey: 'medicalInsuranceSort',
    title: '医保类型',
    noun: '医保类型',
    rowLabel: '医保类型',
    nameLabel: '类型名称',
    hint: '请填写类型名称',
    noName: '请填写医保类型名称',
    hasIconLink: true,
  },
];

/** What a list or form of one of them shows, by its route. */
export const simpleCatalogueOf = (route: string) =>
  catalogues.find(({ listRoute, formRoute }) => route === listRoute || route === formRoute)!;

/** A record of any of them, under the keys of its kind. */
export type SimpleRecord = Record<string, string | number | null>;
