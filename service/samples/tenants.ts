/*
 * Fixes the ids of four sample tenants and builds their rows with names, colours and settings.
 * Other samples import these constants for their own `tenantId`, so rows and tenants agree without
 * repeating the numbers.
 */
import type { Tenant } from '../tenants';

export const platform = 1;
export const brickPlant = 2;
export const college = 3;
export const hospital = 4;

/**
 * Builds new objects at each call, so a change to one result does not reach the next. The rows
 * differ on purpose-relevant points: `platform` has no `orgId`, only `brickPlant` has extra
 * attributes, and `editDeleteTimeLimit` ranges from 72 to 240.
 */
export const sampleTenants = (): Tenant[] => [
  {
    tenantId: platform,
    tenantName: '岚序科技运营中心',
    tenantAbbreviation: '岚序运营',
    tenantLogo: '',
    tenantLoginBackground: '#303F58',
    tenantStyleTitle: '',
    editDeleteTimeLimit: 168,
    mobileStyleHeadBackgroundColor: '#2F5D8C',
    mobileStyleBottomNavigateBackgroundColor: '#26384D',
  },
  {
    tenantId: brickPlant,
    tenantName: '青岭耐火材料有限公司',
    tenantAbbreviation: '青岭耐材',
    tenantLogo: '',
    tenantLoginBackground: '#5B2C25',
    tenantStyleTitle: '',
    editDeleteTimeLimit: 168,
    mobileStyleHeadBackgroundColor: '#CB4139',
    mobileStyleBottomNavigateBackgroundColor: '#353B45',
    tenantExtAttrJSON: { continue_storage_out_btn_flag: 'Y' },
    orgId: 1,
  },
  {
    tenantId: college,
    tenantName: '云溪职业技术学院',
    tenantAbbreviation: '云溪学院',
    tenantLogo: '',
    tenantLoginBackground: '#1F4E5F',
    tenantStyleTitle: '',
    editDeleteTimeLimit: 240,
    mobileStyleHeadBackgroundColor: '#1F7A8C',
    mobileStyleBottomNavigateBackgroundColor: '#12404B',
    orgId: 2,
  },
  {
    tenantId: hospital,
    tenantName: '松湖康宁医院',
    tenantAbbreviation: '松湖医院',
    tenantLogo: '',
    tenantLoginBackground: '#245B46',
    tenantStyleTitle: '',
    editDeleteTimeLimit: 72,
    mobileStyleHeadBackgroundColor: '#2E8B65',
    mobileStyleBottomNavigateBackgroundColor: '#1E4D3B',
    orgId: 3,
  },
];
