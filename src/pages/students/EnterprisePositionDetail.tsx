/*
 * Shows one enterprise above its positions, with tabs for the position type. The first positions
 * arrive inside the enterprise record; choosing a tab loads a separate list into the positions
 * options, which from then on takes the place of the record's own. Tapping a card opens that
 * position's page.
 */
import { StyleSheet, View } from 'react-native';
import { blue, NoOptions, RecordScreen, rowsOf, TabFilter, type Routes } from '../../common';
import { positionTabs, type CrHiringPositionDTO, type HiringEnterprise } from '../campus/records';
import { EnterpriseLine } from './EnterpriseLine';
import { PositionCard } from './PositionCard';

/** An enterprise with its open positions. */
export class EnterprisePositionDetail extends RecordScreen<
  HiringEnterprise,
  Routes['EnterprisePositionDetail'],
  { positions: CrHiringPositionDTO }
> {
  override title = '公司岗位';
  override path = '/biz/enterprise/get';
  override isWhite = true;

  /**
   * A plain field, not state: changing it draws nothing by itself, so chooseType relies on the
   * option calls that follow.
   */
  private positionType = positionTabs[0].value;

  override getBody() {
    const { enterpriseId } = this.params;
    // Without an id there is nothing to ask for, which null expresses.
    return enterpriseId ? { enterpriseId } : null;
  }

  private chooseType = (positionType: typeof this.positionType) => {
    const { enterpriseId } = this.params;
    // Set before the options change, so a render they cause already marks the new tab.
    this.positionType = positionType;
    // Drops the former type's positions first, so they don't stand under the new tab while its own
    // are loading.
    this.dropOptions('positions');
    this.loadOptions('positions', '/biz/hiring/position/list', { pageSize: 15, enterpriseId, positionType });
  };

  /**
   * An arrow property, because renderRecord hands it to map unbound and it needs this.
   */
  private renderPosition = (position: CrHiringPositionDTO) => {
    const { positionId } = position;
    const read = () => this.open('EnterprisecrHiringPositionDetail', { positionId });
    return <PositionCard key={positionId} position={position} hidesEnterprise onPress={read} />;
  };

  override renderTop(enterprise: HiringEnterprise) {
    return (
      <>
        <View style={styles.enterprise}>
          <EnterpriseLine enterprise={enterprise}>在招职位数：{enterprise.positionNumber}</EnterpriseLine>
        </View>
        <TabFilter colour={blue} options={positionTabs} value={this.positionType} onChange={this.chooseType} />
      </>
    );
  }

  override renderRecord(enterprise: HiringEnterprise) {
    // The enterprise comes with its positions; a tab asks for those of its type.
    const positions = this.loads.positions ? this.options.positions : rowsOf(enterprise.crHiringPositionDTOList);
    // An undefined list means the positions are still to come and shows the placeholder; an empty
    // list draws no cards.
    return positions ? positions.map(this.renderPosition) : <NoOptions isLoaded={false} />;
  }
}

const styles = StyleSheet.create({ enterprise: { padding: 15 } });
