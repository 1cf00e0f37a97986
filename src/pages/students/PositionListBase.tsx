/*
 * Draws the rows of a paged list as position cards and opens the detail of the one pressed.
 * Subclasses supply the path and the filters.
 */
import { PagedListScreen } from '../../common';
import type { PositionFacts } from '../campus/records';
import { PositionCard } from './PositionCard';

/** Positions that a student can read and apply for. */
export abstract class PositionListBase<
  Row extends PositionFacts,
  Filters extends object,
  Options extends object = object,
> extends PagedListScreen<Row, undefined, Filters, Options> {
  override idKey = 'positionId' as const;
  override isWhite = true;

  /**
   * Only the id goes along, not the row, together with a callback by which the detail can have
   * this list refreshed.
   */
  private read({ positionId }: Row) {
    this.open('EnterprisecrHiringPositionDetail', { positionId, refresh: this.callBackFunction });
  }

  override renderRow(position: Row) {
    return <PositionCard position={position} onPress={() => this.read(position)} />;
  }
}
