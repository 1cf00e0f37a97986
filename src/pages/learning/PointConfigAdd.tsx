/*
 * Form for one points rule: a class picked from the server's list, a description, a value and a
 * sort number. The inherited form drives it through the overrides, which give the starting fields,
 * the checks and the body to save.
 */
import { isEmpty, RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { PointClassDTO, PointConfigDTO } from './records';

/**
 * An empty string stands for a class not yet chosen. The name is held beside the id because the
 * class field shows it.
 */
type RuleFields = Omit<PointConfigDTO, 'pointConfigId' | 'pointClassId'> & {
  pointClassId: number | '';
  pointClassName: string;
};

export class PointConfigAdd extends RecordFormScreen<RuleFields, Routes['PointConfigAdd'], { classes: PointClassDTO }> {
  override noun = '积分设置';
  override idKey = 'pointConfigId' as const;
  override path = '/biz/point/config';
  override listRoute = 'PointConfig' as const;
  override listTitle = '积分设置';

  override loadChoices() {
    this.loadOptions('classes', '/biz/point/class/list');
  }

  override initialRecord(): RuleFields {
    return { pointConfigAlias: '', pointConfigValue: '', pointConfigSort: 0, pointClassId: '', pointClassName: '' };
  }

  /**
   * The class counts as chosen by its name, not by its id. The value goes through `isEmpty` since
   * a plain `!` would also turn down a numeric 0.
   */
  override checks(rule: RuleFields): Check[] {
    return [
      [!rule.pointClassName, '请选择积分类别'],
      [!rule.pointConfigAlias, '请输入积分描述'],
      [isEmpty(rule.pointConfigValue), '请输入对应积分'],
    ];
  }

  /**
   * Leaves `pointClassName` out, as it serves the form alone; the class is saved by its id.
   */
  override saveBody({ pointClassName, ...rule }: RuleFields) {
    return rule;
  }

  override renderFields() {
    return (
      <>
        <RecordField
          label="积分类别"
          required
          kind="PointClassId"
          noRows="请先添加积分类别"
          {...this.named('classes', '/biz/point/class/getPointClassByName', 'pointClassName', 'pointClassId')}
        />
        <TextField label="积分描述" required {...this.field('pointConfigAlias')} />
        <TextField label="对应积分" required numeric {...this.field('pointConfigValue')} />
        <TextField label="排序(升序)" required numeric {...this.field('pointConfigSort')} />
      </>
    );
  }
}
