import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Columns, CommonStyles, Line } from '../../common';
import type { BlockworkStorageOutDetailDTO } from './records';

interface Props {
  line: BlockworkStorageOutDetailDTO;
  /** The weight, which each screen words its own way. */
  children: ReactNode;
}

/** The sets that a dispatch takes for one part of a building. */
export const SetLine = ({ line, children }: Props) => (
  <View style={[styles.line, CommonStyles.rowSplitViewStyle]}>
    <Line label="客户名称" value={line.customerName} />
    <Line label="合同名称" value={line.contractName} />
    <Columns>
      <Line label="使用部位" value={line.positionName} />
      <Line label="出库套数" value={line.outSetNumber} />
    </Columns>
    <Columns>
      {children}
      <Line label="包装形式" value={line.packageStyleName} />
    </Columns>
  </View>
);

const styles = StyleSheet.create({ line: { padding: 10 } });
