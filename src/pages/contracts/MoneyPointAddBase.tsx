/*
 * Edits the name and sort order of one money stage, for either side of the contracts. The subclass
 * gives the label of the name and, for one side, the point type.
 */
import { RecordFormScreen, TextField, type Check, type FormParams } from '../../common';
import type { CollectMoneyPointDTO } from './records';

type PointFields = Pick<CollectMoneyPointDTO, 'pointName' | 'pointSort'>;

export abstract class MoneyPointAddBase extends RecordFormScreen<PointFields, FormParams<'pointId'>> {
  abstract nameLabel: string;
  pointType?: 'E';
  override idKey = 'pointId' as const;
  override path = '/biz/contract/collect/money/point';

  override initialRecord(): PointFields {
    return { pointName: '', pointSort: 0 };
  }

  override checks(point: PointFields): Check[] {
    return [[!point.pointName, '请填写节点名称']];
  }

  /**
   * The type isn't among the edited fields, so it is added on the way out; it stays undefined
   * unless the subclass sets it.
   */
  override saveBody(point: PointFields) {
    return { ...point, pointType: this.pointType };
  }

  override renderFields() {
    return (
      <>
        <TextField label={this.nameLabel} required {...this.field('pointName')} />
        <TextField
          label="排序(升序)"
          required
          numeric={this.pointType === 'E'}
          placeholder="0"
          {...this.field('pointSort')}
        />
      </>
    );
  }
}
