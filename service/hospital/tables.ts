/*
 * Ties each kind of hospital record to the field that holds its id and to the function that
 * supplies its sample rows. Other code passes these constants to the database to say which rows it
 * means. The sample functions are handed over uncalled in the table literals, so declaring those
 * tables builds no rows.
 */
import type {
  HlDepartmentDTO,
  HlDoctorDTO,
  HlHospitalDTO,
  HlMaterialListingDTO,
  HlMedicalInsuranceTypeDTO,
  HlMedicineDTO,
  HlPharmacyDTO,
  HlSickPersonDTO,
  HlStorageOutTypeDTO,
  HlTransferModeDTO,
  PortalSupplierDTO,
  PortalUnitDTO,
} from '../../src/pages/hospital/records';
import type { Table } from '../core/db';
import { links } from '../core/links';
import {
  sampleMaterials,
  sampleMedicines,
  sampleStorageOutTypes,
  sampleSuppliers,
  sampleTransferModes,
  sampleUnits,
} from './samples/goods';
import { sampleDoctors, sampleInsuranceTypes, samplePatients } from './samples/people';
import { sampleDepartments, sampleHospitals, samplePharmacies, sampleStoreKeepers } from './samples/places';

export const hospitals: Table<HlHospitalDTO> = { id: 'hospitalId', sample: sampleHospitals };
/**
 * Rows point at hospitals through hospitalId, and doctors and store keepers point at these rows,
 * so sample ids have to agree across the tables.
 */
export const hospitalDepartments: Table<HlDepartmentDTO> = { id: 'departmentId', sample: sampleDepartments };

/** The users who keep a department's store. */
export const storeKeepers = links(sampleStoreKeepers);

export const pharmacies: Table<HlPharmacyDTO> = { id: 'pharmacyId', sample: samplePharmacies };
export const transferModes: Table<HlTransferModeDTO> = { id: 'transferModeId', sample: sampleTransferModes };
export const units: Table<PortalUnitDTO> = { id: 'unitId', sample: sampleUnits };
export const storageOutTypes: Table<HlStorageOutTypeDTO> = { id: 'storageOutTypeId', sample: sampleStorageOutTypes };
export const suppliers: Table<PortalSupplierDTO> = { id: 'supplierId', sample: sampleSuppliers };
export const materials: Table<HlMaterialListingDTO> = { id: 'materialId', sample: sampleMaterials };
export const medicines: Table<HlMedicineDTO> = { id: 'medicineId', sample: sampleMedicines };
export const doctors: Table<HlDoctorDTO> = { id: 'doctorId', sample: sampleDoctors };
/**
 * Patients refer to insurance types and hospitals by id; a sample patient with the required fields
 * alone has no hospitalId.
 */
export const patients: Table<HlSickPersonDTO> = { id: 'sickPersonId', sample: samplePatients };

export const insuranceTypes: Table<HlMedicalInsuranceTypeDTO> = {
  id: 'medicalInsuranceTypeId',
  sample: sampleInsuranceTypes,
};
