/*
 * Derives the sample hospitals, pharmacies, departments and store keepers of one tenant from a
 * single nested list of campuses. Ids are positions in that list, counted from 1, and nothing
 * stores them, so the functions agree with each other because they read the same constant. The
 * sample doctors and patients build on these numbers too.
 */
import type { HlDepartmentDTO, HlHospitalDTO, HlPharmacyDTO } from '../../../src/pages/hospital/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { hospital } from '../../organisation/samples/tenants';

const own = { tenantId: hospital };

interface Campus {
  name: string;
  /** With where they lie. */
  pharmacies: [name: string, place: string][];
  /** With their places and rated beds; those that have none serve the others. */
  departments: [name: string, place: string, beds: number][];
}

/**
 * The order matters: an entry put in the middle renumbers the departments and pharmacies after it.
 * Store keepers are tied to department ids 1 to 3, and sample patients to hospital ids 1 to 3, so
 * those must go on existing.
 */
const campuses: Campus[] = [
  {
    name: '松湖总院',
    pharmacies: [
      ['门诊药房', '门诊楼一层'],
      ['住院药房', '住院楼负一层'],
      ['急诊药房', '急诊楼一层'],
    ],
    departments: [
      ['心血管内科', '住院楼八层', 48],
      ['急诊科', '急诊楼一层', 20],
      ['普通外科', '住院楼六层', 52],
      ['骨科', '住院楼七层', 45],
      ['儿科', '住院楼三层', 36],
      ['手术室', '外科楼四层', 0],
      ['重症医学科', '外科楼五层', 16],
      ['消毒供应中心', '外科楼负一层', 0],
    ],
  },
  {
    name: '城东分院',
    pharmacies: [
      ['门诊药房', '综合楼一层'],
      ['中药房', '综合楼二层'],
    ],
    departments: [
      ['全科医学科', '综合楼二层', 24],
      ['中医科', '综合楼三层', 18],
      ['血液透析室', '综合楼四层', 30],
      ['城东后勤组', '附属楼一层', 0],
    ],
  },
  {
    name: '康复院区',
    pharmacies: [],
    departments: [
      ['神经康复科', '康复楼二层', 40],
      ['骨科康复科', '康复楼三层', 36],
      ['老年病科', '康复楼四层', 60],
      ['康复后勤组', '康复楼一层', 0],
    ],
  },
];

export const sampleHospitals = (): Sample<HlHospitalDTO>[] =>
  campuses.map(({ name }, i) => ({ ...own, hospitalId: i + 1, hospitalName: name, hospitalSort: (i + 1) * 10 }));

/**
 * The campus index has to be taken in the flatMap, since the second map counts across campuses:
 * the fourth pharmacy is the first of campus 2 and gets pharmacyId 4, hospitalId 2 and code YF104.
 * Names repeat between campuses, so the id tells them apart.
 */
export const samplePharmacies = (): Sample<HlPharmacyDTO>[] =>
  campuses
    .flatMap(({ pharmacies }, i) => pharmacies.map(([name, place]) => ({ name, place, hospitalId: i + 1 })))
    .map(({ name, place, hospitalId }, i) => ({
      ...own,
      pharmacyId: i + 1,
      pharmacyName: name,
      pharmacyAddr: place,
      pharmacyCode: i % 3 === 2 ? '' : `YF${101 + i}`,
      pharmacySort: (i + 1) * 10,
      hospitalId,
    }));

/**
 * Rated beds decide the rest: 20 beds give 2 extra ones, rounded down, and flag N, while 0 beds
 * give flag Y. Numbering runs on across campuses, so the ninth department belongs to hospital 2.
 * Every fourth one has an empty code.
 */
export const sampleDepartments = (): Sample<HlDepartmentDTO>[] =>
  campuses
    .flatMap(({ departments }, i) => departments.map((department) => ({ department, hospitalId: i + 1 })))
    .map(({ department: [departmentName, departmentLocation, beds], hospitalId }, i) => ({
      ...own,
      departmentId: i + 1,
      departmentName,
      hospitalId,
      departmentLocation,
      departmentRatedBed: beds,
      departmentExtraBed: Math.floor(beds / 8),
      departmentCode: i % 4 === 3 ? '' : `KS${101 + i}`,
      logisticsFlag: beds ? 'N' : 'Y',
      departmentSort: (i + 1) * 10,
    }));

/** The first departments each have a keeper. */
export const sampleStoreKeepers = (): Sample<Link>[] =>
  [23, 25, 26].map((userId, i) => ({ ...own, linkId: i + 1, ownerId: i + 1, memberId: userId }));
