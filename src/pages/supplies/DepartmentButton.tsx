/*
 * Shows the chosen department on a floating button, or a fixed text when none is chosen, and opens
 * a picker on a press. The choice itself is held by the caller, who hears of it through onChange
 * and onClear.
 */
import { useRef } from 'react';
import { FloatingButton, RecordPick, type PickButtonProps } from '../../common';
import type { HlDepartmentDTO } from '../hospital/records';

export type PickedDepartment = Pick<HlDepartmentDTO, 'departmentId' | 'departmentName'>;

const path = '/biz/hl/department';

/**
 * Only configures the inherited picker: where rows are listed, where one is found by name, and
 * which key holds the name.
 */
class DepartmentPick extends RecordPick<PickedDepartment> {
  override wheels = {
    kind: 'DepartmentName' as const,
    listPath: `${path}/list`,
    pageSize: 1000,
    getPath: `${path}/getDepartmentByName`,
    nameKeys: ['departmentName'],
    noRows: '请先添加科室',
  };
}

/** The department that a list is narrowed to. */
export function DepartmentButton({ screen, value, onChange, onClear }: PickButtonProps<PickedDepartment>) {
  // The picker is rendered beside the button and opened through this ref, so it needs no open
  // state here.
  const pick = useRef<DepartmentPick>(null);
  return (
    <>
      <FloatingButton text={value?.departmentName || '出库科室'} onPress={() => pick.current?.open()} />
      <DepartmentPick ref={pick} screen={screen} onPick={onChange} onClear={onClear} />
    </>
  );
}
