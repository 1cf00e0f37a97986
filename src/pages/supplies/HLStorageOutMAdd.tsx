/*
 * Fills in a storage-out of the central store and shapes it for saving. Departments and types are
 * loaded as options, and picking a department sets both its id and its name: the name to show, the
 * id to send. The material lines are entered on a screen of their own, which hands them back
 * through refresh into the same fields. The checks tell what must be filled, and saveBody turns
 * the fields into the request.
 */
import { constants, DateField, dayAfter, RecordField, TextField, type Check, type Routes } from '../../common';
import { ApplyFormBase } from '../audits/ApplyFormBase';
import type { HlDepartmentDTO, HlStorageOutTypeDTO } from '../hospital/records';
import { DocumentLines } from './DocumentLines';
import { FilingFields, newFiling, type Filing } from './FilingFields';
import { MaterialFacts } from './MaterialFacts';
import type { HlStorageOutDTO } from './records';

type IssueFields = Filing &
  Pick<HlStorageOutDTO, 'storageOutDate' | 'recipient' | 'hlStorageOutDetailDTOList'> & {
    /**
     * Stays '' until a department is picked, which the checks read as nothing chosen.
     */
    toDepartmentId: number | '';
    departmentName: string;
    storageOutTypeId: number | '';
    storageOutTypeName: string;
    carrier: string;
  };

interface Options {
  departments: HlDepartmentDTO;
  types: HlStorageOutTypeDTO;
}

/** Gives materials out of the central store to a department. */
export class HLStorageOutMAdd extends ApplyFormBase<IssueFields, Routes['HLStorageOutMAdd'], Options> {
  override noun = '出库';
  override idKey = 'storageOutId' as const;
  override path = '/biz/hl/storage/out';
  override listRoute = 'HLStorageOutMList' as const;
  override listTitle = '物资出库';

  override loadChoices() {
    this.loadOptions('departments', '/biz/hl/department/list');
    this.loadOptions('types', `${this.path}/type/list`);
    super.loadChoices();
  }

  override initialRecord(): IssueFields {
    return {
      ...newFiling(),
      toDepartmentId: '',
      departmentName: '',
      storageOutDate: dayAfter(0),
      storageOutTypeId: '',
      storageOutTypeName: '',
      carrier: '',
      recipient: '',
      hlStorageOutDetailDTOList: [],
    };
  }

  /**
   * The first half of a pair is true when the entry fails, the second is the message for it. An
   * absent list of lines fails like an empty one, since !undefined is true.
   */
  override checks(issue: IssueFields): Check[] {
    return [
      [!issue.toDepartmentId, '请选择科室名称'],
      [!issue.storageOutTypeId, '请选择出库类型名称'],
      [!issue.carrier, '请填写运送人'],
      [!issue.recipient, '请填写领用人'],
      [!issue.hlStorageOutDetailDTOList?.length, '至少新增一条明细'],
    ];
  }

  /**
   * The two names serve the display, so they are taken out and the ids go without them. 'M' marks
   * the central store, and without a reviewer an empty id is sent.
   */
  override saveBody({ departmentName, storageOutTypeName, ...issue }: IssueFields) {
    return {
      ...issue,
      storageOutFlag: 'M',
      sourceId: 1,
      operatorId: constants.loginUser?.userId,
      currentAuditUserId: this.reviewer?.userId ?? '',
    };
  }

  /**
   * Hands over the lines entered so far, with '' as the id of a document that has none yet. The
   * field's own onChange serves as refresh, so returned lines land in this form and still wait for
   * its saving.
   */
  private openLines = () =>
    this.open('HLStorageOutAddDetail', {
      storageOutId: this.params.storageOutId ?? '',
      storageOutFlag: 'M',
      hlStorageOutDetailDTOList: this.state.fields.hlStorageOutDetailDTOList,
      refresh: this.field('hlStorageOutDetailDTOList').onChange,
    });

  /**
   * A department row calls its id departmentId while the document wants toDepartmentId, so this
   * maps one to the other. Id and name change in one call to stay a pair.
   */
  private takeDepartment = ({ departmentId, departmentName }: HlDepartmentDTO) =>
    this.changeFields({ toDepartmentId: departmentId, departmentName });

  override renderFields() {
    const departments = this.named(
      'departments',
      '/biz/hl/department/getDepartmentByName',
      'departmentName',
      this.takeDepartment,
    );
    const types = this.named(
      'types',
      `${this.path}/type/getStorageOutTypeByName`,
      'storageOutTypeName',
      'storageOutTypeId',
    );
    return (
      <>
        <RecordField label="出库科室" required kind="DepartmentName" noRows="请先添加部门" {...departments} />
        <DateField label="出库日期" {...this.field('storageOutDate')} />
        <RecordField label="出库类型" required kind="StorageOutTypeName" noRows="请先添加出库类型" {...types} />
        <TextField label="经办人" required {...this.field('operator')} />
        <TextField label="运送人" required {...this.field('carrier')} />
        <TextField label="领用人" required {...this.field('recipient')} />
        <FilingFields
          value={this.state.fields}
          onChange={(change) => this.changeFields(change)}
          datePlaceholder="请选择记账时间"
        />
        {this.renderReviewer()}
        <DocumentLines {...this.field('hlStorageOutDetailDTOList')} addText="+ 出库明细" onAdd={this.openLines}>
          {(line) => <MaterialFacts line={line} />}
        </DocumentLines>
      </>
    );
  }
}
