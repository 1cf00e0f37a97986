/*
 * Edits a list of title-and-content pairs that lives whole in the form state. An edit, an addition
 * or a confirmed removal takes the current list from the getter, builds a new array and stores it
 * through one shared function. The checks and the save body read the same getter, so what is drawn
 * is also what is checked and sent.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles, confirm, constants, IconButton, RowButton, rowsOf, TextField, type Check } from '../../common';
import type { CrStaffExtDTO } from '../campus/records';
import { ResumeFormBase } from './ResumeFormBase';

/** The items that students add to the résumé; a save puts them in the place of those before. */
export class NewItem extends ResumeFormBase {
  override title = '新增项目';

  private get items() {
    return rowsOf(this.state.fields.crStaffExtDTOList);
  }

  private keep = (crStaffExtDTOList: CrStaffExtDTO[]) => this.changeFields({ crStaffExtDTOList });

  /**
   * Both texts start empty and the checks want both, so a new item has to be filled in or removed
   * again.
   */
  private add = () => this.keep([...this.items, { extTitle: '', extContent: '' }]);

  // An item is known by its place: a new one has no id, and those that were sent may share theirs.
  private change(place: number, change: Partial<CrStaffExtDTO>) {
    // With place 1 in a list of three, item 1 becomes a copy with the change laid over it, while
    // items 0 and 2 stay the same objects.
    this.keep(this.items.map((item, other) => (other === place ? { ...item, ...change } : item)));
  }

  private askToRemove(place: number) {
    // The list is read when this runs, after the confirmation, while the place is the one from the
    // moment of asking.
    const remove = () => this.keep(this.items.filter((_, other) => other !== place));
    confirm('您确定要删除该项目吗？', remove, '点击了确定1');
  }

  override checks(): Check[] {
    // Two items give four checks, the title of each before its content. An empty list gives none,
    // so removing all items does not hold up a save here.
    return this.items.flatMap(({ extTitle, extContent }): Check[] => [
      [!extTitle, '请输入项目名称'],
      [!extContent, '请输入项目内容'],
    ]);
  }

  override saveBody() {
    // Picks the two texts by name, so an id that came with a loaded item is not sent back.
    return {
      crStaffExtDTOList: this.items.map(({ extTitle, extContent }) => ({ extTitle, extContent })),
      userId: constants.loginUser?.userId,
      ext: 'Y',
    };
  }

  private renderItem = (item: CrStaffExtDTO, place: number) => (
    <View key={place} style={styles.item}>
      <TextField
        label="项目名称"
        required
        multiline
        style={styles.title}
        value={item.extTitle}
        onChange={(extTitle) => this.change(place, { extTitle })}
      />
      <TextField
        label="项目内容"
        required
        multiline
        value={item.extContent}
        onChange={(extContent) => this.change(place, { extContent })}
      />
      <View style={styles.remove}>
        <IconButton name="删除" icon={removeIcon} onPress={() => this.askToRemove(place)} />
      </View>
    </View>
  );

  override renderFields() {
    return (
      <>
        {this.items.map(this.renderItem)}
        <View style={CommonStyles.fieldBtnRowStyle}>
          <RowButton text="+新增项目" look="detail" onPress={this.add} />
        </View>
      </>
    );
  }
}

const removeIcon = require('../../assets/icon/iconfont/delete.png');

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1, borderBottomColor: '#EEEEEE' },
  title: { height: 70 },
  remove: { position: 'absolute', top: 10, right: 15 },
});
