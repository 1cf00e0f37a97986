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
  /** The supplier once more, as the form sends it. */
  selSupplierId?: number | null;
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

/** One medicine of a dispensing. */
export interface HlMedicineStorageOutDetailDTO {
  medicineId: number;
  medicineName: string;
  /** For one unit, unlike that of a storage-in. */
  salePrice: number | string | null;
  unitName: string | null;
  medicineSpec: string | null;
  totalAmount: number | string;
  everyTimeAmount: string;
  frequency: string;
  medicineUsage: string | null;
  /** For the whole line; empty without a price. */
  moneyAmount: number | string | null;
}

/** Medicines that one pharmacy gave to a patient, as a doctor ordered. */
export interface HlMedicineStorageOutDTO {
  storageOutId: number;
  storageOutDate: string;
  sickPersonId: number;
  sickPersonName?: string | null;
  gender?: string | null;
  /** Typed for this time. */
  sickPersonAge: string | null;
  diagnosisResult: string;
  doctorId: number;
  doctorName?: string | null;
  hospitalId: number;
  hospitalName?: string | null;
  pharmacyId: number;
  pharmacyName?: string | null;
  pharmacyAddr?: string | null;
  hlMedicineStorageOutDetailDTOList: HlMedicineStorageOutDetailDTO[] | null;
}

/** What one pharmacy ever got and gave of one medicine. */
export interface HlMedicineInventoryDTO {
  medicineId: number;
  pharmacyId: number;
  hospitalId: number;
  storageInAmountDisplay: number | string;
  storageOutAmountDisplay: number | string;
}

/** One movement of a medicine in one pharmacy; only one that came in tells an amount for it. */
export interface HlMedicineInventoryDetailDTO {
  /** The movement's id, whichever way it went. */
  storageInId: number;
  beforeInventoryAmountDisplay: string;
  storageInAmountDisplay?: string | null;
  storageOutAmountDisplay?: string | null;
  afterInventoryAmountDisplay: string;
  bookKeeper?: string | null;
  operator?: string | null;
  doctorName?: string | null;
  gmtCreated: string;
}
