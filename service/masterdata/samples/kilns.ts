import type { KilnCarDTO, MachineDTO } from '../../../src/pages/masterdata/records';
import type { Sample } from '../../core/db';
import { brickPlant, partner } from '../../organisation/samples/tenants';

/** Twenty cars in the plant's two kilns, loaded and unloaded in turn, and four of the partner's. */
export const sampleKilnCars = (): Sample<KilnCarDTO>[] =>
  Array.from({ length: 24 }, (_, i) => ({
    kilnCarId: i + 1,
    tenantId: i < 20 ? brickPlant : partner,
    kilnCarName: String(101 + i),
    productionLineId: i < 20 ? 1 + (i % 2) : 4,
    kilnCarState: (['F', 'F', 'R', 'W', 'W', 'F', 'R', 'B'] as const)[i % 8],
  }));

export const sampleMachines = (): Sample<MachineDTO>[] =>
  Array.from({ length: 10 }, (_, i) => ({
    machineId: i + 1,
    tenantId: i < 7 ? brickPlant : partner,
    machineName: `${i < 3 ? '630吨压机' : '1000吨压机'}-${i + 1}`,
    productionLineId: i < 7 ? 1 + (i % 3) : i < 9 ? 4 : 5,
  }));
