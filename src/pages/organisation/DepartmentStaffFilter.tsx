import { useEffect } from 'react';
import { ChoicePanel, Chips, PanelHeading, type Screen } from '../../common';
import type { PortalDepartmentDTO } from './records';

export interface DepartmentOptions {
  departments: PortalDepartmentDTO;
}

export interface StaffFilters {
  departmentId: number | null;
  /** Whose records the list shows: a member of the department. */
  userId: number | null;
}

interface Props {
  /** The list that the filter stands on. */
  screen: Pick<Screen<unknown, object, DepartmentOptions>, 'options' | 'loadOptions'>;
  value: StaffFilters;
  /** Told of every choice, for which nothing is asked yet. */
  onChange: (choice: StaffFilters) => void;
  onSearch: () => void;
  /** Says before each name what it is. */
  isLabelled?: boolean;
}

/** Narrows a list to a department and, within it, to one of its people. */
export function DepartmentStaffFilter({ screen, value, onChange, onSearch, isLabelled }: Props) {
  useEffect(() => screen.loadOptions('departments', '/biz/department/list_for_tenant', { qryAll: 'Y' }), [screen]);

  const { departments } = screen.options;
  const department = departments?.find(({ departmentId }) => departmentId === value.departmentId);
  // Who holds two jobs in a department is listed twice.
  const people = [...new Map(department?.departmentUserDTOList?.map((one) => [one.userId, one])).values()];
  const person = people.find(({ userId }) => userId === value.userId);

  const [ofDepartment, ofPerson] = isLabelled ? ['选择部门：', '提交人：'] : ['', ''];
  const chosen = [department ? ofDepartment + department.departmentName : '选择部门'];
  if (person) chosen.push(ofPerson + person.staffName);

  return (
    <ChoicePanel chosen={chosen} rows={departments} noRows="请先添加部门" doneText="搜索" onDone={onSearch}>
      <PanelHeading text="部门：" />
      <Chips
        options={departments?.map((one) => ({ value: one.departmentId, label: one.departmentName }))}
        value={value.departmentId}
        onChange={(departmentId) => departmentId !== value.departmentId && onChange({ departmentId, userId: null })}
      />
      {!!people.length && <PanelHeading text="提交人：" />}
      <Chips
        options={people.map(({ userId, staffName }) => ({ value: userId, label: staffName }))}
        value={value.userId}
        onChange={(userId) => onChange({ ...value, userId })}
      />
    </ChoicePanel>
  );
}
