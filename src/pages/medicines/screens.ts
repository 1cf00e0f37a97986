import { screen } from '../../common/routes';
import type { SavedLinesParams } from '../supplies/screens';

/** The area's screens by their route names, each with the params that it is opened with. */
export const medicinesScreens = {
  HLMedicineStorageInDetailList: screen<SavedLinesParams<'storageInId'>>(() =>
    require('./HLMedicineStorageInDetailList'),
  ),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof medicinesScreens> {}
}
