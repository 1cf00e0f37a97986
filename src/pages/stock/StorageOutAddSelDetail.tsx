/*
 * Screen that enters dispatch lines from the own store. The user narrows down from class to series
 * to type, and each pick clears everything below it and loads the next list. Once the type picker
 * closes, the stock of that type in the chosen area is loaded, which gives the locations and the
 * amounts that can still leave. The base class handles quantities, areas and the check against the
 * stock.
 */
import { getFailToastOpts, isEmpty, Line, SearchField, showToast, type Check, type Routes } from '../../common';
import type { BrickClassDTO, BrickSeriesDTO, BrickTypeDTO } from '../masterdata/records';
import { DispatchLine } from './DispatchLine';
import type { StorageOutDetailDTO } from './records';
import { StorageOutLineBase, type LineEntry, type LinePlaces } from './StorageOutLineBase';

interface DispatchEntry extends LineEntry {
  brickClassId: number | '';
  brickClassName: string;
  seriesId: number | '';
  seriesName: string;
}

interface Options extends LinePlaces {
  classes: BrickClassDTO;
  series: BrickSeriesDTO;
  types: BrickTypeDTO;
}

const noSeries = { seriesId: '', seriesName: '' } as const;
/**
 * The location belongs here as well, since it was chosen from the stock of the former type.
 */
const noType = { brickTypeId: '', brickTypeName: '', locationId: '' } as const;

/** Enters the lines of a dispatch from the own store. */
export class StorageOutAddSelDetail extends StorageOutLineBase<
  DispatchEntry,
  Routes['StorageOutAddSelDetail'],
  Options
> {
  override title = '新增出库产品';
  override formRoute = 'StorageOutAdd' as const;
  override linesKey = 'spStorageOutDetailDTOList' as const;

  /**
   * The word typed last in any of the three pickers. It is not part of a line and so stays out of
   * the fields.
   */
  private keyword = '';

  /**
   * Only areas and classes are loaded at the start; series and types need an id from the pick
   * before them.
   */
  override loadChoices() {
    this.loadAreas();
    this.loadOptions('classes', '/biz/brick/class/list', { pageSize: 10000 });
  }

  override initialRecord(): DispatchEntry {
    return { ...this.newLine(), brickClassId: '', brickClassName: '', ...noSeries };
  }

  /**
   * Starts the next line from scratch, including the class. The loaded classes and areas are kept,
   * and the first area is chosen again because its callback runs only on loading. This needs a
   * list of areas that has arrived and is not empty.
   */
  override nextEntry() {
    this.dropOptions('series', 'types', 'stock');
    return { ...this.initialRecord(), locationAreaId: this.options.areas![0].locationAreaId };
  }

  /**
   * The missing type is named before any complaint about quantity or place.
   */
  override checks(entry: DispatchEntry): Check[] {
    return [[!entry.brickTypeId, '请选择产品'], ...super.checks(entry)];
  }

  private loadSeries = (brickClassId: number) =>
    this.loadOptions('series', '/biz/brick/class/series/list', { brickClassId });

  private loadTypes = (seriesId: number) => this.loadOptions('types', '/biz/brick/series/type/list', { seriesId });

  /**
   * Picking the same class again changes nothing, so series and type stay. A new class clears
   * both, along with the location, and drops their lists before the new series are asked for.
   */
  private pickClass = ({ brickClassId, brickClassName }: BrickClassDTO) => {
    if (brickClassId === this.state.fields.brickClassId) return;
    this.changeFields({ brickClassId, brickClassName, ...noSeries, ...noType });
    this.dropOptions('series', 'types', 'stock');
    this.loadSeries(brickClassId);
  };

  /**
   * Works like pickClass one level down: the class stays, while type, location and stock go.
   */
  private pickSeries = ({ seriesId, seriesName }: BrickSeriesDTO) => {
    if (seriesId === this.state.fields.seriesId) return;
    this.changeFields({ seriesId, seriesName, ...noType });
    this.dropOptions('types', 'stock');
    this.loadTypes(seriesId);
  };

  /**
   * Drops the old stock but does not load the new one. That waits until the picker closes, so
   * trying several types does not ask for the stock each time.
   */
  private pickType = ({ brickTypeId, brickTypeName }: BrickTypeDTO) => {
    if (brickTypeId === this.state.fields.brickTypeId) return;
    this.changeFields({ brickTypeId, brickTypeName, locationId: '' });
    this.dropOptions('stock');
  };

  /** The three pickers share their search word, and each stays narrowed by its own search. */
  private search = {
    keeps: 'list' as const,
    onType: (keyword: string) => {
      this.keyword = keyword;
      // The word is a plain member, so changing it would not redraw the screen by itself.
      this.forceUpdate();
    },
  };

  /**
   * Builds a guard for a picker: with the earlier choice missing it shows the text as a toast and
   * never calls open.
   */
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
    const { classes, series, types } = this.options;
    const { brickClassId, seriesId } = this.state.fields;
    // Put together on every render, so that the pickers get the current word and not the one from
    // when the screen was created.
    const search = { ...this.search, keyword: this.keyword };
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
            // Reads the type from the fields, so the pick has to be stored by then. Cancelling
            // loads too, but only if a type is chosen and its stock is missing, as after a pick
            // that was not confirmed.
            this.loadStock();
            close();
          }}
        />
        {this.renderQuantity()}
      </>
    );
  }
}
