/*
 * A form for an opportunity whose customer is picked from visits with the result F. Picking a
 * visit copies its lead, customer name and contact into the record together, and the contact is
 * shown but can't be typed. The search word lives in a plain field, which the request reads when
 * it is sent. On an edit the customer is fixed, leaving the opportunity's name to change.
 */
import { constants, RecordFormScreen, SearchField, TextField, type Check, type Routes } from '../../common';
import { contactOf, type Contact, type LeadOperateDTO } from './records';

interface OpportunityFields extends Contact {
  opportunityName: string;
  /**
   * An empty string until a customer is picked, which the check then reports.
   */
  leadId: number | '';
  customerName: string;
  /** Who found it: an edit keeps them. */
  userId?: number;
}

/** Makes an opportunity of a customer whose visit went well, or renames one. */
export class SaleopportunityAdd extends RecordFormScreen<
  OpportunityFields,
  Routes['SaleopportunityAdd'],
  { visits: LeadOperateDTO }
> {
  override noun = '商机';
  override idKey = 'opportunityId' as const;
  override path = '/biz/sale/opportunity';
  override listRoute = 'SaleopportunityList' as const;

  /**
   * Null for the first load and a string from the first opening on. The search box shows null as
   * empty.
   */
  private keyword: string | null = null;

  override loadChoices() {
    this.loadVisitFollowedList();
  }

  private loadVisitFollowedList = () => {
    // V is the visit and F the result that leads on, so customers whose visit ended in 入库 or 放弃
    // aren't asked for.
    const followed = { display: 'Y', operateType: 'V', operateResult: 'F' };
    this.loadOptions('visits', '/biz/lead/operate/list', { ...followed, searchKeyWord: this.keyword });
  };

  override initialRecord(): OpportunityFields {
    return {
      opportunityName: '',
      leadId: '',
      customerName: '',
      contactPerson: '',
      jobTitle: '',
      contactTel: '',
      userId: constants.loginUser?.userId,
    };
  }

  override checks({ opportunityName, leadId }: OpportunityFields): Check[] {
    // The contact has no check of its own because it arrives with the picked visit.
    return [
      [!opportunityName, '请输入商机名称'],
      [!leadId, '请选择客户'],
    ];
  }

  /** Each opening begins with an empty search. */
  private clearKeyword = (open: () => void) => {
    this.keyword = '';
    // Opening waits for the redraw, so the search box already has the emptied word when it
    // appears.
    this.forceUpdate(open);
  };

  override renderFields() {
    const { leadId, customerName, contactPerson, jobTitle, contactTel } = this.state.fields;
    // Shared by the three contact inputs, which get a value but no handler: they change only
    // through onPick.
    const ofCustomer = { required: true, fixed: true, placeholder: '请选择客户' };
    return (
      <>
        <TextField label="商机名称" required {...this.field('opportunityName')} />
        <SearchField
          label="客户名称"
          required
          placeholder="选择客户"
          noun="客户"
          rows={this.options.visits}
          idKey="leadId"
          labelKey="customerName"
          value={leadId}
          name={customerName}
          fixed={!this.isNew}
          keyword={this.keyword ?? ''}
          onType={(keyword) => {
            // Assigned without a redraw; loadVisitFollowedList reads it when the search is
            // started.
            this.keyword = keyword;
          }}
          beforeOpen={this.clearKeyword}
          onPick={(visit) =>
            this.changeFields({ leadId: visit.leadId, customerName: visit.customerName, ...contactOf(visit) })
          }
          onSearch={this.loadVisitFollowedList}
        />
        <TextField label="联系人" {...ofCustomer} value={contactPerson} />
        <TextField label="职务" {...ofCustomer} value={jobTitle} />
        <TextField label="联系电话" {...ofCustomer} value={contactTel} />
      </>
    );
  }
}
