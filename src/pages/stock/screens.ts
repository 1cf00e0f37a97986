/*
 * Maps the route names of the stock pages to their modules and to the params they are opened with.
 * Each require sits inside an arrow function, so a page's module isn't evaluated until that
 * function is called. The paths must stay literal strings, because the React Native bundler
 * resolves them when it builds. The declaration at the end feeds the same table into the shared
 * Routes type, which makes this object the one place to add a page.
 */
import type { CompressFileDTO } from '../../common';
import { screen, type FormParams } from '../../common/routes';
import type { StorageOutDetailDTO } from './records';

/**
 * Carries the brick type's name, size and weight beside its id, so InventoryDetailList receives
 * them with the route; only seriesName may be left out.
 */
interface OfType {
  brickTypeId: number;
  brickTypeName: string;
  standardSize: string | null;
  standardWeight: number | string | null;
  seriesName?: string;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const stockScreens = {
  LocationAreaList: screen(() => require('./LocationAreaList')),
  LocationAreaAdd: screen<FormParams<'locationAreaId'>>(() => require('./LocationAreaAdd')),
  StorageLocationList: screen<{ locationAreaId: number; refresh?: () => void }>(() => require('./StorageLocationList')),
  StorageLocationAdd: screen<FormParams<'locationId' | 'locationAreaId'>>(() => require('./StorageLocationAdd')),
  StorageInList: screen(() => require('./StorageInList')),
  StorageInAdd: screen<FormParams<'storageInId' | 'locationAreaId'> & { productionLineId?: number | null }>(() =>
    require('./StorageInAdd'),
  ),
  InventoryStorageAdd: screen<FormParams<'storageInId' | 'locationAreaId'>>(() => require('./InventoryStorageAdd')),
  StorageOutList: screen(() => require('./StorageOutList')),
  StorageOutAdd: screen<FormParams<'storageOutId'> & { compressFileList?: CompressFileDTO[] | null }>(() =>
    require('./StorageOutAdd'),
  ),
  StorageOutAddSelDetail: screen<{
    /**
     * Lines to start from; the param may be left out.
     */
    spStorageOutDetailDTOList?: StorageOutDetailDTO[];
    /**
     * Takes a list of lines as its argument, unlike the refresh of StorageLocationList and
     * CheckOutAdd, which takes none.
     */
    refresh?: (lines: StorageOutDetailDTO[]) => void;
  }>(() => require('./StorageOutAddSelDetail')),
  InventoryQuery: screen(() => require('./InventoryQuery')),
  InventoryBrickTypeQuery: screen(() => require('./InventoryBrickTypeQuery')),
  InventoryLocationQuery: screen(() => require('./InventoryLocationQuery')),
  InventoryDetailBrickClassifyList: screen(() => require('./InventoryDetailBrickClassifyList')),
  InventoryDetailBrickClassifySeriesList: screen<{ brickClassId: number; brickClassName: string }>(() =>
    require('./InventoryDetailBrickClassifySeriesList'),
  ),
  InventoryDetailBrickTypeList: screen<{ seriesId: number; seriesName: string }>(() =>
    require('./InventoryDetailBrickTypeList'),
  ),
  InventoryDetailList: screen<OfType>(() => require('./InventoryDetailList')),
  InventoryAdjust: screen<FormParams<'brickTypeId'>>(() => require('./InventoryAdjust')),
  YieldQuery: screen(() => require('./YieldQuery')),
  CheckInList: screen(() => require('./CheckInList')),
  CheckOutList: screen(() => require('./CheckOutList')),
  CheckOutAdd: screen<{ refresh?: () => void }>(() => require('./CheckOutAdd')),
};

/**
 * Merges into the interface that the routes module declares, so a key added to stockScreens
 * becomes a typed route name without a second entry.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof stockScreens> {}
}
