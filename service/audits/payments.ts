/*
 * Defines payment classes and payment applications, the latter running through audits of type
 * PAYMENT_AUDIT. The mapping given to auditedRecords names the fields that hold submitter, auditor
 * and state, so that shared audit code can work on applications. Class and payee are stored by id
 * and joined in again when an application is shown.
 */
import { labelOf } from '../../src/common/text';
import { paymentModes } from '../../src/pages/audits/records';
import { customers } from '../contracts/tables';
import { ensure, ensureFilled, type Routes } from '../core/call';
import { ownRecord, records, unique } from '../core/records';
import { auditedRecords } from './audited';
import { paymentApplications, paymentClasses } from './tables';

const paymentClassKind = records('/biz/payment/class', paymentClasses, {
  noun: '支付类别',
  numbers: ['paymentClassSort'],
  sort: 'paymentClassSort',
  beforeSave: unique('paymentClassName', '该支付类别已存在'),
  // Applications keep just the class id, so deleting a class in use would leave them without a
  // class name.
  beforeDelete: ({ paymentClassId }, { db }) => {
    const isUsed = db.isNamed([paymentApplications], 'paymentClassId', paymentClassId);
    ensure(!isUsed, '该支付类别已有付款申请，不能删除');
  },
});

/**
 * auditPatchAttach is read-only for the applicant because an agreeing auditor supplies it through
 * answer in tasks.ts.
 */
const paymentApplicationKind = auditedRecords(
  '/biz/payment/apply/audit',
  paymentApplications,
  {
    types: ['PAYMENT_AUDIT'],
    submitter: ['applyUserId', 'applyUserName'],
    auditor: ['auditUserId', 'auditUserName'],
    stateKey: 'auditStateName',
    itemKey: 'paymentApplyAuditList',
    listPath: 'paymentApplyList',
  },
  {
    noun: '付款申请',
    numbers: ['customerId', 'paymentClassId', 'paymentAmount'],
    search: ['customerName'],
    readOnly: ['auditPatchAttach'],
    shown: ({ customerId, paymentClassId, paymentMode }, { db }) => {
      // A payee that is gone leaves its fields undefined instead of making the whole list fail.
      const payee = db.find(customers, customerId);
      return {
        customerName: payee?.customerName,
        bankAccountHolder: payee?.bankAccountHolder,
        bankOfDeposit: payee?.bankOfDeposit,
        bankAccount: payee?.bankAccount,
        paymentClassName: db.find(paymentClasses, paymentClassId)?.paymentClassName,
        paymentModeName: labelOf(paymentModes, paymentMode),
      };
    },
    beforeSave: (application, _, call) => {
      ensureFilled(application, { paymentApplyName: '请输入付款名称', paymentDate: '请选择支付日期' });
      const payee = ownRecord(customers, application.customerId, call, '请选择支付对象');
      ensure(payee.customerType === 'P', '请选择支付对象');
      ownRecord(paymentClasses, application.paymentClassId, call, '请选择支付类别');
      // Missing or non-numeric input becomes NaN or 0, and neither is above 0, so both are
      // refused.
      ensure(Number(application.paymentAmount) > 0, '付款金额应大于 0');
      ensure(labelOf(paymentModes, application.paymentMode), '请选择支付方式');
    },
  },
);

export const paymentRoutes: Routes = { ...paymentClassKind.routes, ...paymentApplicationKind.routes };
