import { useRef } from 'react';
import { dateLabels } from '../dates';
import { OptionPicker } from './OptionPicker';

/**
 * The date wheel behind a control that shows a day: place `wheel` beside it and open it by `open`.
 * Without a day it begins where the user left it.
 */
export function useDayPicker(day: string | null, onChange: (day: string) => void, endYear?: number) {
  const picker = useRef<OptionPicker>(null);
  const picked = useRef('');
  const pick = (labels: string[]) => {
    picked.current = labels.join('-');
    onChange(picked.current);
  };
  return {
    open: () => picker.current?.showDate(dateLabels(day || picked.current)),
    wheel: <OptionPicker ref={picker} endYear={endYear} callBackDateValue={pick} />,
  };
}
