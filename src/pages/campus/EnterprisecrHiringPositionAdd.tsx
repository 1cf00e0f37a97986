/*
 * Supplies a record form with the fields of a job position and its single option list, the
 * position types. The form shows the type's name, but the body carries its code and adds the
 * enterprise of the logged-in user. The three fields without an input still belong to the record,
 * so that saving an edited position sends them along.
 */
import { constants, RecordField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { CrHiringPositionDTO, PositionTypeDTO } from './records';

/**
 * A key listed here needs a blank value in `initialRecord`, and it goes into the saved body unless
 * `saveBody` takes it out.
 */
type Key =
  | 'positionName'
  | 'positionType'
  | 'positionTypeName'
  | 'workingPlace'
  | 'positionDescribe'
  | 'positionRequirements'
  | 'positionTreatment'
  | 'positionSalaryFrom'
  | 'positionSalaryTo'
  | 'hiringNumber';

/**
 * An empty text is the blank of a new position, and null is allowed for a field that was left
 * unset.
 */
type PositionFields = { [Name in Key]: CrHiringPositionDTO[Name] | '' | null };

/** Enters a position. The salary and the number to hire go back as they came. */
export class EnterprisecrHiringPositionAdd extends RecordFormScreen<
  PositionFields,
  Routes['EnterprisecrHiringPositionAdd'],
  { types: PositionTypeDTO }
> {
  override noun = '岗位';
  override idKey = 'positionId' as const;
  override path = '/biz/hiring/position';
  override listRoute = 'EnterprisecrHiringPositionList' as const;
  override listTitle = '招聘岗位';

  override loadChoices() {
    this.loadOptions('types', `${this.path}/positionTypeList`);
  }

  override initialRecord(): PositionFields {
    return {
      positionName: '',
      positionType: '',
      positionTypeName: '',
      workingPlace: '',
      positionDescribe: '',
      positionRequirements: '',
      positionTreatment: '',
      positionSalaryFrom: '',
      positionSalaryTo: '',
      hiringNumber: '',
    };
  }

  /**
   * The type is checked by its code, since that is the half that is saved.
   */
  override checks(position: PositionFields): Check[] {
    return [
      [!position.positionName, '请输入岗位名称'],
      [!position.positionType, '请选择岗位类型'],
    ];
  }

  /**
   * The enterprise is taken from the login at the time of saving and isn't part of the editable
   * fields.
   */
  override saveBody({ positionTypeName, ...position }: PositionFields) {
    return { ...position, enterpriseId: constants.loginUser?.enterpriseId };
  }

  override renderFields() {
    return (
      <>
        <TextField label="岗位名称" required {...this.field('positionName')} />
        <RecordField
          label="岗位类型"
          required
          kind="PositionType"
          {...this.named('types', `${this.path}/positionTypeByName`, 'positionTypeName', 'positionType')}
        />
        <TextField label="工作地点" {...this.field('workingPlace')} />
        <TextField label="岗位描述" multiline {...this.field('positionDescribe')} />
        <TextField label="任职要求" multiline {...this.field('positionRequirements')} />
        <TextField label="薪资待遇" multiline {...this.field('positionTreatment')} />
      </>
    );
  }
}
