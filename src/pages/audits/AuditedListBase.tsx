/*
 * Common ground of the lists that mix a user's own submissions with items copied to them. Whether
 * a row is the user's own decides its buttons: own rows can be changed while the audit has not
 * moved on, copied ones carry a badge and a toggle between read and unread. Subclasses name the
 * keys to compare and the history screen to open.
 */
import { Badge, constants, PagedListScreen, RowButton } from '../../common';
import type { HistoryRoute } from './AuditHistoryBase';
import type { AuditCcRecordDTO, Copied } from './records';

const unreadIcon = require('../../assets/icon/iconfont/unread.png');
const readIcon = require('../../assets/icon/iconfont/read.png');

/** What the user submitted, and what was copied to them. */
export abstract class AuditedListBase<
  Row extends Copied,
  Params = unknown,
  Filters extends object = object,
> extends PagedListScreen<Row, Params, Filters> {
  /** The keys of the submitter's name and of the state's. */
  abstract submitterKey: keyof Row & string;
  abstract stateKey: keyof Row & string;
  /** For histories of several types. */
  auditTypeCode?: string;
  abstract historyRoute: HistoryRoute;

  /**
   * The value under submitterKey must be a user name, because it is matched against the name of
   * the logged-in user and not the id.
   */
  protected isOwn(row: Row) {
    return row[this.submitterKey] === constants.loginUser?.userName;
  }

  protected copyBadge(row: Row) {
    return !this.isOwn(row) && <Badge text="抄送" />;
  }

  private showHistory(row: Row) {
    const { auditTypeCode, callBackFunction: refresh } = this;
    // Without a type code this is undefined, and spreading it adds no key to the route parameters.
    const type = auditTypeCode && { auditTypeCode };
    this.open(this.historyRoute, { auditItemId: row[this.idKey] as number, ...type, refresh });
  }

  /**
   * Asks for the opposite state: "0AA" becomes "0AB", and anything else, a missing state included,
   * becomes "0AA". The message afterwards follows the state in the server's reply, not the one
   * asked for.
   */
  private mark(row: Row) {
    const { ccRecordId, ccRecordState } = row;
    const asked = { recordId: ccRecordId, ccRecordState: ccRecordState === '0AA' ? '0AB' : '0AA' };
    const toldBy = (copy: AuditCcRecordDTO) => (copy.ccRecordState === '0AA' ? '成功标为未读' : '成功标为已读');
    this.postChange<AuditCcRecordDTO>(row, '/biz/audit/cc/record/modify', asked, (reply) =>
      this.finishChange(reply, toldBy),
    );
  }

  /**
   * The label tells the present state, not what a tap will do: a row showing 未读 is marked as read
   * when tapped.
   */
  private readToggle(row: Row) {
    const mark = () => this.mark(row);
    if (row.ccRecordState === '0AA') return <RowButton text="未读" look="edit" icon={unreadIcon} onPress={mark} />;
    return <RowButton text="已读" look="breakdown" icon={readIcon} onPress={mark} />;
  }

  /** An item can be changed until its first auditor has answered. */
  auditButtons(row: Row) {
    // Compared with the state's display text, so this literal has to match the server's wording
    // exactly.
    const isOpen = row[this.stateKey] === '发起审核';
    return (
      <>
        <RowButton text="详情" look="detail" onPress={() => this.showHistory(row)} />
        {this.isOwn(row) ? isOpen && this.rowButtons(row) : this.readToggle(row)}
      </>
    );
  }
}
