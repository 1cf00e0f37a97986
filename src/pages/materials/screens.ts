/*
 * Ties the area's route names to their screens and to the params that each is opened with. A
 * screen is handed over as a function that requires its module, so building the map doesn't itself
 * name a component. Several routes share a module, and the plain movements then tell themselves
 * apart by the route's name. The declaration at the end adds the map's params to the common
 * Routes, from which forms such as NaturalGasFlowMgrAdd take the type of theirs.
 */
import { screen, type FormParams } from '../../common/routes';
import type { HistoryParams } from '../audits/AuditHistoryBase';
import type { OfMaterial } from './MaterialListBase';
import type { NaturalGasFlowDTO } from './records';

/** The category whose materials are on show. */
interface OfCategory {
  /**
   * Can be missing as well as null, so a screen can't count on having a category.
   */
  parentClassifyId?: number | null;
  refresh?: () => void;
}

/**
 * Shared by both flat forms, small classes and specs, which have the same id key.
 */
type FlatParams = FormParams<'classifyId'> & { classifyType?: string };
/**
 * All but the flowId are the list row's own values, which the form falls back on. They are
 * optional because a new reading is opened without them. A key added here also has to be passed by
 * formParams in NaturalGasFlowMgrList.
 */
type ReadingParams = FormParams<'flowId'> &
  Partial<Pick<NaturalGasFlowDTO, 'shiftId' | 'shiftName' | 'staffName' | 'productionLineId'>>;

/**
 * One entry for the four CheckClassifyMaterial routes, which all take the same params.
 */
const picker = screen<OfCategory>(() => require('./CheckClassifyMaterialList'));
const plainList = screen(() => require('./PlainMovementList'));
/**
 * A function and not a shared value like plainList, because the id's key differs:
 * SortingStorageAdd takes a sortingId, SpecStorageAdd a storageId. The type argument doesn't exist
 * at run time, so the compiler won't notice if it stops matching the `idKey` in plainMovements.
 */
const plainForm = <IdKey extends string>() => screen<FormParams<IdKey>>(() => require('./PlainMovementAdd'));

/** The area's screens by their route names, each with the params that it is opened with. */
export const materialsScreens = {
  MaterialClassifyList: screen<OfCategory>(() => require('./MaterialClassifyList')),
  MaterialClassifyAdd: screen<OfCategory & FormParams<'classifyId'>>(() => require('./MaterialClassifyAdd')),
  MaterialSmallClassifyList: screen(() => require('./FlatClassifyList')),
  MaterialSmallClassifyAdd: screen<FlatParams>(() => require('./FlatClassifyAdd')),
  MaterialSpecList: screen(() => require('./FlatClassifyList')),
  MaterialSpecAdd: screen<FlatParams>(() => require('./FlatClassifyAdd')),

  CheckClassifyMaterialPurchaseList: picker,
  CheckClassifyMaterialStorageList: picker,
  CheckClassifyMaterialCheckoutList: picker,
  CheckClassifyMaterialInventoryList: picker,
  MaterialPurchaseList: screen<OfMaterial>(() => require('./MaterialPurchaseList')),
  MaterialPurchaseAdd: screen<OfMaterial & FormParams<'purchaseId'>>(() => require('./MaterialPurchaseAdd')),
  MaterialInventoryInList: screen<OfMaterial>(() => require('./MaterialInventoryInList')),
  MaterialInventoryInAdd: screen<OfMaterial & FormParams<'inventoryId'>>(() => require('./MaterialInventoryInAdd')),
  MaterialInventoryOutList: screen<OfMaterial>(() => require('./MaterialInventoryOutList')),
  MaterialInventoryOutAdd: screen<OfMaterial & FormParams<'inventoryId'>>(() => require('./MaterialInventoryOutAdd')),
  MaterialInventoryList: screen<OfMaterial>(() => require('./MaterialInventoryList')),

  MaterialAuditBacklogList: screen(() => require('./MaterialAuditBacklogList')),
  MaterialAuditDoneList: screen(() => require('./MaterialAuditDoneList')),
  MaterialAudit: screen<FormParams<'recordId'>>(() => require('./MaterialAudit')),
  MaterialInventoryAudit: screen<FormParams<'recordId' | 'inventoryId'>>(() => require('./MaterialInventoryAudit')),
  MaterialAuditBacklogDetail: screen<HistoryParams>(() => require('./MaterialAuditBacklogDetail')),
  InventoryAuditBacklogDetail: screen<HistoryParams>(() => require('./InventoryAuditBacklogDetail')),

  MaterialCheckoutList: plainList,
  MaterialCheckoutAdd: plainForm<'checkoutId'>(),
  MaterialStorageList: plainList,
  MaterialStorageAdd: plainForm<'storageId'>(),
  SortingCheckoutList: plainList,
  SortingCheckoutAdd: plainForm<'checkoutId'>(),
  SortingStorageList: plainList,
  SortingStorageAdd: plainForm<'sortingId'>(),
  SpecCheckoutList: plainList,
  SpecCheckoutAdd: plainForm<'checkoutId'>(),
  SpecStorageList: plainList,
  SpecStorageAdd: plainForm<'storageId'>(),

  NaturalGasFlowMgrList: screen(() => require('./NaturalGasFlowMgrList')),
  NaturalGasFlowMgrAdd: screen<ReadingParams>(() => require('./NaturalGasFlowMgrAdd')),
  NaturalGasPurchaseList: screen(() => require('./NaturalGasPurchaseList')),
  NaturalGasPurchaseAdd: screen<FormParams<'flowId'>>(() => require('./NaturalGasPurchaseAdd')),
};

declare module '../../common/routes' {
  // Merges with the Routes interface of the common module, so a screen added to the map above
  // becomes a typed route without a second entry here.
  interface Routes extends ParamsOf<typeof materialsScreens> {}
}
