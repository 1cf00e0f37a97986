/*
 * Declares the campus tables, each by the name of its id field and a function that gives its
 * sample rows. Row types are those of the pages, save for `Resume`, which picks the part of a
 * student that isn't kept in `staff`. The student samples import `Resume` back from here, but as a
 * type only, which leaves nothing of that circle at run time.
 */
import type {
  CollectionPositionDTO,
  CollectionStaffDTO,
  CollegeClassGradesDTO,
  CollegProfessionalDTO,
  CrHiringPositionDTO,
  CrStaffDTO,
  PortalAdvertisingDTO,
} from '../../src/pages/campus/records';
import type { Table } from '../core/db';
import { college } from '../organisation/samples/tenants';
import { sampleClasses, sampleMajors } from './samples/college';
import { sampleApplications, samplePositions } from './samples/positions';
import { sampleLinks, sampleResumes } from './samples/students';

export const majors: Table<CollegProfessionalDTO> = { id: 'professionalId', sample: sampleMajors };
export const classes: Table<CollegeClassGradesDTO> = { id: 'classId', sample: sampleClasses };

/** What a student has beside the record in `staff` of the same id, where the name, sex and phone stand. */
export interface Resume extends Pick<
  CrStaffDTO,
  | 'staffId'
  | 'classId'
  | 'gradePoint'
  | 'comprehensiveAbility'
  | 'comprehensivePoint'
  | 'personalHonor'
  | 'collegeEvaluation'
  | 'staffBirthday'
  | 'nationality'
  | 'height'
  | 'politicsStatus'
  | 'englishLevel'
  | 'nativePlace'
  | 'address'
  | 'email'
  | 'electronicPhotos'
  | 'crStaffExtDTOList'
> {
  /**
   * Set through the college's part of a résumé; the keys a student may send don't include it.
   */
  staffSort: number | string | null;
}

/**
 * The student's `staffId` is the id here too, so finding a row by it doubles as the test for being
 * a student.
 */
export const resumes: Table<Resume> = { id: 'staffId', sample: sampleResumes };
export const positions: Table<CrHiringPositionDTO> = { id: 'positionId', sample: samplePositions };

/** The enterprises' bookmarks and invitations. */
export const studentLinks: Table<CollectionStaffDTO> = { id: 'collectionId', sample: sampleLinks };

/**
 * Rows have an id of their own; `applicationOf` looks for the pair of student and position and
 * takes the first match.
 */
export const applications: Table<CollectionPositionDTO> = { id: 'collectionId', sample: sampleApplications };

/** `advertisingImage` is a stored picture's name here. */
export const adverts: Table<PortalAdvertisingDTO> = {
  id: 'advertisingId',
  sample: () =>
    ['advert-fair.png', 'advert-resume.png', 'advert-internship.png'].map((advertisingImage, i) => ({
      advertisingId: i + 1,
      tenantId: college,
      advertisingImage,
    })),
};
