/*
 * Makes the sample leads, their stages, the opportunities that came of them and the progress on
 * those. All four are derived from `roads` and `found`, where a lead's id is its place in `roads`
 * counted from 1. Times hang on that place too, so a lead added at the end pushes the older ones
 * further back. Contacts depend only on the lead, which keeps them equal in all its records.
 */
import type { Contact, SaleOpportunityDTO, SaleOpportunityTrackDTO } from '../../../src/pages/sales/records';
import type { Sample } from '../../core/db';
import { hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';
import type { Lead, Stage } from '../tables';

/**
 * This object and `sales` are compared by identity in `sampleStages`, so `roads` has to hold these
 * very objects, not copies.
 */
const brick = { userId: 2, userName: '周建国' };
const sales = { userId: 6, userName: '钱桂芳' };

/**
 * Who found each lead and how the stages of its road ended, the oldest leads first: "?" was claimed by the other one,
 * who has recorded nothing yet.
 */
const roads: [customerName: string, finder: typeof brick, road: string][] = [
  ['鹤鸣炼钢厂', sales, 'FFF'],
  ['石渡玻璃有限公司', brick, 'G'],
  ['柳川水泥厂', sales, 'FFF'],
  ['东篱陶瓷厂', brick, 'FW'],
  ['望海焦化集团', sales, 'FFG'],
  ['松原铸钢有限公司', brick, 'FFF'],
  ['晴川热电有限公司', sales, 'W'],
  ['南屏窑具厂', sales, 'FFF'],
  ['长亭冶炼有限公司', brick, 'FFF'],
  ['双桥石灰厂', sales, 'FG'],
  ['北渚化工有限公司', brick, 'W'],
  ['青枫锻造有限公司', sales, 'FFF'],
  ['落霞瓷业有限公司', brick, 'FFW'],
  ['丹溪锌业有限公司', sales, 'F'],
  ['云麓垃圾发电厂', brick, 'FF'],
  ['临溪铜业有限公司', sales, 'FFF'],
  ['白石镁业有限公司', brick, 'FG'],
  ['横塘搪瓷厂', sales, 'FFW'],
  ['渔梁焊材有限公司', brick, 'F?'],
  ['杏林玻纤有限公司', sales, 'F'],
  ['竹溪砖瓦厂', brick, 'F'],
  ['飞云硅铁厂', sales, 'FF'],
  ['锦屏铝材有限公司', brick, ''],
  ['浣花窑炉工程公司', sales, ''],
  ['清江炉料有限公司', sales, ''],
];

/**
 * Seven people and four posts go round together, so a pair comes again only after 28 leads, more
 * than the 25 in `roads`.
 */
const people = '高明远 沈丽 罗世昌 何文静 段小松 姚琴 方立'.split(' ');
const posts = ['采购经理', '设备科长', '厂长', '生产主管'];
const opinions: Record<string, string> = {
  F: '明年有大修计划，继续跟进。',
  W: '今年没有预算，先入库。',
  G: '已选定其他供应商。',
  '?': '电话未接通。',
};

const own = { tenantId: brickPlant };

/**
 * Takes the index, not the id: index 2 gives the third person and a number ending in 1074. The
 * ending keeps its four digits for all leads here.
 */
const contact = (i: number): Contact => ({
  contactPerson: people[i % people.length],
  jobTitle: posts[i % posts.length],
  contactTel: `1390003${1000 + i * 37}`,
});

/** Four and a half days lie between the leads; each of their stages takes one. */
const daysAgo = (lead: number, later = 0) => hoursAgo(((roads.length - lead) * 4.5 - later) * 24);

/** One has only what the form asks for. */
export const sampleLeads = (): Sample<Lead>[] =>
  roads.map(([customerName, finder], i) => ({
    ...own,
    leadId: i + 1,
    customerName,
    ...contact(i),
    ...(i !== 22 && {
      customerSummary: i % 3 === 2 ? '' : '有两条窑，每年检修一次。',
      remark: i % 4 === 1 ? '由老客户介绍。' : '',
    }),
    ...finder,
    gmtCreated: daysAgo(i),
  }));

/**
 * Each letter of a road becomes one stage. 'FW' of lead 4, found 99 days ago, gives 'A' with 'F'
 * 98 days ago and 'T' with 'W' 97 days ago. Ids are given after sorting by time, so a higher id
 * never means an earlier stage.
 */
export const sampleStages = (): Sample<Stage>[] =>
  roads
    .flatMap(([, finder, road], i) =>
      [...road].map((result, place) => {
        // Whoever didn't find the lead; a "?" stage names this user both as its user and as its
        // claimer.
        const other = finder === sales ? brick : sales;
        const isClaimed = result === '?';
        return {
          ...own,
          leadId: i + 1,
          operateType: (['A', 'T', 'V'] as const)[place],
          ...contact(i),
          operateResult: isClaimed ? null : result,
          operateOpinion: place && i % 5 === 0 ? '' : opinions[result],
          ...(isClaimed ? other : finder),
          claimUserId: isClaimed ? other.userId : null,
          claimUserName: isClaimed ? other.userName : null,
          claimTime: isClaimed ? hoursAgo(20) : null,
          gmtCreated: daysAgo(i, place + 1),
        };
      }),
    )
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated))
    .map((stage, i) => ({ ...stage, operateId: i + 1 }));

/** The leads that became opportunities; the last but one was claimed. */
const found: [leadId: number, work: string, resultFlag: 'F' | 'C', notes: number][] = [
  [1, '转炉大修', 'C', 3],
  [3, '回转窑换衬', 'F', 2],
  [6, '电炉炉顶砖', 'C', 1],
  [9, '鼓风炉砌筑', 'C', 2],
  [12, '加热炉改造', 'F', 0],
];

const notes = ['发去了报价和样砖。', '客户试用样砖，反映尺寸合格。', '约好下月签合同。'];

/**
 * The leads in `found` all have the road 'FFF', as `begin` demands a visit that ended in 'F'
 * before an opportunity.
 */
export const sampleOpportunities = (): Sample<SaleOpportunityDTO>[] =>
  found.map(([leadId, work, resultFlag], i) => {
    const [customerName, finder] = roads[leadId - 1];
    // Index 3 of five, lead 9: it is closed with 'C' and was found by `brick`, so a claim by
    // `sales` fits the rules of `canClaim`.
    const isClaimed = i === found.length - 2;
    return {
      ...own,
      opportunityId: i + 1,
      opportunityName: `${customerName.slice(0, 2)}${work}`,
      leadId,
      customerName,
      ...contact(leadId - 1),
      ...finder,
      resultFlag,
      claimUserId: isClaimed ? sales.userId : null,
      claimUserName: isClaimed ? sales.userName : null,
      claimTime: isClaimed ? hoursAgo(50) : null,
      gmtCreated: daysAgo(leadId - 1, 4),
    };
  });

/**
 * Takes the first `count` notes, four days apart: lead 1 has three, 5, 9 and 13 days after it was
 * found, and lead 12 has none. Ids are given after flattening, from 1 to 8, and `progressKind`
 * sorts by them.
 */
export const sampleProgress = (): Sample<SaleOpportunityTrackDTO>[] =>
  found
    .flatMap(([leadId, , , count], i) =>
      notes.slice(0, count).map((trackExplain, place) => ({
        ...own,
        opportunityId: i + 1,
        ...contact(leadId - 1),
        trackExplain,
        ...roads[leadId - 1][1],
        gmtCreated: daysAgo(leadId - 1, 5 + place * 4),
      })),
    )
    .map((entry, i) => ({ ...entry, trackId: i + 1 }));
