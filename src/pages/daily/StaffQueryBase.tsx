/*
 * Base for searching what staff wrote, by department, person and first day. The choices live in
 * the filter state; the list's requests join them with both sets of constants, while the export
 * leaves submitted out. Subclasses supply the constants and draw the rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DayButton, IconButton, monthsBefore, PagedListScreen } from '../../common';
import { DepartmentStaffFilter, type StaffFilters } from '../organisation/DepartmentStaffFilter';

export interface QueryFilters extends StaffFilters {
  qryStartTime: string;
}

/** What everyone wrote from a day on, narrowed to a department and one of its people. */
export abstract class StaffQueryBase<
  Row extends object,
  Filters extends QueryFilters = QueryFilters,
> extends PagedListScreen<Row, undefined, Filters> {
  abstract exportKind: string;
  /** What every request tells beside the choices, and what only the list's does. */
  fixed: object = {};
  submitted: object = {};

  override initialFilters(): Filters {
    // The cast is needed because a subclass may widen Filters. One that does has to override this
    // method to fill its extra fields.
    return { departmentId: null, userId: null, qryStartTime: monthsBefore(1) } as Filters;
  }

  override requestFilters() {
    // Later spreads win: a choice may replace a value from fixed, but nothing the user picks can
    // replace one from submitted.
    return { ...this.fixed, ...this.state.filters, ...this.submitted };
  }

  /**
   * An arrow function, because the button gets it without its object. The filters are read at the
   * press, so the export follows the current choices.
   */
  private export = () => this.exportList(this.exportKind, { filters: { ...this.fixed, ...this.state.filters } });

  override renderRightItem() {
    return <IconButton name="导出" icon={require('../../assets/icon/iconfont/export.png')} onPress={this.export} />;
  }

  override renderFilters(): ReactNode {
    return (
      <View style={styles.bar}>
        <View style={styles.people}>
          <DepartmentStaffFilter
            screen={this}
            value={this.state.filters}
            onChange={(choice) => this.changeFilters(choice as Partial<Filters>)}
            onSearch={this.searchByKeyWord}
          />
        </View>
        <DayButton {...this.filter('qryStartTime')} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, paddingTop: 5, paddingRight: 10 },
  people: { flex: 1 },
});
