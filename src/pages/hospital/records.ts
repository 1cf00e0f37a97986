export const supplierTypes = [
  { value: 'M', label: '药品' },
  { value: 'P', label: '物资' },
] as const;

export const maritalStates = [
  { value: 'Y', label: '已婚' },
  { value: 'N', label: '未婚' },
] as const;

/** A campus of the hospital. */
export interface HlHospitalDTO {
  hospitalId: number;
  hospitalName: string;
  hospitalSort: number | string | null;
}

/** A ward or service of one campus, apart from the tenant's organisation departments. */
export interface HlDepartmentDTO {
  departmentId: number;
  departmentName: string;
  hospitalId: number;
  hospitalName?: string | null;
  departmentLocation: string;
  departmentRatedBed: number | string;
  departmentExtraBed: number | string;
  /** Its id in another system. */
  departmentCode: string | null;
  /** "Y" for a department that serves the others. */
  logisticsFlag: 'Y' | 'N';
  departmentSort: number | string | null;
}

/** That a user keeps a department's store. */
export interface HlDepartmentStoreKeeperRelDTO {
  departmentUserRelId: number;
  departmentId: number;
  userId: number;
  userName: string;
  userNbr: string | null;
}

/** How goods are carried from one place to another. */
export interface HlTransferModeDTO {
  transferModeId: number;
  transferModeName: string;
  transferModeCode: string | null;
  transferModeSort: number | string | null;
}

/** A unit of measure. */
export interface PortalUnitDTO {
  unitId: number;
  unitName: string;
  unitCode: string | null;
  unitSort: number | string | null;
}

/** What goods leave the central store for. */
export interface HlStorageOutTypeDTO {
  storageOutTypeId: number;
  storageOutTypeName: string;
  /** "use" for goods that departments use up; types added on the phone have none. */
  storageOutTypeCode: string | null;
  storageOutTypeSort: number | string | null;
}

export interface PortalSupplierDTO {
  supplierId: number;
  supplierName: string;
  supplierAbbreviation: string | null;
  supplierCode: string | null;
  /** "M" supplies medicines, "P" materials. */
  supplierType: 'M' | 'P';
  supplierSort: number | string | null;
}

export interface HlMaterialListingDTO {
  materialId: number;
  materialName: string;
  /** Make and model. */
  materialModal: string;
  /** For one unit. */
  materialPrice: number | string;
  materialCode: string | null;
  unitId: number;
  unitName?: string | null;
}

/** A pharmacy of one campus. */
export interface HlPharmacyDTO {
  pharmacyId: number;
  pharmacyName: string;
  /** Where on the campus it lies. */
  pharmacyAddr: string;
  pharmacyCode: string | null;
  pharmacySort: number | string | null;
  hospitalId: number;
  hospitalName?: string | null;
}

export interface HlMedicineDTO {
  medicineId: number;
  medicineName: string;
  medicineSpec: string | null;
  registrationNumber: string | null;
  unitId: number;
  unitName?: string | null;
  /** For one unit, like the retail price. */
  guidingPrice: number | string;
  salePrice: number | string | null;
  productionAddr: string | null;
  medicineCode: string | null;
  medicingSort: number | string | null;
}

/** A doctor, as a rule of one department. */
export interface HlDoctorDTO {
  doctorId: number;
  doctorName: string;
  gender: 'M' | 'L';
  jobNumber: string;
  contactTel: string;
  doctorCode: string | null;
  doctorSort: number | string | null;
  departmentId: number | null;
  departmentName?: string | null;
  /** The department's campus. */
  hospitalId?: number | null;
  hospitalName?: string | null;
}

/** A patient. */
export interface HlSickPersonDTO {
  sickPersonId: number;
  sickPersonName: string;
  gender: 'M' | 'L';
  idCard: string;
  contactTel: string | null;
  medicalCardNo: string | null;
  socialSecurityCardNo: string | null;
  medicalInsuranceTypeId: number;
  medicalInsuranceTypeName?: string | null;
  birthDate: string | null;
  /** "Y" when married. */
  maritalFlag: 'Y' | 'N';
  job: string | null;
  workUnits: string | null;
  hospitalId: number | null;
  hospitalName?: string | null;
}

export interface HlMedicalInsuranceTypeDTO {
  medicalInsuranceTypeId: number;
  medicalInsuranceTypeName: string;
  medicalInsuranceSort: number | string | null;
}
