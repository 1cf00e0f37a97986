import { Columns } from '../../common';
import { Facts, type Fact } from '../supplies/Facts';
import type { HlMedicineStorageOutDetailDTO } from './records';

type DispensedFact = Fact<HlMedicineStorageOutDetailDTO>;

const named: DispensedFact[] = [
  ['名称', 'medicineName', ''],
  ['规格', 'medicineSpec', ''],
  ['单位', 'unitName', ''],
  ['零售价格', 'salePrice', ''],
];

interface Props {
  line: HlMedicineStorageOutDetailDTO;
  /** How much there is, and how much to take how often. */
  doses: DispensedFact[];
}

/** A line of a dispensing while it is entered. */
export const DispensedFacts = ({ line, doses }: Props) => (
  <Columns>
    <Facts of={line} facts={named} />
    <Facts of={line} facts={[...doses, ['用法', 'medicineUsage'], ['金额', 'moneyAmount', '']]} />
  </Columns>
);
