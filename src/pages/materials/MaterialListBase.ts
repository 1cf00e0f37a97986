import { constants } from '../../common';
import { AuditedListBase } from '../audits/AuditedListBase';
import type { Copied } from '../audits/records';

/** The material that a list was opened with; its form begins with it. */
export interface OfMaterial {
  classifyId?: number;
  classifyName?: string;
  refresh?: () => void;
}

/** What the user asked for, took in or gave out of raw material, whichever it is. */
export abstract class MaterialListBase<
  Row extends Copied & { operator: string; auditState?: string },
> extends AuditedListBase<Row, OfMaterial> {
  override submitterKey = 'operator' as const;
  override stateKey = 'auditState' as const;

  override requestFilters(): object {
    const { userName: operator, userId } = constants.loginUser ?? {};
    return { operator, userId };
  }
}
