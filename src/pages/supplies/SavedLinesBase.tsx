import { Card, PagedListScreen } from '../../common';
import { Facts, type Fact } from './Facts';

/** The saved lines of one document, to be read only. */
export abstract class SavedLinesBase<Row extends object, Params> extends PagedListScreen<Row, Params> {
  /** What each line tells, in its order. */
  abstract facts: readonly Fact<Row>[];

  override renderRow(line: Row) {
    return (
      <Card>
        <Facts of={line} facts={this.facts} />
      </Card>
    );
  }
}
