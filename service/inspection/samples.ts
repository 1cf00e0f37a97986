import { resultValueOf } from '../../src/pages/inspection/itemResults';
import type {
  StandardType,
  VerifyItemTemplateDTO,
  VerifyResultDTO,
  VerifyStandardDTO,
} from '../../src/pages/inspection/records';
import type { Sample } from '../core/db';
import { daysAgo, hoursAgo } from '../core/time';
import { sampleOrders } from '../orders/samples';
import { brickPlant } from '../organisation/samples/tenants';

const own = { tenantId: brickPlant };

/** What is inspected, with what is asked for and what is found as a rule. */
const items: { [type in StandardType]: [name: string, asked: string, found: string][] } = {
  I: [
    ['长度偏差(mm)', '±2', '+1'],
    ['宽度偏差(mm)', '±2', '-1'],
    ['厚度偏差(mm)', '±1', '+0.5'],
    ['扭曲(mm)', '≤1.5', '0.8'],
    ['缺棱(mm)', '≤5', '2'],
    ['缺角(mm)', '≤5', '3'],
    ['熔洞直径(mm)', '≤5', '0'],
    ['裂纹长度(mm)', '≤40', '12'],
    ['渣蚀', '不准有', '无'],
    ['断面层裂', '不准有', '无'],
    ['体积密度(g/cm³)', '≥2.35', '2.41'],
    ['显气孔率(%)', '≤22', '19.6'],
    ['常温耐压强度(MPa)', '≥45', '52.3'],
    ['单重(kg)', '', '4.2'],
    ['锤击声', '清脆', '清脆'],
    ['颜色', '均匀', '均匀'],
  ],
  E: [
    ['Al₂O₃(%)', '≥65', '66.8'],
    ['Fe₂O₃(%)', '≤2.0', '1.6'],
    ['荷重软化温度(℃)', '≥1450', '1470'],
    ['重烧线变化率(%)', '±0.4', '-0.2'],
    ['热震稳定性(次)', '≥15', '18'],
  ],
};

const types = Object.keys(items) as StandardType[];

/** The self-checks fill more than a page. */
export const sampleTemplates = (): Sample<VerifyItemTemplateDTO>[] =>
  types
    .flatMap((standardType) => items[standardType].map((item) => ({ standardType, item })))
    .map(({ standardType, item: [templateItemName, templateItemDefaultValue] }, i) => ({
      ...own,
      templateId: i + 1,
      standardType,
      templateItemName,
      templateItemDefaultValue,
    }));

/** How many hours ago an order was inspected; the first is too long ago for an edit. */
const ageOf = (place: number, count: number) => (place ? (count - place) * 5 : 200);

/** The orders that were planned first have a standard for the own checks, every other one for inspections too. */
export const sampleStandards = (): Sample<VerifyStandardDTO>[] =>
  types
    .flatMap((standardType) =>
      sampleOrders()
        .slice(0, 16)
        .filter((_, i) => standardType === 'I' || i % 2 === 0)
        .map(({ orderId, brickTypeId }) => ({ ...own, standardType, orderId, brickTypeId })),
    )
    .map((standard, i, all) => ({
      ...standard,
      standardId: i + 1,
      gmtCreated: hoursAgo(ageOf(i, all.length) + 2),
      spVerifyItemDTOList: items[standard.standardType].slice(0, 5).map(([itemName, itemRefValue], place) => ({
        itemId: i * 5 + place + 1,
        itemName,
        itemRefValue,
        ...(i % 4 === 3 && place === 4 && { sourceBy: 'custome' as const }),
      })),
    }));

/** One for each standard; those without a word to say come every third time. */
export const sampleResults = (): Sample<VerifyResultDTO>[] => {
  const standards = sampleStandards();
  return standards.map(({ standardId, standardType, orderId, brickTypeId, spVerifyItemDTOList }, i) => {
    const age = ageOf(i, standards.length);
    const found = spVerifyItemDTOList!.map((item, place) => ({
      ...item,
      itemResultValue: items[standardType][place][2],
    }));
    return {
      ...own,
      resultId: i + 1,
      standardId,
      standardType,
      orderId,
      brickTypeId,
      verifyDate: daysAgo(age / 24),
      reportDate: daysAgo(age / 24),
      verifyAmount: 5 + (i % 4) * 5,
      resultValue: resultValueOf(found),
      ...(i % 3 && { remark: '随机抽样', organization: '冯大伟', examine: '孙立军', approval: '周建国' }),
      ...(standardType === 'E' && { resultDeclare: '本检验报告仅对来样负责。' }),
      gmtCreated: hoursAgo(age),
    };
  });
};
