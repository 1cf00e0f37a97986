/*
 * Gives `college` one text setting, its charge description, as sample data.
 */
import { college } from './tenants';

export const sampleConfigs = () => [
  {
    configId: 1,
    tenantId: college,
    paramCode: 'CHARGE_DESCRIPTION',
    paramValue: '报名费 120 元，教材费按实际领取计算。',
    valueType: 'text' as const,
  },
];
