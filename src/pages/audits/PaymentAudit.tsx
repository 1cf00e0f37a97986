/*
 * Lets an auditor answer one payment application, whose facts are shown as fixed fields. If the
 * node asks for a voucher, a picture is required before agreeing. additionsOf alone decides which
 * voucher counts, and both the check and the attachment view go through it, so they cannot
 * disagree.
 */
import { Field, Picture, PictureField, TextField, type Check } from '../../common';
import { AuditAnswerBase } from './AuditAnswerBase';
import type { PaymentApplyAuditDTO } from './records';

interface Voucher {
  auditPatchAttach: string;
}

export class PaymentAudit extends AuditAnswerBase<PaymentApplyAuditDTO, Voucher> {
  override itemKey = 'paymentApplyAuditList' as const;
  override itemIdKey = 'applyAuditId' as const;
  override answerPath = '/paymentAuditAdd';

  /** The voucher that an earlier auditor added, or this one. */
  override additionsOf({ auditPatchAttach }: Partial<Voucher>): Voucher {
    // The item's own voucher wins: with "a.png" on the item and "b.png" just added, "a.png" is
    // kept. An empty or null one gives way to the new picture, and with neither the result is an
    // empty string.
    return { auditPatchAttach: this.item.auditPatchAttach || auditPatchAttach || '' };
  }

  /**
   * Fails only if a voucher is asked for and none exists; one from an earlier auditor is enough.
   */
  override agreeChecks(added: Partial<Voucher>): Check[] {
    const { auditPatchAttach } = this.additionsOf(added);
    return [[this.isAsked('AUDIT_PATCH_ATTACH') && !auditPatchAttach, '请上传凭证截图']];
  }

  /**
   * The item may still lack its values, hence the empty defaults. They use ?? so that an amount of
   * 0 is shown and not blanked.
   */
  override renderItem(payment: Partial<PaymentApplyAuditDTO>) {
    return (
      <>
        <TextField label="付款名称" required fixed value={payment.paymentApplyName ?? ''} />
        <TextField label="支付对象" required fixed value={payment.customerName ?? ''} />
        <TextField label="支付类别" required fixed value={payment.paymentClassName ?? ''} />
        <TextField label="支付日期" required fixed value={payment.paymentDate ?? ''} />
        <TextField label="付款金额" required fixed value={payment.paymentAmount ?? ''} />
        <TextField label="付款事由" fixed multiline value={payment.paymentReason ?? ''} />
        <TextField label="支付方式" required fixed value={payment.paymentModeName ?? ''} />
      </>
    );
  }

  override renderAttachment() {
    // An existing voucher is shown even if this node does not ask for one. With none, the upload
    // field appears only when asked for; after a picture is added the first branch takes over, so
    // the upload field can keep a constant empty value.
    const { auditPatchAttach } = this.additionsOf(this.state.fields.added);
    if (auditPatchAttach) {
      return (
        <Field label="审核附件">
          <Picture file={auditPatchAttach} byTapOnly />
        </Field>
      );
    }
    if (!this.isAsked('AUDIT_PATCH_ATTACH')) return null;
    return (
      <PictureField
        label="审核附件"
        required
        value=""
        onChange={(picture) => this.add({ auditPatchAttach: picture })}
      />
    );
  }
}
