/*
 * Maps the route names of this area to their screens and ties each to the type of its params.
 * Every module is required inside a function, so it is loaded when that function is called and not
 * when this table is read. The declaration at the end feeds the same table into Routes, from which
 * the screens take the types of their params. A new screen therefore needs just one entry here.
 */
import { screen, type FormParams } from '../../common/routes';
import type { ContractChoice } from '../contracts/contractChoice';
import type { StorageOutDetailDTO } from '../stock/records';
import type { BlockworkStorageOutDetailDTO, EngineeringAcceptanceDTO } from './records';

/**
 * This refresh takes no arguments, unlike the one of the two screens that enter lines, which is
 * given the lines.
 */
interface ToSave {
  refresh?: () => void;
}

/**
 * The three interfaces grow by one level for each step down to the stock: customer, contract,
 * position. All fields are optional, which is why the lists check them before loading.
 */
interface OfCustomer {
  customerId?: number;
  customerName?: string;
}

interface OfContract extends OfCustomer {
  contractId?: number;
  contractName?: string;
}

interface OfPosition extends OfContract {
  positionId?: number;
  positionName?: string;
}

/**
 * Shared by the receipt and return routes; the component tells them apart by the route name, so
 * renaming a route changes what siteKindOf finds.
 */
const siteList = screen(() => require('./EngineeringMgrList'));
const siteForm = screen<
  ToSave &
    Partial<
      Pick<EngineeringAcceptanceDTO, 'acceptanceId' | 'orderId' | 'customerName' | 'positionName' | 'contractName'>
    >
>(() => require('./EngineeringMgrAdd'));

/** The area's screens by their route names, each with the params that it is opened with. */
export const outsourcingScreens = {
  EngineeringAcceptanceMgrList: siteList,
  EngineeringAcceptanceMgrAdd: siteForm,
  EngineeringBackMgrList: siteList,
  EngineeringBackMgrAdd: siteForm,

  OutsourcingStorageOutList: screen(() => require('./OutsourcingStorageOutList')),
  OutsourcingStorageOutAdd: screen<ToSave>(() => require('./OutsourcingStorageOutAdd')),
  OutsourcingStorageOutAddSelDetail: screen<{
    /**
     * Takes its type from the contract choice, so it follows the customer field of the form that
     * opens this screen.
     */
    customerId?: ContractChoice['customerId'];
    refresh?: (lines: StorageOutDetailDTO[]) => void;
  }>(() => require('./OutsourcingStorageOutAddSelDetail')),

  BlockWorkStorageInMgrList: screen(() => require('./BlockWorkStorageInMgrList')),
  BlockWorkStorageInMgrAdd: screen<FormParams<'storageInId'>>(() => require('./BlockWorkStorageInMgrAdd')),
  BlockWorkStorageOutMgrList: screen(() => require('./BlockWorkStorageOutMgrList')),
  BlockWorkStorageOutMgrAdd: screen<ToSave>(() => require('./BlockWorkStorageOutMgrAdd')),
  BlockWorkStorageOutMgrAddDetail: screen<
    Partial<ContractChoice> & { refresh?: (lines: BlockworkStorageOutDetailDTO[]) => void }
  >(() => require('./BlockWorkStorageOutMgrAddDetail')),

  InventoryBlockWorkList: screen(() => require('./InventoryBlockWorkList')),
  InventoryBlockWorkContractList: screen<OfCustomer>(() => require('./InventoryBlockWorkContractList')),
  InventoryBlockWorkPositionList: screen<OfContract>(() => require('./InventoryBlockWorkPositionList')),
  InventoryBlockWorkDetailList: screen<OfPosition>(() => require('./InventoryBlockWorkDetailList')),
};

/**
 * Merges with the Routes interface of that module. Removing it would leave lookups such as
 * Routes['OutsourcingStorageOutAdd'] without a type.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof outsourcingScreens> {}
}
