/*
 * Joins rows of the campus tables with those of `staff` and `enterprises` into the names and
 * labels that lists and pages show, and answers for whom a user may act. The predicates about the
 * user take the whole call, while the fact builders need only the `db` and ids or rows. They build
 * on one another: `studentFacts` takes the class from `classFacts`, and `hiringOf` runs
 * `openPositions` and then `positionFacts` on what that gives. Nothing here writes to a table, so
 * names are looked up afresh at each call.
 */
import type {
  CollectionStaffDTO,
  CrHiringPositionDTO,
  EducationDTO,
  EnglishLevelDTO,
  HiringEnterprise,
  PositionFacts,
  PositionTypeDTO,
  StudentFacts,
} from '../../src/pages/campus/records';
import { isEmpty, same, type Call } from '../core/call';
import type { Db } from '../core/db';
import { enterprises, staff } from '../organisation/tables';
import { applications, classes, majors, positions, resumes } from './tables';

/**
 * The state a new position starts in, and the one state that `openPositions` lets through.
 */
export const OPEN = '0AA';

/**
 * Classes keep the letter and `classFacts` swaps it for the name: 'C' becomes '大专', and a letter
 * that isn't listed becomes null.
 */
export const educations: EducationDTO[] = [
  { education: 'B', educationName: '中专' },
  { education: 'C', educationName: '大专' },
  { education: 'D', educationName: '本科' },
];

export const englishLevels: EnglishLevelDTO[] = [
  { englishLevel: 'N', englishLevelName: '无等级' },
  { englishLevel: 'B', englishLevelName: '应用能力B级' },
  { englishLevel: 'A', englishLevelName: '应用能力A级' },
  { englishLevel: '4', englishLevelName: '四级' },
  { englishLevel: '6', englishLevelName: '六级' },
];

export const positionTypes: PositionTypeDTO[] = [
  { positionType: 'F', positionTypeName: '全职' },
  { positionType: 'P', positionTypeName: '兼职' },
  { positionType: 'I', positionTypeName: '实习' },
];

/** Who acts for an enterprise. */
export const recruitsFor = ({ user }: Call, enterpriseId: unknown) => same(user.enterpriseId, enterpriseId);
/**
 * Being tied to some enterprise is enough here; `recruitsFor` asks about a particular one.
 */
export const isRecruiter = ({ user }: Call) => !isEmpty(user.enterpriseId);

/**
 * Having a résumé is what makes a user a student. With a second argument the id must also be the
 * user's own, so user 5 asking about student 6 gets false without a lookup.
 */
export const isStudent = ({ db, user }: Call, staffId: unknown = user.staffId) =>
  same(user.staffId, staffId) && !!db.find(resumes, staffId);

/** The class's facts that stand on a résumé. */
export function classFacts(db: Db, classId: unknown) {
  // A class that isn't found gives nulls instead of an error, so a résumé without a valid class
  // can still be shown.
  const found = db.find(classes, classId);
  return {
    className: found?.className ?? null,
    roleId: found?.roleId ?? null,
    professionalName: db.find(majors, found?.professionalId)?.professionalName ?? null,
    education: educations.find(({ education }) => education === found?.education)?.educationName ?? null,
  };
}

/** What rows that tell of a student carry; the class is there to be searched for. */
export function studentFacts(db: Db, staffId: number): StudentFacts & { className: string | null } {
  // Both `!` rest on the rule that a student has a row in `staff` and one in `resumes` under the
  // same id. With either missing this throws, so callers must pass ids of students only.
  const { staffName, staffSex, staffTel } = db.find(staff, staffId)!;
  const resume = db.find(resumes, staffId)!;
  const { comprehensivePoint, personalHonor, collegeEvaluation, electronicPhotos } = resume;
  const { className, professionalName } = classFacts(db, resume.classId);
  return {
    ...{ staffId, staffName, staffSex, staffTel, className, professionalName },
    ...{ comprehensivePoint, personalHonor, collegeEvaluation, electronicPhotos },
  };
}

export function enterpriseFacts(db: Db, enterpriseId: number) {
  // The enterprise has to exist, for a position whose enterprise is gone would throw here and fail
  // the whole list it stands in.
  const { enterpriseName, enterpriseArea, enterpriseLogo } = db.find(enterprises, enterpriseId)!;
  return { enterpriseName, enterpriseArea, enterpriseLogo };
}

/** The user's own application for a position. */
export const applicationOf = ({ db, user }: Call, { positionId }: Pick<CrHiringPositionDTO, 'positionId'>) =>
  db.rows(applications).find((one) => one.positionId === positionId && same(one.staffId, user.staffId));

/** Whether a student has applied to an enterprise, which accepts its invitation. */
export const hasApplied = (db: Db, { staffId, enterpriseId }: Pick<CollectionStaffDTO, 'staffId' | 'enterpriseId'>) =>
  db
    .rows(applications)
    .filter((one) => one.staffId === staffId && one.applyPosition === 'Y')
    .some(({ positionId }) => db.find(positions, positionId)?.enterpriseId === enterpriseId);

const typeName = (type: string) => positionTypes.find(({ positionType }) => positionType === type)?.positionTypeName;

/** What rows that tell of a position carry. */
export function positionFacts(db: Db, position: CrHiringPositionDTO): PositionFacts {
  const { positionId, positionName, positionSalaryFrom, positionSalaryTo, hiringNumber } = position;
  // The code gives way to its label: 'P' becomes '兼职', and a code outside the list gives
  // undefined.
  const positionTypeName = typeName(position.positionType);
  return {
    ...{ positionId, positionName, positionTypeName, positionSalaryFrom, positionSalaryTo, hiringNumber },
    ...enterpriseFacts(db, position.enterpriseId),
  };
}

/** An enterprise's open positions, the newest first. */
export const openPositions = (db: Db, enterpriseId: number) =>
  db
    .rows(positions)
    .filter((position) => position.enterpriseId === enterpriseId && position.positionState === OPEN)
    .reverse();

/** What an enterprise's page for students adds to its record. */
export function hiringOf(
  db: Db,
  enterpriseId: number,
): Pick<HiringEnterprise, 'positionNumber' | 'crHiringPositionDTOList'> {
  // One array serves for both the count and the list, so they agree. Its reversal touches only the
  // copy made by `filter`, not the order of the table.
  const open = openPositions(db, enterpriseId);
  return {
    positionNumber: open.length,
    crHiringPositionDTOList: open.map((position) => ({ ...position, ...positionFacts(db, position) })),
  };
}
