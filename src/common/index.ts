// The kit that screens are built from. Named one by one, so that a module runs only when something of it is used.

export { Card, EditDeleteTimeLock, Line, RowButton } from './Card';
export { Chips, hasOption, type Option } from './Chips';
export { CommonHeadScreen } from './CommonHeadScreen';
export { CommonStyles, grey, red } from './CommonStyles';
export { confirm } from './confirm';
export { constants, hasTenantOption, platformos } from './constants';
export { dateDiff, dateDiffHours, readTime } from './dates';
export { deviceInfo } from './deviceInfo';
export { ChipField, DateField, Field, PickField, TextField } from './fields';
export { DateFilter, SearchBar, YearChips, yearFilters } from './filters';
export { httpDelete, httpGet, httpPost, logout } from './http';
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
export { EmptyListComponent, EmptyRowViewComponent, LoadMoreFooter } from './listPieces';
export { OptionPicker } from './OptionPicker';
export { getFailToastOpts, getSuccessToastOpts, OverlayHost, showToast } from './overlay';
export { PagedListScreen } from './PagedListScreen';
export { saveImage } from './pictureFiles';
export { RecordFormScreen, type Check } from './RecordFormScreen';
export type * from './records';
export type { FormParams, RouteName, Routes } from './routes';
export { Screen, type ScreenProps } from './Screen';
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
