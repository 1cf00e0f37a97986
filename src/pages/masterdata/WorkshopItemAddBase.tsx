import {
  ChipField,
  constants,
  hasOption,
  RecordFormScreen,
  workshopOptions,
  type ProductionLineDTO,
  type Routes,
} from '../../common';

/** The form of a car or machine, which belongs to the workshop that it was opened for or to a chosen one. */
export abstract class WorkshopItemAddBase<
  Fields extends { productionLineId: number | null },
  Params extends Routes['MachineMgrList'],
> extends RecordFormScreen<Fields, Params, { workshops: ProductionLineDTO }> {
  // It stands over an edit too.
  override get operate() {
    return '新增';
  }

  override componentDidMount() {
    super.componentDidMount();
    if (!this.params.productionLineId) this.loadOptions('workshops', '/biz/production/line/list', { pageSize: 200 });
  }

  private choices() {
    return workshopOptions(this.state.options.workshops);
  }

  /** The chosen workshop, at first the user's own. */
  private get productionLineId() {
    const own = constants.loginUser?.spUserExtDTO?.productionLineId;
    return this.state.fields.productionLineId ?? (hasOption(this.choices(), own) ? own! : null);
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
        options={this.choices()}
        value={this.productionLineId}
        onChange={(productionLineId) => this.changeFields({ productionLineId } as Partial<Fields>)}
      />
    );
  }
}
