import type { NaturalGasFlowDTO } from '../../../src/pages/materials/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { sampleKilnCars } from '../../masterdata/samples/kilns';
import { brickPlant } from '../../organisation/samples/tenants';
import { workdays } from '../../production/samples/loads';
import { samplePushes } from '../../production/samples/production';

const own = { tenantId: brickPlant };

/** The shifts that fire the kilns of the two roads, each with someone of its crew. */
const roads = [
  { productionLineId: 1, shiftId: 5, shiftName: '烧成甲班', staffId: 21, staffName: '许明辉' },
  { productionLineId: 2, shiftId: 6, shiftName: '烧成乙班', staffId: 24, staffName: '吕志刚' },
];

/** What keeps a road warm for a day, and what a car that goes in takes. */
const [idle, perCar] = [60, 210];

const purchase = (age: number, flowValue: number) => ({
  ...own,
  flowType: 'I',
  flowValue,
  supplier: '青岭燃气有限公司',
  operator: '周建国',
  addTime: daysAgo(age),
  gmtCreated: hoursAgo(age * 24 + 3),
});

/** A purchase to begin with and every third day, and a reading of each road every day; the counters run on. */
export const sampleGasFlows = (): Sample<NaturalGasFlowDTO>[] => {
  const counters = [48_210.5, 18_955.2];
  const cars = sampleKilnCars();
  const pushed = samplePushes().map(({ inKilnCarId, gmtCreated }) => ({
    day: gmtCreated!.slice(0, 10),
    productionLineId: cars[inKilnCarId - 1].productionLineId,
  }));
  const flows = Array.from({ length: workdays }, (_, i) => {
    const age = workdays - 1 - i;
    const readings = roads.map((road, place) => {
      const taken = pushed.filter((car) => car.day === daysAgo(age) && car.productionLineId === road.productionLineId);
      const flowStartValue = counters[place];
      const used = idle + taken.length * perCar + ((i * 7 + place * 5) % 20) + 0.7;
      const flowEndValue = Math.round((flowStartValue + used) * 10) / 10;
      counters[place] = flowEndValue;
      const values = { flowStartValue, flowEndValue, flowValue: flowEndValue };
      return { ...own, ...road, ...values, addTime: daysAgo(age), gmtCreated: hoursAgo(age * 24 + 2 - place) };
    });
    return i % 3 === 2 ? [purchase(age, 12_500 + i * 100), ...readings] : readings;
  });
  return [purchase(workdays, 15_000), ...flows.flat()].map((flow, i) => ({ flowId: i + 1, ...flow }));
};
