import { use, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Chip, ChipRow, Chips, explainNoOptions, OptionLoads, RowButton, showToast, type Screen } from '../../common';

interface Department {
  departmentId: number;
  departmentName: string;
  departmentUserDTOList?: { userId: number; staffName: string }[] | null;
}

export interface DepartmentOptions {
  departments: Department;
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
  const [isOpen, setOpen] = useState(false);
  const loads = use(OptionLoads);
  useEffect(() => screen.loadOptions('departments', '/biz/department/list_for_tenant', { qryAll: 'Y' }), [screen]);

  const isLoaded = !!screen.options.departments;
  const { departments = [] } = screen.options;

  const department = departments.find(({ departmentId }) => departmentId === value.departmentId);
  // Who holds two jobs in a department is listed twice.
  const people = [...new Map(department?.departmentUserDTOList?.map((one) => [one.userId, one])).values()];
  const person = people.find(({ userId }) => userId === value.userId);

  const open = () => {
    if (departments.length) setOpen(true);
    else explainNoOptions(loads, isLoaded, () => showToast('请先添加部门'));
  };
  const search = () => {
    setOpen(false);
    onSearch();
  };

  if (!isOpen) {
    const [ofDepartment, ofPerson] = isLabelled ? ['选择部门：', '提交人：'] : ['', ''];
    const label = department ? ofDepartment + department.departmentName : '选择部门';
    return (
      <ChipRow>
        <Chip role="button" label={label} chosen={false} onPress={open} />
        {person && <Chip role="button" label={ofPerson + person.staffName} chosen={false} onPress={open} />}
      </ChipRow>
    );
  }
  return (
    <View>
      <ScrollView style={styles.choices}>
        <Text style={styles.heading}>部门：</Text>
        <Chips
          options={departments.map((one) => ({ value: one.departmentId, label: one.departmentName }))}
          value={value.departmentId}
          onChange={(departmentId) => onChange({ departmentId, userId: null })}
        />
        {!!people.length && <Text style={styles.heading}>提交人：</Text>}
        <Chips
          options={people.map(({ userId, staffName }) => ({ value: userId, label: staffName }))}
          value={value.userId}
          onChange={(userId) => onChange({ ...value, userId })}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <RowButton text="取消" look="delete" onPress={() => setOpen(false)} />
        <RowButton text="搜索" look="edit" onPress={search} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  choices: { maxHeight: 320 },
  heading: { margin: 5, marginBottom: 0, fontSize: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
});
