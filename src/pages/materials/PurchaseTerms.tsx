import { Line } from '../../common';
import type { MaterialPurchaseDTO } from './records';

/** What is agreed on a purchase so far. */
export const PurchaseTerms = ({ purchase }: { purchase: MaterialPurchaseDTO }) => (
  <>
    {!!purchase.supplier && <Line label="供应商" value={purchase.supplier} />}
    {!!purchase.unitPrice && <Line label="单价" value={purchase.unitPrice} />}
    {!!purchase.budget && <Line label="预计费用" value={purchase.budget} />}
    {!!purchase.summation && <Line label="合计费用" value={purchase.summation} />}
  </>
);
