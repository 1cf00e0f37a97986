import { Component, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { Chip, ChipRow } from './Chips';
import { CommonStyles, placeholderGrey } from './CommonStyles';
import { SearchBar } from './filters';
import { FormButtons } from './FormButtons';
import { EmptyRowViewComponent } from './listPieces';
import { getFailToastOpts, Overlay, showToast } from './overlay';
import { safeArea } from '../device/safeArea';

interface Props<Row> {
  rows?: readonly Row[];
  idKey: keyof Row;
  /** What the chips show and a search looks in. */
  labelKey: keyof Row & string;
  /** The id of the form's choice. */
  value: number | string | null | undefined;
  /** What the choice is called when it is missing; without it the picker can be confirmed without one. */
  noun?: string;
  onPick: (row: Row) => void;
  /** Opening without a choice makes the first record the choice; here a form copies other fields of it than on a tap. */
  onPreselect?: (row: Row) => void;
  /** Asks the server, whose reply changes the rows; without it the search looks through them. */
  onSearch?: (keyword: string) => void;
  /** Whether the last search still stands when the picker opens again. */
  keepsKeyword?: boolean;
  hint?: string;
  /** The keyboard's own key searches, in place of a button. */
  byReturnKey?: boolean;
  /** Taps change nothing. */
  locked?: boolean;
  confirmText?: string;
  /** How many records get a chip at the most. */
  mostChips?: number;
  /** Runs on 确定, which closes the picker only once `close` is called. */
  onConfirm?: (close: () => void) => void;
  /** Further inputs, such as an amount. */
  children?: ReactNode;
}

interface State {
  isOpen: boolean;
  /** What was searched last. */
  keyword: string;
}

/** Lets a form choose one record of a long list, with a search; a form places it and opens it by `open`. */
export class ModalSearchPicker<Row extends object> extends Component<Props<Row>, State> {
  override state: State = { isOpen: false, keyword: '' };

  open = () => {
    const { rows = [], value, onPick, onPreselect = onPick, onSearch, keepsKeyword = !!onSearch } = this.props;
    this.setState(({ keyword }) => ({ isOpen: true, keyword: keepsKeyword ? keyword : '' }));
    if (!value && rows.length) onPreselect(rows[0]);
  };

  close = () => this.setState({ isOpen: false });

  private search = (keyword: string) => {
    this.setState({ keyword });
    this.props.onSearch?.(keyword);
  };

  private confirm = () => {
    const { value, noun, onConfirm } = this.props;
    if (!value && noun) return showToast(getFailToastOpts(`您还没有选择${noun}`));
    if (onConfirm) onConfirm(this.close);
    else this.close();
  };

  private shownRows() {
    const { rows = [], labelKey, onSearch } = this.props;
    const { keyword } = this.state;
    return onSearch ? rows : rows.filter((row) => String(row[labelKey] ?? '').includes(keyword));
  }

  override render() {
    if (!this.state.isOpen) return null;
    const { idKey, labelKey, value, locked, onPick, confirmText = '确定', mostChips = 1000, children } = this.props;
    const { hint, byReturnKey } = this.props;
    const rows = this.shownRows().slice(0, mostChips);
    return (
      <Overlay onBack={stayOpen}>
        <View style={[CommonStyles.fullScreenKeepOut, styles.shade]}>
          <View style={[CommonStyles.modalContentViewStyle, styles.panel]}>
            <Search hint={hint} byReturnKey={byReturnKey} keyword={this.state.keyword} onSearch={this.search} />
            <ScrollView style={styles.chips} keyboardShouldPersistTaps="handled">
              {rows.length ? (
                <ChipRow>
                  {rows.map((row) => (
                    <Chip
                      key={String(row[idKey])}
                      label={String(row[labelKey] ?? '')}
                      chosen={String(row[idKey]) === String(value)}
                      disabled={locked}
                      onPress={() => onPick(row)}
                    />
                  ))}
                </ChipRow>
              ) : (
                <EmptyRowViewComponent />
              )}
            </ScrollView>
            {children}
            <FormButtons onCancel={this.close} saveText={confirmText} onSave={this.confirm} />
          </View>
        </View>
      </Overlay>
    );
  }
}

interface SearchProps extends Pick<Props<object>, 'hint' | 'byReturnKey'> {
  /** What the box begins with. */
  keyword: string;
  onSearch: (keyword: string) => void;
}

function Search({ hint = '请输入查询关键字', byReturnKey, keyword, onSearch }: SearchProps) {
  const [typed, setTyped] = useState(keyword);
  const search = () => onSearch(typed);
  if (byReturnKey) return <SearchBar placeholder={hint} value={typed} onChange={setTyped} onSubmit={search} />;
  return (
    <View style={styles.search}>
      <TextInput
        style={[CommonStyles.modalSearchInputText, styles.input]}
        placeholder={hint}
        placeholderTextColor={placeholderGrey}
        value={typed}
        onChangeText={setTyped}
      />
      <Pressable role="button" style={CommonStyles.modalSearchBtnViewStyle} onPress={search}>
        <Text style={CommonStyles.modalSearchBtnTextStyle}>查询</Text>
      </Pressable>
    </View>
  );
}

// Only its two buttons close the picker: the back key would leave open what was chosen.
const stayOpen = () => {};

const styles = StyleSheet.create({
  shade: { width: '100%', height: '100%', paddingTop: safeArea.top, paddingBottom: safeArea.bottom },
  panel: { maxWidth: 600, height: '85%' },
  search: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10, padding: 12 },
  input: { flex: 1, paddingVertical: 8 },
  chips: { flex: 1, paddingHorizontal: 5 },
});
