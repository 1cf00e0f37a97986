import { Line } from '../../common';

/** A label and the key of its value; the last text stands for an empty one, or 0, where it isn't 无. */
export type Fact<Row> = readonly [label: string, key: keyof Row & string, empty?: string];

interface Props<Row> {
  of: Row;
  facts: readonly Fact<Row>[];
}

/** What a record tells, a line each. */
export const Facts = <Row extends object>({ of: row, facts }: Props<Row>) =>
  facts.map(([label, key, empty]) => (
    <Line key={key} label={label} value={(row[key] as string | number) || null} empty={empty} />
  ));
