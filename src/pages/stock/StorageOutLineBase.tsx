import {
  ChipField,
  double2StringFormat,
  exact,
  isAbove0,
  isSame,
  LineEntryScreen,
  numberOf,
  showToast,
  TextField,
  type Check,
} from '../../common';
import { areaOptions, tellNoAreas } from './places';
import { piecesIn } from './quantities';
import { packageStyles, type InventoryDTO, type LocationAreaDTO, type StorageOutDetailDTO } from './records';

export interface LineEntry {
  brickTypeId: number | '';
  brickTypeName: string;
  packageAmount: string;
  piecesPerPackage: string;
  outAmount: number | string;
  locationAreaId: number;
  locationId: number | '';
  outWeight: string;
  packageStyle: string;
}

export interface LinePlaces {
  areas: LocationAreaDTO;
  /** What the locations of the chosen area have of the chosen model. */
  stock: InventoryDTO;
}

/** Stands for a model that no location of the area has. */
const nowhere = { locationId: 0, locationName: '库存', storageInAmount: 0, storageOutAmount: 0 };

type StockRow = Pick<InventoryDTO, 'locationId' | 'locationName' | 'storageInAmount' | 'storageOutAmount'>;

/** What a location still has of a model once the lines entered so far are taken. */
export function stockLeft(row: StockRow, brickTypeId: unknown, lines: readonly StorageOutDetailDTO[]) {
  const taken = lines
    .filter((line) => isSame(line.locationId, row.locationId) && isSame(line.brickTypeId, brickTypeId))
    .reduce((sum, line) => sum + (numberOf(line.outAmount) ?? 0), 0);
  return exact((row.storageInAmount ?? 0) - (row.storageOutAmount ?? 0) - taken);
}

/** Enters the lines of a dispatch, each against what its location still has; a screen says how the goods are chosen. */
export abstract class StorageOutLineBase<
  Entry extends LineEntry,
  Params extends { refresh?: (lines: StorageOutDetailDTO[]) => void },
  Options extends LinePlaces,
> extends LineEntryScreen<StorageOutDetailDTO, Entry, Params, Options> {
  /** What every new line begins with. */
  protected newLine(): LineEntry {
    return {
      brickTypeId: '',
      brickTypeName: '',
      packageAmount: '',
      piecesPerPackage: '',
      outAmount: '',
      locationAreaId: 0,
      locationId: '',
      outWeight: '',
      packageStyle: packageStyles[0].value,
    };
  }

  private change(change: Partial<LineEntry>) {
    this.changeFields(change as Partial<Entry>);
  }

  /** Binds an input to what every line holds. */
  private entry<Key extends keyof LineEntry>(key: Key) {
    const onChange = (value: LineEntry[Key]) => this.change({ [key]: value });
    return { value: this.state.fields[key] as LineEntry[Key], onChange };
  }

  /** Asks for the areas of the store, of which the first is chosen. */
  protected loadAreas(filters: object = {}) {
    const choose = ([first]: LocationAreaDTO[]) => {
      if (!first) return;
      const { locationAreaId } = first;
      this.change({ locationAreaId });
      // The goods may have been chosen before the areas came.
      if (this.state.fields.brickTypeId) this.loadStock({ locationAreaId });
    };
    this.loadOptions('areas', '/biz/storage/location/area/list', filters, { choose, whenEmpty: tellNoAreas });
  }

  /** The areas on offer. */
  protected areas(): LocationAreaDTO[] | undefined {
    return this.options.areas;
  }

  private places(): StockRow[] | undefined {
    const stock = this.areas() && this.options.stock;
    return stock && (stock.length ? stock : [nowhere]);
  }

  private leftAt(place: StockRow) {
    return stockLeft(place, this.state.fields.brickTypeId, this.lines);
  }

  override checks({ packageAmount, outAmount, locationAreaId, locationId, outWeight }: Entry): Check[] {
    const place = this.places()?.find((one) => one.locationId === locationId);
    const left = place ? this.leftAt(place) : 0;
    // A line once added stays, so that nothing else than quantities may come in.
    return [
      [!isAbove0(packageAmount), '请输入件数'],
      [!isAbove0(outAmount), '请输入数量'],
      [!locationAreaId, '请选择库区'],
      [!locationId, '请选择库位'],
      [!isAbove0(outWeight), '请输入重量'],
      [Number(outAmount) > left, `出库数量不能大于当前库位的库存数量[${left}]`],
    ];
  }

  override lineOf(entry: Entry): StorageOutDetailDTO {
    const { brickTypeId, brickTypeName, locationAreaId, outAmount, packageAmount, outWeight } = entry;
    const area = this.areas()!.find((one) => one.locationAreaId === locationAreaId)!;
    const { locationId, locationName } = this.places()!.find((one) => one.locationId === entry.locationId)!;
    const style = packageStyles.find(({ value }) => value === entry.packageStyle)!;
    return {
      brickTypeId: Number(brickTypeId),
      brickTypeName,
      locationId,
      locationName,
      locationAreaId,
      locationAreaName: area.locationAreaName,
      outAmount,
      packageAmount,
      outWeight,
      packageStyle: style.value,
      packageStyleName: style.label,
    };
  }

  protected loadStock = (change: Partial<LineEntry> = {}) => {
    const { brickTypeId, locationAreaId } = { ...this.state.fields, ...change };
    this.loadLimit('stock', '/biz/inventory/list', { pageSize: 10000, brickTypeId, locationAreaId });
  };

  /** A tap on the chosen area asks for its stock anew. */
  private pickArea = (locationAreaId: number) => {
    if (locationAreaId !== this.state.fields.locationAreaId) {
      this.change({ locationAreaId, locationId: '' });
      this.dropOptions('stock');
    }
    this.loadStock({ locationAreaId });
  };

  private changePackages = (packageAmount: string) => {
    const { piecesPerPackage } = this.state.fields;
    const outAmount = piecesPerPackage && { outAmount: piecesIn(packageAmount, piecesPerPackage) };
    this.change({ packageAmount, ...outAmount });
  };

  private changePerPackage = (piecesPerPackage: string) => {
    const { packageAmount } = this.state.fields;
    if (packageAmount) this.change({ outAmount: piecesIn(packageAmount, piecesPerPackage) });
    else showToast('请输入件数');
    this.change({ piecesPerPackage });
  };

  /** How many leave, and from where. */
  protected renderQuantity() {
    const locations = this.places()?.map((place) => ({
      value: place.locationId,
      label: `${place.locationName ?? ''} [${double2StringFormat(this.leftAt(place))}]`,
    }));
    return (
      <>
        <TextField label="件数" required numeric {...this.entry('packageAmount')} onChange={this.changePackages} />
        <TextField label="块/件" numeric {...this.entry('piecesPerPackage')} onChange={this.changePerPackage} />
        <TextField label="数量" required numeric {...this.entry('outAmount')} />
        <ChipField
          label="库区"
          required
          options={areaOptions(this.areas())}
          {...this.entry('locationAreaId')}
          onChange={this.pickArea}
        />
        <ChipField label="库位" required options={locations} {...this.entry('locationId')} />
        <TextField label="重量(吨)" required numeric {...this.entry('outWeight')} />
        <ChipField label="包装形式" required options={packageStyles} {...this.entry('packageStyle')} />
      </>
    );
  }
}
