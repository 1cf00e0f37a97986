import { PagedListScreen } from '../../common';

/** A list whose rows are switched to and fro. */
export abstract class SwitchListBase<Row extends object, Filters extends object> extends PagedListScreen<
  Row,
  undefined,
  Filters
> {
  /** Tells what the row has become by the answer. A refusal leaves it as it was, without a word. */
  protected switchRow<Answer>(row: Row, path: string, body: object, toldBy: (answer: Answer) => string) {
    this.postChange<Answer>(row, path, body, (reply) => {
      if (reply.code === 401) this.showFailure(reply);
      else if (reply.code === 200 && reply.data) this.finishChange(reply, toldBy(reply.data));
    });
  }
}
