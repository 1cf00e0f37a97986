import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowButton } from '../pieces/Card';
import { CommonStyles } from '../pieces/CommonStyles';
import { confirm } from '../pieces/confirm';
import { IconButton } from '../pieces/IconButton';
import { showToast } from '../pieces/overlay';
import type { RouteName } from '../routes';
import { RecordFormScreen } from './RecordFormScreen';

const DOUBLE_TAP = 400;

/**
 * Enters the lines of a record that the form below saves. The form gets them by the header's item; the way back drops
 * what was done here.
 */
export abstract class LineEntryScreen<
  Line extends object,
  Entry extends object,
  Params extends { refresh?: (lines: Line[]) => void },
  Options extends object = object,
> extends RecordFormScreen<Entry, Params, Options> {
  /** Nothing is saved from here. */
  override path = '';
  /** The form that holds the lines. */
  abstract formRoute: RouteName;
  /** The param with the form's lines; without it every visit begins with none, and its lines take their place. */
  linesKey?: keyof Params & string;
  removeText = '-删除';

  private changedLines?: Line[];
  /** Whether the user has begun a line that isn't added yet. */
  private isEntering = false;

  override changeFields(change: Partial<Entry>) {
    const isAnswer = this.askedAt !== undefined;
    if (!isAnswer) this.isEntering = true;
    super.changeFields(change);
  }

  /** Only what the user picked is looked up here: it counts as entered, although an answer fills it in. */
  override lookUp<Found>(
    purpose: string,
    path: string,
    body: object,
    found: (answer: Found) => void,
    none?: () => void,
  ) {
    const take = (answer: Found) => {
      this.isEntering = true;
      found(answer);
    };
    super.lookUp(purpose, path, body, take, none);
  }

  get lines(): Line[] {
    const given = this.linesKey && (this.params as { [key: string]: unknown })[this.linesKey];
    return this.changedLines ?? (given as Line[] | null | undefined) ?? [];
  }

  private changeLines(lines: Line[]) {
    this.changedLines = lines;
    this.forceUpdate();
  }

  /** The line that the entries make, once they have passed their checks. */
  abstract lineOf(entry: Entry): Line;
  abstract renderLine(line: Line): ReactNode;

  /** What the entries are after a line was added. */
  nextEntry(): Entry {
    return this.initialRecord();
  }

  /** Asks for what the next line is judged by, such as a stock: the line waits for it, and asks anew if it failed. */
  protected loadLimit<Name extends keyof Options>(
    name: Name,
    path: string,
    filters: object,
    choose: (rows: Options[Name][]) => unknown = () => {},
  ) {
    this.loadOptions(name, path, filters, { choose, whenRefused: (reply) => this.showFailure(reply) });
  }

  private addLine = () => {
    if (!this.canSave()) return;
    const entry = this.state.fields;
    const failed = this.checks(entry).find(([fails]) => fails);
    if (failed) return showToast(failed[1]);
    this.changeLines([...this.lines, { _index: this.lines.length, ...this.lineOf(entry) }]);
    this.changeFields(this.nextEntry());
    this.isEntering = false;
    // Not at once: a double tap would meet the button that removes a line, where this one was.
    setTimeout(() => this.page.current?.scrollToEnd(), DOUBLE_TAP);
  };

  removeButton(line: Line) {
    const remove = () => this.changeLines(this.lines.filter((other) => other !== line));
    return <RowButton text={this.removeText} look="delete" onPress={remove} />;
  }

  protected handBack = () => {
    const leave = () => {
      // A form keeps its lines when none are handed back.
      if (this.lines.length) this.params.refresh?.(this.lines);
      this.open(this.formRoute);
    };
    if (this.isEntering || this.isLookingUp()) confirm('填写的内容还没有新增，确定不保留吗？', leave);
    else leave();
  };

  override renderRightItem(): ReactNode {
    return <IconButton name="确认" icon={require('../../assets/icon/iconfont/save.png')} onPress={this.handBack} />;
  }

  override renderButtons() {
    const addIcon = require('../../assets/icon/iconfont/add.png');
    return (
      <>
        <View style={CommonStyles.fieldBtnRowStyle}>
          <RowButton text="新增" look="edit" icon={addIcon} onPress={this.addLine} />
        </View>
        <View style={CommonStyles.blockSplitViewStyle} />
        <View style={styles.lines}>
          {this.lines.map((line, place) => (
            <View key={place}>{this.renderLine(line)}</View>
          ))}
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({ lines: { paddingBottom: 10 } });
