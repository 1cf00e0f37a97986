/*
 * Maps the route names of the hospital area to their screens and to the params that each is opened
 * with. A screen's module is required inside a function, so importing this table does not itself
 * load the screens. The declaration at the end feeds the same params into the shared Routes type,
 * which forms such as HlPharmacyAdd read theirs from.
 */
import { screen, type FormParams } from '../../common/routes';

/** A campus whose pharmacies or departments are on show; without one those of all. */
interface OfCampus {
  /**
   * HlPharmacyAdd fills its campus field from this id and name, so pass both: an id alone leaves
   * the name blank.
   */
  hospitalId?: number | null;
  hospitalName?: string | null;
}

/**
 * Both are optional, so a screen that takes these params must also cope with being opened without
 * a department.
 */
interface OfDepartment {
  departmentId?: number;
  departmentName?: string;
}

/**
 * Shared by four routes, as the screen reads its catalogue from the route name; a new route here
 * also needs its entry in simpleCatalogues.
 */
const simpleList = screen(() => require('./SimpleCatalogueList'));
/**
 * A function and not a constant, so that each route can name the id key its params may carry.
 */
const simpleForm = <IdKey extends string>() => screen<FormParams<IdKey>>(() => require('./SimpleCatalogueAdd'));

/** The area's screens by their route names, each with the params that it is opened with. */
export const hospitalScreens = {
  HLHospitalList: screen(() => require('./HLHospitalList')),
  HLHospitalAdd: screen<FormParams<'hospitalId'>>(() => require('./HLHospitalAdd')),
  HLDepartmentList: screen<OfCampus>(() => require('./HLDepartmentList')),
  HLDepartmentAdd: screen<OfCampus & FormParams<'departmentId'>>(() => require('./HLDepartmentAdd')),
  HLDepartmentStoreKeeperRelList: screen<OfDepartment>(() => require('./HLDepartmentStoreKeeperRelList')),
  HLDepartmentStoreKeeperRelAdd: screen<OfDepartment & { refresh?: () => void }>(() =>
    require('./HLDepartmentStoreKeeperRelAdd'),
  ),
  HLPharmacyList: screen<OfCampus>(() => require('./HLPharmacyList')),
  HlPharmacyAdd: screen<OfCampus & FormParams<'pharmacyId'>>(() => require('./HlPharmacyAdd')),

  HLTransforModeList: simpleList,
  HLTransferModeAdd: simpleForm<'transferModeId'>(),
  HLPortalUnitList: simpleList,
  HLPortalUnitAdd: simpleForm<'unitId'>(),
  HLStorageOutTypeList: simpleList,
  HLStorageOutTypeAdd: simpleForm<'storageOutTypeId'>(),
  HLMedicalInsuranceTypeList: simpleList,
  HLMedicalInsuranceTypeAdd: simpleForm<'medicalInsuranceTypeId'>(),

  HLPortalSupplierList: screen(() => require('./HLPortalSupplierList')),
  HLPortalSupplierAdd: screen<FormParams<'supplierId'>>(() => require('./HLPortalSupplierAdd')),
  HLMaterialListingList: screen(() => require('./HLMaterialListingList')),
  HLMaterialListingAdd: screen<FormParams<'materialId'>>(() => require('./HLMaterialListingAdd')),
  HLMedicineList: screen(() => require('./HLMedicineList')),
  HLMedicineAdd: screen<FormParams<'medicineId'>>(() => require('./HLMedicineAdd')),

  HLDoctorList: screen<OfDepartment & { hospitalId?: number }>(() => require('./HLDoctorList')),
  HLDoctorAdd: screen<FormParams<'doctorId' | 'departmentId' | 'hospitalId'> & { doctorName?: string }>(() =>
    require('./HLDoctorAdd'),
  ),
  HLSickPersonList: screen(() => require('./HLSickPersonList')),
  HLSickPersonAdd: screen<FormParams<'sickPersonId'> & { hospitalId?: number | null }>(() =>
    require('./HLSickPersonAdd'),
  ),
};

/**
 * Merges into the interface in common/routes, so a screen added to the table above has its params
 * typed with no second list to keep.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof hospitalScreens> {}
}
