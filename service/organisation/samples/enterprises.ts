import type { EnterpriseDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import { brickPlant, college, partner } from './tenants';

const enterprises: [tenantId: number, name: string, abbreviation?: string][] = [
  [brickPlant, '青岭耐火材料有限公司', '青岭耐材'],
  [brickPlant, '青岭窑炉工程有限公司', '青岭窑炉'],
  [brickPlant, '青岭新材料研究所'],
  [college, '云溪实训中心', '实训中心'],
  [partner, '北辰窑业加工厂', '北辰窑业'],
];

export const sampleEnterprises = (): Sample<EnterpriseDTO>[] =>
  enterprises.map(([tenantId, enterpriseName, enterpriseAbbreviation], i) => ({
    enterpriseId: i + 1,
    tenantId,
    enterpriseName,
    enterpriseAbbreviation,
    enterpriseSort: (i + 1) * 10,
    roleId: null,
  }));
