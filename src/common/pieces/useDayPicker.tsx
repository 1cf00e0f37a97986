import { useRef } from 'react';
import { dateLabels } from '../dates';
import { OptionPicker } from './OptionPicker';

/** The date wheel behind a control that shows a day: place `wheel` beside it and open it by `open`. */
export function useDayPicker(day: string | null, onChange: (day: string) => void) {
  const picker = useRef<OptionPicker>(null);
  return {
    open: () => picker.current?.showDate(dateLabels(day)),
    wheel: <OptionPicker ref={picker} callBackDateValue={(labels) => onChange(labels.join('-'))} />,
  };
}
