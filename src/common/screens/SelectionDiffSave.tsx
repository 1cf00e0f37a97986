import type { ReactNode } from 'react';
import { IconButton } from '../pieces/IconButton';
import { tellTap } from '../pieces/confirm';
import { explainMissing, type OptionLoad } from '../pieces/optionLoads';
import { PagedListScreen } from './PagedListScreen';
import type { Reply } from './PagedRows';

/**
 * Chooses several records for one owner. A save sends the ids chosen and those held before, and the server works out
 * what came and went. A screen says its list, the rows' mark and where it saves.
 */
export abstract class SelectionDiffSave<
  Row extends object,
  Params = unknown,
  Filters extends object = object,
> extends PagedListScreen<Row, Params, Filters, { held: Row }> {
  /** The key whose "Y" tells that the owner holds a row. */
  abstract flag: keyof Row & string;
  abstract nameKey: keyof Row & string;
  abstract savePath: string;
  /** The body's keys for the ids chosen and for those held before. */
  abstract idLists: readonly [chosen: string, before: string];

  // By their ids. A row's own ids may be those of other rows too, such as a tile's section.
  private chosen = new Map<string, Row>();
  private before = new Map<string, Row>();

  /** The ids that come and go with a row. */
  idsOf(row: Row): unknown[] {
    return [row[this.idKey]];
  }

  /** The owner's id in the body of a save. */
  owner(): object {
    const key = this.parentKey!;
    return { [key]: this.params[key] ?? '' };
  }

  /** Whether a save would hold the row: what a list says of it is as old as its reply. */
  isChosen(row: Row) {
    return this.chosen.has(String(row[this.idKey]));
  }

  /** Takes in what the owner held before; a row known already keeps what taps made of it. */
  protected takeHeld(rows: Row[]) {
    for (const row of rows) {
      const id = String(row[this.idKey]);
      if (row[this.flag] !== 'Y' || this.before.has(id) || this.chosen.has(id)) continue;
      this.before.set(id, row);
      this.chosen.set(id, row);
    }
  }

  protected override accept(reply: Reply<Row>, earlier: Row[]) {
    this.takeHeld(this.pageOf(reply.data)?.dataList ?? []);
    super.accept(reply, earlier);
  }

  /**
   * Whether what the owner held before is still on its way, which it then tells: nothing can come or go without it.
   * Where the list of all that failed to load, the marks of the rows on show are enough.
   */
  private mustWait() {
    const state = this.state.failedPage === 1 ? 'failed' : 'waiting';
    const rows: OptionLoad = { state, again: () => this.loadList(), isNeeded: this.isWaiting() };
    const others = Object.values(this.loads).filter((load) => load.state === 'waiting');
    return explainMissing([rows, ...others], false);
  }

  toggle(row: Row) {
    if (this.mustWait()) return;
    const id = String(row[this.idKey]);
    if (!this.chosen.delete(id)) this.chosen.set(id, row);
    tellTap(row[this.nameKey]);
    this.forceUpdate();
  }

  save = () => {
    if (this.mustWait()) return;
    const [chosen, before] = this.idLists;
    const idsIn = (rows: Map<string, Row>) => [...rows.values()].flatMap((row) => this.idsOf(row));
    const body = { ...this.owner(), [chosen]: idsIn(this.chosen), [before]: idsIn(this.before) };
    this.postSave(this.savePath, body, (reply) => this.finishSave(reply));
  };

  override renderRightItem(): ReactNode {
    const icon = require('../../assets/icon/iconfont/save.png');
    return <IconButton name="保存" icon={icon} isBusy={this.isSaving} onPress={this.save} />;
  }
}
