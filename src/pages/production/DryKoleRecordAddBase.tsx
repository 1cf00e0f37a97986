/*
 * Gives the forms for both directions one body, steered by recordType. Choices are loaded first,
 * the fields are then filled and checked, and saveBody turns them into the request. Loading,
 * checking, drawing and saving all read recordType, so a change for one direction has to be made
 * in each of these steps.
 */
import { ChipField, isEmpty, TextField, type Check, type FormParams } from '../../common';
import type { DryHoleDTO, DryHoleRecordDTO } from './records';
import { WasteAddBase, type WasteOptions } from './WasteAddBase';
import { wasteLines } from './WasteCauseRows';

/**
 * An orderId of '' means that no order is chosen yet; dryHoleId stays undefined until a tunnel is
 * chosen.
 */
interface DryingFields extends Pick<DryHoleRecordDTO, 'qualityGoodsNumber' | 'spDryHoleWasteDetailDTOList'> {
  orderId: number | '' | null;
  orderName: string | null;
  dryHoleId?: number | null;
}

interface Options extends WasteOptions {
  tunnels: DryHoleDTO;
}

type Params = FormParams<'recordId'> & { productionLineId?: number | null };

/** Counts the bricks of an order that go into a drying tunnel or come out; only the way in names the tunnel. */
export abstract class DryKoleRecordAddBase extends WasteAddBase<DryingFields, Params, Options> {
  abstract recordType: DryHoleRecordDTO['recordType'];
  override idKey = 'recordId' as const;
  override path = '/biz/dry/hole/record';
  override savedText = '记录完成';
  override causeType = 'D' as const;
  override wasteKey = 'spDryHoleWasteDetailDTOList' as const;

  override orderFilters() {
    return { excludeOrderStateList: ['A', 'K'] };
  }

  /**
   * The choices of the waste form are needed both ways, so they are loaded before the early
   * return; records of type 'O' never request the tunnels.
   */
  override loadChoices() {
    super.loadChoices();
    if (this.recordType === 'O') return;
    // A new record starts on the first tunnel of the answer. An edit keeps its own, and an empty
    // answer leaves tunnel undefined and changes nothing.
    const choose = ([tunnel]: DryHoleDTO[]) => {
      if (this.isNew && tunnel) this.changeFields({ dryHoleId: tunnel.dryHoleId });
    };
    this.loadOptions('tunnels', '/biz/dry/hole/list', { pageSize: 100 }, { choose });
  }

  override initialRecord(): DryingFields {
    return {
      orderId: '',
      orderName: '',
      qualityGoodsNumber: '',
      spDryHoleWasteDetailDTOList: [],
      dryHoleId: undefined,
    };
  }

  override checks(record: DryingFields): Check[] {
    return [
      [!record.orderId, '请选择砖型'],
      [isEmpty(record.qualityGoodsNumber), '请输入正品数量'],
      [this.recordType === 'I' && !record.dryHoleId, '请选择干燥洞'],
    ];
  }

  /**
   * Leaves orderName out, since it is only shown, and replaces the rows of the form with what
   * wasteLines makes of them.
   */
  override saveBody({ orderName, spDryHoleWasteDetailDTOList: rows, ...record }: DryingFields) {
    return { recordType: this.recordType, ...record, spDryHoleWasteDetailDTOList: wasteLines(rows) };
  }

  override renderFields() {
    const { tunnels } = this.options;
    // The default turns the undefined of a new record into null for the chips.
    const { value = null, onChange } = this.field('dryHoleId');
    return (
      <>
        {this.renderWorkshops()}
        {this.renderOrder()}
        <TextField label="正品数量" required numeric {...this.field('qualityGoodsNumber')} />
        {this.renderWaste()}
        {this.recordType === 'I' && (
          <ChipField
            label="干燥洞"
            options={tunnels?.map((tunnel) => ({ value: tunnel.dryHoleId, label: tunnel.dryHoleName }))}
            value={value}
            onChange={onChange}
          />
        )}
      </>
    );
  }
}
