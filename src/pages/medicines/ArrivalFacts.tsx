import { Columns } from '../../common';
import { Facts } from '../supplies/Facts';
import type { HlMedicineStorageInDetailDTO } from './records';

interface Props {
  line: HlMedicineStorageInDetailDTO;
  /** What its two totals are called. */
  guiding: string;
  sale: string;
}

/** A line of a storage-in while it is entered. */
export const ArrivalFacts = ({ line, guiding, sale }: Props) => (
  <Columns>
    <Facts of={line} facts={[['名称', 'medicineName', '']]} />
    <Facts
      of={line}
      facts={[
        ['规格型号', 'medicineSpec', ''],
        ['单位', 'unitName', ''],
        ['数量', 'amount', ''],
        [guiding, 'guidingPrice', ''],
        [sale, 'salePrice', ''],
      ]}
    />
  </Columns>
);
