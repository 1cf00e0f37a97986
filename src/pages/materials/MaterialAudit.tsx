/*
 * Lets an auditor answer a purchase request and fill in terms that it lacks. The table `additions`
 * drives the whole of it: the checks, the fields drawn and the values sent all run over the same
 * four entries. What the request already holds takes precedence throughout, and `isAsked` decides
 * which of the missing ones this auditor has to enter. Entries are gathered in
 * `state.fields.added` until the answer is sent.
 */
import { TextField, type Check } from '../../common';
import { AuditAnswerBase } from '../audits/AuditAnswerBase';
import type { MaterialPurchaseDTO } from './records';

type Added = { [Key in 'supplier' | 'unitPrice' | 'budget' | 'summation']: string };

/** What auditors add to a request, unless it stands there already. */
const additions: { fillData: string; key: keyof Added; label: string }[] = [
  { fillData: 'SUPPLIER', key: 'supplier', label: '供应商' },
  { fillData: 'UNIT_PRICE', key: 'unitPrice', label: '单价' },
  { fillData: 'BUDGET', key: 'budget', label: '预计费用' },
  { fillData: 'SUMMATION', key: 'summation', label: '合计费用' },
];

export class MaterialAudit extends AuditAnswerBase<MaterialPurchaseDTO, Added> {
  override itemKey = 'materialPurchaseList' as const;
  override itemIdKey = 'purchaseId' as const;
  override answerPath = '/auditAdd';

  override agreeChecks(added: Partial<Added>): Check[] {
    // An entry fails only if it is asked for, missing from the request and not yet typed in. They
    // are checked in the order of the table, supplier first.
    return additions.map(({ fillData, key, label }) => [
      this.isAsked(fillData) && !this.item[key] && !added[key],
      `请输入${label}`,
    ]);
  }

  override additionsOf(added: Partial<Added>) {
    // All four keys are sent, whether asked for or not. With a budget of 500 on the request and a
    // unit price of 20 typed in, the body holds those two, and supplier and summation as empty
    // strings.
    return Object.fromEntries(additions.map(({ key }) => [key, this.item[key] || (added[key] ?? '')]));
  }

  private renderAddition({ fillData, key, label }: (typeof additions)[number]) {
    const given = this.item[key];
    // Shown for reading even when this auditor isn't asked for it, so this test must come before
    // the next one.
    if (given) return <TextField key={key} label={label} required fixed value={given} />;
    // Null draws nothing: the term is missing, but it is not for this auditor to fill in.
    if (!this.isAsked(fillData)) return null;
    return (
      <TextField
        key={key}
        label={label}
        required
        numeric={key !== 'supplier'}
        value={this.state.fields.added[key] ?? ''}
        onChange={(text) => this.add({ [key]: text })}
      />
    );
  }

  override renderItem(purchase: Partial<MaterialPurchaseDTO>) {
    return (
      <>
        <TextField label="原料类别" required fixed value={purchase.parentClassifyName ?? ''} />
        <TextField label="原料名称" required fixed value={purchase.classifyName ?? ''} />
        <TextField label="采购重量" required fixed value={purchase.amount ?? ''} />
        {additions.map((addition) => this.renderAddition(addition))}
      </>
    );
  }
}
