/*
 * Lists public posts and lets the user mark them as excellent or take the mark back. A row's score
 * decides everything: its icon, button and text follow from whether it is 1, and icon and button
 * call the same toggle.
 */
import { Card, IconButton, isSame, Line, LongLine, PagedListScreen, RowButton } from '../../common';
import type { HarvestDTO } from './records';

const goodIcon = require('../../assets/icon/iconfont/good.png');
const plainIcon = require('../../assets/icon/iconfont/good_grey.png');
const markIcon = require('../../assets/icon/iconfont/good_white.png');
const cancelIcon = require('../../assets/icon/iconfont/cancel.png');

/** Marks excellent posts. */
export class HarvestGoodMgrList extends PagedListScreen<HarvestDTO> {
  override title = '成果评优';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';

  override requestFilters() {
    // Constants only, so nothing in the screen's filter state narrows this list.
    return { visible: 'Y', harvestState: '0AA' };
  }

  private setGood(harvest: HarvestDTO) {
    // Turns 1 into 0 and a score that does not match 1 into 1. The new value also picks the
    // message: 0 is falsy and gives 取消评优完成.
    const score = isSame(harvest.score, 1) ? 0 : 1;
    this.changeInPlace(harvest, `${this.path}/modify_score`, { score }, score ? '评优完成' : '取消评优完成');
  }

  override renderRow(harvest: HarvestDTO) {
    // Worked out anew at each draw, so the row follows its score once that has changed.
    const isGood = isSame(harvest.score, 1);
    const change = () => this.setGood(harvest);
    const mark = (
      <IconButton name={isGood ? '取消优秀' : '标为优秀'} icon={isGood ? goodIcon : plainIcon} onPress={change} />
    );
    const button = isGood ? (
      <RowButton text="不评优" look="delete" icon={cancelIcon} onPress={change} />
    ) : (
      <RowButton text="评优" look="edit" icon={markIcon} onPress={change} />
    );
    return (
      <Card buttons={button}>
        <Line label="标题" value={harvest.harvestTitle} badge={mark} />
        <LongLine label="内容" value={harvest.harvestContent} />
        <Line label="是否被评优" value={isGood ? '已评优' : '未评优'} />
        <Line label="提交人" value={harvest.userName} />
        <Line label="提交时间" value={harvest.gmtCreated} />
      </Card>
    );
  }
}
