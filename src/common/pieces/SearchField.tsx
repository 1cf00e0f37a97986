import { use, useRef } from 'react';
import { View } from 'react-native';
import { CommonStyles } from './CommonStyles';
import { tell } from './confirm';
import { PickField, type LabelProps } from './fields';
import { ModalSearchPicker } from './ModalSearchPicker';
import { explainNoOptions, OptionLoads } from './optionLoads';

type Props<Row extends object> = ModalSearchPicker<Row>['props'] &
  LabelProps & {
    /** The picked record's name. */
    name: string | null;
    placeholder?: string;
    /** Told in place of a picker without records. */
    noRows?: string;
    /** What stands between a tap and the picker, such as a choice that has to be made first. */
    beforeOpen?: (open: () => void) => void;
    /** A fixed field opens all the same: its chips don't answer. */
    opensFixed?: boolean;
  };

/** A record picked from a long list with a search; one that is `fixed` stays as it is. */
export function SearchField<Row extends object>(props: Props<Row>) {
  const { label, required, name, placeholder, noRows, beforeOpen, opensFixed, ...search } = props;
  const { rows } = search;
  const isFixed = search.fixed && !opensFixed;
  const picker = useRef<ModalSearchPicker<Row>>(null);
  const loads = use(OptionLoads);
  const open = () => {
    if (noRows && !rows?.length) explainNoOptions(loads, !!rows, () => tell(noRows));
    else picker.current!.open();
  };
  const press = () => {
    if (isFixed) return;
    if (beforeOpen) beforeOpen(open);
    else open();
  };
  return (
    <View style={(isFixed || (!rows?.length && !search.onSearch)) && CommonStyles.disableViewStyle}>
      <PickField label={label} required={required} placeholder={placeholder} value={name} onPress={press} />
      <ModalSearchPicker ref={picker} {...search} />
    </View>
  );
}
