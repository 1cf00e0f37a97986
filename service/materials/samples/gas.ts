import type { NaturalGasFlowDTO } from '../../../src/pages/materials/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { sampleKilnCars } from '../../masterdata/samples/kilns';
import { brickPlant } from '../../organisation/samples/tenants';
import { samplePushes } from '../../production/samples/production';

const own = { tenantId: brickPlant };

/** The shifts that fire the kilns of the two roads, each with someone of its crew. */
const roads = [
  { productionLineId: 1, shiftId: 5, shiftName: '烧成甲班', staffId: 21, staffName: '许明辉' },
  { productionLineId: 2, shiftId: 6, shiftName: '烧成乙班', staffId: 24, staffName: '吕志刚' },
];

const days = 12;

/** What keeps a road warm for a day, and what a car that goes in takes. */
const [idle, perCar] = [40, 150];

/** A reading of each road every day, and a purchase every third; the counters run on. */
export const sampleGasFlows = (): Sample<NaturalGasFlowDTO>[] => {
  const counters = [48_210.5, 36_955.2];
  const pushed = samplePushes().map(({ inKilnCarId, gmtCreated }) => ({
    day: gmtCreated!.slice(0, 10),
    productionLineId: sampleKilnCars()[inKilnCarId - 1].productionLineId,
  }));
  const flows = Array.from({ length: days }, (_, i) => {
    const age = days - 1 - i;
    const readings = roads.map((road, place) => {
      const cars = pushed.filter((car) => car.day === daysAgo(age) && car.productionLineId === road.productionLineId);
      const flowStartValue = counters[place];
      const used = idle + cars.length * perCar + ((i * 7 + place * 5) % 20) + 0.7;
      const flowEndValue = Math.round((flowStartValue + used) * 10) / 10;
      counters[place] = flowEndValue;
      const values = { flowStartValue, flowEndValue, flowValue: flowEndValue };
      return { ...own, ...road, ...values, addTime: daysAgo(age), gmtCreated: hoursAgo(age * 24 + 2 - place) };
    });
    const purchase = {
      ...own,
      flowType: 'I',
      flowValue: 1500 + i * 100,
      supplier: '青岭燃气有限公司',
      operator: '周建国',
      addTime: daysAgo(age),
      gmtCreated: hoursAgo(age * 24 + 3),
    };
    return i % 3 === 2 ? [purchase, ...readings] : readings;
  });
  return flows.flat().map((flow, i) => ({ flowId: i + 1, ...flow }));
};
