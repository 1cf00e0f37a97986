/*
 * Adds or edits a customer lead. The fields are bound to the form's record by name, so each key of
 * initialRecord that has an input must match a field drawn in renderFields. The user's id is part
 * of the record too, but has no input.
 */
import { constants, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { CustomerLeadDTO } from './records';

type LeadFields = Pick<
  CustomerLeadDTO,
  'customerName' | 'contactPerson' | 'jobTitle' | 'contactTel' | 'customerSummary' | 'remark'
> & {
  /** Who found the lead: an edit keeps them. */
  userId?: number;
};

export class CustomerLeadAdd extends RecordFormScreen<LeadFields, Routes['CustomerLeadAdd']> {
  override noun = '线索';
  override idKey = 'leadId' as const;
  override path = '/biz/customer/lead';
  override listRoute = 'CustomerLeadList' as const;
  override listTitle = '客户线索';

  override initialRecord(): LeadFields {
    // A new lead belongs to whoever is logged in; without a login the id stays undefined.
    return {
      customerName: '',
      contactPerson: '',
      jobTitle: '',
      contactTel: '',
      customerSummary: '',
      remark: '',
      userId: constants.loginUser?.userId,
    };
  }

  /**
   * Covers the four fields drawn as required, while the summary and the remark may stay empty. The
   * messages differ from those of contactChecks, so this form has its own list.
   */
  override checks(lead: LeadFields): Check[] {
    return [
      [!lead.customerName, '请输入客户名称'],
      [!lead.contactPerson, '请输入联系人名称'],
      [!lead.contactTel, '请输入联系人电话'],
      [!lead.jobTitle, '请输入职务'],
    ];
  }

  override renderFields() {
    return (
      <>
        <TextField label="客户名称" required {...this.field('customerName')} />
        <TextField label="联系人" required {...this.field('contactPerson')} />
        <TextField label="联系电话" required {...this.field('contactTel')} />
        <TextField label="职务" required {...this.field('jobTitle')} />
        <TextField label="客户简介" multiline style={{ height: 150 }} {...this.field('customerSummary')} />
        <TextField label="备注说明" multiline {...this.field('remark')} />
      </>
    );
  }
}
