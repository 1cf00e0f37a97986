/*
 * Makes the sample payees, customer records of type 'P' whose ids start at 101 to stay clear of
 * the buyers' 1 to 18.
 */
import type { CustomerDTO } from '../../../src/pages/contracts/records';
import type { Sample } from '../../core/db';
import { brickPlant } from '../../organisation/samples/tenants';

const own = { tenantId: brickPlant };

const payees = '恒瑞矿业有限公司 天成耐材原料厂 顺达物流有限公司 精工机械修造厂 蓝海办公用品商行 兴隆包装材料厂';
/**
 * Matched to the payees by position; the fifth payee gets neither contact nor phone.
 */
const people = '蒋明 白璐 田野 章建华 孟晓 姜涛'.split(' ');

/** Payees stand among the customers, after those who buy. */
export const samplePayees = (): Sample<CustomerDTO>[] =>
  payees.split(' ').map((customerName, i) => ({
    ...own,
    customerId: 101 + i,
    customerName,
    customerType: 'P',
    customerConcat: i === 4 ? '' : people[i],
    customerTel: i === 4 ? '' : `1390003${1000 + i * 71}`,
    customerAddr: '',
    tin: '',
    bankAccountHolder: customerName,
    bankOfDeposit: ['农业银行青岭支行', '建设银行城东支行'][i % 2],
    bankAccount: `62284800${10_000_000 + i * 1_357_911}`,
  }));
