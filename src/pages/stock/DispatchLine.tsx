import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Columns, CommonStyles, Line } from '../../common';
import type { StorageOutDetailDTO } from './records';

interface Props {
  line: StorageOutDetailDTO;
  /** What the bricks are, where it takes more than their type. */
  goods?: ReactNode;
  /** The weight, which each screen words its own way. */
  children: ReactNode;
}

/** A line of a dispatch while it is entered. */
export const DispatchLine = ({ line, goods, children }: Props) => (
  <View style={[styles.line, CommonStyles.rowSplitViewStyle]}>
    {goods ?? <Line label="产品" value={line.brickTypeName} />}
    <Line label="件数" value={line.packageAmount} />
    <Line label="出库数量" value={line.outAmount} />
    <Line label="库区" value={line.locationAreaName} />
    <Line label="库位" value={line.locationName} />
    {children}
    <Line label="包装形式" value={line.packageStyleName} />
  </View>
);

/** A line of a stored dispatch, below what its bricks are. */
export const DispatchedLine = ({ line, children }: { line: StorageOutDetailDTO; children: ReactNode }) => (
  <View style={CommonStyles.rowSplitViewStyle}>
    {children}
    <Columns>
      <Line label="件数" value={line.packageAmount} />
      <Line label="数量" value={line.outAmount} />
    </Columns>
    <Columns>
      <Line label="重量(吨)" value={line.outWeight} />
      <Line label="包装形式" value={line.packageStyleName} />
    </Columns>
  </View>
);

const styles = StyleSheet.create({ line: { padding: 10 } });
