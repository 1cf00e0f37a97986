import type { CompressFileDTO } from '../../common';

export const deliveryModes = [
  { value: 'T', label: '来车自提' },
  { value: 'E', label: '本厂车送' },
  { value: 'R', label: '火车运输' },
];

export const carModels = [
  { value: 'A', label: '13米半挂' },
  { value: 'B', label: '4.2米' },
];

export const packageStyles = [
  { value: 'T', label: '托盘' },
  { value: 'D', label: '吨包' },
  { value: 'N', label: '无' },
];

/** A part of the brick store, which holds locations. */
export interface LocationAreaDTO {
  locationAreaId: number;
  locationAreaName: string;
  locationAreaSort: number | string;
  gmtCreated?: string;
  gmtModified?: string;
}

export interface StorageLocationDTO {
  locationId: number;
  locationName: string;
  locationSort: number | string;
  locationAreaId: number;
  gmtCreated?: string;
  gmtModified?: string;
}

/** The names that replies carry beside a location's id. */
interface Place {
  locationAreaId?: number;
  locationAreaName?: string;
  locationName?: string;
}

/** Bricks of one type that went into one location: those of an order, or stock goods without one. */
export interface StorageInDTO extends Place {
  storageInId: number;
  brickTypeId: number;
  orderId: number | null;
  inAmount: number | string;
  packageAmount: number | string | null;
  /** In kilograms, as is the total. */
  actualSingleWeight: number | string | null;
  actualTotalWeight: number | null;
  actualSize: string | null;
  locationId: number;
  /** The remark. */
  location: string | null;
  operator: string;
  storageInTime: string;
  orderName?: string;
  customerName?: string;
  contractName?: string;
  productionLineId?: number | null;
  seriesId?: number;
  seriesName?: string;
  brickTypeName?: string;
  standardSize?: string | null;
  gmtCreated?: string;
}

/** What a dispatch takes of one brick type from one location. */
export interface StorageOutDetailDTO extends Place {
  detailId?: number;
  brickTypeId: number;
  brickTypeName?: string;
  seriesName?: string;
  locationId: number;
  outAmount: number | string;
  packageAmount: number | string;
  /** In tonnes. */
  outWeight: number | string;
  packageStyle: string;
  packageStyleName?: string;
  /** Who made them and for which order, where they leave from a partner factory's stock. */
  outsourcingTenantId?: number;
  outsourcingTenantName?: string;
  outsourcingTenantAbbreviation?: string | null;
  orderId?: number;
  orderName?: string;
}

/** Goods on their way to a customer. */
export interface DeliveryDTO {
  storageOutId: number;
  customerId: number;
  customerName?: string;
  contractId: number | '' | null;
  contractName?: string | null;
  checkOutTime: string;
  expectDeliveryTime: string | null;
  deliveryMode: string;
  deliveryModeName?: string;
  carModels: string | null;
  carModelsName?: string | null;
  licensePlate: string;
  /** The carrier. */
  driverName: string | null;
  driveNameExt: string | null;
  driverTel: string;
  consignee: string | null;
  consigneeTel: string | null;
  remark: string | null;
  operator: string;
  compressFileList: CompressFileDTO[] | null;
  gmtCreated?: string;
}

export interface StorageOutDTO extends DeliveryDTO {
  /** "B" when they leave from a partner factory's stock. */
  storageOutType: string | null;
  /** The own company that sends them, where they leave from a partner factory's stock. */
  enterpriseId?: number | null;
  enterpriseName?: string | null;
  enterpriseAbbreviation?: string | null;
  spStorageOutDetailDTOList?: StorageOutDetailDTO[] | null;
}

/** What one location has of one brick type. */
export interface InventoryDTO extends Place {
  inventoryId: number;
  brickTypeId: number;
  seriesName?: string;
  brickTypeName?: string;
  standardSize: string | null;
  /** In kilograms. */
  standardWeight: number | null;
  locationId: number;
  storageInAmount: number | null;
  storageOutAmount: number | null;
  gmtCreated: string;
  gmtModified: string | null;
}

/** One movement in the stock of a brick type. */
export interface InventoryDetailDTO extends Place {
  /** The movement's id, whichever way it went. */
  storageInId: number;
  beforeInventoryAmount: number;
  storageInAmount: number | null;
  storageOutAmount: number | null;
  afterInventoryAmount: number;
  operatorName: string;
  customerName?: string | null;
  gmtCreated: string;
}

export interface CheckInRecordDTO {
  checkId: number;
  brickTypeName: string;
  amount: number;
  locationName: string;
  gmtCreated: string;
}

export interface CheckOutDetailDTO {
  orderId: number;
  orderCheckOutAmount: number | string;
  brickTypeName?: string;
}

/** Goods of a customer's orders, handed over for transport. */
export interface CheckOutRecordDTO {
  checkOutId: number;
  customerId: number;
  customerName?: string;
  consigneeId: number;
  consigneeName?: string;
  checkOutTime: string;
  driverName: string;
  driverTel: string;
  licensePlate: string;
  spCheckOutDetailDTOList: CheckOutDetailDTO[] | null;
  gmtCreated?: string;
}

export interface ConsigneeDTO {
  consigneeId: number;
  consigneeName: string;
}
