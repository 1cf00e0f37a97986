/*
 * Gives the forms that count waste by cause their shared parts: loading the causes and workshops,
 * the save path and the two field groups. A subclass names its kind of cause and the field that
 * keeps the waste rows. The rows are read from that field and written back to it through
 * changeWaste, so the form's state is their only home.
 */
import { ChipField } from '../../common';
import { workshopOptions } from '../organisation/workshops';
import type { UngradedCauseDTO } from '../masterdata/records';
import { OrderCountAddBase, type OrderOptions } from './OrderCountAddBase';
import type { WasteDetailDTO } from './records';
import { wasteOf, WasteCauseRows } from './WasteCauseRows';

/**
 * Names the type of one cause; the loaded option is an array of them.
 */
export interface WasteOptions extends OrderOptions {
  causes: UngradedCauseDTO;
}

/** Counts the good bricks of an order and the waste by cause. */
export abstract class WasteAddBase<
  Fields extends { orderId: number | '' | null; orderName: string | null },
  Params extends { productionLineId?: number | null; refresh?: () => void },
  Options extends WasteOptions = WasteOptions,
> extends OrderCountAddBase<Fields, Params, Options> {
  abstract causeType: UngradedCauseDTO['causeType'];
  /** The record's key for the waste. */
  abstract wasteKey: keyof Fields & string;

  override loadChoices() {
    // Only a new record gets a first row from the first cause. In an edit this would overwrite the
    // rows already saved.
    const choose = ([cause]: UngradedCauseDTO[]) => {
      if (this.isNew && cause) this.changeWaste([wasteOf(cause)]);
    };
    this.loadOptions('causes', '/biz/ungraded/cause/list', { pageSize: 100, causeType: this.causeType }, { choose });
    this.loadWorkshops();
  }

  // An edit has no modify of its own: the same path replaces the record.
  override savePath() {
    return `${this.path}/add`;
  }

  /**
   * An arrow field keeps its this when it is handed on as onChange. The cast is needed because
   * TypeScript can't tie a computed key to Fields.
   */
  private changeWaste = (rows: WasteDetailDTO[]) => this.changeFields({ [this.wasteKey]: rows } as Partial<Fields>);

  /**
   * The workshop can be picked for a new record only; an edit shows it fixed.
   */
  protected renderWorkshops() {
    return (
      <ChipField
        label="生产车间"
        options={workshopOptions(this.options.workshops)}
        value={this.productionLineId}
        fixed={!this.isNew}
        onChange={(productionLineId) => this.pickWorkshop(productionLineId)}
      />
    );
  }

  protected renderWaste() {
    // The type of wasteKey allows any field, so the subclass must name one that really holds waste
    // rows or null.
    const rows = this.state.fields[this.wasteKey] as WasteDetailDTO[] | null;
    return <WasteCauseRows causes={this.options.causes} value={rows} onChange={this.changeWaste} />;
  }
}
