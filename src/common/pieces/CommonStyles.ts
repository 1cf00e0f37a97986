import { Dimensions, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { ifIphoneXContentViewHeight, ifIphoneXHeaderHeight } from '../device/IphoneXHelper';

const { width: W, height: H } = Dimensions.get('window');

export const red = '#CB4139';
/** What stands out on white screens, as red does on the others. */
export const blue = '#1D80FF';
export const grey = '#A0A0A0';
/** What stands in an input before anything is typed or picked. */
export const placeholderGrey = '#C8C8C8';
const pale = '#F6F9FA';
const green = '#3ab240';

const rowButton: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 6,
  width: 100,
  height: 30,
  margin: 10,
  borderRadius: 4,
};
const formButton: ViewStyle = { ...rowButton, flexShrink: 1, width: 130, height: 40, margin: 0, borderRadius: 6 };
const outline: ViewStyle = { borderWidth: 1, borderColor: grey };
const chip: ViewStyle = {
  flexShrink: 1,
  justifyContent: 'center',
  margin: 5,
  paddingHorizontal: 12,
  paddingVertical: 8,
  borderWidth: 1,
  borderColor: '#D9D9D9',
  borderRadius: 2,
  backgroundColor: '#ffffff',
};
const input: TextStyle = {
  height: 45,
  borderWidth: 1,
  borderColor: '#F1F1F1',
  borderRadius: 5,
  paddingHorizontal: 10,
  color: '#000000',
  fontSize: 15,
};

export const CommonStyles = StyleSheet.create({
  // content areas
  contentViewStyle: { backgroundColor: '#ffffff', height: ifIphoneXContentViewHeight() },

  // keeps fields and cards from running from edge to edge of a wide window
  readableViewStyle: { width: '100%', maxWidth: 720, alignSelf: 'center' },

  // visibility
  disableViewStyle: { opacity: 0.3 },

  // search boxes over a screen
  fullScreenKeepOut: {
    width: W,
    height: H,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(169,169,169,0.95)',
  },
  modalContentViewStyle: {
    width: W - 30,
    height: ifIphoneXContentViewHeight(),
    borderRadius: 5,
    backgroundColor: '#ffffff',
  },
  modalSearchInputText: { width: W - 200, borderBottomWidth: 1, borderBottomColor: grey, fontSize: 16 },
  modalSearchBtnViewStyle: { ...rowButton, ...outline, margin: 0 },
  modalSearchBtnTextStyle: { color: '#000000', fontSize: 16 },

  // why a dialog refused what was entered
  errorTextStyle: { paddingHorizontal: 12, paddingTop: 10, color: 'red', fontSize: 16, fontWeight: 'bold' },

  // text
  bodyViewStyle: { padding: 10 },
  alignCenterStyle: { alignItems: 'center', justifyContent: 'center' },

  // a round button over the top right corner of a list
  rightTop50FloatingBlockView: {
    position: 'absolute',
    zIndex: 100,
    top: ifIphoneXHeaderHeight(),
    right: 15,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: green,
    opacity: 0.6,
  },
  rightTop50FloatingBlockText: { color: '#ffffff' },

  // the buttons under a list row
  itemBottomBtnStyle: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  itemBottomDetailBtnViewStyle: { ...rowButton, backgroundColor: green },
  itemBottomDetailBtnTextStyle: { color: '#ffffff' },
  itemBottomEditBtnViewStyle: { ...rowButton, backgroundColor: red },
  itemBottomEditBtnTextStyle: { color: '#F0F0F0' },
  itemBottomDeleteBtnViewStyle: { ...rowButton, ...outline },
  itemBottomDeleteBtnTextStyle: { color: '#000000' },
  itemBottomFreeBtnViewStyle: { ...rowButton, backgroundColor: green },
  itemBottomFreeBtnTextStyle: { color: '#ffffff' },
  itemBottomBreakdownBtnViewStyle: { ...rowButton, backgroundColor: '#FFD200' },
  itemBottomBreakdownBtnTextStyle: { color: '#000000' },

  // header texts
  headRightText: { color: '#FFFFFF', fontSize: 16 },

  // the buttons under a form
  btnRowStyle: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, margin: 10 },
  btnRowLeftCancelBtnView: { ...formButton, ...outline, backgroundColor: '#ffffff' },
  btnRowLeftCancelBtnText: { color: '#808080', fontSize: 18 },
  btnRowRightSaveBtnView: { ...formButton, backgroundColor: '#CE3B25' },
  btnRowRightSaveBtnText: { color: '#ffffff', fontSize: 18 },
  image: { width: 25, height: 25 },

  // small buttons among the fields of a form, which end where the fields do
  fieldBtnRowStyle: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 5 },

  // splits
  addItemSplitRowView: { width: '100%', height: 50, paddingLeft: 10, justifyContent: 'center', backgroundColor: pale },
  addItemSplitRowText: { color: '#808080', fontSize: 20 },
  blockSplitViewStyle: { height: 20, backgroundColor: pale },
  rowSplitViewStyle: { borderBottomWidth: 1, borderBottomColor: '#D9D9D9' },

  // chips
  blockItemViewStyle: { ...chip },
  selectedBlockItemViewStyle: { ...chip, borderColor: red, backgroundColor: red },
  blockItemTextStyle16: { color: '#000000', fontSize: 16 },
  selectedBlockItemTextStyle16: { color: '#ffffff', fontSize: 16 },

  // labels and inputs of a form
  rowLabView: { flexDirection: 'row', alignItems: 'center', minHeight: 45 },
  rowLabTextStyle: { fontSize: 18 },
  rowLabRedTextStyle: { color: 'red', marginHorizontal: 5 },
  inputTextStyleTextStyleNoWidth: { ...input },
  inputTextStyleViewStyle: {
    height: 45,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#F1F1F1',
    borderRadius: 5,
    paddingHorizontal: 10,
  },
});
