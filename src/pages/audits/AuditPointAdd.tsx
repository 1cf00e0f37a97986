/*
 * Form for one node of an audit configuration: who audits, in which place, and what data they must
 * add. The chosen fill data is held as a plain array of ids; fieldsOf unpacks it from the server's
 * list of objects and saveBody packs it again. The choice 不补充 exists on screen alone, as value 0,
 * while the form stores an empty array for it. The configuration id and the type code both come
 * from the route.
 */
import {
  CheckField,
  RecordField,
  RecordFormScreen,
  tellReason,
  tellTap,
  TextField,
  type Check,
  type Option,
  type Routes,
} from '../../common';
import type { TenantStaffDTO } from '../organisation/records';
import type { AuditFillDataDTO, AuditNodeDTO } from './records';

/** Stands for an auditor who adds nothing. */
const nothing: Option<number> = { value: 0, label: '不补充' };

interface NodeFields {
  nodeName: string;
  /**
   * Empty until an auditor is picked; the picker sets it together with userName, which is the one
   * that checks looks at.
   */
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
    // Without a type code no fill data is requested, so the options stay undefined and the field
    // has nothing to offer.
    if (!auditTypeCode) return;
    const asked = { auditTypeCode, pageSize: 50 };
    this.loadOptions('fillData', '/biz/audit/fill/data/list', asked, { whenRefused: tellReason });
  }

  override initialRecord(): NodeFields {
    return { nodeName: '', userId: '', userName: '', fillDataIds: [], nodeSort: '' };
  }

  /**
   * Turns [{ fillDataId: 4 }, { fillDataId: 2 }] into [4, 2], and a missing list into [], so that
   * the render code can read the length without a check.
   */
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

  /**
   * The auditor's name is dropped because userId identifies them. The configuration id stands
   * after the spread, so the route's value wins over one in the fields. The ids keep their order:
   * [4, 2] goes out as two objects, 4 first.
   */
  override saveBody({ userName, fillDataIds, ...node }: NodeFields) {
    const { auditConfigId } = this.params;
    return { ...node, auditConfigId, fillDataIdList: fillDataIds.map((fillDataId) => ({ fillDataId })) };
  }

  /** 不补充 stands for none. */
  private changeFillData = (chosen: number[], { value, label }: Option<number>) => {
    // Tapping 不补充 has value 0 and clears everything, whatever was chosen before. Tapping a real
    // entry filters the 0 out, so a chosen list of [0, 7] is stored as [7].
    const fillDataIds = value ? chosen.filter((id) => id) : [];
    this.changeFields({ fillDataIds });
    // The tap is reported only if something is still chosen afterwards.
    if (fillDataIds.length) tellTap(label);
  };

  override renderFields() {
    const { fillData } = this.options;
    const { fillDataIds } = this.state.fields;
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
        <CheckField
          label="补充数据"
          required
          options={
            fillData && [
              nothing,
              ...fillData.map(({ fillDataId, fillDataDesc }) => ({ value: fillDataId, label: fillDataDesc })),
            ]
          }
          value={fillDataIds.length ? fillDataIds : [nothing.value]}
          onChange={this.changeFillData}
        />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('nodeSort')} />
      </>
    );
  }
}
