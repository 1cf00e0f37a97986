import { ChipField, constants, isSame } from '../../common';
import type { ProductionLineDTO } from './records';

/** The workshop that a form begins with: the user's own, or none for those who have none; else the first on offer. */
export function defaultWorkshop(workshops: readonly ProductionLineDTO[]) {
  const setting = constants.loginUser?.spUserExtDTO;
  const own = setting?.productionLineId || null;
  const offered = workshops.find(({ productionLineId }) => isSame(productionLineId, own));
  if (offered) return offered.productionLineId;
  // A plant's only workshop is no choice.
  if (setting && !own && workshops.length > 1) return null;
  return workshops[0]?.productionLineId ?? null;
}

interface Props {
  label?: string;
  required?: boolean;
  workshops?: readonly ProductionLineDTO[];
  value: number | null;
  onChange: (productionLineId: number) => void;
  fixed?: boolean;
}

/** The workshops as chips; a plant's only one needs no choice. */
export const WorkshopField = ({ label = '生产车间', required = true, workshops, ...choice }: Props) =>
  workshops?.length === 1 ? null : (
    <ChipField label={label} required={required} options={workshopOptions(workshops)} {...choice} />
  );

export const workshopOptions = (workshops?: readonly ProductionLineDTO[]) =>
  workshops?.map((workshop) => ({ value: workshop.productionLineId, label: workshop.productionLineName }));
