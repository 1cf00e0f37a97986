/*
 * Extends the open-position list with tabs for the position type, drawn below the inherited
 * filters and bound to the same filter state.
 */
import { blue, TabFilter } from '../../common';
import { positionTabs, type PositionTypeDTO } from '../campus/records';
import { OpenPositionListBase, type PositionSearch } from './OpenPositionListBase';

interface Filters extends PositionSearch {
  positionType: PositionTypeDTO['positionType'] | null;
}

export class CollegPositionQuery extends OpenPositionListBase<Filters> {
  override title = '职位列表';

  override initialFilters(): Filters {
    // Keeps the inherited search values and adds the type as null, so no type is chosen at first.
    return { ...super.initialFilters(), positionType: null };
  }

  override renderFilters() {
    return (
      <>
        {super.renderFilters()}
        <TabFilter colour={blue} options={positionTabs} {...this.filter('positionType')} />
      </>
    );
  }
}
