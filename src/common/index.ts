// The kit that screens are built from. Named one by one, so that a module runs only when something of it is used.

// Lists
export { PagedListScreen } from './screens/PagedListScreen';
export { pageOfAll, type Pull, type Reply } from './screens/PagedRows';
export { SearchList } from './screens/SearchList';
export { OwnList, type OwnFilters } from './screens/OwnList';
export { LatestList } from './screens/LatestList';
export { ChooserList } from './screens/ChooserList';
export { MovementList } from './screens/MovementList';
export { SelectionDiffSave } from './screens/SelectionDiffSave';
export { SelectionChips } from './screens/SelectionChips';

// Forms
export { RecordFormScreen, type Check } from './screens/RecordFormScreen';
export { LineEntryScreen } from './screens/LineEntryScreen';

// Any other screen
export { RecordScreen } from './screens/RecordScreen';
export { Screen, type ScreenProps } from './screens/Screen';
export { withoutPageKeys } from './screens/Requests';
export type { FormParams, RouteName, Routes } from './routes';

// What a row shows and does
export {
  Badge,
  Card,
  Columns,
  CornerButton,
  DeleteButton,
  EditButton,
  EditDeleteTimeLock,
  Line,
  LongLine,
  RowButton,
} from './pieces/Card';
export { BrowseRow } from './pieces/BrowseRow';
export { Fold, useUntilNextPage } from './pieces/Fold';
export { TableRow } from './pieces/TableRow';
export {
  FoldingPictures,
  Picture,
  PictureField,
  Pictures,
  PicturesField,
  pictureUrl,
  Portrait,
  PortraitField,
  useReplacePicture,
} from './pieces/pictures';
export { showPictures } from './pieces/PictureViewer';

// What narrows a list
export { ChoicePanel, Choices, PanelHeading } from './pieces/ChoicePanel';
export { DateFilter, SearchBar, TabFilter, YearChips, yearFilters } from './pieces/filters';
export { DayButton, FloatingButton, FloatingButtons } from './pieces/floating';
export { RecordPick, type PickButtonProps } from './pieces/RecordPick';

// What a form asks for
export {
  CheckField,
  ChipField,
  DateBox,
  DateField,
  Field,
  PickField,
  RecordField,
  TextField,
  TimeBox,
} from './pieces/fields';
export { Input } from './pieces/Input';
export { SearchField } from './pieces/SearchField';
export { ModalSearchPicker } from './pieces/ModalSearchPicker';
export { OptionPicker } from './pieces/OptionPicker';
export { Chips, hasOption, type Option } from './pieces/Chips';
export { Foot, FootButton } from './pieces/FootButton';
export { FormButtons } from './pieces/FormButtons';
export { FormHeading } from './pieces/FormHeading';
export { FormLines } from './pieces/FormLines';
export { explainNoOptions, NoOptions, OptionLoads, tellReason, tellRetry, tellWait } from './pieces/optionLoads';

// What is told and asked
export { confirm, tell, tellTap } from './pieces/confirm';
export { showAlert } from './device/showAlert';
export { Dialog, EntryDialog } from './pieces/Dialog';
export { getFailToastOpts, getSuccessToastOpts, Overlay, OverlayHost, showToast } from './pieces/overlay';
export { EmptyRowViewComponent, LoadFailed, LoadMoreFooter } from './pieces/listPieces';

// The look
export { HeadText, titleOf } from './pieces/CommonHeadScreen';
export { IconButton } from './pieces/IconButton';
export { blue, CommonStyles, grey, placeholderGrey, red } from './pieces/CommonStyles';
export {
  edges,
  ifIphoneXContentViewDynamicHeight,
  ifIphoneXContentViewHeight,
  ifIphoneXHeaderHeight,
  ifIphoneXTabBarOptionHeight,
  isIphoneX,
} from './device/IphoneXHelper';

// The server
export { httpDelete, httpPost, logout, sessionEnded } from './http';
export { rowsOf } from './records';
export type * from './records';
export { constants, hasTenantOption, tenantColour, usualEditHours } from './constants';
export { exportPdfFile } from './pieces/exportPdfFile';

// Dates, numbers, texts
export { dateDiff, dateDiffHours, dateLabels, dayAfter, monthsBefore, readTime } from './dates';
export { changeTwoDecimal, exact, isAbove0, isMistyped, numberOf, twoDecimals, type Figure } from './numbers';
export {
  arrayItemIndexOf,
  arrayRemoveItem,
  contantChinese,
  double2StringFormat,
  isEmpty,
  isMobileNumber,
  isNumber,
  isSame,
  joinNames,
  labelOf,
  stringEndWith,
} from './text';

// The phone
export { copyUrlAndOpen } from './pieces/copyUrlAndOpen';
export { uploadCameraImage, uploadImageLibrary, uploadMultiImageLibrary } from './device/images';
export { saveImage } from './device/pictureFiles';
export { shareWebpage } from './device/wechat';
export { WebPage } from './pieces/WebPage';
