/*
 * Builds made-up doctors, insurance types and patients for one tenant out of short name lists and
 * arithmetic on the position in them. The people helper turns a list into names and genders, and
 * ids, codes and phone numbers follow from the index, so repeated calls give equal rows. Doctors
 * take their departments from sampleDepartments, while patients point at insurance types and
 * hospitals by number.
 */
import type { HlDoctorDTO, HlMedicalInsuranceTypeDTO, HlSickPersonDTO } from '../../../src/pages/hospital/records';
import type { Sample } from '../../core/db';
import { hospital } from '../../organisation/samples/tenants';
import { sampleDepartments } from './places';

const own = { tenantId: hospital };

/**
 * The space that ends the first half keeps its last name apart from the first name of the second
 * half.
 */
const doctors =
  '顾明轩 沈若兰/女 韩志远 温雅静/女 陆承宇 邵佩文/女 龚立新 纪秋萍/女 孟繁星 舒婉婷/女 傅国强 戴安琪/女 项少华 乔慧敏/女 ' +
  '卓文斌 宁静怡/女 耿长青 葛丽云/女';

const patients =
  '段玉林 凌霜华/女 费建民 岑月梅/女 薛平安 骆小雨/女 盛国栋 祝美珍/女 阎守信 詹巧玲/女 单永福 柯思琪/女 尤大海 莫秀珠/女 ' +
  '樊家骏 辛慧芳/女 裴志诚 燕春晓/女';

const people = (names: string) =>
  names.split(' ').map((person) => {
    const [name, sex] = person.split('/');
    // Any text after the slash gives L, and an entry without a slash gives M.
    return { name, gender: sex ? ('L' as const) : ('M' as const) };
  });

/** They work in the departments that have beds. */
export const sampleDoctors = (): Sample<HlDoctorDTO>[] => {
  const withBeds = sampleDepartments().filter(({ logisticsFlag }) => logisticsFlag === 'N');
  // The 18 doctors share 12 departments with beds, so the index wraps: doctor 13 is back in the
  // first one.
  return people(doctors).map(({ name, gender }, i) => ({
    ...own,
    doctorId: i + 1,
    doctorName: name,
    gender,
    jobNumber: String(1001 + i),
    contactTel: `1390004${1000 + i * 61}`,
    doctorCode: i % 4 === 3 ? '' : `YS${1001 + i}`,
    doctorSort: (i + 1) * 10,
    departmentId: withBeds[i % withBeds.length].departmentId,
  }));
};

export const sampleInsuranceTypes = (): Sample<HlMedicalInsuranceTypeDTO>[] =>
  '职工医保 居民医保 公费医疗 商业保险 自费'.split(' ').map((medicalInsuranceTypeName, i) => ({
    ...own,
    medicalInsuranceTypeId: i + 1,
    medicalInsuranceTypeName,
    medicalInsuranceSort: (i + 1) * 10,
  }));

const works = [
  ['教师', '松湖小学'],
  ['农民', ''],
  ['职员', '松湖办公用品商行'],
  ['', ''],
];

/** One has only what the form asks for. */
export const samplePatients = (): Sample<HlSickPersonDTO>[] =>
  people(patients).map(({ name, gender }, i) => {
    // Months stay within 1 to 9 and days within 10 to 19, so the fixed digits give real dates:
    // index 17 is 1999-09-17.
    const birthDate = `${1948 + i * 3}-0${1 + (i % 9)}-1${i % 10}`;
    // The slice leaves 17 characters of idCard for one last X or digit: index 2 gives
    // 99010119540312001 and then X.
    const required = {
      ...own,
      sickPersonId: i + 1,
      sickPersonName: name,
      gender,
      idCard: `990101${birthDate.replaceAll('-', '')}00${10 + i}`.slice(0, 17) + (i % 6 === 2 ? 'X' : i % 10),
      medicalInsuranceTypeId: 1 + (i % 5),
      maritalFlag: i < 13 ? ('Y' as const) : ('N' as const),
    };
    if (i === 4) return required;
    // Index 4 has returned above, so the retired are the first four patients.
    const [job, workUnits] = i < 5 ? ['退休', ''] : works[i % works.length];
    return {
      ...required,
      birthDate,
      contactTel: `1390005${1000 + i * 53}`,
      medicalCardNo: String(20240001 + i),
      socialSecurityCardNo: i % 5 === 4 ? '' : String(30570001 + i * 13),
      job,
      workUnits,
      hospitalId: 1 + (i % 3),
    };
  });
