import { Line, PagedListScreen } from '../../common';

/** What a store can hold, such as a level of the product tree: its rows lead down to the movements of one article. */
export abstract class InventoryChooserBase<
  Row extends object,
  Params = undefined,
  Options extends object = object,
> extends PagedListScreen<Row, Params, object, Options> {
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
