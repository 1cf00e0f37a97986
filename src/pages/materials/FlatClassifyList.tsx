/*
 * One list serves two routes, and what `flatClassifyOf` returns for the route name decides its
 * titles, its filter and the form it opens. The same `classifyType` that filters the rows is
 * passed on to the form, so a class added from here is saved with the type this list asks for.
 */
import { Card, Line, PagedListScreen } from '../../common';
import { flatClassifyOf } from './flatClassifies';
import type { MaterialClassifyDTO } from './records';

/** A flat list of classes; its route tells which. */
class FlatClassifyList extends PagedListScreen<MaterialClassifyDTO> {
  /**
   * Read by the fields below as they are set, so it has to stay first.
   */
  private kind = flatClassifyOf(this.props.route.name);
  override title = this.kind.title;
  override noun = this.kind.noun;
  override idKey = 'classifyId' as const;
  override path = '/biz/material/classify';
  override formRoute = this.kind.formRoute;
  protected override hasBackText = true;
  override addText = `新增${this.noun}`;

  override requestFilters() {
    return { classifyType: this.kind.classifyType };
  }

  override formParams(classify?: MaterialClassifyDTO) {
    const { classifyType } = this.kind;
    // An existing class adds its id to the params; without one the form gets the type alone and
    // starts a new class.
    return classify ? { classifyId: classify.classifyId, classifyType } : { classifyType };
  }

  override renderRow(classify: MaterialClassifyDTO) {
    return (
      <Card buttons={this.rowButtons(classify)}>
        <Line label={`${this.title}名称`} value={classify.classifyName} />
        <Line label="创建时间" value={classify.gmtCreated} />
      </Card>
    );
  }
}

export { FlatClassifyList as MaterialSmallClassifyList, FlatClassifyList as MaterialSpecList };
