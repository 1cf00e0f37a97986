/*
 * Edits the waste rows of a form, each with a cause and a count, and makes the lines that a save
 * sends. The component keeps no rows of its own: each change goes out through onChange as a new
 * list and comes back as value.
 */
import { use } from 'react';
import { ChipField, explainNoOptions, FormLines, OptionLoads, showToast, TextField } from '../../common';
import type { UngradedCauseDTO } from '../masterdata/records';
import type { WasteDetailDTO } from './records';

interface Props {
  /** Absent until they are loaded. */
  causes?: UngradedCauseDTO[];
  /**
   * Null counts as no rows.
   */
  value: WasteDetailDTO[] | null;
  onChange: (rows: WasteDetailDTO[]) => void;
}

/**
 * The count starts as empty text, not as 0, so the field begins blank.
 */
export const wasteOf = ({ causeId, causeTitle }: UngradedCauseDTO): WasteDetailDTO => ({
  causeId,
  causeTitle,
  wasteNumber: '',
});

/** What a save sends of the rows. */
export const wasteLines = (rows: WasteDetailDTO[] | null) =>
  (rows ?? []).map(({ causeId, wasteNumber }) => ({ causeId, wasteNumber }));

/** The waste bricks by cause. */
export function WasteCauseRows({ causes, value, onChange }: Props) {
  // Needed by add, to explain why no further cause can be had.
  const loads = use(OptionLoads);
  const rows = value ?? [];
  const add = () => {
    // The next cause is found by the number of rows: with two rows it is causes[2]. Once there are
    // as many rows as causes, or while the causes are absent, nothing is found and no row is
    // added.
    const next = causes?.[rows.length];
    if (next) onChange([...rows, wasteOf(next)]);
    else explainNoOptions(loads, !!causes, () => showToast('废品数量达到上限，不能再添加了'));
  };
  const options = causes?.map(({ causeId, causeTitle }) => ({ value: causeId, label: causeTitle }));
  // Without a row nothing else would tell that they failed to load.
  if (!causes && !rows.length) return <ChipField label="废品原因" value={null} onChange={() => {}} />;
  // The row's change takes only the part that differs, so picking another cause leaves the count
  // alone.
  return (
    <FormLines value={rows} onChange={onChange} noun="废品原因" addText="+新增废品" onAdd={add}>
      {(row, change) => (
        <>
          <ChipField
            label="废品原因"
            options={options}
            value={row.causeId}
            onChange={(causeId) => change({ causeId })}
          />
          <TextField
            label="数量"
            numeric
            placeholder="请输入废品的数量"
            value={row.wasteNumber}
            onChange={(wasteNumber) => change({ wasteNumber })}
          />
        </>
      )}
    </FormLines>
  );
}
