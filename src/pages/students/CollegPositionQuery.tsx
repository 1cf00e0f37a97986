import { blue, TabFilter } from '../../common';
import { positionTabs, type PositionTypeDTO } from '../campus/records';
import { OpenPositionListBase } from './OpenPositionListBase';

interface Filters {
  searchKeyWordHiringPosition: string;
  positionType: PositionTypeDTO['positionType'] | null;
}

export class CollegPositionQuery extends OpenPositionListBase<Filters> {
  override title = '职位列表';

  override initialFilters(): Filters {
    return { searchKeyWordHiringPosition: '', positionType: null };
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
