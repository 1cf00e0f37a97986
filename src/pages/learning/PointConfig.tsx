/*
 * Lists the rules that say how many points a deed of some class is worth. The class supplies only
 * wording, key, path and form route, and draws one card per rule; the inherited list screen does
 * the rest.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { PointConfigDTO } from './records';

export class PointConfig extends PagedListScreen<PointConfigDTO> {
  override title = '积分设置';
  override noun = '类别';
  override idKey = 'pointConfigId' as const;
  override path = '/biz/point/config';
  override formRoute = 'PointConfigAdd' as const;

  override renderRow(rule: PointConfigDTO) {
    return (
      <Card buttons={this.rowButtons(rule)}>
        <Line label="积分类别" value={rule.pointClassName} />
        <Line label="积分描述" value={rule.pointConfigAlias} />
        <Line label="对应积分" value={rule.pointConfigValue} />
        <Line label="排序" value={rule.pointConfigSort} />
      </Card>
    );
  }
}
