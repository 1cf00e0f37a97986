import { Line, PagedListScreen } from '../../common';

/** One level of the product tree, whose rows lead down to the movements of a brick type. */
export abstract class InventoryChooserBase<Row extends object, Params = undefined> extends PagedListScreen<
  Row,
  Params
> {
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
