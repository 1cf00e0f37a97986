import { Card, Line, PagedListScreen } from '../../common';

/** A label and the key of its value; the last text stands for an empty one, or 0, where it isn't 无. */
export type LineFact<Row> = readonly [label: string, key: keyof Row & string, empty?: string];

/** The saved lines of one document, to be read only. */
export abstract class SavedLinesBase<Row extends object, Params> extends PagedListScreen<Row, Params> {
  /** What each line tells, in its order. */
  abstract facts: readonly LineFact<Row>[];

  override renderRow(line: Row) {
    return (
      <Card>
        {this.facts.map(([label, key, empty]) => (
          <Line key={key} label={label} value={(line[key] as string | number) || null} empty={empty} />
        ))}
      </Card>
    );
  }
}
