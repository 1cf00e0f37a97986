/*
 * Form for adding or editing one audit configuration: a name, an audit type picked from the
 * server's list, and a sort number. While the form is open the type is held as both code and name.
 * The picker is bound to the pair, the check looks at the name, and the code is what gets saved.
 */
import { RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { AuditConfigDTO, AuditTypeDTO } from './records';

/**
 * The type's name is optional in the record but a plain string here, so the picker and the check
 * never have to deal with undefined.
 */
type ConfigFields = Omit<AuditConfigDTO, 'auditConfigId' | 'auditTypeName'> & { auditTypeName: string };

export class AuditConfigMgrAdd extends RecordFormScreen<
  ConfigFields,
  Routes['AuditConfigMgrAdd'],
  { types: AuditTypeDTO }
> {
  override noun = '配置';
  override idKey = 'auditConfigId' as const;
  override path = '/biz/audit/config';
  override listRoute = 'AuditConfigMgrList' as const;
  override listTitle = '审核配置';

  override loadChoices() {
    this.loadOptions('types', '/biz/audit/type/list');
  }

  override initialRecord(): ConfigFields {
    return { auditConfigName: '', auditTypeCode: '', auditTypeName: '', auditConfigSort: 0 };
  }

  override checks({ auditConfigName, auditTypeName }: ConfigFields): Check[] {
    return [
      [!auditConfigName, '请输入审核名称'],
      [!auditTypeName, '请选择审核类型'],
    ];
  }

  /**
   * Takes the type's name out of the body, since it serves the screen alone; the code beside it
   * already identifies the type.
   */
  override saveBody({ auditTypeName, ...config }: ConfigFields) {
    return config;
  }

  override renderFields() {
    return (
      <>
        <TextField label="审核名称" required {...this.field('auditConfigName')} />
        <RecordField
          label="申请类型"
          required
          kind="AuditType"
          noRows="请先设置申请类型"
          {...this.named('types', '/biz/audit/type/getAuditTypeByName', 'auditTypeName', 'auditTypeCode')}
        />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('auditConfigSort')} />
      </>
    );
  }
}
