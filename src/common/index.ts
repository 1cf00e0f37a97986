// The kit that screens are built from. Named one by one, so that a module runs only when something of it is used.

export { BrickTypeTreePick } from './pieces/BrickTypeTreePick';
export { BrowseRow } from './pieces/BrowseRow';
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
export { Chip, ChipRow, Chips, hasOption, type Option } from './pieces/Chips';
export { CommonHeadScreen, HeadText, titleOf } from './pieces/CommonHeadScreen';
export { CommonStyles, grey, placeholderGrey, red } from './pieces/CommonStyles';
export { confirm, tell } from './pieces/confirm';
export { constants, hasTenantOption, platformos } from './constants';
export { copyUrlAndOpen } from './pieces/copyUrlAndOpen';
export { dateDiff, dateDiffHours, dateLabels, dayAfter, monthsBefore, readTime } from './dates';
export { deviceInfo } from './device/deviceInfo';
export { CheckField, ChipField, DateField, Field, PickField, RecordField, TextField, TimeBox } from './pieces/fields';
export { DateFilter, SearchBar, YearChips, yearFilters } from './pieces/filters';
export { DepartmentStaffFilter, type StaffFilters } from './pieces/DepartmentStaffFilter';
export { DayButton, FloatingButton } from './pieces/floating';
export { BrickTypeButton, CustomerButton, type PickedCustomer, type PickedType } from './pieces/floatingPicks';
export { Dialog, EntryDialog } from './pieces/Dialog';
export { exportPdfFile } from './pieces/exportPdfFile';
export { Fold, useUntilNextPage } from './pieces/Fold';
export { FormButtons } from './pieces/FormButtons';
export { FormLines } from './pieces/FormLines';
export { httpDelete, httpGet, httpPost, logout, sessionEnded } from './http';
export { IconButton } from './pieces/IconButton';
export { uploadCameraImage, uploadImageLibrary, uploadMultiImageLibrary } from './device/images';
export {
  edges,
  ifIphoneXBodyViewHeight,
  ifIphoneXContentViewDynamicHeight,
  ifIphoneXContentViewHeight,
  ifIphoneXHeaderHeight,
  ifIphoneXTabBarOptionHeight,
  isIphoneX,
} from './device/IphoneXHelper';
export { EmptyListComponent, EmptyRowViewComponent, LoadFailed, LoadMoreFooter } from './pieces/listPieces';
export { ModalSearchPicker } from './pieces/ModalSearchPicker';
export { changeTwoDecimal, exact, numberOf, twoDecimals } from './numbers';
export { OptionPicker } from './pieces/OptionPicker';
export { getFailToastOpts, getSuccessToastOpts, Overlay, OverlayHost, showToast } from './pieces/overlay';
export { LineEntryScreen } from './screens/LineEntryScreen';
export { LatestList } from './screens/LatestList';
export { OwnList } from './screens/OwnList';
export { PagedListScreen } from './screens/PagedListScreen';
export { pageOfAll, type Pull, type Reply } from './screens/PagedRows';
export { saveImage } from './device/pictureFiles';
export { FoldingPictures, Picture, PictureField, Pictures, PicturesField, pictureUrl } from './pieces/pictures';
export { RecordFormScreen, withoutPageKeys, type Check } from './screens/RecordFormScreen';
export { showPictures } from './pieces/PictureViewer';
export { RecordPick } from './pieces/RecordPick';
export { rowsOf } from './records';
export type * from './records';
export type { FormParams, RouteName, Routes } from './routes';
export { Screen, type ScreenProps } from './screens/Screen';
export { SearchField } from './pieces/SearchField';
export { SearchList } from './screens/SearchList';
export { SelectionChips } from './screens/SelectionChips';
export { SelectionDiffSave } from './screens/SelectionDiffSave';
export { StaffSelection } from './screens/StaffSelection';
export {
  arrayItemIndexOf,
  arrayRemoveItem,
  contantChinese,
  copyArr,
  double2StringFormat,
  isEmpty,
  isMobileNumber,
  isNumber,
  joinNames,
  stringEndWith,
} from './text';
export { shareWebpage } from './device/wechat';
export { WebPage } from './pieces/WebPage';
export { defaultWorkshop, WorkshopField, workshopOptions } from './pieces/workshops';
