import {
  ChipField,
  double2StringFormat,
  exact,
  getFailToastOpts,
  isEmpty,
  Line,
  LineEntryScreen,
  numberOf,
  SearchField,
  showToast,
  TextField,
  type BrickTypeDTO,
  type Check,
  type Routes,
} from '../../common';
import type { BrickClassDTO, BrickSeriesDTO } from '../masterdata/records';
import { DispatchLine } from './DispatchLine';
import { areaOptions, tellNoAreas } from './places';
import { piecesIn } from './quantities';
import { packageStyles, type InventoryDTO, type LocationAreaDTO, type StorageOutDetailDTO } from './records';

interface DispatchEntry {
  brickClassId: number | '';
  brickClassName: string;
  seriesId: number | '';
  seriesName: string;
  brickTypeId: number | '';
  brickTypeName: string;
  packageAmount: string;
  piecesPerPackage: string;
  outAmount: number | string;
  locationAreaId: number;
  locationId: number;
  outWeight: string;
  packageStyle: string;
}

interface Options {
  areas: LocationAreaDTO;
  classes: BrickClassDTO;
  series: BrickSeriesDTO;
  types: BrickTypeDTO;
  /** What the locations of the chosen area have of the chosen model. */
  stock: InventoryDTO;
}

const noSeries = { seriesId: '', seriesName: '' } as const;
const noType = { brickTypeId: '', brickTypeName: '', locationId: 0 } as const;

/** Stands for a model that no location of the area has. */
const nowhere = { locationId: 0, locationName: '库存', storageInAmount: 0, storageOutAmount: 0 };

type StockRow = Pick<InventoryDTO, 'locationId' | 'locationName' | 'storageInAmount' | 'storageOutAmount'>;

/** What a location still has of a model once the lines entered so far are taken. */
export function stockLeft(row: StockRow, brickTypeId: unknown, lines: readonly StorageOutDetailDTO[]) {
  const taken = lines
    .filter((line) => line.locationId === row.locationId && line.brickTypeId === brickTypeId)
    .reduce((sum, line) => sum + (numberOf(line.outAmount) ?? 0), 0);
  return exact((row.storageInAmount ?? 0) - (row.storageOutAmount ?? 0) - taken);
}

/** Enters the lines of a dispatch, each against what its location still has. */
export class StorageOutAddSelDetail extends LineEntryScreen<
  StorageOutDetailDTO,
  DispatchEntry,
  Routes['StorageOutAddSelDetail'],
  Options
> {
  override noun = '新增出库产品';
  override formRoute = 'StorageOutAdd' as const;
  override linesKey = 'spStorageOutDetailDTOList' as const;

  private keyword = '';

  override loadChoices() {
    this.loadOptions('areas', '/biz/storage/location/area/list', {}, (areas) => {
      tellNoAreas(areas);
      if (areas.length) this.changeFields({ locationAreaId: areas[0].locationAreaId });
    });
    this.loadOptions('classes', '/biz/brick/class/list', { pageSize: 10000 });
  }

  private loadSeries = (brickClassId: number) =>
    this.loadOptions('series', '/biz/brick/class/series/list', { brickClassId });

  private loadTypes = (seriesId: number) => this.loadOptions('types', '/biz/brick/series/type/list', { seriesId });

  private loadStock = (change: Partial<DispatchEntry> = {}) => {
    const { brickTypeId, locationAreaId } = { ...this.state.fields, ...change };
    this.loadOptions('stock', '/biz/inventory/list', { pageSize: 10000, brickTypeId, locationAreaId });
  };

  private places(): StockRow[] | undefined {
    const { stock } = this.options;
    return stock && (stock.length ? stock : [nowhere]);
  }

  private leftAt(place: StockRow) {
    return stockLeft(place, this.state.fields.brickTypeId, this.lines);
  }

  override initialRecord(): DispatchEntry {
    return {
      brickClassId: '',
      brickClassName: '',
      ...noSeries,
      ...noType,
      packageAmount: '',
      piecesPerPackage: '',
      outAmount: '',
      locationAreaId: 0,
      outWeight: '',
      packageStyle: packageStyles[0].value,
    };
  }

  override nextEntry() {
    this.dropOptions('series', 'types', 'stock');
    return { ...this.initialRecord(), locationAreaId: this.options.areas![0].locationAreaId };
  }

  override checks(entry: DispatchEntry): Check[] {
    const place = this.places()?.find(({ locationId }) => locationId === entry.locationId);
    const left = place ? this.leftAt(place) : 0;
    const amount = numberOf(entry.outAmount) ?? 0;
    return [
      [!entry.brickTypeId, '请选择产品'],
      [!numberOf(entry.packageAmount), '请输入件数'],
      // A line once added stays, so that nothing else than a quantity may come in.
      [amount <= 0, '请输入数量'],
      [!entry.locationAreaId, '请选择库区'],
      [!entry.locationId, '请选择库位'],
      [!numberOf(entry.outWeight), '请输入重量'],
      [amount > left, `出库数量不能大于当前库位的库存数量[${left}]`],
    ];
  }

  override lineOf(entry: DispatchEntry): StorageOutDetailDTO {
    const { brickTypeId, brickTypeName, locationId, locationAreaId, outAmount, packageAmount, outWeight } = entry;
    const area = this.options.areas!.find((one) => one.locationAreaId === locationAreaId)!;
    const place = this.places()!.find((one) => one.locationId === locationId)!;
    const style = packageStyles.find(({ value }) => value === entry.packageStyle)!;
    return {
      brickTypeId: Number(brickTypeId),
      brickTypeName,
      locationId,
      locationName: place.locationName,
      locationAreaId,
      locationAreaName: area.locationAreaName,
      outAmount,
      packageAmount,
      outWeight,
      packageStyle: style.value,
      packageStyleName: style.label,
    };
  }

  private pickClass = ({ brickClassId, brickClassName }: BrickClassDTO) => {
    if (brickClassId === this.state.fields.brickClassId) return;
    this.changeFields({ brickClassId, brickClassName, ...noSeries, ...noType });
    this.dropOptions('series', 'types', 'stock');
    this.loadSeries(brickClassId);
  };

  private pickSeries = ({ seriesId, seriesName }: BrickSeriesDTO) => {
    if (seriesId === this.state.fields.seriesId) return;
    this.changeFields({ seriesId, seriesName, ...noType });
    this.dropOptions('types', 'stock');
    this.loadTypes(seriesId);
  };

  private pickType = ({ brickTypeId, brickTypeName }: BrickTypeDTO) => {
    if (brickTypeId === this.state.fields.brickTypeId) return;
    this.changeFields({ brickTypeId, brickTypeName, locationId: 0 });
    this.dropOptions('stock');
  };

  /** A tap on the chosen area asks for its stock anew. */
  private pickArea = (locationAreaId: number) => {
    if (locationAreaId !== this.state.fields.locationAreaId) {
      this.changeFields({ locationAreaId, locationId: 0 });
      this.dropOptions('stock');
    }
    this.loadStock({ locationAreaId });
  };

  private changePackages = (packageAmount: string) => {
    const { piecesPerPackage } = this.state.fields;
    const outAmount = piecesPerPackage && { outAmount: piecesIn(packageAmount, piecesPerPackage) };
    this.changeFields({ packageAmount, ...outAmount });
  };

  private changePerPackage = (piecesPerPackage: string) => {
    const { packageAmount } = this.state.fields;
    if (packageAmount) this.changeFields({ outAmount: piecesIn(packageAmount, piecesPerPackage) });
    else showToast('请输入件数');
    this.changeFields({ piecesPerPackage });
  };

  /** The three pickers share their search word, and each stays narrowed by its own search. */
  private search = {
    keeps: 'list' as const,
    onType: (keyword: string) => {
      this.keyword = keyword;
      this.forceUpdate();
    },
  };

  private needs(id: unknown, text: string) {
    return (open: () => void) => (isEmpty(id) ? showToast(getFailToastOpts(text)) : open());
  }

  override renderLine(line: StorageOutDetailDTO) {
    return (
      <DispatchLine line={line}>
        <Line label="重量" value={line.outWeight} unit="吨" />
      </DispatchLine>
    );
  }

  override renderFields() {
    const { areas, classes, series, types } = this.options;
    const { brickClassId, seriesId } = this.state.fields;
    const search = { ...this.search, keyword: this.keyword };
    const locations = this.places()?.map((place) => ({
      value: place.locationId,
      label: `${place.locationName ?? ''} [${double2StringFormat(this.leftAt(place))}]`,
    }));
    return (
      <>
        <SearchField
          label="产品分类"
          required
          placeholder="选择分类"
          rows={classes}
          noun="产品分类"
          {...search}
          {...this.picked('brickClassId', 'brickClassName')}
          onPick={this.pickClass}
        />
        <SearchField
          label="产品名称"
          required
          placeholder="选择产品"
          rows={series}
          noun="产品"
          beforeOpen={this.needs(brickClassId, '请选择产品分类')}
          {...search}
          {...this.picked('seriesId', 'seriesName')}
          onPick={this.pickSeries}
        />
        <SearchField
          label="产品型号"
          required
          placeholder="选择型号"
          rows={types}
          noun="型号"
          beforeOpen={this.needs(seriesId, '请选择产品名称')}
          {...search}
          {...this.picked('brickTypeId', 'brickTypeName')}
          onPick={this.pickType}
          onCancel={() => this.state.fields.brickTypeId && !this.options.stock && this.loadStock()}
          onConfirm={(close) => {
            this.loadStock();
            close();
          }}
        />
        <TextField label="件数" required numeric {...this.field('packageAmount')} onChange={this.changePackages} />
        <TextField label="块/件" numeric {...this.field('piecesPerPackage')} onChange={this.changePerPackage} />
        <TextField label="数量" required numeric {...this.field('outAmount')} />
        <ChipField
          label="库区"
          required
          options={areaOptions(areas)}
          {...this.field('locationAreaId')}
          onChange={this.pickArea}
        />
        <ChipField label="库位" required options={locations} {...this.field('locationId')} />
        <TextField label="重量(吨)" required numeric {...this.field('outWeight')} />
        <ChipField label="包装形式" required options={packageStyles} {...this.field('packageStyle')} />
      </>
    );
  }
}
