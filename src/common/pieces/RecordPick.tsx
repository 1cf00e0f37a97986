import { Component, createRef } from 'react';
import { rowsOf, type ApiResponse } from '../records';
import type { Screen } from '../screens/Screen';
import { explainNoOptions, type OptionLoad } from './optionLoads';
import { answerOf, OptionPicker, type ListKind } from './OptionPicker';
import { showToast } from './overlay';

interface Props<Row> {
  /** The screen that the picker stands on. */
  screen: Pick<Screen, 'fetchData' | 'lookUp' | 'showFailure'>;
  onPick: (row: Row) => void;
  /** A group without records was picked. */
  onGroup?: () => void;
  /** The server knows no record of the picked names; a form, which keeps the one before, goes without it. */
  onClear?: () => void;
}

/** What a round button takes that narrows a list to one picked record. */
export interface PickButtonProps<Row> {
  /** The list's screen. */
  screen: Props<Row>['screen'];
  value: Row | null;
  onChange: (row: Row) => void;
  /** The server knows no record of the picked names: the filter goes, the rows stay. */
  onClear: () => void;
}

interface Wheels {
  /** Records in groups have none: a wheel each for the groups and their records. */
  kind?: ListKind;
  /** Gives the names on the wheels. */
  listPath: string;
  pageSize: number;
  /** Finds the record of the picked names, which it gets under these keys. */
  getPath: string;
  nameKeys: readonly string[];
  /** What a tap tells while there are none. */
  noRows: string;
}

/** Lets the user pick a record by its names from wheels, on a list as in a form; opened by `open`. */
export abstract class RecordPick<Row> extends Component<Props<Row>> {
  abstract wheels: Wheels;

  private picker = createRef<OptionPicker>();
  private rows?: never[];
  private picked: string[] = [];
  private load: OptionLoad = { state: 'waiting', again: () => this.loadRows() };

  override componentDidMount() {
    this.loadRows();
  }

  private loadRows() {
    const { listPath, pageSize } = this.wheels;
    this.load.state = 'waiting';
    const keep = (data?: never[]) => {
      this.rows = rowsOf(data);
      this.load.state = this.rows.length ? 'filled' : 'empty';
    };
    this.props.screen.fetchData(listPath, { currentPage: 1, pageSize }, keep, (reply) => {
      if (reply?.code === 200) keep();
      else this.load.state = 'failed';
    });
  }

  open = () => {
    const { kind = 'BrickType', noRows } = this.wheels;
    if (this.rows?.length) this.picker.current?.[`show${kind}`](this.picked, this.rows);
    else explainNoOptions([this.load], !!this.rows, () => showToast(noRows));
  };

  private pick = (picked: string[]) => {
    const { getPath, nameKeys } = this.wheels;
    const { screen, onPick, onGroup, onClear } = this.props;
    this.picked = picked;
    if (picked.length !== nameKeys.length) return onGroup?.();
    const names = Object.fromEntries(nameKeys.map((key, wheel) => [key, picked[wheel]]));
    if (!onClear) return screen.lookUp(getPath, getPath, names, onPick);
    const fail = (reply?: ApiResponse) => {
      // A lost connection says nothing about the record.
      if (!reply) return;
      screen.showFailure(reply);
      onClear();
    };
    screen.fetchData(getPath, names, onPick, fail, 'filter');
  };

  override render() {
    return <OptionPicker ref={this.picker} {...{ [answerOf(this.wheels.kind ?? 'BrickType')]: this.pick }} />;
  }
}
