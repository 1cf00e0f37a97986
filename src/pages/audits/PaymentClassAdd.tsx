/*
 * Form for adding or editing a payment class, which has a name and a sort number. Record handling
 * is inherited; the fields below supply the address and the wording, and the methods supply the
 * starting values, the check and the inputs.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { PaymentClassDTO } from './records';

type ClassFields = Omit<PaymentClassDTO, 'paymentClassId'>;

export class PaymentClassAdd extends RecordFormScreen<ClassFields, Routes['PaymentClassAdd']> {
  override noun = '类别';
  override idKey = 'paymentClassId' as const;
  override path = '/biz/payment/class';
  override listRoute = 'PaymentClassList' as const;
  override listTitle = '支付类别';

  /** An edited class has the same title. */
  override get operate() {
    return '新增';
  }

  override initialRecord(): ClassFields {
    return { paymentClassName: '', paymentClassSort: 0 };
  }

  /**
   * The sort number needs no check of its own to be filled in, since a new class starts with 0.
   */
  override checks({ paymentClassName }: ClassFields): Check[] {
    return [[!paymentClassName, '请输入支付类别']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="支付类别" required {...this.field('paymentClassName')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('paymentClassSort')} />
      </>
    );
  }
}
