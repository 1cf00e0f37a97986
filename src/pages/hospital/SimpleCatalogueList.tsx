/*
 * One list class serves the four simple catalogues, exported once for each list route. The route
 * name finds the catalogue entry, which sets the paths and texts and the keys that a row reads its
 * values by.
 */
import { Card, Line, PagedListScreen } from '../../common';
import { simpleCatalogueOf, type SimpleRecord } from './simpleCatalogues';

/** A catalogue of little more than names; its route tells which. */
class SimpleCatalogueList extends PagedListScreen<SimpleRecord> {
  /**
   * Must stay the first field: initialisers run from top to bottom, and those below read this one.
   */
  private kind = simpleCatalogueOf(this.props.route.name);
  override title = this.kind.title;
  override noun = this.kind.noun;
  override idKey = this.kind.idKey;
  override path = this.kind.path;
  override formRoute = this.kind.formRoute;

  override renderRow(record: SimpleRecord) {
    const { rowLabel, nameKey, codeKey, sortKey } = this.kind;
    return (
      <Card buttons={this.rowButtons(record)}>
        <Line label={rowLabel} value={record[nameKey]} />
        {codeKey && <Line label="关联ID号" value={record[codeKey]} />}
        <Line label="排序" value={record[sortKey]} />
      </Card>
    );
  }
}

export {
  SimpleCatalogueList as HLMedicalInsuranceTypeList,
  SimpleCatalogueList as HLPortalUnitList,
  SimpleCatalogueList as HLStorageOutTypeList,
  SimpleCatalogueList as HLTransforModeList,
};
