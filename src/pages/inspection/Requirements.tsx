/*
 * Edits a list of requirements, each with a name and a reference value, and lets rows be added or
 * removed. It keeps no state: each edit hands a new array to onChange, and the parent must pass
 * that back as items for the change to show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles, IconButton, Input, RowButton } from '../../common';
import type { VerifyItemDTO } from './records';

interface Props {
  items: readonly VerifyItemDTO[];
  onChange: (items: VerifyItemDTO[]) => void;
}

/** The requirements of a standard: the names of those that were typed by hand can be changed. */
export function Requirements({ items, onChange }: Props) {
  // Draws the box for one key of one row. Typing copies that item and keeps the others as they
  // are, so the arrays and objects passed in are never changed.
  const input = (place: number, key: 'itemName' | 'itemRefValue', placeholder: string) => (
    <Input
      style={[CommonStyles.inputTextStyleTextStyleNoWidth, styles.part]}
      placeholder={placeholder}
      value={items[place][key] ?? ''}
      onChangeText={(text) => onChange(items.map((item, other) => (other === place ? { ...item, [key]: text } : item)))}
    />
  );
  // The new row is marked 'custome', the same spelling that is tested below; with any other its
  // name would be plain text and could not be typed.
  const add = () => onChange([...items, { itemName: '', itemRefValue: '', sourceBy: 'custome' }]);
  return (
    <>
      {items.map(({ itemName, sourceBy }, place) => (
        <View key={place} style={styles.row}>
          {sourceBy === 'custome' ? (
            input(place, 'itemName', '请输入项目')
          ) : (
            <Text style={[styles.part, styles.name]}>{itemName}</Text>
          )}
          {input(place, 'itemRefValue', '请输入参考值')}
          <IconButton
            name="删除"
            icon={require('../../assets/icon/iconfont/remove.png')}
            onPress={() => onChange(items.filter((_, other) => other !== place))}
          />
        </View>
      ))}
      <View style={CommonStyles.fieldBtnRowStyle}>
        <RowButton text="新增" look="edit" icon={require('../../assets/icon/iconfont/add.png')} onPress={add} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10, paddingTop: 8 },
  part: { flex: 1, minWidth: 0 },
  name: { fontSize: 16 },
});
