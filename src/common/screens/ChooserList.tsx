import { Line } from '../pieces/Card';
import { PagedListScreen } from './PagedListScreen';

/** One level of choices, whose rows lead on to what there is of each. */
export abstract class ChooserList<
  Row extends object,
  Params = undefined,
  Filters extends object = object,
  Options extends object = object,
> extends PagedListScreen<Row, Params, Filters, Options> {
  /** What the rows call their record's name, which stands under `nameKey`. */
  abstract label: string;
  abstract nameKey: keyof Row & string;
  /** Gives false where the tap leads nowhere yet. */
  abstract openNext(row: Row): void | false;

  override renderRow(row: Row, index: number) {
    const lines = (
      <>
        <Line label="编号" value={index + 1} />
        <Line label={this.label} value={row[this.nameKey] as string | null} />
      </>
    );
    return this.browseRow(row, lines, () => this.openNext(row));
  }
}
