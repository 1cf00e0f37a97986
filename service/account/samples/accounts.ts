/*
 * Builds the accounts that the service starts with from one list of people. The list is read
 * twice: sampleAccounts picks those to show at the start, and accountsOfSample turns everyone into
 * rows for the accounts table. Hashing waits until rows are first asked for, so a mere import
 * doesn't pay for it. The tables import this code at run time, while it takes only a type from
 * them, which keeps the two from loading in a circle.
 */
import settings from '../../../settings.json';
import type { Sample } from '../../core/db';
import { protect } from '../../core/password';
import { timeText } from '../../core/time';
import { sampleRoles } from '../../organisation/samples/roles';
import { sampleGraduates, sampleStudents } from '../../organisation/samples/staff';
import {
  brickPlant,
  college,
  hospital,
  partner,
  platform,
  sampleTenants,
  smallPartner,
} from '../../organisation/samples/tenants';
import type { Account } from '../tables';

/** The sample accounts begin with the password that new tenants' administrators get. */
export const samplePassword = settings.defaultTenantAdminPwd;

/**
 * What differs from person to person; accountsOfSample fills in the rest. The productionLineId is
 * no field of an account and ends up inside spUserExtDTO.
 */
type Person = Pick<Account, 'userId' | 'roleId' | 'userCode' | 'userName' | 'userNbr' | 'staffId' | 'enterpriseId'> & {
  tenantId: number;
  productionLineId?: number;
};

/**
 * Each userId must be unique, and so must each userCode, even across tenants, because login
 * searches by the code alone. For people who are shown at the start, roleId and tenantId must
 * occur in the sample roles and tenants: sampleAccounts looks them up while the module loads and
 * would throw there.
 */
const people: Person[] = [
  { userId: 1, tenantId: platform, roleId: 1, userCode: 'admin', userName: '沈知远', userNbr: '13900000101' },
  {
    userId: 2,
    tenantId: brickPlant,
    roleId: 2,
    userCode: 'brick',
    userName: '周建国',
    userNbr: '13900000201',
    staffId: 1,
    productionLineId: 2,
  },
  {
    userId: 3,
    tenantId: brickPlant,
    roleId: 3,
    userCode: 'worker',
    userName: '陈志强',
    userNbr: '13900000202',
    staffId: 2,
  },
  { userId: 4, tenantId: college, roleId: 4, userCode: 'college', userName: '林婉清', userNbr: '13900000301' },
  { userId: 5, tenantId: hospital, roleId: 5, userCode: 'hospital', userName: '许文博', userNbr: '13900000401' },
  {
    userId: 6,
    tenantId: brickPlant,
    roleId: 6,
    userCode: 'sales',
    userName: '钱桂芳',
    userNbr: '13900000203',
    staffId: 6,
  },
  {
    userId: 7,
    tenantId: brickPlant,
    roleId: 7,
    userCode: 'planner',
    userName: '孙立军',
    userNbr: '13900000204',
    staffId: 8,
  },
  {
    userId: 8,
    tenantId: partner,
    roleId: 8,
    userCode: 'partner',
    userName: '贺长林',
    userNbr: '13900000501',
    // Where all its orders are made.
    productionLineId: 4,
  },
  {
    userId: 9,
    tenantId: smallPartner,
    roleId: 9,
    userCode: '13900000601',
    userName: '万春生',
    userNbr: '13900000601',
  },
  { userId: 21, tenantId: brickPlant, roleId: 11, userCode: 'keeper', userName: '吴长河', userNbr: '13900000205' },
  {
    userId: 22,
    tenantId: hospital,
    roleId: 12,
    userCode: 'store',
    userName: '石磊',
    userNbr: '13900000402',
    staffId: 42,
  },
  {
    userId: 23,
    tenantId: hospital,
    roleId: 13,
    userCode: 'ward',
    userName: '叶思敏',
    userNbr: '13900000403',
    staffId: 43,
  },
  {
    userId: 24,
    tenantId: hospital,
    roleId: 14,
    userCode: 'finance',
    userName: '崔浩然',
    userNbr: '13900000404',
    staffId: 44,
  },
  {
    userId: 25,
    tenantId: hospital,
    roleId: 13,
    userCode: '13900000405',
    userName: '洪佳音',
    userNbr: '13900000405',
    staffId: 45,
  },
  { userId: 26, tenantId: hospital, roleId: 13, userCode: '13900000406', userName: '尹秀梅', userNbr: '13900000406' },
  {
    userId: 27,
    tenantId: college,
    roleId: 15,
    userCode: 'recruiter',
    userName: '秦若兰',
    userNbr: '13900000351',
    enterpriseId: 4,
  },
  {
    userId: 28,
    tenantId: college,
    roleId: 15,
    userCode: '13900000352',
    userName: '温子墨',
    userNbr: '13900000352',
    enterpriseId: 6,
  },
  ...[...sampleStudents(), ...sampleGraduates()].map(({ staffName, staffTel, ...student }, i) => {
    // Students precede graduates in the joined list, so index 0 is the first student. Everyone
    // after gets the phone number as login code, which also keeps them out of sampleAccounts.
    const userCode = i === 0 ? 'student' : staffTel;
    // The userId comes with the spread student; the keys after the spread replace any of the same
    // name.
    return { ...student, tenantId: college, roleId: 10, userCode, userName: staffName, userNbr: staffTel };
  }),
];

/** Who can log in at first, for the start command to show: those with a name of their own. */
export const sampleAccounts = people
  .filter(({ userCode, userNbr }) => userCode !== userNbr)
  .map(({ userCode, userName, roleId, tenantId }) => ({
    userCode,
    userName,
    roleName: sampleRoles().find((role) => role.roleId === roleId)!.roleName,
    tenantName: sampleTenants().find((tenant) => tenant.tenantId === tenantId)!.tenantName,
  }));

// Hashing takes a while, so all services of a process share the result.
let password: string | undefined;

/**
 * Makes new objects on each call, so a login counted in one service doesn't change the rows of
 * another.
 */
export const accountsOfSample = (): Sample<Account>[] => {
  // Hashes on the first call only; all sample accounts carry the same result.
  password ??= protect(samplePassword);
  // The order of the spreads matters: a person's enterpriseId of 4 replaces the null before it.
  // User 8 with workshop 4 gets { userId: 8, productionLineId: 4 }, while a person without a
  // workshop gets no spUserExtDTO.
  return people.map(({ productionLineId, ...person }) => ({
    userPhoto: '',
    enterpriseId: null,
    lastLoginTime: '',
    loginTimes: 0,
    todayLoginTimes: 0,
    isFirstPassword: false,
    passwordTime: timeText(),
    ...person,
    ...(productionLineId && { spUserExtDTO: { userId: person.userId, productionLineId } }),
    password: password!,
  }));
};
