/*
 * Draws the loaded rows as checkbox chips instead of list rows, with the form's buttons below
 * them. A tap goes to the inherited toggle, whose forceUpdate renders the chips again with the new
 * answer of isChosen. The save button runs the inherited save, which sends what is chosen.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Chip, ChipRow } from '../pieces/Chips';
import { CommonStyles } from '../pieces/CommonStyles';
import { FormButtons } from '../pieces/FormButtons';
import { EmptyRowViewComponent } from '../pieces/listPieces';
import { SelectionDiffSave } from './SelectionDiffSave';

/** Chooses among the chips of one reply. */
export abstract class SelectionChips<Row extends object, Params> extends SelectionDiffSave<Row, Params> {
  /**
   * The ScrollView below has no handler that loads more at its end, so the page is made large.
   */
  override pageSize = 1000;

  labelOf(row: Row) {
    return String(row[this.nameKey] ?? '');
  }

  override renderRow(row: Row): ReactElement {
    return (
      <Chip
        key={String(row[this.idKey])}
        role="checkbox"
        label={this.labelOf(row)}
        chosen={this.isChosen(row)}
        ground="#F0F0F0"
        onPress={() => this.toggle(row)}
      />
    );
  }

  override renderList(): ReactNode {
    const { dataSource } = this.state;
    // Worked out on each render, but drawn only while dataSource is empty.
    const none = this.emptyComponent() ? <EmptyRowViewComponent /> : this.flatListFooterComponent();
    return (
      <ScrollView contentContainerStyle={[CommonStyles.readableViewStyle, styles.chips]}>
        {dataSource.length ? <ChipRow>{dataSource.map((row) => this.renderRow(row))}</ChipRow> : none}
        <FormButtons onCancel={this.close} onSave={this.save} isSaving={this.isSaving} />
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ chips: { padding: 5 } });
