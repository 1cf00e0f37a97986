/*
 * One form class serves four catalogues: transfer modes, units, storage-out types and medical
 * insurance types. The route name picks a catalogue entry, and its keys and texts shape the
 * record, the check and the fields. The class is exported under four names that match the route
 * names in the screens table.
 */
import { IconButton, RecordFormScreen, TextField, type Check, type FormParams } from '../../common';
import { simpleCatalogueOf, type SimpleRecord } from './simpleCatalogues';

type Params = FormParams<'transferModeId' | 'unitId' | 'storageOutTypeId' | 'medicalInsuranceTypeId'>;

/** Adds or edits a record of a simple catalogue; its route tells which. */
class SimpleCatalogueAdd extends RecordFormScreen<SimpleRecord, Params> {
  /**
   * As a getter this needs just props, so the field initialisers below can use it whatever their
   * order.
   */
  private get kind() {
    return simpleCatalogueOf(this.props.route.name);
  }

  override noun = this.kind.noun;
  override idKey = this.kind.idKey;
  override path = this.kind.path;
  override listRoute = this.kind.listRoute;
  override listTitle = this.kind.title;

  /**
   * The code key is left out where the catalogue has none: units start as { unitName: '',
   * unitCode: '', unitSort: 0 }, storage-out types without a code.
   */
  override initialRecord(): SimpleRecord {
    const { nameKey, codeKey, sortKey } = this.kind;
    return { [nameKey]: '', ...(codeKey && { [codeKey]: '' }), [sortKey]: 0 };
  }

  override checks(record: SimpleRecord): Check[] {
    return [[!record[this.kind.nameKey], this.kind.noName]];
  }

  override renderRightItem() {
    if (!this.kind.hasIconLink) return super.renderRightItem();
    const icon = require('../../assets/icon/iconfont/add.png');
    return <IconButton name={this.listTitle} icon={icon} onPress={() => this.openList()} />;
  }

  override renderFields() {
    const { nameLabel, hint, nameKey, codeKey, sortKey } = this.kind;
    return (
      <>
        <TextField label={nameLabel} required placeholder={hint} {...this.field(nameKey)} />
        {codeKey && <TextField label="关联标识" placeholder="请输入外系统关联标识" {...this.field(codeKey)} />}
        <TextField label="排序" required numeric {...this.field(sortKey)} />
      </>
    );
  }
}

export {
  SimpleCatalogueAdd as HLMedicalInsuranceTypeAdd,
  SimpleCatalogueAdd as HLPortalUnitAdd,
  SimpleCatalogueAdd as HLStorageOutTypeAdd,
  SimpleCatalogueAdd as HLTransferModeAdd,
};
