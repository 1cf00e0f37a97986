/*
 * Builds the sample majors and classes of one college from short tuples. Ids count from 1 in the
 * order of the rows, and classes name their major by that number, so a major put in between would
 * shift what the classes after it point to.
 */
import type { CollegeClassGradesDTO, CollegProfessionalDTO } from '../../../src/pages/campus/records';
import type { Sample } from '../../core/db';
import { college } from '../../organisation/samples/tenants';

const majors: [name: string, abbreviation: string][] = [
  ['机电一体化技术', '机电'],
  ['电子商务', ''],
  ['数控技术', '数控'],
  ['工业机器人技术', '机器人'],
];

export const sampleMajors = (): Sample<CollegProfessionalDTO>[] =>
  majors.map(([professionalName, professionalAbbreviation], i) => ({
    professionalId: i + 1,
    tenantId: college,
    professionalName,
    professionalAbbreviation,
    professionalSort: (i + 1) * 10,
  }));

/** `student` belongs to the first; the last is about to graduate. */
const classes: [name: string, professionalId: number, education: string][] = [
  ['机电一体化2401班', 1, 'C'],
  ['电子商务2402班', 2, 'C'],
  ['数控技术2301班', 3, 'C'],
];

/**
 * `classSort` goes up in tens: 10, 20, 30.
 */
export const sampleClasses = (): Sample<CollegeClassGradesDTO>[] =>
  classes.map(([className, professionalId, education], i) => ({
    classId: i + 1,
    tenantId: college,
    className,
    classAbbreviation: '',
    roleId: 10,
    professionalId,
    education,
    classSort: (i + 1) * 10,
  }));
