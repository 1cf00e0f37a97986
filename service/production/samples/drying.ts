import type { DryHoleDTO, DryHoleRecordDTO, ProductCheckDTO } from '../../../src/pages/production/records';
import type { Sample } from '../../core/db';
import { daysAgo, earlierToday } from '../../core/time';
import { brickPlant, partner } from '../../organisation/samples/tenants';
import { partsAt } from './parts';

export const sampleTunnels = (): Sample<DryHoleDTO>[] =>
  ['1号干燥洞', '2号干燥洞', '3号干燥洞', '北辰干燥洞'].map((dryHoleName, i) => ({
    dryHoleId: i + 1,
    tenantId: i < 3 ? brickPlant : partner,
    dryHoleName,
  }));

/** What was formed goes into a tunnel and comes out of it with some waste. */
export const sampleDryingRecords = (): Sample<DryHoleRecordDTO>[] =>
  partsAt(0)
    .filter(({ tenantId }) => tenantId === brickPlant)
    .flatMap((part) => [part, part])
    .map(({ orderId, amount, gmtCreated }, i) => {
      const isIn = i % 2 === 0;
      const tunnel = sampleTunnels()[i % 3];
      const waste = i % 4 === 3 ? [] : [{ causeId: 5, causeTitle: '干燥开裂', wasteNumber: 3 + (i % 5) }];
      return {
        recordId: i + 1,
        tenantId: brickPlant,
        recordType: isIn ? 'I' : 'O',
        orderId,
        qualityGoodsNumber: amount - (isIn ? 10 : 20),
        dryHoleId: isIn ? tunnel.dryHoleId : null,
        dryHoleName: isIn ? tunnel.dryHoleName : null,
        spDryHoleWasteDetailDTOList: waste,
        gmtCreated,
      };
    });

/** Today's sorting of what was fired, more than a page. */
export const sampleProductChecks = (): Sample<ProductCheckDTO>[] =>
  Array.from({ length: 18 }, (_, i) => ({
    checkId: i + 1,
    tenantId: brickPlant,
    orderId: [6, 9, 7][i % 3],
    checkTime: daysAgo([9, 1][i] ?? 0),
    pieceWeight: i % 6 === 5 ? null : 4.1,
    goodsNumber: 120 + i * 4,
    temperingNumber: i % 4,
    secondLevelNumber: i % 3,
    spProductCheckWasteDetailDTOList:
      i % 5 === 4
        ? []
        : [{ causeId: 1 + (i % 4), causeTitle: ['裂纹', '缺棱掉角', '扭曲', '熔洞'][i % 4], wasteNumber: 1 + (i % 3) }],
    userId: 2,
    gmtCreated: earlierToday(150 - i * 5),
  }));
