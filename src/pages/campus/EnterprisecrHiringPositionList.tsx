/*
 * Shows an enterprise's job positions, filtered by type, and lets each be closed or reopened
 * besides the usual row buttons. The button reads `positionState` from the row and sends the
 * opposite state through `switchRow`. The message then follows the state that the answer carries.
 */
import { Card, constants, Line, RowButton, TabFilter } from '../../common';
import { BoldText } from './BoldText';
import { positionTabs, type CrHiringPositionDTO, type PositionTypeDTO } from './records';
import { SwitchListBase } from './SwitchListBase';

/**
 * Null is the starting value, with no type chosen yet.
 */
interface Filters {
  positionType: PositionTypeDTO['positionType'] | null;
}

const OPEN = '0AA';
const CLOSED = '0AD';

/** The positions of the user's enterprise. */
export class EnterprisecrHiringPositionList extends SwitchListBase<CrHiringPositionDTO, Filters> {
  override title = '招聘岗位';
  override noun = '岗位';
  override idKey = 'positionId' as const;
  override path = '/biz/hiring/position';
  override formRoute = 'EnterprisecrHiringPositionAdd' as const;

  override initialFilters(): Filters {
    return { positionType: null };
  }

  /**
   * The chosen type goes along as it is, null included.
   */
  override requestFilters() {
    return { enterpriseId: constants.loginUser?.enterpriseId, ...this.state.filters };
  }

  override renderFilters() {
    return <TabFilter options={positionTabs} {...this.filter('positionType')} />;
  }

  private stateButton(position: CrHiringPositionDTO) {
    // Every state other than `OPEN` is treated as closed, so such a position offers the restart
    // button.
    const isOpen = position.positionState === OPEN;
    // An open position is sent with `CLOSED`, and one in another state with `OPEN`. Only the id,
    // the enterprise and the new state go out, not the rest of the row.
    const change = {
      positionId: position.positionId,
      enterpriseId: constants.loginUser?.enterpriseId,
      positionState: isOpen ? CLOSED : OPEN,
    };
    // Judging by the returned state keeps the message right even if it differs from the one asked
    // for.
    const send = () =>
      this.switchRow<CrHiringPositionDTO>(position, `${this.path}/modify`, change, ({ positionState }) =>
        positionState === OPEN ? '重启岗位完成' : '关闭岗位完成',
      );
    return (
      <RowButton
        text={isOpen ? '关闭岗位' : '重启岗位'}
        look={isOpen ? 'edit' : 'detail'}
        icon={isOpen ? closeIcon : restartIcon}
        onPress={send}
      />
    );
  }

  override renderRow(position: CrHiringPositionDTO) {
    const buttons = (
      <>
        {this.stateButton(position)}
        {this.rowButtons(position)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="岗位名称" value={position.positionName} />
        <Line label="岗位类型" value={position.positionTypeName} />
        <Line label="工作地点" value={position.workingPlace} />
        <BoldText heading="岗位描述" text={position.positionDescribe} />
        <BoldText heading="任职要求" text={position.positionRequirements} />
        <BoldText heading="薪资待遇" text={position.positionTreatment} />
      </Card>
    );
  }
}

/**
 * The icons may stand below the class because they are read only when a button is drawn, after the
 * whole module has run.
 */
const closeIcon = require('../../assets/icon/iconfont/close.png');
const restartIcon = require('../../assets/icon/iconfont/restart.png');
