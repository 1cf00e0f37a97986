import { ChipField, RecordFormScreen, type FormParams } from '../../common';
import { defaultWorkshop } from '../organisation/workshops';
import { carOptions } from './carOptions';
import type { WorkshopContentDTO } from './records';

export interface RoadOptions {
  workshops: WorkshopContentDTO;
}

/** Records what happens to the cars of one kiln road. */
export abstract class KilnRoadAddBase<
  Fields extends object,
  Options extends RoadOptions = RoadOptions,
> extends RecordFormScreen<Fields, FormParams<never>, Options> {
  /** Which cars the workshops carry. */
  abstract carFilters: object;
  /** Chooses among the cars of the road on show: the plant's only one, the first of several, or one that was tapped. */
  abstract chooseCars(workshop: WorkshopContentDTO | undefined, road: 'only' | 'first' | 'tapped'): void;

  private productionLineId: number | null = null;

  protected loadRoads(then?: () => void) {
    const asked = { pageSize: 200, ...this.carFilters };
    const choose = (workshops: WorkshopContentDTO[]) => {
      const own = defaultWorkshop(workshops);
      const roads = this.roads(workshops);
      const first = roads.find((road) => road.productionLineId === own) ?? roads[0];
      this.productionLineId = first?.productionLineId ?? null;
      this.chooseCars(this.road(workshops), workshops.length === 1 ? 'only' : 'first');
      then?.();
    };
    this.loadOptions('workshops', '/biz/production/line/list', asked, { choose });
  }

  /** A plant's only workshop is its only road, whatever it is called. */
  private roads(workshops: WorkshopContentDTO[] = []) {
    return workshops.length === 1 ? workshops : workshops.filter(({ kilnRoadName }) => kilnRoadName);
  }

  /** The road whose cars are on show. */
  protected road(workshops = this.options.workshops) {
    return workshops?.find(({ productionLineId }) => productionLineId === this.productionLineId);
  }

  /** The cars of one state on that road, once they are loaded. */
  protected carsOn(state: 'kilnCarDTOList' | 'stateRKilnCarDTOList' | 'stateWKilnCarDTOList') {
    return this.options.workshops && carOptions(this.road()?.[state] ?? []);
  }

  private pickRoad = (productionLineId: number) => {
    this.productionLineId = productionLineId;
    this.chooseCars(this.road(), 'tapped');
  };

  protected renderRoads(required = false) {
    const { workshops } = this.options;
    if (workshops?.length === 1) return null;
    const options = workshops && this.roads(workshops);
    return (
      <ChipField
        label="窑道名称"
        required={required}
        options={options?.map((road) => ({ value: road.productionLineId, label: road.kilnRoadName! }))}
        value={this.productionLineId}
        onChange={this.pickRoad}
      />
    );
  }
}
