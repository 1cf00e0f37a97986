import { constants } from '../constants';
import { ChipField } from './fields';
import type { ProductionLineDTO } from '../records';

/** The workshop that a form begins with: the user's own, none where that user has none, else the first on offer. */
export function defaultWorkshop(workshops?: readonly ProductionLineDTO[]) {
  const ext = constants.loginUser?.spUserExtDTO;
  const own = ext?.productionLineId || null;
  const isOffered = !workshops || workshops.some(({ productionLineId }) => productionLineId === own);
  return isOffered || (ext && !own) ? own : (workshops[0]?.productionLineId ?? null);
}

interface Props {
  label?: string;
  workshops?: readonly ProductionLineDTO[];
  value: number | null;
  onChange: (productionLineId: number) => void;
  disabled?: boolean;
}

/** The workshops as chips; a plant's only one needs no choice. */
export const WorkshopField = ({ label = '生产车间', workshops, ...choice }: Props) =>
  workshops?.length === 1 ? null : (
    <ChipField label={label} required options={workshopOptions(workshops)} {...choice} />
  );

export const workshopOptions = (workshops?: readonly ProductionLineDTO[]) =>
  workshops?.map((workshop) => ({ value: workshop.productionLineId, label: workshop.productionLineName }));
