/*
 * Lists the item templates of one type of inspection, numbered downwards so that the last row
 * loaded is number 1. The numbers depend on how many rows are loaded, so the screen is rendered
 * again after a reply.
 */
import { Card, Line, PagedListScreen, type Reply, type RouteName } from '../../common';
import { inspectionOf } from './inspectionTypes';
import type { VerifyItemTemplateDTO } from './records';

/** What one type of inspection looks at as a rule. */
class VerifySettingList extends PagedListScreen<VerifyItemTemplateDTO> {
  private type = inspectionOf(this.props.route.name);
  override title = `${this.type.word}设置`;
  override idKey = 'templateId' as const;
  override path = '/biz/verify/item/template';
  override formRoute = this.props.route.name.replace(/List$/, 'Add') as RouteName;

  override requestFilters() {
    return { standardType: this.type.standardType, sortWay: 'desc' };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  /** The rows on show are numbered from the last one that the list holds. */
  override loadListCallBack(reply: Reply<VerifyItemTemplateDTO>) {
    // A further page changes the length that `renderRow` counts from, and with it the numbers of
    // rows already on show. The new rendering therefore comes after `super` has handled the reply.
    super.loadListCallBack(reply);
    this.forceUpdate();
  }

  /**
   * With 12 rows loaded, the first (index 0) is number 12 and the last (index 11) number 1. Once
   * 20 are loaded, the first becomes number 20.
   */
  override renderRow(template: VerifyItemTemplateDTO, index: number) {
    return (
      <Card buttons={this.rowButtons(template)}>
        <Line label={`检验项目${this.state.dataSource.length - index}`} value={template.templateItemName} />
        <Line label="默认值" value={template.templateItemDefaultValue} empty="" />
        <Line label="创建时间" value={template.gmtCreated} />
      </Card>
    );
  }
}

export { VerifySettingList as VerifyExternalSettingList, VerifySettingList as VerifyInternalSettingList };
