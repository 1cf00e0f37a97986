/*
 * Lets the user overwrite a brick type's total in and total out. The type is either given by the
 * route's params, which locks its field, or picked from the tree. Both ways go through
 * `loadTotals`, which fetches the type's record and fills in id, name and totals together, so the
 * form starts from the stored figures. Saving sends the id and the two totals to the `/modify`
 * path.
 */
import { createRef } from 'react';
import { isEmpty, PickField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { BrickTypeTreePick } from '../masterdata/BrickTypeTreePick';
import type { BrickTypeDTO } from '../masterdata/records';

type Totals = Pick<BrickTypeDTO, 'checkInAmount' | 'checkOutAmount'> & {
  brickTypeId: number | '';
  brickTypeName: string;
};

/** Corrects by hand how many bricks of a type came in and went out in all. */
export class InventoryAdjust extends RecordFormScreen<Totals, Routes['InventoryAdjust']> {
  override title = '库存调整';
  override path = '/biz/brick/series/type';
  override listRoute = 'InventoryQuery' as const;
  override listTitle = '成品库存查询';
  protected override hasBackText = true;

  private brickTypes = createRef<BrickTypeTreePick>();

  override loadChoices() {
    const { brickTypeId } = this.params;
    if (brickTypeId) this.loadTotals(brickTypeId);
  }

  override initialRecord(): Totals {
    return { brickTypeId: '', brickTypeName: '', checkInAmount: null, checkOutAmount: null };
  }

  /**
   * A plain `!` on the totals would report a total of 0 as missing, so they go through `isEmpty`
   * instead.
   */
  override checks(totals: Totals): Check[] {
    return [
      [!totals.brickTypeId, '请输入砖型名称'],
      [isEmpty(totals.checkInAmount), '请输入入库总数'],
      [isEmpty(totals.checkOutAmount), '请输入出库总数'],
    ];
  }

  override savePath() {
    return `${this.path}/modify`;
  }

  override saveBody({ brickTypeName, ...totals }: Totals) {
    return totals;
  }

  /**
   * The id enters the fields only with the answer. Until then the form still holds the former type
   * with its own totals, never the new id beside old figures.
   */
  private loadTotals = (brickTypeId: number) => {
    this.lookUp<BrickTypeDTO>('totals', `${this.path}/get`, { brickTypeId }, (type) => {
      const { brickTypeName, checkInAmount, checkOutAmount } = type;
      this.changeFields({ brickTypeId, brickTypeName, checkInAmount, checkOutAmount });
    });
  };

  override renderFields() {
    const isGiven = !!this.params.brickTypeId;
    return (
      <>
        <PickField
          label="砖型名称"
          required
          placeholder="请输入砖型名称"
          value={this.state.fields.brickTypeName}
          fixed={isGiven}
          onPress={() => !isGiven && this.brickTypes.current?.open()}
        />
        <BrickTypeTreePick
          ref={this.brickTypes}
          screen={this}
          onPick={({ brickTypeId }) => this.loadTotals(brickTypeId)}
        />
        <TextField label="入库总数" required {...this.total('checkInAmount')} />
        <TextField label="出库总数" required {...this.total('checkOutAmount')} />
      </>
    );
  }

  /**
   * Locks a total while a type is held and a lookup runs: with type 5 on show and type 8 on its
   * way, `fixed` is true. Before the first type is there, it is false.
   */
  private total(key: 'checkInAmount' | 'checkOutAmount') {
    const { value = null, onChange } = this.field(key);
    // While another type is looked up, a total would be typed for the one before.
    const fixed = !!this.state.fields.brickTypeId && this.isLookingUp();
    // The cast only satisfies the type checker: the text field hands over a string, though the
    // record's totals are typed otherwise.
    return { value, fixed, onChange: (typed: string) => onChange(typed as never) };
  }
}
