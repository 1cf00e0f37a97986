import {
  arrayItemIndexOf,
  Chip,
  ChipRow,
  Field,
  RecordField,
  RecordFormScreen,
  showToast,
  TextField,
  type Check,
  type Routes,
  type TenantStaffDTO,
} from '../../common';
import type { AuditFillDataDTO, AuditNodeDTO } from './records';

/** Stands for an auditor who adds nothing. */
const nothing: AuditFillDataDTO = { fillDataId: 0, fillData: null, fillDataDesc: '不补充' };

interface NodeFields {
  nodeName: string;
  userId: number | '';
  userName: string;
  /** In the order chosen. */
  fillDataIds: number[];
  nodeSort: number | string;
}

interface Options {
  auditors: TenantStaffDTO;
  fillData: AuditFillDataDTO;
}

export class AuditPointAdd extends RecordFormScreen<NodeFields, Routes['AuditPointAdd'], Options> {
  override noun = '节点';
  override idKey = 'nodeId' as const;
  override path = '/biz/audit/node';
  override listRoute = 'AuditPointList' as const;
  override listTitle = '节点设置';

  override loadChoices() {
    this.loadOptions('auditors', '/biz/job/user/tenant_staff');
    const { auditTypeCode } = this.params;
    if (!auditTypeCode) return;
    const asked = { auditTypeCode, pageSize: 50 };
    this.loadOptions('fillData', '/biz/audit/fill/data/list', asked, undefined, ({ message }) => showToast(message));
  }

  override initialRecord(): NodeFields {
    return { nodeName: '', userId: '', userName: '', fillDataIds: [], nodeSort: '' };
  }

  override fieldsOf(record: object) {
    const { fillDataIdList } = record as AuditNodeDTO;
    return { ...super.fieldsOf(record), fillDataIds: (fillDataIdList ?? []).map(({ fillDataId }) => fillDataId) };
  }

  override checks({ nodeName, userName }: NodeFields): Check[] {
    return [
      [!nodeName, '请输入节点名称'],
      [!userName, '请选择审核人'],
    ];
  }

  /** A node with an id takes the place of the one that had it. */
  override savePath() {
    return `${this.path}/add`;
  }

  override saveBody({ userName, fillDataIds, ...node }: NodeFields) {
    const { auditConfigId } = this.params;
    return { ...node, auditConfigId, fillDataIdList: fillDataIds.map((fillDataId) => ({ fillDataId })) };
  }

  private toggle({ fillDataId, fillDataDesc }: AuditFillDataDTO) {
    const { fillDataIds } = this.state.fields;
    if (!fillDataId) return this.changeFields({ fillDataIds: [] });
    const others = fillDataIds.filter((id) => String(id) !== String(fillDataId));
    const isAdded = others.length === fillDataIds.length;
    this.changeFields({ fillDataIds: isAdded ? [...fillDataIds, fillDataId] : others });
    if (isAdded || others.length) showToast(`点击了${fillDataDesc}`);
  }

  private isChosen({ fillDataId }: AuditFillDataDTO) {
    const { fillDataIds } = this.state.fields;
    return fillDataId ? arrayItemIndexOf(fillDataIds, fillDataId) >= 0 : !fillDataIds.length;
  }

  override renderFields() {
    const { fillData } = this.options;
    return (
      <>
        <TextField label="节点名称" required {...this.field('nodeName')} />
        <RecordField
          label="审核人"
          required
          kind="Audit"
          noRows="请先添加审核人"
          {...this.named('auditors', `${this.path}/getAuditStaffByName`, 'userName', 'userId')}
        />
        <Field label="补充数据" required>
          <ChipRow>
            {fillData &&
              [nothing, ...fillData].map((data) => (
                <Chip
                  key={data.fillDataId}
                  role="checkbox"
                  label={data.fillDataDesc}
                  chosen={this.isChosen(data)}
                  onPress={() => this.toggle(data)}
                />
              ))}
          </ChipRow>
        </Field>
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('nodeSort')} />
      </>
    );
  }
}
