/*
 * Adds or edits a drying tunnel, whose one field is its name.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface TunnelFields {
  dryHoleName: string;
}

export class DryKoleMgrAdd extends RecordFormScreen<TunnelFields, Routes['DryKoleMgrAdd']> {
  override noun = '干燥洞';
  override idKey = 'dryHoleId' as const;
  override path = '/biz/dry/hole';
  override listRoute = 'DryKoleMgrList' as const;
  override listTitle = '干燥洞';

  override initialRecord(): TunnelFields {
    return { dryHoleName: '' };
  }

  /**
   * Each pair holds a condition that refuses the save and the message for it: '' gives the
   * message, while a name such as '3' passes.
   */
  override checks({ dryHoleName }: TunnelFields): Check[] {
    return [[!dryHoleName, '请填写干燥洞名称']];
  }

  override renderFields() {
    return <TextField label="干燥洞名称" required {...this.field('dryHoleName')} />;
  }
}
