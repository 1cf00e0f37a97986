/*
 * A form with one field, the workshop of the logged-in user. The workshops are loaded and
 * chooseOwn then selects the one held in constants.loginUser. A save sends the choice with the
 * user's id, and a reply of 200 puts what was sent into constants.loginUser, so the next opening
 * starts from it without a new login.
 */
import {
  ChipField,
  constants,
  isSame,
  RecordFormScreen,
  type ApiResponse,
  type Check,
  type LoginUser,
} from '../../common';
import type { ProductionLineDTO } from '../organisation/records';
import { workshopOptions } from '../organisation/workshops';

interface Fields {
  productionLineId: number | null;
}

/** The login user's own workshop, with which production forms begin. */
export class BelongsProductionLineSetting extends RecordFormScreen<Fields, unknown, { workshops: ProductionLineDTO }> {
  override title = '所属车间设置';
  override path = '/biz/user/ext';
  override cancelText = '返回';
  override saveText = '确定';
  override savedText = '所属车间修改成功';

  /**
   * Kept from saveBody until the reply comes, as the new value is taken from here and not from the
   * reply.
   */
  private sent?: LoginUser['spUserExtDTO'];

  override loadChoices() {
    this.loadOptions('workshops', '/biz/production/line/list', { pageSize: 10000 }, { choose: this.chooseOwn });
  }

  override initialRecord(): Fields {
    return { productionLineId: null };
  }

  /** The workshop that was chosen before, unless it is offered no longer. */
  private chooseOwn = (workshops: ProductionLineDTO[]) => {
    const own = constants.loginUser?.spUserExtDTO?.productionLineId;
    // Compared as texts, so 12 finds '12'; the field then gets the offered row's own id.
    const offered = workshops.find(({ productionLineId }) => isSame(productionLineId, own));
    this.changeFields({ productionLineId: offered?.productionLineId ?? null });
  };

  override checks({ productionLineId }: Fields): Check[] {
    return [[!productionLineId, '请选择车间']];
  }

  override savePath() {
    // The first successful save sets spUserExtDTO, so the one after it goes to sp_modify.
    return `${this.path}/${constants.loginUser?.spUserExtDTO ? 'sp_modify' : 'sp_add'}`;
  }

  override saveBody(fields: Fields) {
    this.sent = { userId: constants.loginUser!.userId, ...fields };
    return this.sent;
  }

  override saveRecordCallBack(reply: ApiResponse) {
    if (reply.code === 200) constants.loginUser!.spUserExtDTO = this.sent;
    super.saveRecordCallBack(reply);
  }

  override renderFields() {
    const options = workshopOptions(this.options.workshops);
    return <ChipField label="所属车间" required options={options} {...this.field('productionLineId')} />;
  }
}
