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

  /**
   * The key under which a record names the auditor whose answer it waits for; a form without it names whom the server
   * would ask now.
   */
  auditorKey?: string;

  protected reviewer?: { userId: number; userName: string };
  /** Who has the record on the form, whatever way new ones go since. */
  private auditor?: string | null;

  override loadChoices() {
    this.loadreviewer();
  }

  private loadreviewer() {
    const keep = (reviewer: ApplyFormBase<Fields, Params>['reviewer']) => {
      this.reviewer = reviewer;
    };
    this.lookUp('reviewer', `${this.path}/reviewer`, this.reviewerBody(), keep, () => keep(undefined));
  }

  override fieldsOf(record: object) {
    this.auditor = this.auditorKey && (record as { [key: string]: string | null })[this.auditorKey];
    return super.fieldsOf(record);
  }

  protected renderReviewer() {
    const name = this.auditor ?? this.reviewer?.userName ?? '';
    return <TextField label="审核人" editable={false} placeholder="请输入审核人" value={name} />;
  }
}
