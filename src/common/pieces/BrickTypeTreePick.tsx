/*
 * Loads a tree of series and brick types once mounted and hands it to a wheel picker when `open`
 * is called. Two picked names are then looked up on the server, and the record found goes to
 * `onPick`. Tree, load state and last pick are plain fields, so changing them draws nothing anew.
 */
import { Component, createRef } from 'react';
import { OptionPicker } from './OptionPicker';
import { explainNoOptions, type OptionLoad } from './optionLoads';
import { showToast } from './overlay';
import type { BrickTypeDTO } from '../records';
import type { Screen } from '../screens/Screen';
import type { WheelData } from './WheelSheet';

interface Props {
  /** The screen that the picker stands on. */
  screen: Pick<Screen, 'fetchData'>;
  onPick: (type: BrickTypeDTO) => void;
  /** The server knows no brick type of the picked names. */
  onClear: () => void;
}

const path = '/biz/brick/series/type';

/** Lets the user pick a brick type from the wheels of series and types; opened by `open`. */
export class BrickTypeTreePick extends Component<Props> {
  private picker = createRef<OptionPicker>();
  /**
   * Undefined until a load succeeds; an empty array means loaded, but without rows.
   */
  private tree?: WheelData;
  private picked: string[] = [];
  private load: OptionLoad = { state: 'waiting', again: () => this.loadTree() };

  override componentDidMount() {
    this.loadTree();
  }

  private loadTree() {
    const all = { currentPage: 1, pageSize: 10000 };
    this.load.state = 'waiting';
    const keep = (tree: WheelData) => {
      this.tree = tree;
      this.load.state = tree.length ? 'filled' : 'empty';
    };
    this.props.screen.fetchData(`${path}/effBrickTreeCatalog`, all, keep, (reply) => {
      // Code 200 arriving here counts as an empty tree, not as a failure.
      if (reply?.code === 200) keep([]);
      else this.load.state = 'failed';
    });
  }

  open = () => {
    if (this.tree?.length) this.picker.current?.showBrickType(this.picked, this.tree);
    else explainNoOptions([this.load], !!this.tree, () => showToast('请先添加砖型'));
  };

  private callBackBrickTypeValue = (picked: string[]) => {
    // Kept even when incomplete, so that the next `open` passes it back to the picker.
    this.picked = picked;
    // One name, such as a series without types, asks nothing and calls neither `onPick` nor
    // `onClear`.
    if (picked.length !== 2) return;
    const [seriesName, brickTypeName] = picked;
    const { screen, onPick, onClear } = this.props;
    screen.fetchData<BrickTypeDTO>(`${path}/getBrickByName`, { brickTypeName, seriesName }, onPick, (reply) => {
      showToast(reply?.message);
      onClear();
    });
  };

  override render() {
    return <OptionPicker ref={this.picker} callBackBrickTypeValue={this.callBackBrickTypeValue} />;
  }
}
