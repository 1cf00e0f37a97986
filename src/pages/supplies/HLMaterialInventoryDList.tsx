/*
 * Lists materials and, for the one tapped, opens its movements in the chosen department's store.
 * The department starts as the one the user keeps, if askKeptDepartment reports one, and can be
 * changed with the chips in the filter panel. Both ways end in choose, which sets the department
 * and redraws.
 */
import { Chips, ChoicePanel, ChooserList, PanelHeading, showToast } from '../../common';
import type { HlDepartmentDTO, HlMaterialListingDTO } from '../hospital/records';
import { askKeptDepartment, keeperPath } from './keptDepartment';

const departmentPath = '/biz/hl/department';
const getPath = `${departmentPath}/get`;

/** Leads to what moved in a department's store. */
export class HLMaterialInventoryDList extends ChooserList<
  HlMaterialListingDTO,
  undefined,
  object,
  { departments: HlDepartmentDTO }
> {
  override title = '科室库存';
  override idKey = 'materialId' as const;
  override path = '/biz/hl/material/listing';
  override label = '物资名称';
  override nameKey = 'materialName' as const;

  /** Without a name while only the id is known. */
  private department?: { departmentId: number; departmentName?: string };

  override loadChoices() {
    this.loadOptions('departments', `${departmentPath}/list`);
    askKeptDepartment(this, this.beginWith);
  }

  /**
   * Sets the id at once so that a material can already be opened, then fetches the department to
   * add its name.
   */
  private beginWith = (departmentId: number) => {
    this.choose({ departmentId });
    this.fetchData<HlDepartmentDTO>(getPath, { departmentId }, this.choose);
  };

  /**
   * Runs twice for the kept department, first without and then with the name; openedId is reset
   * only when the id differs, so the late name leaves it alone.
   */
  private choose = ({ departmentId, departmentName }: NonNullable<HLMaterialInventoryDList['department']>) => {
    if (departmentId !== this.department?.departmentId) this.openedId = undefined;
    this.department = { departmentId, departmentName };
    this.forceUpdate();
  };

  /** Stays, whatever is still to be heard of the user's own department. */
  private pick = (departmentId: number) => {
    // A late answer to either request would otherwise run choose again and put the kept department
    // over the picked one.
    this.forget(keeperPath, getPath);
    // The chips are built from this same list, so the picked id is found in it.
    this.choose(this.options.departments!.find((one) => one.departmentId === departmentId)!);
  };

  override openNext({ materialId, materialName, unitName, materialPrice, materialModal }: HlMaterialListingDTO) {
    if (!this.department) {
      showToast('请先选择科室');
      return false;
    }
    const material = { materialId, materialName, unitName, materialPrice, materialModal };
    this.open('HlMaterialInventoryDetailList', { ...material, storageOutFlag: 'D', ...this.department });
  }

  override renderFilters() {
    const { departments } = this.options;
    return (
      <ChoicePanel
        chosen={[this.department?.departmentName || '选择科室']}
        rows={departments}
        noRows="请先添加科室"
        doneText="搜索"
      >
        <PanelHeading text="科室：" />
        <Chips
          options={departments?.map(({ departmentId, departmentName }) => ({
            value: departmentId,
            label: departmentName,
          }))}
          value={this.department?.departmentId ?? null}
          onChange={this.pick}
        />
      </ChoicePanel>
    );
  }
}
