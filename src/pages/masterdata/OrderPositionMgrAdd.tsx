/*
 * Sets up the form for one place of use, with a name and a sort number. It depends on no other
 * record, so nothing is taken from the params here.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface PositionFields {
  positionName: string;
  positionSort: string | number;
}

export class OrderPositionMgrAdd extends RecordFormScreen<PositionFields, Routes['OrderPositionMgrAdd']> {
  override noun = '部位';
  override idKey = 'positionId' as const;
  override path = '/biz/order/position';
  override listRoute = 'OrderPositionMgrList' as const;

  override initialRecord(): PositionFields {
    return { positionName: '', positionSort: 0 };
  }

  override checks(position: PositionFields): Check[] {
    // An empty name gives true and so brings up the message.
    return [[!position.positionName, '请填写部位名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="部位名称" required {...this.field('positionName')} />
        <TextField label="排序(升序)" required {...this.field('positionSort')} />
      </>
    );
  }
}
