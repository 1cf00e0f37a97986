/*
 * Makes up the sample storage-ins and dispensings that the medicine tables begin with. Both are
 * built from the hospital's sample catalogue, pharmacies and patients, with ages counted back from
 * now, so the data stays recent whenever it is made. The index of a row picks its pharmacy,
 * supplier, patient and illness by remainders, which makes the choice the same each time.
 * Deliveries must be older than the dispensings that draw on them, so the two age formulas and the
 * first fill belong together.
 */
import type {
  HlMedicineStorageInDetailDTO,
  HlMedicineStorageInDTO,
  HlMedicineStorageOutDetailDTO,
  HlMedicineStorageOutDTO,
} from '../../src/pages/medicines/records';
import type { Sample } from '../core/db';
import { daysAgo, hoursAgo } from '../core/time';
import { sampleMedicines, sampleUnits } from '../hospital/samples/goods';
import { samplePatients } from '../hospital/samples/people';
import { samplePharmacies } from '../hospital/samples/places';
import { hospital } from '../organisation/samples/tenants';
import { bookKept, handlerOf } from '../supplies/samples';

const own = { tenantId: hospital };

const medicines = sampleMedicines();
const units = sampleUnits();
const pharmacies = samplePharmacies();
const patients = samplePatients();

const nameOf = (place: number) => {
  // The place wraps round at the catalogue's end. Units are found by position, which needs their
  // ids to run from 1 in the order of the list.
  const { medicineId, medicineName, medicineSpec = null, unitId } = medicines[place % medicines.length];
  return { medicineId, medicineName, medicineSpec, unitName: units[unitId - 1].unitName };
};

/**
 * Gives the price of the whole line: 12.5 for 40 pieces becomes "500.00". A missing, empty or
 * numeric zero price gives an empty text.
 */
const priceOf = (price: number | string | null | undefined, amount: number) =>
  price ? (Number(price) * amount).toFixed(2) : '';

/** Lines of neighbours in the catalogue, delivered some days ago. */
const deliveredFrom = (place: number, day: number, ...amounts: number[]): HlMedicineStorageInDetailDTO[] =>
  amounts.map((amount, i) => {
    const { registrationNumber, productionAddr, unitId, guidingPrice, salePrice } =
      medicines[(place + i) % medicines.length];
    // The batch is the production day without its dashes, 60 days before delivery; the expiry date
    // below is 730 days after production. The `i` remainders leave some optional fields empty.
    const batch = daysAgo(day + 60).replaceAll('-', '');
    return {
      ...nameOf(place + i),
      registrationNumber: registrationNumber ?? '',
      deliveryNumber: `SH${batch}${10 + i}`,
      fundSource: i % 2 ? '' : '自有资金',
      invoiceNo: i % 3 ? '' : `0${batch}`,
      invoiceDate: daysAgo(day),
      productionAddr: productionAddr ?? '',
      productionBatchNumber: batch,
      productDate: daysAgo(day + 60),
      productExpDate: daysAgo(day + 60 - 730),
      sterilizationBatchNumber: '',
      unitId,
      amount,
      guidingPrice: priceOf(guidingPrice, amount),
      salePrice: priceOf(salePrice, amount),
    };
  });

const storageIns = 24;

/** What suppliers brought: the first fill every pharmacy with what doctors often order. */
export const sampleMedicineIns = (): Sample<HlMedicineStorageInDTO>[] =>
  Array.from({ length: storageIns }, (_, i) => {
    // In hours, 21 apart: the first row is 505 hours old, the last 22, so higher ids are newer.
    // `age / 24` turns this into days.
    const age = (storageIns - i) * 21 + 1;
    const { pharmacyId, hospitalId } = pharmacies[i % pharmacies.length];
    // The first round gives each pharmacy the catalogue places 0 to 8, which include all that
    // `orders` prescribes. Later rounds bring three neighbours from a shifting place.
    const lines =
      i < pharmacies.length
        ? deliveredFrom(0, age / 24, 120, 80, 150, 90, 100, 100, 60, 40, 60)
        : deliveredFrom(i * 3, age / 24, 40, 60, 20 + i);
    return {
      ...own,
      ...handlerOf(i),
      ...bookKept(i, daysAgo(age / 24)),
      storageInId: i + 1,
      supplierId: [1, 3, 5][i % 3],
      storageInDate: daysAgo(age / 24),
      receiptRemark: i % 5 === 1 ? '需冷藏保存' : '',
      hospitalId,
      pharmacyId,
      hlMedicineStorageInDetailDTOList: lines,
      gmtCreated: hoursAgo(age),
    };
  });

/** What doctors order against an illness: medicines by their places in the catalogue. */
const orders: [illness: string, ...[place: number, total: number, dose: string, frequency: string, usage: string][]][] =
  [
    ['急性扁桃体炎', [0, 2, '2粒', '1天3次', '饭后口服'], [1, 1, '1粒', '1天2次', '发热时口服']],
    ['原发性高血压', [4, 4, '1片', '1天1次', '整片吞服'], [5, 4, '1片', '1天1次', '']],
    ['急性支气管炎', [0, 3, '2粒', '1天3次', '饭后口服']],
    ['2型糖尿病', [6, 2, '1片', '1天2次', '随餐服用'], [2, 1, '1瓶', '1天1次', '静脉滴注']],
  ];

const dispensed = 30;

/** Most patients come to the first counter. */
const counters = [1, 1, 2, 1, 4];

/** What patients got; one age was never typed. */
export const sampleDispensings = (): Sample<HlMedicineStorageOutDTO>[] =>
  Array.from({ length: dispensed }, (_, i) => {
    // Every four hours, from 117 hours ago to 1 hour ago. The pharmacies in `counters` had their
    // first fill at least 442 hours ago, well before this.
    const age = (dispensed - i) * 4 - 3;
    const [diagnosisResult, ...ordered] = orders[i % orders.length];
    // `counters` holds numbers from 1, hence the -1; with four orders and five counters, the pairs
    // repeat after 20 rows.
    const { pharmacyId, hospitalId } = pharmacies[counters[i % counters.length] - 1];
    const { sickPersonId, birthDate } = patients[i % patients.length];
    const lines = ordered.map(
      ([place, totalAmount, everyTimeAmount, frequency, medicineUsage]): HlMedicineStorageOutDetailDTO => {
        // The place isn't wrapped here as it is in `nameOf`, so `orders` must name places that the
        // catalogue has.
        const { salePrice = null } = medicines[place];
        const dose = { totalAmount, everyTimeAmount, frequency, medicineUsage };
        return { ...nameOf(place), salePrice, ...dose, moneyAmount: priceOf(salePrice, totalAmount) };
      },
    );
    return {
      ...own,
      storageOutId: i + 1,
      storageOutDate: daysAgo(age / 24),
      sickPersonId,
      sickPersonAge: birthDate ? String(new Date().getFullYear() - Number(birthDate.slice(0, 4))) : '',
      diagnosisResult,
      // The first doctors work on the first campus, those after them on the second.
      doctorId: hospitalId === 1 ? 1 + (i % 6) : 7 + (i % 3),
      hospitalId,
      pharmacyId,
      hlMedicineStorageOutDetailDTOList: lines,
      gmtCreated: hoursAgo(age),
    };
  });
