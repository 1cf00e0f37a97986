/*
 * Declares the tables of the master data, each with its id field and the function that builds its
 * sample rows. Code refers to a table by passing the object itself to the database or to records,
 * so the row type follows from it.
 */
import type {
  BrickClassDTO,
  BrickSeriesDTO,
  BrickTypeDTO,
  EquipmentDTO,
  EquipmentRecordDTO,
  KilnCarDTO,
  MachineDTO,
  OrderPositionDTO,
  UngradedCauseDTO,
} from '../../src/pages/masterdata/records';
import type { Table } from '../core/db';
import { sampleBrickTypes, sampleClasses, sampleSeries } from './samples/bricks';
import { sampleCauses, sampleEquipment, sampleInspections, samplePositions } from './samples/equipment';
import { sampleKilnCars, sampleMachines } from './samples/kilns';

/**
 * Cars and machines both point to a workshop through productionLineId.
 */
export const kilnCars: Table<KilnCarDTO> = { id: 'kilnCarId', sample: sampleKilnCars };
export const machines: Table<MachineDTO> = { id: 'machineId', sample: sampleMachines };
export const brickClasses: Table<BrickClassDTO> = { id: 'brickClassId', sample: sampleClasses };
export const brickSeries: Table<BrickSeriesDTO> = { id: 'seriesId', sample: sampleSeries };
export const brickTypes: Table<BrickTypeDTO> = { id: 'brickTypeId', sample: sampleBrickTypes };
export const causes: Table<UngradedCauseDTO> = { id: 'causeId', sample: sampleCauses };
export const positions: Table<OrderPositionDTO> = { id: 'positionId', sample: samplePositions };
export const equipment: Table<EquipmentDTO> = { id: 'equipmentId', sample: sampleEquipment };
/**
 * The last row for a piece of equipment gives its current state, so the order of rows matters
 * here.
 */
export const inspections: Table<EquipmentRecordDTO> = { id: 'recordId', sample: sampleInspections };
