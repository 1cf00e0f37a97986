/*
 * Enters or edits one item template, a name with an optional default value, for the type of
 * inspection that the route name tells. `VerifyStandardAdd` begins new standards with these
 * templates.
 */
import { RecordFormScreen, TextField, type Check, type RouteName, type Routes } from '../../common';
import { inspectionOf } from './inspectionTypes';
import type { VerifyItemTemplateDTO } from './records';

type TemplateFields = Pick<VerifyItemTemplateDTO, 'templateItemName' | 'templateItemDefaultValue'>;

class VerifySettingAdd extends RecordFormScreen<TemplateFields, Routes['VerifyInternalSettingAdd']> {
  /**
   * Comes first because `nameHint` and `listTitle` below are worked out from it.
   */
  private type = inspectionOf(this.props.route.name);
  /**
   * Serves twice, as the placeholder of the name and as the message when the name is missing, so
   * the two can't drift apart.
   */
  private nameHint = this.type.standardType === 'I' ? '请输入检验项目' : '请输入项目';
  override noun = '项目';
  override idKey = 'templateId' as const;
  override path = '/biz/verify/item/template';
  override listRoute = this.props.route.name.replace(/Add$/, 'List') as RouteName;
  override listTitle = `${this.type.word}设置`;

  override initialRecord(): TemplateFields {
    return { templateItemName: '', templateItemDefaultValue: '' };
  }

  override checks({ templateItemName }: TemplateFields): Check[] {
    // An empty name stops the save, while the default value may stay empty.
    return [[!templateItemName, this.nameHint]];
  }

  override saveBody(template: TemplateFields) {
    // The type comes last and from the route, so it wins over one that `template` might bring
    // along.
    return { ...template, standardType: this.type.standardType };
  }

  override renderFields() {
    return (
      <>
        <TextField label="检验项目" required placeholder={this.nameHint} {...this.field('templateItemName')} />
        <TextField label="默认值" {...this.field('templateItemDefaultValue')} />
      </>
    );
  }
}

export { VerifySettingAdd as VerifyExternalSettingAdd, VerifySettingAdd as VerifyInternalSettingAdd };
