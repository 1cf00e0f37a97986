/*
 * Maps a résumé record to what a reader sees: the photo as an address, the sex as its label, the
 * overall point through inPoints and the English level by its name instead of its key. The other
 * fields pass through as they are, null included. A missing photo gives undefined and no address
 * is built.
 */
import { labelOf, pictureUrl } from '../../common';
import { inPoints, type CrStaffDTO } from '../campus/records';
import { sexes } from '../organisation/records';

/** A résumé in words, as its preview shows it. */
export const resumeView = (resume: CrStaffDTO) => ({
  userPhotoUrl: resume.electronicPhotos ? pictureUrl(resume.electronicPhotos) : undefined,
  staffName: resume.staffName,
  staffSex: labelOf(sexes, resume.staffSex),
  staffBirthday: resume.staffBirthday,
  nationality: resume.nationality,
  height: resume.height,
  politicsStatus: resume.politicsStatus,
  professionalName: resume.professionalName,
  comprehensivePoint: inPoints(resume.comprehensivePoint),
  englishLevel: resume.englishLevelName,
  graduateInstitutions: resume.graduateInstitutions,
  education: resume.education,
  nativePlace: resume.nativePlace,
  address: resume.address,
  staffTel: resume.staffTel,
  email: resume.email,
  personalHonor: resume.personalHonor,
  collegeEvaluation: resume.collegeEvaluation,
  selExtList: resume.crStaffExtDTOList,
});

/**
 * Derived from the function, so a field added or renamed there changes the params of the preview
 * route as well.
 */
export type ResumeView = ReturnType<typeof resumeView>;
