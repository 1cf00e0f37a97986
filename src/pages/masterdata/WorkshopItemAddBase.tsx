import { ChipField, constants, hasOption, RecordFormScreen, type Routes } from '../../common';
import type { ProductionLineDTO } from '../organisation/records';
import { workshopOptions } from '../organisation/workshops';

/** The form of a car or machine, which belongs to the workshop that it was opened for or to a chosen one. */
export abstract class WorkshopItemAddBase<
  Fields extends { productionLineId: number | null },
  Params extends Routes['MachineMgrList'],
> extends RecordFormScreen<Fields, Params, { workshops: ProductionLineDTO }> {
  // It stands over an edit too.
  override get operate() {
    return '新增';
  }

  override loadChoices() {
    if (!this.params.productionLineId) this.loadOptions('workshops', '/biz/production/line/list', { pageSize: 200 });
  }

  /** The chosen workshop; a new record begins in the user's own, unless it isn't on offer. */
  private get productionLineId() {
    const { productionLineId } = this.state.fields;
    if (this.recordId || productionLineId) return productionLineId;
    const { workshops } = this.options;
    const own = constants.loginUser?.spUserExtDTO?.productionLineId ?? null;
    return !workshops || hasOption(workshopOptions(workshops), own) ? own : null;
  }

  override saveBody(fields: Fields) {
    const { operateTenantId } = this.params;
    return { ...fields, productionLineId: this.productionLineId, ...(operateTenantId && { operateTenantId }) };
  }

  renderWorkshops() {
    if (this.params.productionLineId) return null;
    return (
      <ChipField
        label="生产车间"
        required
        options={workshopOptions(this.options.workshops)}
        value={this.productionLineId}
        onChange={(productionLineId) => this.changeFields({ productionLineId } as Partial<Fields>)}
      />
    );
  }
}
