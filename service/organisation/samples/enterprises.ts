/*
 * Lists the sample enterprises of three tenants and numbers them by position, with sort numbers 10
 * apart. Rows with a fourth entry, `hiring`, also get its fields and are tied to the recruiters'
 * role.
 */
import type { EnterpriseDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import { brickPlant, college, partner } from './tenants';

const enterprises: [tenantId: number, name: string, abbreviation?: string, hiring?: object][] = [
  [brickPlant, '青岭耐火材料有限公司', '青岭耐材'],
  [brickPlant, '青岭窑炉工程有限公司', '青岭窑炉'],
  [brickPlant, '青岭新材料研究所'],
  [
    college,
    '云溪实训中心',
    '实训中心',
    {
      enterpriseLogo: 'logo-training.png',
      enterpriseIntroduction: '学院的校办企业，承接机电设备的装调和实训。',
      enterpriseArea: '浙江省-湖州市-安吉县',
    },
  ],
  [partner, '北辰窑业加工厂', '北辰窑业'],
  [
    college,
    '溪谷电子商务有限公司',
    '溪谷电商',
    {
      enterpriseLogo: 'logo-shop.png',
      enterpriseIntroduction: '帮助本地农户在网上销售竹制品和茶叶。',
      enterpriseArea: '浙江省-湖州市-德清县',
    },
  ],
  [college, '临湖精工机械厂', undefined, { enterpriseLogo: 'logo-machinery.png', enterpriseIntroduction: '' }],
];

/** The role of the college's recruiters. */
const recruiters = 15;

/**
 * `hiring` is tested as an object, so the row with an empty introduction gets role 15 too. That
 * number is the place of 招聘专员 among the sample roles and must change if the role moves.
 */
export const sampleEnterprises = (): Sample<EnterpriseDTO>[] =>
  enterprises.map(([tenantId, enterpriseName, enterpriseAbbreviation, hiring], i) => ({
    enterpriseId: i + 1,
    tenantId,
    enterpriseName,
    enterpriseAbbreviation,
    enterpriseSort: (i + 1) * 10,
    roleId: hiring ? recruiters : null,
    ...hiring,
  }));
