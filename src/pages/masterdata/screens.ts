/*
 * Maps the route names of the masterdata area to their screen modules and to the params they are
 * opened with. Every `require` sits in an arrow function, so a module is named here but not loaded
 * until that function runs. The type argument of `screen` carries the params, and the declaration
 * at the end merges them into the app-wide `Routes`, so an entry added to the object needs no
 * second listing.
 */
import { screen, type FormParams } from '../../common/routes';

/**
 * Both ids may be absent or null, so a screen opened with these params can't count on having
 * either.
 */
interface OfWorkshop {
  productionLineId?: number | null;
  operateTenantId?: number | null;
  refresh?: () => void;
}

/**
 * The lists of equipment states need `equipmentId`, while their form takes these params as
 * `Partial` and so may be opened without it.
 */
interface OfEquipment {
  equipmentId: number;
  equipmentName?: string;
  equipmentStateName?: string;
  refresh?: () => void;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const masterdataScreens = {
  KilnCarMgrList: screen<OfWorkshop>(() => require('./KilnCarMgrList')),
  KilnCarMgrAdd: screen<FormParams<'kilnCarId'> & OfWorkshop>(() => require('./KilnCarMgrAdd')),
  MachineMgrList: screen<OfWorkshop>(() => require('./MachineMgrList')),
  MachineMgrAdd: screen<FormParams<'machineId'> & OfWorkshop>(() => require('./MachineMgrAdd')),
  BrickClassifyMgrList: screen(() => require('./BrickClassifyMgrList')),
  BrickClassifyMgrAdd: screen<FormParams<'brickClassId'>>(() => require('./BrickClassifyMgrAdd')),
  BrickClassifySeriesMgrList: screen<{ brickClassId: number; refresh?: () => void }>(() =>
    require('./BrickClassifySeriesMgrList'),
  ),
  BrickClassifySeriesMgrAdd: screen<FormParams<'seriesId' | 'brickClassId'>>(() =>
    require('./BrickClassifySeriesMgrAdd'),
  ),
  BrickTypeMgrList: screen<{ seriesId: number; refresh?: () => void }>(() => require('./BrickTypeMgrList')),
  BrickTypeMgrAdd: screen<FormParams<'brickTypeId' | 'seriesId'>>(() => require('./BrickTypeMgrAdd')),
  UngradedCauseMgrList: screen(() => require('./UngradedCauseMgrList')),
  UngradedCauseMgrAdd: screen<FormParams<'causeId'>>(() => require('./UngradedCauseMgrAdd')),
  OrderPositionMgrList: screen(() => require('./OrderPositionMgrList')),
  OrderPositionMgrAdd: screen<FormParams<'positionId'>>(() => require('./OrderPositionMgrAdd')),
  EquipmentMgrList: screen<{ departmentId?: number; refresh?: () => void }>(() => require('./EquipmentMgrList')),
  EquipmentMgrAdd: screen<FormParams<'equipmentId' | 'departmentId'>>(() => require('./EquipmentMgrAdd')),
  EquipmentStateMgrList: screen<OfEquipment>(() => require('./EquipmentStateMgrList')),
  EquipmentStateMgrAdd: screen<FormParams<'recordId'> & Partial<OfEquipment>>(() => require('./EquipmentStateMgrAdd')),
  CheckDepartmentList: screen(() => require('./CheckDepartmentList')),
  CheckEquipmentList: screen<{ departmentId?: number }>(() => require('./CheckEquipmentList')),
  CheckEquipmentStateList: screen<OfEquipment>(() => require('./CheckEquipmentStateList')),
};

/**
 * `ParamsOf` needs no import, because names in here resolve against the module being augmented.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof masterdataScreens> {}
}
