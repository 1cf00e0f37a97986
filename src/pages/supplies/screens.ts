/*
 * Ties the route names of this area to their screens and to the params these take. A screen's
 * module is required inside a function, so it isn't loaded just by reading this table. The
 * declaration at the end adds the same names and params to the shared Routes, from which screens
 * take the type of their params. A new screen therefore needs one entry here and no second list.
 */
import { screen, type FormParams } from '../../common/routes';
import type { HistoryParams } from '../audits/AuditHistoryBase';
import type { HlMaterialListingDTO } from '../hospital/records';
import type { HlStorageDetailDTO, StoreFlag } from './records';

/** What lists hand to the saved lines of a document. */
export type SavedLinesParams<IdKey extends string> = { [K in IdKey]?: number } & { refresh?: () => void };

/**
 * The facts that the movements screen shows above its list, handed over by whoever opens it;
 * materialId is also what it asks by.
 */
type OfMaterial = Pick<
  HlMaterialListingDTO,
  'materialId' | 'materialName' | 'unitName' | 'materialPrice' | 'materialModal'
>;

/**
 * The entry screens give the entered lines to refresh, and the opening form puts them into its own
 * fields.
 */
interface HandBack {
  refresh?: (lines: HlStorageDetailDTO[]) => void;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const suppliesScreens = {
  HLStorageInMList: screen(() => require('./HLStorageInMList')),
  HLStorageInMAdd: screen<FormParams<'storageInId'>>(() => require('./HLStorageInMAdd')),
  HLStorageInDList: screen(() => require('./HLStorageInDList')),
  HLStorageInDAdd: screen<FormParams<'storageInId' | 'departmentId'>>(() => require('./HLStorageInDAdd')),
  HLStorageInAddDetail: screen<
    HandBack & {
      /**
       * '' stands for a document that has no id yet.
       */
      storageInId: number | '';
      /**
       * Here the store goes by storageInFlag, though a storage-in record carries it as
       * storageOutFlag.
       */
      storageInFlag: StoreFlag;
      /**
       * The lines that the form already holds, or null for none.
       */
      hlStorageInDetailDTOList: HlStorageDetailDTO[] | null;
    }
  >(() => require('./HLStorageInAddDetail')),
  HLStorageInListDetail: screen<SavedLinesParams<'storageInId'>>(() => require('./HLStorageInListDetail')),

  HLStorageOutMList: screen(() => require('./HLStorageOutMList')),
  HLStorageOutMAdd: screen<FormParams<'storageOutId'>>(() => require('./HLStorageOutMAdd')),
  HLStorageOutDList: screen(() => require('./HLStorageOutDList')),
  HLStorageOutDAdd: screen<FormParams<'storageOutId' | 'departmentId'>>(() => require('./HLStorageOutDAdd')),
  HLStorageOutAddDetail: screen<
    HandBack & {
      storageOutId: number | '';
      /**
       * Which kind of store gives the goods out; the central form passes 'M'.
       */
      storageOutFlag: StoreFlag;
      /** Whose store gives the goods out. */
      departmentId?: number | null;
      /**
       * The central form hands over its present lines here, so that entering goes on from them.
       */
      hlStorageOutDetailDTOList: HlStorageDetailDTO[] | null;
    }
  >(() => require('./HLStorageOutAddDetail')),
  HLStorageOutListDetail: screen<SavedLinesParams<'storageOutId'>>(() => require('./HLStorageOutListDetail')),

  HLMaterialInventoryMList: screen(() => require('./HLMaterialInventoryMList')),
  HLMaterialInventoryDList: screen(() => require('./HLMaterialInventoryDList')),
  HlMaterialInventoryDetailList: screen<
    OfMaterial & { storageOutFlag: StoreFlag; departmentId?: number; departmentName?: string }
  >(() => require('./HlMaterialInventoryDetailList')),

  HLStorageInAuditList: screen(() => require('./HLStorageInAuditList')),
  HLStorageInAudit: screen<FormParams<'recordId' | 'applyAuditId'>>(() => require('./HLStorageInAudit')),
  HLStorageInAuditDetail: screen<HistoryParams>(() => require('./HLStorageInAuditDetail')),
  HLStorageOutAuditList: screen(() => require('./HLStorageOutAuditList')),
  HLStorageOutAudit: screen<FormParams<'recordId' | 'applyAuditId'>>(() => require('./HLStorageOutAudit')),
  HLStorageOutAuditDetail: screen<HistoryParams>(() => require('./HLStorageOutAuditDetail')),
};

/**
 * Merges the table into the shared interface by its keys. Renaming a key above renames the route,
 * and a lookup such as Routes['HLStorageOutMAdd'] stops compiling until it follows.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof suppliesScreens> {}
}
