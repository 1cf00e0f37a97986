/*
 * Narrows the stock list in two steps, first by area, then by location. A floating button opens a
 * panel of chips; a tap there changes the filter, and confirming asks for the rows. Confirming an
 * area also replaces the location choices, since these belong to one area. While a panel is open
 * it takes the place of the filters and the floating buttons are hidden.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Chips,
  Choices,
  CommonStyles,
  explainNoOptions,
  FloatingButton,
  FormButtons,
  PagedListScreen,
  showToast,
  type Option,
} from '../../common';
import { areaOptions, locationOptions, tellNoAreas } from './places';
import type { InventoryDTO, LocationAreaDTO, StorageLocationDTO } from './records';
import { StockCard } from './StockCard';

interface Filters {
  locationAreaId: number | null;
  locationId: number | null;
}

interface Options {
  areas: LocationAreaDTO;
  /** Those of the area confirmed last. */
  locations: StorageLocationDTO;
}

/** What each location has, area by area and location by location, for taking stock. */
export class InventoryLocationQuery extends PagedListScreen<InventoryDTO, undefined, Filters, Options> {
  override title = '清点库存';
  override idKey = 'inventoryId' as const;
  override path = '/biz/inventory';
  override pageSize = 6;
  override onPull = { resets: ['locationAreaId', 'locationId'], asks: ['locationId'] } as const;

  /**
   * The filter whose panel is open, or undefined when none is. It lives outside the state, so it
   * must be set through `show`, which forces the redraw.
   */
  private panel?: keyof Filters;

  override initialFilters(): Filters {
    return { locationAreaId: null, locationId: null };
  }

  override loadChoices() {
    this.loadOptions('areas', '/biz/storage/location/area/list', {}, { whenEmpty: tellNoAreas });
  }

  /**
   * An open location panel is closed first when `asksByPull()` holds; an open area panel stays
   * open.
   */
  override _loadFreshData() {
    if (this.panel === 'locationId' && this.asksByPull()) this.show(undefined);
    super._loadFreshData();
  }

  private show(panel: keyof Filters | undefined) {
    this.panel = panel;
    this.forceUpdate();
  }

  /**
   * Opens a panel only if there is something to choose. Otherwise `!!rows` tells a list that came
   * back empty (`[]` gives true) from one that isn't there yet (undefined gives false), so that
   * the "add one first" message can be kept for the former.
   */
  private openPanel(panel: keyof Filters, rows: object[] | undefined, noRows: string) {
    if (rows?.length) this.show(panel);
    else explainNoOptions(Object.values(this.loads), !!rows, () => showToast(noRows));
  }

  private openAreas = () => this.openPanel('locationAreaId', this.options.areas, '请先添加库区');

  private openLocations = () => {
    if (this.state.filters.locationAreaId) this.openPanel('locationId', this.options.locations, '请先添加库位');
    else showToast('请先选择库区');
  };

  /**
   * The old location must go along with the area it was in. Going from area 3 with location 12 to
   * area 4 sets `locationId` to null, drops the choices of area 3 and loads those of area 4. The
   * large page size is there because the chips are drawn from this single request.
   */
  private confirmArea = () => {
    this.show(undefined);
    this.applyFilters({ locationId: null });
    const { locationAreaId } = this.state.filters;
    this.dropOptions('locations');
    this.loadOptions('locations', '/biz/storage/location/list', { pageSize: 10000, locationAreaId });
  };

  private confirmLocation = () => {
    this.show(undefined);
    this.searchByKeyWord();
  };

  /** A tap on a chip counts at once, the rows follow with 确定. */
  private renderPanel(key: keyof Filters, options: Option<number>[] | undefined, confirm: () => void): ReactNode {
    // Cancelling clears the filter to null; it doesn't bring back the value from before the panel
    // was opened.
    const cancel = () => {
      this.changeFilters({ [key]: null });
      this.show(undefined);
    };
    return (
      <View style={CommonStyles.rowSplitViewStyle}>
        <Choices>
          <Chips
            options={options}
            value={this.state.filters[key]}
            onChange={(id) => this.changeFilters({ [key]: id })}
          />
        </Choices>
        <FormButtons onCancel={cancel} saveText="确定" onSave={confirm} />
      </View>
    );
  }

  override renderFilters() {
    const { areas, locations } = this.options;
    if (this.panel === 'locationAreaId') return this.renderPanel(this.panel, areaOptions(areas), this.confirmArea);
    // Only the location panel is left at this point; with no panel open the result is undefined
    // and nothing is drawn.
    return this.panel && this.renderPanel(this.panel, locationOptions(locations), this.confirmLocation);
  }

  override renderFloating() {
    // An area that isn't confirmed yet would stand beside the locations of another.
    if (this.panel) return null;
    const { locationAreaId, locationId } = this.state.filters;
    const { areas, locations } = this.options;
    // The filters hold ids only, so the names for the buttons are looked up among the loaded
    // choices. Without a match the button shows its general label.
    const area = areas?.find((one) => one.locationAreaId === locationAreaId);
    const location = locations?.find((one) => one.locationId === locationId);
    return (
      <>
        <FloatingButton text={area?.locationAreaName ?? '库区'} onPress={this.openAreas} />
        <FloatingButton text={location?.locationName ?? '库位'} onPress={this.openLocations} />
        {this.exportButton('inventory_location')}
      </>
    );
  }

  override renderRow(row: InventoryDTO) {
    return <StockCard row={row} />;
  }
}
