import type { Filed } from '../supplies/records';

/** One medicine of a storage-in; both prices are for the whole line. */
export interface HlMedicineStorageInDetailDTO {
  medicineId: number;
  medicineName: string;
  medicineSpec: string | null;
  registrationNumber: string | null;
  deliveryNumber: string | null;
  fundSource: string | null;
  invoiceNo: string | null;
  invoiceDate: string | null;
  productionAddr: string | null;
  productionBatchNumber: string | null;
  productDate: string | null;
  productExpDate: string | null;
  sterilizationBatchNumber: string | null;
  unitId: number | null;
  unitName: string | null;
  amount: number | string;
  guidingPrice: number | string | null;
  salePrice: number | string | null;
}

/** Medicines that came from a supplier into one pharmacy. */
export interface HlMedicineStorageInDTO extends Filed {
  storageInId: number;
  supplierId: number;
  supplierName?: string | null;
  /** Who gave goods back, in the supplier's place; no form writes it. */
  backPeople?: string | null;
  storageInDate: string | null;
  hospitalId: number;
  hospitalName?: string | null;
  pharmacyId: number;
  pharmacyName?: string | null;
  pharmacyAddr?: string | null;
  hlMedicineStorageInDetailDTOList: HlMedicineStorageInDetailDTO[] | null;
}
