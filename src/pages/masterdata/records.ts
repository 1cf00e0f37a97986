/** What an inspection finds. */
export const equipmentStates = [
  { value: '0AA', label: '正常' },
  { value: '0AB', label: '维修' },
  { value: '0AC', label: '保养' },
];

/** A car that carries bricks through a workshop's kiln. */
export interface KilnCarDTO {
  kilnCarId: number;
  kilnCarName: string;
  productionLineId: number;
  productionLineName?: string;
  /** "F" free, "R" loaded, "W" in the kiln, "B" broken down. */
  kilnCarState: 'F' | 'R' | 'W' | 'B';
  kilnCarStateName?: string;
  gmtCreated?: string;
  gmtModified?: string;
}

export interface MachineDTO {
  machineId: number;
  machineName: string;
  productionLineId: number;
  productionLineName?: string;
  gmtCreated?: string;
  gmtModified?: string;
}

/** The top of the product tree, above series and types. */
export interface BrickClassDTO {
  brickClassId: number;
  brickClassName: string;
  brickClassSort: number;
}

export interface BrickSeriesDTO {
  seriesId: number;
  brickClassId: number;
  seriesName: string;
  seriesSort: number;
}

/** A model of a product series: what the plant counts in production and stock. */
export interface BrickTypeDTO {
  brickTypeId: number;
  seriesId: number;
  seriesName?: string;
  brickTypeName: string;
  standardSize: string | null;
  /** In kilograms. */
  standardWeight: number | string | null;
  brickTypeSort: number | string;
  checkInAmount?: number | null;
  checkOutAmount?: number | null;
}

/** A reason for which bricks count as waste. */
export interface UngradedCauseDTO {
  causeId: number;
  causeTitle: string;
  causeDescribe: string | null;
  causeSort: number;
  /** "P" in the sorting of fired bricks, "D" in drying. */
  causeType: 'P' | 'D';
  gmtCreated?: string;
  gmtModified?: string;
}

/** The place of use of an order's bricks. */
export interface OrderPositionDTO {
  positionId: number;
  positionName: string;
  positionSort: number;
}

export interface EquipmentDTO {
  equipmentId: number;
  departmentId: number;
  equipmentName: string;
  equipmentSort: number;
  equipmentStateName?: string;
  remark?: string | null;
}

/** One inspection of a piece of equipment. */
export interface EquipmentRecordDTO {
  recordId: number;
  equipmentId: number;
  /** "0AA" in order, "0AB" under repair, "0AC" under maintenance. */
  equipmentState: string;
  equipmentStateName?: string;
  remark: string | null;
  gmtCreated?: string;
  gmtModified?: string;
}
