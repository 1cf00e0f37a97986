/*
 * Lists the menu tiles for patient data and for the hospital's master data, grouped under the name
 * of the data source they belong to. It is plain data without logic.
 */
import type { AreaMenus } from '../menus';

/**
 * Entries are read by position: an identifier, the label, an icon, a colour and the name of a list
 * page.
 */
export const tiles: AreaMenus = {
  tiles: {
    hlSickPersonDataSource: [
      ['patient', '病患信息', 'heart-pulse', 'red', 'HLSickPersonList'],
      ['insurance_type', '医保类型', 'shield-check', 'green', 'HLMedicalInsuranceTypeList'],
    ],
    hospitalLogisticsDataSource: [
      ['campus', '院区设置', 'hospital', 'blue', 'HLHospitalList'],
      ['hospital_department', '科室设置', 'bed-double', 'blue', 'HLDepartmentList'],
      ['pharmacy', '药房设置', 'cross', 'green', 'HLPharmacyList'],
      ['doctor', '医生设置', 'stethoscope', 'green', 'HLDoctorList'],
      ['goods_supplier', '供货单位', 'truck', 'orange', 'HLPortalSupplierList'],
      ['material_listing', '物资目录', 'bandage', 'orange', 'HLMaterialListingList'],
      ['medicine_listing', '药品目录', 'pill', 'red', 'HLMedicineList'],
      ['unit', '单位设置', 'ruler', 'violet', 'HLPortalUnitList'],
      ['transfer_mode', '流转方式', 'route', 'violet', 'HLTransforModeList'],
      ['storage_out_type', '出库类型', 'tags', 'violet', 'HLStorageOutTypeList'],
    ],
  },
};
