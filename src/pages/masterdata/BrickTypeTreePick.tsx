import { RecordPick } from '../../common';
import type { BrickTypeDTO } from './records';

const path = '/biz/brick/series/type';

/** Lets the user pick a brick type from the wheels of series and types. */
export class BrickTypeTreePick extends RecordPick<BrickTypeDTO> {
  override wheels = {
    listPath: `${path}/effBrickTreeCatalog`,
    pageSize: 10000,
    getPath: `${path}/getBrickByName`,
    nameKeys: ['seriesName', 'brickTypeName'],
    noRows: '请先添加砖型',
  };
}
