/*
 * Records a loaded car going into the kiln together with the car that may come out. The chosen
 * road supplies the options of both fields, and chooseCars presets them from that same road.
 */
import { ChipField, type Check } from '../../common';
import { KilnRoadAddBase } from './KilnRoadAddBase';
import type { WorkshopContentDTO } from './records';

interface PushFields {
  /**
   * For both cars 0 means that none is chosen.
   */
  inKilnCarId: number;
  outKilnCarId: number;
}

/** Pushes a loaded car into the kiln, and perhaps another out. */
export class SinteringAdd extends KilnRoadAddBase<PushFields> {
  override title = '新增烧结';
  override path = '/biz/sintering/record/add';
  override listRoute = 'SinteringList' as const;
  override listTitle = '烧结管理';
  override carFilters = { qryIncludeContent: 'sintering' };

  override loadChoices() {
    this.loadRoads();
  }

  override initialRecord(): PushFields {
    return { inKilnCarId: 0, outKilnCarId: 0 };
  }

  override chooseCars(road?: WorkshopContentDTO) {
    // The entry car is preset to the first of the road's list. With no road or an empty list it
    // becomes 0, which checks refuses. The exit car is cleared, as the old one may belong to
    // another road.
    this.changeFields({ inKilnCarId: road?.stateRKilnCarDTOList?.[0]?.kilnCarId ?? 0, outKilnCarId: 0 });
  }

  override checks({ inKilnCarId }: PushFields): Check[] {
    // Only the entry car is tested, since a push may bring no car out.
    return [[!inKilnCarId, '数据不全，不合法，入窑车号必选']];
  }

  override renderFields() {
    return (
      <>
        {this.renderRoads()}
        <ChipField label="入窑车号" options={this.carsOn('stateRKilnCarDTOList')} {...this.field('inKilnCarId')} />
        <ChipField label="出窑车号" options={this.carsOn('stateWKilnCarDTOList')} {...this.field('outKilnCarId')} />
      </>
    );
  }
}
