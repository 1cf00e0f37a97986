/*
 * Lists the sample workshops and the brick plant's shifts, both numbered by position. A shift
 * names its workshop by that number, and the sample crews name shifts by theirs, so the order of
 * both lists matters.
 */
import type { ProductionLineDTO, WorkingShiftDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import { brickPlant, partner } from './tenants';

const workshops = [
  { tenantId: brickPlant, productionLineName: '一车间', kilnRoadName: '1号隧道窑' },
  { tenantId: brickPlant, productionLineName: '二车间', kilnRoadName: '2号隧道窑' },
  { tenantId: brickPlant, productionLineName: '不定形车间' },
  { tenantId: partner, productionLineName: '北辰一车间', kilnRoadName: '北辰隧道窑' },
  { tenantId: partner, productionLineName: '北辰二车间', kilnRoadName: '' },
];

export const sampleWorkshops = (): Sample<ProductionLineDTO>[] =>
  workshops.map((workshop, i) => ({ productionLineId: i + 1, ...workshop }));

/**
 * Every shift is filed under the brick plant, so the workshop number must be one of its own, 1 to
 * 3. Names may repeat across workshops, as 成型甲班 does.
 */
const shifts: [name: string, productionLineId: number, type: string][] = [
  ['成型甲班', 1, 'A'],
  ['成型乙班', 1, 'A'],
  ['成型甲班', 2, 'A'],
  ['装窑班', 2, 'B'],
  ['烧成甲班', 1, 'C'],
  ['烧成乙班', 2, 'C'],
];

export const sampleShifts = (): Sample<WorkingShiftDTO>[] =>
  shifts.map(([shiftName, productionLineId, shiftType], i) => ({
    shiftId: i + 1,
    tenantId: brickPlant,
    shiftName,
    productionLineId,
    shiftType,
    shiftSort: (i + 1) * 10,
  }));
