/*
 * Gives the college its sample settings, pictures first with ids 1 to 3, then the text with id 4;
 * the group a code stands in decides its `valueType`.
 */
import { college } from './tenants';

const texts = { CHARGE_DESCRIPTION: '报名费 120 元，教材费按实际领取计算。' };

const pictures = {
  EXAM_FEE_PAYMENT: 'payment-exam.png',
  BOOK_FEE_PAYMENT: 'payment-books.png',
  APPLY_CHARGE_PERSON_WECHAT: 'contact.png',
};

export const sampleSettings = () =>
  Object.entries({ ...pictures, ...texts }).map(([paramCode, paramValue], i) => ({
    configId: i + 1,
    tenantId: college,
    paramCode,
    paramValue,
    valueType: paramCode in pictures ? ('image' as const) : ('text' as const),
  }));
