/*
 * Lists posts with their reviews, drafts included, and gives each row the inherited buttons plus
 * one for comments. A post's state decides what its card shows beside the title and whether its
 * comments can be opened.
 */
import { Badge, Card, Line, LongLine } from '../../common';
import { CommentButton } from './CommentButton';
import { GoodMark, HarvestReview, PrivateMark } from './HarvestLines';
import { ExportedListBase } from './ExportedListBase';
import type { HarvestDTO } from './records';

export class HarvestMgrList extends ExportedListBase<HarvestDTO> {
  override title = '我的成果';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';
  override formRoute = 'HarvestMgrAdd' as const;
  override exported: [string, string] = ['harvest', '查询的成果'];

  override renderRow(harvest: HarvestDTO) {
    const { harvestId, messageNum } = harvest;
    const { callBackFunction: refresh } = this;
    // A draft wears 草稿 where other posts may show the mark of excellence, and it has no comment
    // button.
    const isDraft = harvest.harvestState === '0BB';
    // The comments' screen gets this list's callBackFunction as refresh. The function travels
    // without its object, so it must keep its own this.
    const openComments = () => this.open('HarvestDiscussList', { harvestId, refresh });
    const buttons = (
      <>
        {this.rowButtons(harvest, this.isTooOld(harvest))}
        {!isDraft && <CommentButton count={messageNum} onPress={openComments} />}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line
          label="标题"
          value={harvest.harvestTitle}
          badge={isDraft ? <Badge text="草稿" /> : <GoodMark harvest={harvest} />}
        />
        <LongLine label="内容" value={harvest.harvestContent} />
        <Line label="提交时间" value={harvest.gmtCreated} badge={<PrivateMark harvest={harvest} />} />
        <HarvestReview harvest={harvest} />
      </Card>
    );
  }
}
