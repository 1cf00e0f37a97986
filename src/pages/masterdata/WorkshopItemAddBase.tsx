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
    if (this.params.productionLineId) return;
    // A new record begins in the user's own workshop, unless it isn't on offer.
    const own = constants.loginUser?.spUserExtDTO?.productionLineId ?? null;
    const choose = (workshops: ProductionLineDTO[]) => {
      const isOffered = this.isNew && hasOption(workshopOptions(workshops), own);
      if (isOffered) this.changeFields({ productionLineId: own } as Partial<Fields>);
    };
    this.loadOptions('workshops', '/biz/production/line/list', { pageSize: 200 }, { choose });
  }

  override saveBody(fields: Fields) {
    const { operateTenantId } = this.params;
    return { ...fields, ...(operateTenantId && { operateTenantId }) };
  }

  renderWorkshops() {
    if (this.params.productionLineId) return null;
    return (
      <ChipField
        label="生产车间"
        required
        options={workshopOptions(this.options.workshops)}
        {...this.field('productionLineId')}
      />
    );
  }
}
