/*
 * Narrows the shared position list to the student's applications, with tabs that choose a position
 * type. Cards and the way to the detail come from the base class.
 */
import { blue, constants, TabFilter } from '../../common';
import { positionTabs, type Application, type PositionTypeDTO } from '../campus/records';
import { PositionListBase } from './PositionListBase';

interface Filters {
  positionType: PositionTypeDTO['positionType'] | null;
}

/** The positions that the student has applied for, but for refusals. */
export class StudentMyChance extends PositionListBase<Application, Filters> {
  override title = '我的机会';
  override path = '/biz/collection/position';

  override initialFilters(): Filters {
    return { positionType: null };
  }

  override requestFilters() {
    const standing = { applyPosition: 'Y', excludePositionAttitude: 'N' };
    // The tab's choice is spread last. Before one is picked, positionType is in the body as null
    // beside the fixed keys.
    return { staffId: constants.loginUser?.staffId, ...standing, ...this.state.filters };
  }

  override renderFilters() {
    return <TabFilter colour={blue} options={positionTabs} {...this.filter('positionType')} />;
  }
}
