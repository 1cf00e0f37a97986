/*
 * Shows the picked type's name on a floating button that opens the picker. The choice is kept by
 * the caller, which gets changes through onChange and onClear.
 */
import { useRef } from 'react';
import { FloatingButton, type PickButtonProps } from '../../common';
import { BrickTypeTreePick } from './BrickTypeTreePick';
import type { BrickTypeDTO } from './records';

export type PickedType = Pick<BrickTypeDTO, 'brickTypeId' | 'brickTypeName'>;

/** The brick type that a list is narrowed to. */
export function BrickTypeButton({ screen, value, onChange, onClear }: PickButtonProps<PickedType>) {
  // Null until the picker is mounted, hence the optional call in onPress.
  const pick = useRef<BrickTypeTreePick>(null);
  return (
    <>
      <FloatingButton text={value?.brickTypeName || '砖型'} onPress={() => pick.current?.open()} />
      <BrickTypeTreePick ref={pick} screen={screen} onPick={onChange} onClear={onClear} />
    </>
  );
}
