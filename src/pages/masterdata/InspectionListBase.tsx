/*
 * Lists the inspections of one piece of equipment under a heading with its name and state, and
 * lets the user narrow them by state. Subclasses vary it in two ways: a formRoute brings an edit
 * button to each row, and an overridden heading replaces the values from the params.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card, Chips, Line, PagedListScreen, type Option, type Routes } from '../../common';
import { equipmentStates, type EquipmentRecordDTO } from './records';

interface Filters {
  /** Null for all states. */
  equipmentState: string | null;
}

/**
 * The first option holds null, the value that initialFilters sets, so the list opens with all
 * states chosen.
 */
const filterOptions: Option<string | null>[] = [{ value: null, label: '全部' }, ...equipmentStates];

/** The inspections of one piece of equipment. Going back reloads the list of the equipment. */
export abstract class InspectionListBase extends PagedListScreen<
  EquipmentRecordDTO,
  Routes['EquipmentStateMgrList'],
  Filters
> {
  override idKey = 'recordId' as const;
  override path = '/biz/equipment/record';
  override parentKey = 'equipmentId' as const;

  override initialFilters(): Filters {
    return { equipmentState: null };
  }

  override whenLeft() {
    // The opener may have passed no refresh, in which case leaving does nothing more.
    this.params.refresh?.();
  }

  /** The equipment's name and state as they are now. */
  heading() {
    return this.params;
  }

  override renderFilters() {
    // Read through the method on each render, so a subclass can supply newer values than the
    // params hold.
    const { equipmentName, equipmentStateName } = this.heading();
    return (
      <View style={styles.heading}>
        <Text style={styles.text}>{`设备名称：${equipmentName ?? ''}`}</Text>
        <Text style={styles.text}>{`设备状态：${equipmentStateName ?? ''}`}</Text>
        <Chips options={filterOptions} {...this.filter('equipmentState')} />
      </View>
    );
  }

  override renderRow(record: EquipmentRecordDTO) {
    // Without a formRoute the card gets no button, which makes the list one for viewing only.
    return (
      <Card buttons={this.formRoute && this.editButton(record)}>
        <Line label="设备状态" value={record.equipmentStateName} />
        <Line label="状态说明" value={record.remark} />
        <Line label="最近更新时间" value={record.gmtModified || record.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 10, paddingTop: 10 },
  text: { paddingHorizontal: 5, fontSize: 16, fontWeight: 'bold', lineHeight: 28 },
});
