/*
 * Defines the sample tenants, the constants by which the other samples name them, and the links
 * from the brick plant to the two tenants that produce for it. Five tenants are laid over common
 * defaults, while the sixth goes in as it stands to show a record with few fields. Each `userId`
 * has to be the id of the account that administers the tenant, since the tenant routes look it up
 * there.
 */
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import type { Tenant } from '../tables';

export const platform = 1;
export const brickPlant = 2;
export const college = 3;
export const hospital = 4;
/** Produces for the brick plant. */
export const partner = 5;
/** Produces for it too; its record holds only what the form asks for. */
export const smallPartner = 6;

/**
 * The fields that differ from tenant to tenant are named here, so the compiler asks for them; the
 * rest may come from `defaults`.
 */
type Facts = Pick<Tenant, 'tenantId' | 'tenantName' | 'tenantAbbreviation' | 'userId' | 'tenantContact' | 'tenantTel'> &
  Partial<Tenant>;

/**
 * Spread before the tenant's own facts, which therefore win: the college has 240 hours in place of
 * 168, while the brick plant states no `menuTypes` and keeps 'M,D'.
 */
const defaults = {
  tenantLogo: '',
  tenantLoginBackground: '',
  tenantStyleTitle: '',
  editDeleteTimeLimit: 168,
  mobileStyleHeadBackgroundColor: '#CB4139',
  mobileStyleBottomNavigateBackgroundColor: '#353B45',
  mobileStyleBodyBackgroundColor: '#FFFFFF',
  passwordEffectDuration: null,
  continueStorageOutFlag: null,
  adjustFactor: '',
  menuTypes: 'M,D',
};

const tenants: Facts[] = [
  {
    tenantId: platform,
    tenantName: '岚序科技运营中心',
    tenantAbbreviation: '岚序运营',
    userId: 1,
    tenantContact: '沈知远',
    tenantTel: '13900000101',
    tenantLoginBackground: '#303F58',
    mobileStyleHeadBackgroundColor: '#2F5D8C',
    mobileStyleBottomNavigateBackgroundColor: '#26384D',
    menuTypes: 'D',
  },
  {
    tenantId: brickPlant,
    tenantName: '青岭耐火材料有限公司',
    tenantAbbreviation: '青岭耐材',
    userId: 2,
    tenantContact: '周建国',
    tenantTel: '13900000201',
    tenantLoginBackground: '#5B2C25',
    continueStorageOutFlag: 'Y',
    orgId: 1,
  },
  {
    tenantId: college,
    tenantName: '云溪职业技术学院',
    tenantAbbreviation: '云溪学院',
    userId: 4,
    tenantContact: '林婉清',
    tenantTel: '13900000301',
    tenantLoginBackground: '#1F4E5F',
    editDeleteTimeLimit: 240,
    mobileStyleHeadBackgroundColor: '#1F7A8C',
    mobileStyleBottomNavigateBackgroundColor: '#12404B',
    adjustFactor: 80,
    menuTypes: 'R,D',
    orgId: 2,
  },
  {
    tenantId: hospital,
    tenantName: '松湖康宁医院',
    tenantAbbreviation: '松湖医院',
    userId: 5,
    tenantContact: '许文博',
    tenantTel: '13900000401',
    tenantLoginBackground: '#245B46',
    editDeleteTimeLimit: 72,
    mobileStyleHeadBackgroundColor: '#2E8B65',
    mobileStyleBottomNavigateBackgroundColor: '#1E4D3B',
    menuTypes: 'H,D',
    orgId: 3,
  },
  {
    tenantId: partner,
    tenantName: '北辰窑业加工厂',
    tenantAbbreviation: '北辰窑业',
    userId: 8,
    tenantContact: '贺长林',
    tenantTel: '13900000501',
    mobileStyleHeadBackgroundColor: '#8A5A2B',
    menuTypes: 'M',
  },
];

/**
 * The cast lets required fields be absent. With no abbreviation, this tenant appears among
 * outsourcing units under its full name.
 */
const plain = {
  tenantId: smallPartner,
  tenantName: '江右高温材料加工厂',
  userId: 9,
  tenantContact: '万春生',
  tenantTel: '13900000601',
  editDeleteTimeLimit: 168,
  menuTypes: 'M',
} as Tenant;

export const sampleTenants = (): Tenant[] => [...tenants.map((tenant) => ({ ...defaults, ...tenant })), plain];

/**
 * The owner is the tenant that orders, the member the one that produces.
 */
export const sampleProducers = (): Sample<Link>[] => [
  { linkId: 1, tenantId: brickPlant, ownerId: brickPlant, memberId: partner },
  { linkId: 2, tenantId: brickPlant, ownerId: brickPlant, memberId: smallPartner },
];
