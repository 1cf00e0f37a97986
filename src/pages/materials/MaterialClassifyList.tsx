/*
 * Shows both levels of the material tree with one class. Without a parent it lists categories,
 * each with an extra button that opens this same route for the materials in it; with a parent it
 * lists those materials and the button is gone. The parent is read once from the params and then
 * steers the filter, the wording and what the form is opened with.
 */
import { Card, Line, PagedListScreen, RowButton, type Routes } from '../../common';
import type { MaterialClassifyDTO } from './records';

/** The categories of raw material or, opened with one of them, its materials. */
export class MaterialClassifyList extends PagedListScreen<MaterialClassifyDTO, Routes['MaterialClassifyList']> {
  /**
   * Comes first because `title` and `noun` are worked out from it.
   */
  private parentClassifyId = this.params.parentClassifyId ?? null;
  override title = this.parentClassifyId ? '原料管理' : '原料类别';
  override noun = this.parentClassifyId ? '原料' : '类别';
  override idKey = 'classifyId' as const;
  override path = '/biz/material/classify';
  override formRoute = 'MaterialClassifyAdd' as const;

  override requestFilters() {
    return { parentClassifyId: this.parentClassifyId };
  }

  override formParams(classify?: MaterialClassifyDTO) {
    // A new record is put on the level being shown, under the category that the list was opened
    // with.
    if (!classify) return { parentClassifyId: this.parentClassifyId };
    // The parent goes along when editing too, since `MaterialClassifyAdd` tells a material from a
    // category by it.
    return { classifyId: classify.classifyId, parentClassifyId: classify.parentClassifyId };
  }

  override renderRow(classify: MaterialClassifyDTO) {
    // Renamed because the id of this row becomes the parent one level down: tapping category 3
    // opens the list with `parentClassifyId` 3.
    const { classifyId: parentClassifyId } = classify;
    const openMaterials = () => this.open('MaterialClassifyList', { parentClassifyId });
    const buttons = (
      <>
        {!this.parentClassifyId && <RowButton text="原料" look="detail" onPress={openMaterials} />}
        {this.rowButtons(classify)}
      </>
    );
    // The time shown falls back to that of creation for a class that was never modified.
    return (
      <Card buttons={buttons}>
        <Line label={this.parentClassifyId ? '原料名称' : '原料类别'} value={classify.classifyName} />
        <Line label="排序" value={classify.classifySort} />
        <Line label="更新时间" value={classify.gmtModified || classify.gmtCreated} />
      </Card>
    );
  }
}
