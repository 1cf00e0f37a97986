import { Component, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { safeArea } from '../device/safeArea';
import { isSame } from '../text';
import { Chip, ChipRow } from './Chips';
import { CommonStyles } from './CommonStyles';
import { SearchBar } from './filters';
import { FormButtons } from './FormButtons';
import { Input } from './Input';
import { NoOptions, OptionLoads, type OptionLoad } from './optionLoads';
import { getFailToastOpts, Overlay, showToast } from './overlay';

const MOST_CHIPS = 1000;

interface Props<Row> {
  /** Absent until they are loaded. */
  rows?: readonly Row[];
  idKey: keyof Row;
  /** What the chips show and a search looks in. */
  labelKey: keyof Row & string;
  /** The id of the form's choice. */
  value: number | string | null | undefined;
  /** What the choice is called when it is missing; without it the picker can be confirmed without one. */
  noun?: string;
  onPick: (row: Row) => void;
  /** Opening without a choice chooses the first record; here a form copies other fields of it than on a tap. */
  onPreselect?: (row: Row) => void;
  /** Asks the server, whose reply changes the rows; without it the search looks through them. */
  onSearch?: (keyword: string) => void;
  /** What stands in the search box, where several pickers share it or the form clears it. */
  keyword?: string;
  onType?: (keyword: string) => void;
  /** What stays from the last opening: the keyword, or the narrowed list too, unless nothing was found. */
  keeps?: 'keyword' | 'list';
  hint?: string;
  /** The keyboard's own key searches, in place of a button. */
  byReturnKey?: boolean;
  /** Taps change nothing. */
  fixed?: boolean;
  /** Nothing stands in place of loaded records when there are none. */
  blankWhenEmpty?: boolean;
  confirmText?: string;
  onCancel?: () => void;
  /**
   * Runs on 确定, which then closes the picker by `close`, or keeps it open and says why by `refuse`. `close` gives false
   * when the user has left the picker meanwhile, who wants nothing of it then.
   */
  onConfirm?: (close: () => boolean, refuse: (reason: string) => void) => void;
  /** Further inputs, such as an amount. */
  children?: ReactNode;
}

interface State<Row> {
  isOpen: boolean;
  /** What the last search found, and in which rows: others are whole. */
  found?: { of: readonly Row[]; rows: Row[] };
  /** Why the last 确定 was refused. */
  refusal?: string;
}

/** Lets a form choose one record of a long list, with a search; a form places it and opens it by `open`. */
export class ModalSearchPicker<Row extends object> extends Component<Props<Row>, State<Row>> {
  static override contextType = OptionLoads;

  override state: State<Row> = { isOpen: false };
  private typed = '';
  /** Stands for one opening; what was confirmed in an earlier one no longer counts. */
  private opening = {};

  open = () => {
    this.opening = {};
    const { rows = [], value, onPick, onPreselect = onPick, onSearch, keeps } = this.props;
    if (!keeps && !onSearch) this.type('');
    this.setState(({ found }) => ({
      isOpen: true,
      found: keeps === 'list' && found?.rows.length ? found : undefined,
      refusal: undefined,
    }));
    if (!value && rows.length) onPreselect(rows[0]);
  };

  close = () => {
    this.opening = {};
    this.setState({ isOpen: false });
  };

  private type = (keyword: string) => {
    this.typed = keyword;
    this.props.onType?.(keyword);
  };

  private search = (keyword: string) => {
    const { rows = [], labelKey, onSearch } = this.props;
    if (onSearch) return onSearch(keyword);
    const matches = (row: Row) => String(row[labelKey] ?? '').includes(keyword);
    this.setState({ found: { of: rows, rows: rows.filter(matches) } });
  };

  private cancel = () => {
    this.props.onCancel?.();
    this.close();
  };

  private refuse = (refusal: string) => {
    this.setState({ refusal });
    showToast(getFailToastOpts(refusal));
  };

  private confirm = () => {
    const { value, noun, onConfirm } = this.props;
    if (!value && noun) return showToast(getFailToastOpts(`您还没有选择${noun}`));
    if (!onConfirm) return this.close();
    const { opening } = this;
    const isStillOpen = () => this.opening === opening;
    const close = () => {
      if (!isStillOpen()) return false;
      this.close();
      return true;
    };
    onConfirm(close, (reason) => isStillOpen() && this.refuse(reason));
  };

  private renderChips() {
    const { rows, idKey, labelKey, value, fixed, onPick, blankWhenEmpty } = this.props;
    const { found } = this.state;
    const shown = found && found.of === rows ? found.rows : (rows ?? []);
    if (!shown.length) return !(rows && blankWhenEmpty) && <NoOptions isLoaded={!!rows} />;
    return (
      <ChipRow>
        {shown.slice(0, MOST_CHIPS).map((row, place) => (
          <Chip
            key={`${row[idKey]}/${place}`}
            label={String(row[labelKey] ?? '')}
            chosen={isSame(row[idKey], value)}
            fixed={fixed}
            onPress={() => onPick(row)}
          />
        ))}
      </ChipRow>
    );
  }

  override render() {
    const { isOpen, refusal } = this.state;
    if (!isOpen) return null;
    const { hint, byReturnKey, confirmText = '确定', keyword = this.typed, children } = this.props;
    return (
      <Overlay onBack={stayOpen}>
        <OptionLoads value={this.context as OptionLoad[]}>
          <View style={[CommonStyles.fullScreenKeepOut, styles.shade]}>
            <View style={[CommonStyles.modalContentViewStyle, styles.panel]}>
              {!!refusal && <Text style={CommonStyles.errorTextStyle}>{refusal}</Text>}
              <Search
                hint={hint}
                byReturnKey={byReturnKey}
                keyword={keyword}
                onType={this.type}
                onSearch={this.search}
              />
              <ScrollView style={styles.chips} keyboardShouldPersistTaps="handled">
                {this.renderChips()}
              </ScrollView>
              {children}
              <FormButtons onCancel={this.cancel} saveText={confirmText} onSave={this.confirm} />
            </View>
          </View>
        </OptionLoads>
      </Overlay>
    );
  }
}

interface SearchProps extends Pick<Props<object>, 'hint' | 'byReturnKey'> {
  /** What the box begins with. */
  keyword: string;
  onType: (keyword: string) => void;
  onSearch: (keyword: string) => void;
}

function Search({ hint = '请输入查询关键字', byReturnKey, keyword, onType, onSearch }: SearchProps) {
  const [typed, setTyped] = useState(keyword);
  const type = (text: string) => {
    setTyped(text);
    onType(text);
  };
  const search = () => onSearch(typed);
  if (byReturnKey) return <SearchBar placeholder={hint} value={typed} onChange={type} onSubmit={search} />;
  return (
    <View style={styles.search}>
      <Input
        style={[CommonStyles.modalSearchInputText, styles.input]}
        placeholder={hint}
        value={typed}
        onChangeText={type}
        onSubmitEditing={search}
        returnKeyType="search"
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
  panel: { width: '92%', maxWidth: 600, height: '85%' },
  search: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10, padding: 12 },
  input: { flex: 1, width: 'auto', minWidth: 0, paddingVertical: 8 },
  chips: { flex: 1, paddingHorizontal: 5 },
});
