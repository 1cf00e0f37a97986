/*
 * Makes sample rows for drying tunnels, drying records and sorted bricks. The amounts derive from
 * the sample parts and from the latest work of the kilns, so that the stages fit together. Ids,
 * tunnels and waste follow from a row's place in its list, so reordering the input changes them,
 * and days are counted back from today.
 */
import type { DryHoleDTO, DryHoleRecordDTO, ProductCheckDTO } from '../../../src/pages/production/records';
import type { Sample } from '../../core/db';
import { daysAgo, earlierToday } from '../../core/time';
import { sampleWeight } from '../../masterdata/samples/bricks';
import { brickPlant, partner } from '../../organisation/samples/tenants';
import { hourOf, latestWork } from './loads';
import { partsAt } from './parts';

export const sampleTunnels = (): Sample<DryHoleDTO>[] =>
  ['1号干燥洞', '2号干燥洞', '3号干燥洞', '北辰干燥洞'].map((dryHoleName, i) => ({
    dryHoleId: i + 1,
    tenantId: i < 3 ? brickPlant : partner,
    dryHoleName,
  }));

/** What the kilns took since yesterday had been dried before. */
const latestDried = () =>
  latestWork()
    .filter(({ day }) => day >= daysAgo(1))
    .map(({ orderId, loaded, day }) => ({
      orderId,
      amount: loaded + 20,
      gmtCreated: day === daysAgo(0) ? earlierToday(175) : hourOf(day, 6),
    }));

/** What was formed goes into a tunnel and comes out of it with some waste. */
export const sampleDryingRecords = (): Sample<DryHoleRecordDTO>[] =>
  [...partsAt(0).filter(({ tenantId }) => tenantId === brickPlant), ...latestDried()]
    .flatMap((part) => [part, part])
    .map(({ orderId, amount, gmtCreated }, i) => {
      // Every part was doubled just before, so an even place is its way in and the odd one after
      // it its way out. A part of 500 gives 490 good bricks going in and 480 coming out.
      const isIn = i % 2 === 0;
      // Takes the first three tunnels, which belong to the plant. The ways in fall on places 0, 2
      // and 4, which give tunnels 1, 3 and 2 in turn.
      const tunnel = sampleTunnels()[i % 3];
      // Every second way out has no waste; elsewhere it runs from 3 to 7 bricks.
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

/** What was fired before, then on each of the latest days, of which today fills more than a page. */
export function sampleProductChecks(): Sample<ProductCheckDTO>[] {
  const today = daysAgo(0);
  const before = partsAt(3).filter(({ tenantId }) => tenantId === brickPlant);
  // Of 1000 fired bricks 960 count as good, which keeps sorting below loading. Work with nothing
  // fired yet is left out.
  const latest = latestWork().flatMap((work) =>
    work.fired ? { ...work, amount: Math.floor(work.fired * 0.96), gmtCreated: hourOf(work.day, 18) } : [],
  );
  const ofToday = latest.filter(({ day }) => day === today);
  // Each of today's entries appears three times with a third of its amount. Rounding down keeps
  // the sum within the whole: 1000 becomes three times 333, so 999.
  const thirds = [...ofToday, ...ofToday, ...ofToday].map((work, i) => ({
    ...work,
    amount: Math.floor(work.amount / 3),
    gmtCreated: earlierToday(150 - i * 5),
  }));
  // Today's own entries are left out here because the thirds stand for them; with both, today
  // would count twice.
  return [...before, ...latest.filter(({ day }) => day < today), ...thirds].map(
    ({ orderId, brickTypeId, amount, day, gmtCreated }, i) => ({
      checkId: i + 1,
      tenantId: brickPlant,
      orderId,
      checkTime: day,
      // A handful isn't always weighed.
      pieceWeight: amount < 200 && i % 4 === 3 ? null : sampleWeight(brickTypeId),
      goodsNumber: amount,
      temperingNumber: i % 4,
      secondLevelNumber: i % 3,
      spProductCheckWasteDetailDTOList:
        i % 5 === 4
          ? []
          : [
              {
                causeId: 1 + (i % 4),
                causeTitle: ['裂纹', '缺棱掉角', '扭曲', '熔洞'][i % 4],
                wasteNumber: Math.ceil(amount * 0.01 * (2 + (i % 3))),
              },
            ],
      userId: 2,
      gmtCreated,
    }),
  );
}
