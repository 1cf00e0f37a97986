import { Component, createRef, memo, type ReactElement } from 'react';
import {
  FlatList,
  StyleSheet,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { CommonStyles } from './CommonStyles';

type DrawRow<Row> = (row: Row, index: number) => ReactElement;

interface RowProps<Row> {
  row: Row;
  index: number;
  renderRow: DrawRow<Row>;
}

/** Drawn again when its record changes, or `renderRow` with anything else that the rows show. */
const DrawnRow = memo(({ row, index, renderRow }: RowProps<object>) => renderRow(row, index)) as <Row extends object>(
  props: RowProps<Row>,
) => ReactElement;

interface Props<Row> extends Omit<FlatListProps<Row>, 'data' | 'renderItem'> {
  rows: Row[];
  /** A new function whenever all rows may look different. */
  renderRow: DrawRow<Row>;
  /** Scrolls with the rows below it, but stays in view at the top. */
  band?: ReactElement | null;
  hasMore: boolean;
  /** The end is near: time for the next page. */
  onNearEnd: () => void;
  /** The user has scrolled to the end of the last page. */
  onLastEnd: () => void;
}

/** Stands for the band among the rows. */
const bandItem = {};

/** Rows that scroll, and tell when more are wanted. */
export class RowList<Row extends object> extends Component<Props<Row>> {
  /** How far the list is scrolled, how much of it is in view, and how long it is. */
  private view = { offset: 0, height: 0, length: 0, isAtEnd: false };
  private list = createRef<FlatList<Row>>();
  /** The last row, once drawn: while a fast scroll runs ahead of the drawing, the end in view isn't the list's. */
  private drawnEnd?: Row;

  scrollToTop() {
    this.view.offset = 0;
    this.list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  // A list tells its end once; one that has become shorter since, or ended during a reload, would wait for good.
  private checkEnd = () => {
    const { offset, height, length } = this.view;
    if (length - offset - height < height / 2) this.props.onNearEnd();
  };

  private watchLength = (_: number, length: number) => {
    this.view.length = length;
    this.checkEnd();
  };

  private watchScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { isAtEnd: wasAtEnd } = this.view;
    const [offset, height, length] = [contentOffset.y, layoutMeasurement.height, contentSize.height];
    const isWhole = this.drawnEnd === this.props.rows.at(-1);
    const isAtEnd = isWhole && offset > 0 && offset + height > length - 1;
    this.view = { offset, height, length, isAtEnd };
    if (isAtEnd && !wasAtEnd && !this.props.hasMore) this.props.onLastEnd();
    else this.checkEnd();
  };

  override render() {
    const { rows, renderRow, band, hasMore, onNearEnd, onLastEnd, ...list } = this.props;
    const above = band ? [bandItem as Row] : [];
    const items = [...above, ...rows];
    return (
      <FlatList
        ref={this.list}
        key={String(items.length > 0)} // a browser's list that began empty would miss its end
        testID="list"
        style={styles.list}
        contentContainerStyle={CommonStyles.readableViewStyle}
        data={items}
        stickyHeaderIndices={band ? [1] : undefined} // the header comes first
        renderItem={({ item, index }) => {
          if (item === bandItem) return band!;
          if (item === rows.at(-1)) this.drawnEnd = item;
          return <DrawnRow row={item} index={index - above.length} renderRow={renderRow} />;
        }}
        onLayout={({ nativeEvent: { layout } }) => (this.view.height = layout.height)}
        onScroll={this.watchScroll}
        onContentSizeChange={this.watchLength}
        onEndReachedThreshold={0.5}
        windowSize={7}
        maxToRenderPerBatch={5}
        keyboardShouldPersistTaps="handled"
        {...list}
      />
    );
  }
}

const styles = StyleSheet.create({ list: { flex: 1 } });
