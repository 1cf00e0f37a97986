// The kit that screens are built from. Named one by one, so that a module runs only when something of it is used.

export { BrickTypeTreePick } from './BrickTypeTreePick';
export { BrowseRow } from './BrowseRow';
export { Badge, Card, DeleteButton, EditButton, EditDeleteTimeLock, Line, RowButton } from './Card';
export { Chip, ChipRow, Chips, hasOption, type Option } from './Chips';
export { CommonHeadScreen, HeadText } from './CommonHeadScreen';
export { CommonStyles, grey, red } from './CommonStyles';
export { confirm } from './confirm';
export { constants, hasTenantOption, platformos } from './constants';
export { copyUrlAndOpen } from './copyUrlAndOpen';
export { dateDiff, dateDiffHours, dayAfter, readTime } from './dates';
export { deviceInfo } from './deviceInfo';
export { ChipField, DateField, Field, PickField, RecordField, TextField } from './fields';
export { DateFilter, SearchBar, YearChips, yearFilters } from './filters';
export { DayButton, FloatingButton, FloatingButtons } from './floating';
export { Fold, useUntilNextPage } from './Fold';
export { FormButtons } from './FormButtons';
export { httpDelete, httpGet, httpPost, logout, sessionEnded } from './http';
export { IconButton } from './IconButton';
export { uploadCameraImage, uploadImageLibrary, uploadMultiImageLibrary } from './images';
export {
  edges,
  ifIphoneXBodyViewHeight,
  ifIphoneXContentViewDynamicHeight,
  ifIphoneXContentViewHeight,
  ifIphoneXHeaderHeight,
  ifIphoneXTabBarOptionHeight,
  isIphoneX,
} from './IphoneXHelper';
export { EmptyListComponent, EmptyRowViewComponent, LoadFailed, LoadMoreFooter } from './listPieces';
export { ModalSearchPicker } from './ModalSearchPicker';
export { OptionPicker } from './OptionPicker';
export { getFailToastOpts, getSuccessToastOpts, Overlay, OverlayHost, showToast } from './overlay';
export { onePage, PagedListScreen, type Reply } from './PagedListScreen';
export { saveImage } from './pictureFiles';
export { FoldingPictures, PictureField, Pictures, PicturesField, pictureUrl } from './pictures';
export { RecordFormScreen, type Check } from './RecordFormScreen';
export type * from './records';
export type { FormParams, RouteName, Routes } from './routes';
export { Screen, type ScreenProps } from './Screen';
export { SearchList } from './SearchList';
export { SelectionChips } from './SelectionChips';
export { SelectionDiffSave } from './SelectionDiffSave';
export { StaffSelection } from './StaffSelection';
export {
  arrayItemIndexOf,
  arrayRemoveItem,
  contantChinese,
  copyArr,
  double2StringFormat,
  isMobileNumber,
  isNumber,
  stringEndWith,
} from './text';
export { WebPage } from './WebPage';
export { defaultWorkshop, WorkshopField, workshopOptions } from './workshops';
