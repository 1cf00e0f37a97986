/*
 * Form for applying for a payment. Choosing the payee takes two steps: a tap in the picker is held
 * in marked, and confirming copies it into the form's fields. The bank details follow from the
 * payee, so they are shown as fixed text and left out of the saved body, where customerId stands
 * for them. Payment classes and payees are loaded at the start, and the payees again with each
 * search. The reviewer is handled by the base class and adds an id to the body.
 */
import {
  ChipField,
  constants,
  DateField,
  dayAfter,
  isEmpty,
  SearchField,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { CustomerDTO } from '../contracts/records';
import { ApplyFormBase } from './ApplyFormBase';
import { paymentModes, type PaymentApplyAuditDTO, type PaymentClassDTO } from './records';

/**
 * The part of a customer that the form needs. The id may be empty here, because a new form starts
 * without a payee.
 */
type Payee = Pick<CustomerDTO, 'customerName' | 'bankAccountHolder' | 'bankOfDeposit' | 'bankAccount'> & {
  customerId: number | '';
};

type PaymentFields = Payee &
  Pick<PaymentApplyAuditDTO, 'paymentApplyName' | 'paymentDate' | 'paymentAmount' | 'paymentReason' | 'paymentMode'> & {
    paymentClassId: number | '';
  };

interface Options {
  classes: PaymentClassDTO;
  payees: CustomerDTO;
}

export class PaymentApplyAdd extends ApplyFormBase<PaymentFields, Routes['PaymentApplyAdd'], Options> {
  override noun = '申请';
  override idKey = 'applyAuditId' as const;
  override path = '/biz/payment/apply/audit';
  override listRoute = 'PaymentApplyList' as const;
  override listTitle = '付款申请';

  /** Marked in the picker; the form takes it over by 确认. */
  private marked?: Payee;

  /**
   * The base class has choices of its own to load, so its version must still be called.
   */
  override loadChoices() {
    super.loadChoices();
    // Preselects the first class on a new form only; an edited application keeps the class it was
    // saved with, and an empty list changes nothing.
    const choose = ([first]: PaymentClassDTO[]) => {
      if (this.isNew && first) this.changeFields({ paymentClassId: first.paymentClassId });
    };
    this.loadOptions('classes', '/biz/payment/class/list', {}, { choose });
    this.loadPayees('');
  }

  /**
   * An arrow property, because the search field receives it as a bare callback and this must stay
   * bound. The type "P" is the one under which PaymentObjectAdd saves payees.
   */
  private loadPayees = (searchKeyWord: string) =>
    this.loadOptions('payees', '/biz/tenant/customer/list', { customerType: 'P', searchKeyWord });

  override reviewerBody() {
    return { applyUserId: constants.loginUser?.userId };
  }

  override initialRecord(): PaymentFields {
    return {
      paymentApplyName: '',
      customerId: '',
      customerName: '',
      bankAccountHolder: '',
      bankOfDeposit: '',
      bankAccount: '',
      paymentClassId: '',
      paymentDate: dayAfter(0),
      paymentAmount: '',
      paymentReason: '',
      paymentMode: 'E',
    };
  }

  /**
   * A payee that is merely marked does not pass: customerId stays empty until the picker is
   * confirmed.
   */
  override checks(payment: PaymentFields): Check[] {
    return [
      [!payment.paymentApplyName, '请输入付款名称'],
      [!payment.customerId, '请选择支付对象'],
      [!payment.paymentClassId, '请选择支付类别'],
      [!payment.paymentDate, '请选择支付日期'],
      [isEmpty(payment.paymentAmount), '请输入付款金额'],
      [!payment.paymentMode, '请选择支付方式'],
    ];
  }

  /**
   * Removes the four payee texts that serve display. State "1" is the one the application list
   * labels 发起, and it goes out with edits as well as with new applications. Without a reviewer
   * auditUserId is sent as an empty string.
   */
  override saveBody({ customerName, bankAccountHolder, bankOfDeposit, bankAccount, ...payment }: PaymentFields) {
    return {
      ...payment,
      applyUserId: constants.loginUser?.userId,
      auditUserId: this.reviewer?.userId ?? '',
      auditState: '1',
    };
  }

  /**
   * marked is not part of the state, so the picker would not show the new mark without
   * forceUpdate.
   */
  private mark = (payee: Payee) => {
    this.marked = payee;
    this.forceUpdate();
  };

  private takeMarked = (close: () => void) => {
    // Confirming without a mark keeps the present payee and still closes the picker.
    if (this.marked) {
      // Picked key by key because at run time the mark is a whole customer row. Passing it on
      // entire would put its other keys into the fields, and saveBody would send them along.
      const { customerId, customerName, bankAccountHolder, bankOfDeposit, bankAccount } = this.marked;
      this.changeFields({ customerId, customerName, bankAccountHolder, bankOfDeposit, bankAccount });
    }
    close();
  };

  override renderFields() {
    // While classes is still undefined its length is not 0, so the chip field is shown; it
    // disappears only when the server has answered with an empty list.
    const { classes, payees } = this.options;
    const { customerId, customerName, bankAccountHolder, bankOfDeposit, bankAccount } = this.state.fields;
    // Shared by the three bank fields, which cannot be typed in and fill up once a payee is
    // confirmed.
    const ofPayee = { fixed: true, placeholder: '请先选择支付对象' };
    return (
      <>
        <TextField label="付款名称" required {...this.field('paymentApplyName')} />
        <SearchField<Payee>
          label="支付对象"
          required
          placeholder="点击选择支付对象"
          hint="请输入关键字"
          confirmText="确认"
          blankWhenEmpty
          rows={payees}
          idKey="customerId"
          labelKey="customerName"
          value={this.marked?.customerId ?? customerId}
          name={customerName}
          onPick={this.mark}
          onSearch={this.loadPayees}
          onConfirm={this.takeMarked}
        />
        <TextField label="开户名" {...ofPayee} value={bankAccountHolder} />
        <TextField label="开户名银行" {...ofPayee} value={bankOfDeposit} />
        <TextField label="银行账号" {...ofPayee} value={bankAccount} />
        {classes?.length !== 0 && (
          <ChipField
            label="支付类别"
            required
            options={classes?.map(({ paymentClassId: value, paymentClassName: label }) => ({ value, label }))}
            {...this.field('paymentClassId')}
          />
        )}
        <DateField label="支付日期" required placeholder="点击选择支付日期" {...this.field('paymentDate')} />
        <TextField label="付款金额" required numeric {...this.field('paymentAmount')} />
        <TextField label="付款事由" multiline {...this.field('paymentReason')} />
        <ChipField label="支付方式" required options={paymentModes} {...this.field('paymentMode')} />
        {this.renderReviewer()}
      </>
    );
  }
}
