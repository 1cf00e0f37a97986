import { useRef } from 'react';
import type { BrickTypeDTO } from '../records';
import type { RecordPick } from './RecordPick';
import { BrickTypeTreePick } from './BrickTypeTreePick';
import { CustomerPick } from './CustomerPick';
import { FloatingButton } from './floating';

interface Props<Row> {
  /** The list's screen. */
  screen: RecordPick<Row>['props']['screen'];
  /** What the list is narrowed to. */
  value: Row | null;
  onChange: (row: Row) => void;
  /** The server knows no record of the picked names: the filter goes, the rows stay. */
  onClear: () => void;
}

export type PickedType = Pick<BrickTypeDTO, 'brickTypeId' | 'brickTypeName'>;
export type PickedCustomer = { customerId: number; customerName: string };

/** The brick type that a list is narrowed to. */
export function BrickTypeButton({ screen, value, onChange, onClear }: Props<PickedType>) {
  const pick = useRef<BrickTypeTreePick>(null);
  return (
    <>
      <FloatingButton text={value?.brickTypeName || '砖型'} onPress={() => pick.current?.open()} />
      <BrickTypeTreePick ref={pick} screen={screen} onPick={onChange} onClear={onClear} />
    </>
  );
}

/** The customer that a list is narrowed to. */
export function CustomerButton({ screen, value, onChange, onClear }: Props<PickedCustomer>) {
  const pick = useRef<CustomerPick>(null);
  return (
    <>
      <FloatingButton text={value?.customerName || '客户'} onPress={() => pick.current?.open()} />
      <CustomerPick ref={pick} screen={screen} onPick={onChange} onClear={onClear} />
    </>
  );
}
