/*
 * Sets up the shared search picker for medicines: texts and keys are fixed here, while the caller
 * hands in the rows, the value and what a pick does. On confirming, the caller's `onConfirm` runs
 * before the picker closes.
 */
import type { ComponentProps } from 'react';
import { SearchField } from '../../common';
import type { HlMedicineDTO } from '../hospital/records';

interface Props extends Pick<ComponentProps<typeof SearchField<HlMedicineDTO>>, 'rows' | 'onPick'> {
  value: HlMedicineDTO | null;
  /** What 确定 does beside closing the picker. */
  onConfirm: () => void;
}

/** The medicine of a line. */
export const MedicineField = ({ value, onConfirm, ...choice }: Props) => (
  <SearchField
    label="药品"
    required
    placeholder="选择药品"
    hint="药品名称"
    byReturnKey
    noun="药品"
    noRows="暂无药品"
    idKey="medicineId"
    labelKey="medicineName"
    value={value?.medicineId}
    name={value?.medicineName ?? null}
    onConfirm={(close) => {
      onConfirm();
      close();
    }}
    {...choice}
  />
);
