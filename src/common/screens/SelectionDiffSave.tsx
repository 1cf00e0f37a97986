import type { ReactNode } from 'react';
import { IconButton } from '../pieces/IconButton';
import { showToast } from '../pieces/overlay';
import { PagedListScreen, type Reply } from './PagedListScreen';
import { arrayItemIndexOf, arrayRemoveItem, copyArr } from '../text';

/**
 * Chooses several records for one owner. A save sends the ids chosen and those held before, and the server works out
 * what came and went. A screen says its list, the rows' mark and where it saves.
 */
export abstract class SelectionDiffSave<
  Row extends object,
  Params = unknown,
  Filters extends object = object,
> extends PagedListScreen<Row, Params, Filters> {
  /** The key whose "Y" tells that the owner holds a row. */
  abstract flag: keyof Row & string;
  abstract nameKey: keyof Row & string;
  abstract savePath: string;
  /** The body's keys for the ids chosen and for those held before. */
  abstract idLists: readonly [chosen: string, before: string];

  private chosen: unknown[] = [];
  private before: unknown[] = [];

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
    return arrayItemIndexOf(this.chosen, row[this.idKey]) >= 0;
  }

  /** Takes in what the owner held before; a row known already keeps what taps made of it. */
  protected takeHeld(rows: Row[]) {
    const known = copyArr(this.before);
    const news = rows.filter((row) => {
      const id = row[this.idKey];
      return row[this.flag] === 'Y' && arrayItemIndexOf(known, id) < 0 && arrayItemIndexOf(this.chosen, id) < 0;
    });
    const ids = news.flatMap((row) => this.idsOf(row));
    this.before.push(...ids);
    this.chosen.push(...ids);
  }

  protected override accept(reply: Reply<Row>, earlier: Row[]) {
    this.takeHeld(this.pageOf(reply.data)?.dataList ?? []);
    super.accept(reply, earlier);
  }

  toggle(row: Row) {
    const ids = this.idsOf(row);
    if (this.isChosen(row)) for (const id of ids) arrayRemoveItem(this.chosen, id);
    else this.chosen.push(...ids);
    showToast(`点击了${row[this.nameKey]}`);
    this.forceUpdate();
  }

  save = () => {
    const [chosen, before] = this.idLists;
    const body = { ...this.owner(), [chosen]: this.chosen, [before]: this.before };
    this.postSave(this.savePath, body, (reply) => this.finishSave(reply));
  };

  override renderRightItem(): ReactNode {
    const icon = require('../../assets/icon/iconfont/save.png');
    return <IconButton name="保存" icon={icon} isBusy={this.isSaving} onPress={this.save} />;
  }
}
