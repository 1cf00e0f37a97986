/*
 * Builds five payment classes and 18 applications for one business, derived from the index so that
 * class ids, names and reasons line up. Applications run from oldest to newest, the order in which
 * sampleState leaves the newest waiting.
 */
import type { PaymentApplyAuditDTO, PaymentClassDTO } from '../../../src/pages/audits/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';
import { sampleState } from './state';

const own = { tenantId: brickPlant };

export const samplePaymentClasses = (): Sample<PaymentClassDTO>[] =>
  ['原料款', '设备款', '运输费', '维修费', '办公费用'].map((paymentClassName, i) => ({
    ...own,
    paymentClassId: i + 1,
    paymentClassName,
    paymentClassSort: (i + 1) * 10,
  }));

const reasons = ['铝矾土第二批到货款', '压机液压站大修', '发往临江的运费', '窑车轴承更换', ''];
/**
 * With 18, the last three are in state 1, the three before them in state 2, the first and tenth in
 * state 4, and the rest in state 3.
 */
const count = 18;

/** Filed by the storekeeper and now and then by the administrator. */
export const samplePayments = (): Sample<PaymentApplyAuditDTO>[] =>
  Array.from({ length: count }, (_, i) => {
    // Hours since filing: 362 for the first, 22 for the last.
    const age = (count - i) * 20 + 2;
    const paymentClassId = 1 + (i % 5);
    return {
      ...own,
      applyAuditId: i + 1,
      paymentApplyName: `${samplePaymentClasses()[paymentClassId - 1].paymentClassName}${i + 1}号`,
      customerId: 101 + (i % 6),
      paymentClassId,
      paymentDate: daysAgo(age / 24 - 3),
      paymentAmount: 3200 + ((i * 4730) % 52_000),
      paymentReason: reasons[i % 5],
      paymentMode: 'EBC'[i % 3],
      applyUserId: i % 5 === 2 ? 2 : 21,
      applyUserName: i % 5 === 2 ? '周建国' : '吴长河',
      auditPatchAttach: sampleState(i, count) === '3' ? 'voucher.png' : '',
      gmtCreated: hoursAgo(age),
    };
  });
