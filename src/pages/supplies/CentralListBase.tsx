import { constants } from '../../common';
import { AuditedListBase } from '../audits/AuditedListBase';
import { LinesButton } from './LinesButton';
import type { Filed } from './records';

/** The user's audited storage documents, and those copied to them. */
export abstract class CentralListBase<Row extends Filed, Filters extends object = object> extends AuditedListBase<
  Row,
  undefined,
  Filters
> {
  override submitterKey = 'operator' as const;
  override stateKey = 'auditState' as const;

  override requestFilters(): object {
    const { userName: operator, userId } = constants.loginUser ?? {};
    return { operator, userId };
  }

  /** The buttons of every document, after the one that leads to its lines. */
  protected documentButtons(row: Row, openLines: () => void) {
    return (
      <>
        <LinesButton onPress={openLines} />
        {this.auditButtons(row)}
      </>
    );
  }
}
