import { RecordFormScreen, TextField, type Check } from '../../common';

interface CommentFields {
  content: string;
}

/** Comments on a record, or answers a comment. */
export abstract class ThreadFormBase extends RecordFormScreen<CommentFields, { [key: string]: unknown }> {
  /** The keys of the record and of the comment that is answered. */
  abstract recordIdKey: string;
  abstract answeredIdKey: string;
  abstract contentKey: string;
  /** What else a save tells. */
  type: object = {};

  override initialRecord(): CommentFields {
    return { content: '' };
  }

  override checks({ content }: CommentFields): Check[] {
    return [[!content, '请输入留言内容']];
  }

  override saveBody({ content }: CommentFields) {
    const { [this.recordIdKey]: recordId = '', [this.answeredIdKey]: answeredId = '' } = this.params;
    return {
      [this.contentKey]: content,
      [this.recordIdKey]: recordId,
      [this.answeredIdKey]: answeredId,
      ...this.type,
    };
  }

  override renderFields() {
    return <TextField label="留言内容" required multiline style={{ height: 200 }} {...this.field('content')} />;
  }
}
