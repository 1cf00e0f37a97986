/*
 * Makes the sample customers and contracts of one tenant by formulas on the index. Sales contracts
 * take their party from the customers, and expenditure contracts their parent from the sales
 * contracts, so ids and names agree across the lists. Dates count back from today, which keeps the
 * newest contract two days old whenever the samples are made.
 */
import type { ContractDTO, CustomerDTO } from '../../../src/pages/contracts/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';

/**
 * The position gives the customerId, 1 to 18. Contracts pick by it, so a name put in the middle
 * shifts the customers of existing contracts.
 */
const customers =
  '云岭钢铁集团 临江特钢有限公司 东屏焦化有限公司 南浦玻璃制造厂 西岚水泥股份公司 北川铝业有限公司 宁河热电厂 ' +
  '丰泽陶瓷有限公司 长汀冶金设备公司 澄海化工有限公司 金沙炼焦厂 平湖窑炉安装公司 远山铸造有限公司 河西锻压厂 ' +
  '永宁石化有限公司 青石建材有限公司 白沙钢管厂 明溪炉料贸易公司';
const people = '高远航 林秋雨 宋立新 罗小军 梁思琪 韩雪峰'.split(' ');

const own = { tenantId: brickPlant };

/** One has only the name that the form asks for. */
export const sampleCustomers = (): Sample<CustomerDTO>[] =>
  customers.split(' ').map((customerName, i) => ({
    ...own,
    customerId: i + 1,
    customerName,
    customerType: null,
    ...(i !== 15 && {
      customerConcat: i % 5 === 3 ? '' : people[i % people.length],
      customerTel: i % 5 === 3 ? '' : `1390002${1000 + i * 53}`,
      customerAddr: '',
      tin: '',
      bankAccountHolder: customerName,
      bankOfDeposit: '',
      bankAccount: '',
    }),
  }));

/** One contract every three weeks, the latest this week; the last but one has only what the form asks for. */
export const sampleContracts = (): Sample<ContractDTO>[] =>
  Array.from({ length: 20 }, (_, i) => {
    // From 401 days for the first contract down to 2 for the last.
    const age = (19 - i) * 21 + 2;
    // 5 and 18 share no divisor, so the first 18 contracts go to 18 different customers; the
    // nineteenth starts again at the first.
    const customer = sampleCustomers()[(i * 5) % 18];
    const weight = 120 + ((i * 37) % 400);
    return {
      ...own,
      contractId: i + 1,
      contractName: `${customer.customerName.slice(0, 4)}${['热风炉', '焦炉', '加热炉', '回转窑'][i % 4]}项目${i + 1}期`,
      signingTime: daysAgo(age),
      deliveryDate: daysAgo(age - 30),
      partyA: customer.customerId,
      partyB: 1 + (i % 2),
      ...(i % 6 === 4
        ? { partyBContact: 2, partyBTel: '13900000201' }
        : { partyBContact: 6, partyBTel: '13900000203' }),
      ...(i !== 18 && {
        contractCode: i % 6 === 5 ? `青耐购字${100 + i}号` : `QL-${daysAgo(age).slice(2, 4)}-${100 + i}`,
        contractAmount: weight * 2600,
        contractWeight: weight,
        partyAContact: customer.customerConcat,
        partyATel: customer.customerTel,
        remark: '',
        actualWeight: '',
        actualAmount: '',
        compressFileList: [],
      }),
      contractType: null,
      contractState: i === 0 ? '0AB' : '0AA',
      gmtCreated: hoursAgo(age * 24),
    };
  });

const works = ['砌筑分包', '模具加工', '钢结构制作', '运输'];

/** What is bought for the sales contracts. It stands before them, so that the newest contract is one of sale. */
const sampleExpenditures = (): Sample<ContractDTO>[] =>
  Array.from({ length: 17 }, (_, i) => {
    // Parents run from contract 3 to 18, the last two entries sharing 18. The cap keeps contract
    // 19, which lacks most fields, from becoming a parent.
    const parent = sampleContracts()[Math.min(17, i + 2)];
    // Steps of 12 days, from 194 down to 2, keep each signing later than that of its parent: the
    // first is 194 days old, its parent 359.
    const age = (16 - i) * 12 + 2;
    return {
      ...own,
      contractId: 101 + i,
      contractName: `${parent.contractName.slice(0, 4)}${works[i % 4]}${i + 1}号`,
      contractCode: i % 5 === 4 ? '' : `WX-${100 + i}`,
      contractAmount: i === 15 ? '' : 60_000 + i * 8500,
      signingTime: daysAgo(age),
      partyA: 1 + (i % 2),
      partyB: 1 + (i % 16),
      partyBContact: '',
      partyBTel: '',
      compressFileList: [],
      contractType: 'E',
      contractState: '0AA',
      parentContractId: parent.contractId,
      gmtCreated: hoursAgo(age * 24),
    };
  });

/** Sales and expenditure contracts. */
export const sampleAllContracts = () => [...sampleExpenditures(), ...sampleContracts()];
