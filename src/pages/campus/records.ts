import type { Option } from '../../common';
import type { EnterpriseDTO } from '../organisation/records';

/** A major of the college. */
export interface CollegProfessionalDTO {
  professionalId: number;
  professionalName: string;
  professionalAbbreviation: string | null;
  professionalSort: number | string;
}

/** A class, which gives its students their role. */
export interface CollegeClassGradesDTO {
  classId: number;
  className: string;
  classAbbreviation: string | null;
  roleId: number;
  roleName?: string | null;
  professionalId: number;
  professionalName?: string | null;
  education: string;
  educationName?: string | null;
  classSort: number | string;
}

export interface EducationDTO {
  education: string;
  educationName: string;
}

export interface EnglishLevelDTO {
  englishLevel: string;
  englishLevelName: string;
}

/** An item that a student added to the résumé. */
export interface CrStaffExtDTO {
  /** Missing until the item is stored. */
  extId?: number;
  extTitle: string;
  extContent: string;
}

/** Points are kept in hundredths. */
export const inPoints = (stored: number | null) => stored && stored / 100;

/** What every row that tells of a student carries. */
export interface StudentFacts {
  staffId: number;
  staffName: string;
  /** "M" male, "L" female. */
  staffSex: 'M' | 'L' | null;
  staffTel: string | null;
  professionalName: string | null;
  /** In hundredths of a point. */
  comprehensivePoint: number | null;
  personalHonor: string | null;
  collegeEvaluation: string | null;
  /** The stored name of the photo. */
  electronicPhotos: string | null;
}

/** A student, who is the résumé. */
export interface CrStaffDTO extends StudentFacts {
  classId: number | null;
  className: string | null;
  roleId: number | null;
  /** The label of the class's education. */
  education: string | null;
  /** The college's name. */
  graduateInstitutions: string | null;
  /** These too in hundredths of a point. */
  gradePoint: number | null;
  comprehensiveAbility: number | null;
  /** Such as 2001年9月. */
  staffBirthday: string | null;
  nationality: string | null;
  /** In centimetres, as typed. */
  height: string | null;
  politicsStatus: string | null;
  englishLevel: string | null;
  englishLevelName: string | null;
  nativePlace: string | null;
  address: string | null;
  email: string | null;
  crStaffExtDTOList: CrStaffExtDTO[] | null;
  /** What the asking enterprise made of the student, on its list of résumés. */
  collectionStaff?: 'Y' | 'N' | null;
  inviteStaff?: 'Y' | 'N' | null;
}

/** What an enterprise and a student have to do with each other. */
export interface CollectionStaffDTO {
  collectionId: number;
  staffId: number;
  enterpriseId: number;
  /** "Y" when the enterprise has bookmarked the student. */
  collectionStaff: 'Y' | 'N';
  /** "Y" when it invites the student to an interview. */
  inviteStaff: 'Y' | 'N';
  /** The student's answer, "I" for none yet. */
  staffAttitude: 'I' | 'Y' | 'N';
}

/** A row of an enterprise's bookmarks or invitations. */
export type LinkedStudent = CollectionStaffDTO & StudentFacts;

/** An enterprise that invites the student who asks. */
export interface Invitation extends CollectionStaffDTO {
  enterpriseName: string;
  enterpriseLogo: string | null;
  /** The open positions. */
  positionDTOList: { positionId: number; positionName: string }[] | null;
}

export interface PositionTypeDTO {
  /** "F" full time, "P" part time, "I" internship. */
  positionType: 'F' | 'P' | 'I';
  positionTypeName: string;
}

/** The tabs that narrow lists to the positions of one type. */
export const positionTabs: Option<PositionTypeDTO['positionType'] | null>[] = [
  { value: null, label: '全部' },
  { value: 'F', label: '全职' },
  { value: 'P', label: '兼职' },
  { value: 'I', label: '实习' },
];

/** What every row that tells of a position carries. */
export interface PositionFacts {
  positionId: number;
  positionName: string;
  positionTypeName?: string;
  /** In thousands, as the range's end. No screen enters either, nor the number to hire. */
  positionSalaryFrom: number | string | null;
  positionSalaryTo: number | string | null;
  hiringNumber: number | string | null;
  enterpriseName?: string | null;
  /** Names of regions, joined by "-". */
  enterpriseArea?: string | null;
  enterpriseLogo?: string | null;
}

/** A position that an enterprise offers to students. */
export interface CrHiringPositionDTO extends PositionFacts {
  enterpriseId: number;
  positionType: PositionTypeDTO['positionType'];
  workingPlace: string | null;
  positionDescribe: string | null;
  positionRequirements: string | null;
  positionTreatment: string | null;
  /** "0AA" open, "0AD" closed. */
  positionState: string;
  /** Whether the student who asks has applied: "Y", or "N" after a withdrawal. */
  applyPosition?: 'Y' | 'N' | null;
}

/** A student's application for a position. */
export interface CollectionPositionDTO {
  collectionId: number;
  staffId: number;
  positionId: number;
  /** "N" when the student has withdrawn it. */
  applyPosition: 'Y' | 'N';
  /** The enterprise's answer, "I" for none yet. */
  positionAttitude: 'I' | 'Y' | 'N';
}

/** A row of the applications, for the enterprise and for the student. */
export type Application = CollectionPositionDTO & PositionFacts & StudentFacts;

/** An enterprise as its page for students has it. */
export interface HiringEnterprise extends EnterpriseDTO {
  /** How many positions are open. */
  positionNumber: number;
  crHiringPositionDTOList: CrHiringPositionDTO[] | null;
}

export interface PortalAdvertisingDTO {
  advertisingId: number;
  /** The whole address of the picture. */
  advertisingImage: string;
}
