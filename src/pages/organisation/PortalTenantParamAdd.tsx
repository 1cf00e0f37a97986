/*
 * Edits one setting as a record of code, name, value and value type. The chosen type decides
 * whether the form offers a text box or a picture field, and both write to the one field
 * paramValue. The checks ask for a code and a value whatever the type is, and the save body
 * carries the code without the name.
 */
import {
  ChipField,
  PictureField,
  RecordField,
  RecordFormScreen,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { TenantConfigDTO } from './records';

const types = [
  { value: 'text', label: '文本' },
  { value: 'image', label: '图片' },
] as const;

type Kind = Pick<TenantConfigDTO, 'paramCode' | 'paramCodeName'>;

/** One setting; its name is picked from those that the server knows. */
export class PortalTenantParamAdd extends RecordFormScreen<
  TenantConfigDTO,
  Routes['PortalTenantParamAdd'],
  { kinds: Kind }
> {
  override noun = '配置';
  override idKey = 'paramCode' as const;
  override path = '/biz/tenant/config';
  override listRoute = 'PortalTenantParam' as const;
  override listTitle = '系统配置';
  override savedText = '更新完成';

  override loadChoices() {
    this.loadOptions('kinds', '/biz/tenant/config/paramCodeList');
  }

  /**
   * Starting with 'text' makes a new form show the text box at once; with neither type set, no
   * editor for the value would be rendered.
   */
  override initialRecord(): TenantConfigDTO {
    return { paramCode: '', paramCodeName: '', paramValue: '', valueType: 'text' };
  }

  override checks(config: TenantConfigDTO): Check[] {
    return [
      [!config.paramCode, '请选择配置类型'],
      [!config.paramValue, '请输入配置的值'],
    ];
  }

  /**
   * The name serves the picker on the form; paramCode stays in the rest of the record and
   * identifies the setting.
   */
  override saveBody({ paramCodeName, ...config }: TenantConfigDTO) {
    return config;
  }

  /** A picture that arrives after 文本 was chosen would take the place of the text. */
  private keepPicture = (paramValue: string) => {
    // The state is read when the picture arrives, not when the field was rendered, so a switch of
    // type in between is noticed and the late value dropped.
    if (this.state.fields.valueType === 'image') this.changeFields({ paramValue });
  };

  override renderFields() {
    const { valueType, paramValue } = this.state.fields;
    return (
      <>
        <RecordField
          label="配置名称"
          kind="ParamCode"
          noRows="暂无数据"
          {...this.named('kinds', '/biz/tenant/config/paramCodeByName', 'paramCodeName', 'paramCode')}
        />
        <ChipField label="配置类型" options={types} {...this.field('valueType')} />
        {valueType === 'text' && (
          <TextField
            label="文本内容"
            multiline
            placeholder="请输入配置的值"
            style={{ height: 200 }}
            {...this.field('paramValue')}
          />
        )}
        {valueType === 'image' && <PictureField label="配置图片" value={paramValue} onChange={this.keepPicture} />}
      </>
    );
  }
}
