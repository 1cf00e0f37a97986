import { constants, RecordFormScreen, TextField } from '../../common';

/** A form whose record goes to an auditor first; the server names them. */
export abstract class ApplyFormBase<
  Fields extends object,
  Params,
  Options extends object = object,
> extends RecordFormScreen<Fields, Params, Options> {
  /** What tells the server who asks, and for what. */
  reviewerBody(): object {
    return { operaterId: constants.loginUser?.userId };
  }

  /** Whom every save names, whoever had the record so far. */
  protected reviewer?: { userId: number; userName: string };

  override loadChoices() {
    this.loadreviewer();
  }

  private loadreviewer() {
    const keep = (reviewer: ApplyFormBase<Fields, Params>['reviewer']) => {
      this.reviewer = reviewer;
    };
    this.lookUp('reviewer', `${this.path}/reviewer`, this.reviewerBody(), keep, () => keep(undefined));
  }

  protected renderReviewer() {
    const name = this.reviewer?.userName ?? '';
    return <TextField label="审核人" fixed placeholder="请输入审核人" value={name} />;
  }
}
