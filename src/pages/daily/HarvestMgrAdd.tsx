/*
 * Edits a post's title, content and readers. The class supplies the start values, checks and
 * fields, while DraftFormBase is told by stateKey which field holds the post's state.
 */
import { ChipField, TextField, type Check } from '../../common';
import { DraftFormBase } from './DraftFormBase';
import type { HarvestDTO } from './records';

/**
 * The values are what visible stores. PrivateMark shows its badge for anything but 'Y'.
 */
const readers = [
  { value: 'Y', label: '公开' },
  { value: 'N', label: '私密' },
];

type HarvestFields = Pick<HarvestDTO, 'harvestTitle' | 'harvestContent' | 'visible' | 'harvestState'>;

export class HarvestMgrAdd extends DraftFormBase<HarvestFields, 'harvestId'> {
  override noun = '成果';
  override idKey = 'harvestId' as const;
  override path = '/biz/harvest';
  override listRoute = 'HarvestMgrList' as const;
  override listTitle = '我的成果';
  override stateKey = 'harvestState' as const;

  override initialRecord(): HarvestFields {
    // A new post starts out public, so the readers' field is never empty and needs no check below.
    return { harvestTitle: '', harvestContent: '', visible: 'Y', harvestState: '' };
  }

  /**
   * Each pair holds true when its field is empty, beside the message for that case: an empty title
   * gives [true, '请输入标题'].
   */
  override checks({ harvestTitle, harvestContent }: HarvestFields): Check[] {
    return [
      [!harvestTitle, '请输入标题'],
      [!harvestContent, '请输入内容'],
    ];
  }

  override renderFields() {
    return (
      <>
        <TextField label="标题" required {...this.field('harvestTitle')} />
        <TextField label="内容" required multiline style={{ height: 200 }} {...this.field('harvestContent')} />
        <ChipField label="谁可以看" required options={readers} {...this.field('visible')} />
        {this.renderHold()}
      </>
    );
  }
}
