import { changeTwoDecimal, type Figure } from '../../common/numbers';
import { weigh } from '../masterdata/weights';

interface SiteKind {
  title: string;
  path: string;
  /** What the question before a delete calls a record. */
  noun: string;
  amountLabel: string;
  amountHint: string;
  /** What marks the requests. */
  mark?: { acceptanceType: 'O' };
}

/** What happens to bricks on a building site, by the beginning of their routes. */
const kinds: { [start: string]: SiteKind } = {
  EngineeringAcceptance: {
    title: '工程接收',
    path: '/biz/engineering/acceptance',
    noun: '接收记录',
    amountLabel: '接收(块):',
    amountHint: '请输入接收数量',
  },
  EngineeringBack: {
    title: '工程退货',
    path: '/biz/engineering/back/mgr',
    noun: '退货记录',
    amountLabel: '退货(块):',
    amountHint: '请输入退货数量',
    mark: { acceptanceType: 'O' },
  },
};

/** What a list or form of one of them shows. */
export const siteKindOf = (route: string) => kinds[route.replace(/Mgr(List|Add)$/, '')];

/** Whether bricks are so few and light that their tonnes, which have two decimals, are 0. */
export function areLight(amount: Figure, pieceWeight: Figure) {
  const tonnes = weigh(amount, pieceWeight);
  return tonnes > 0 && changeTwoDecimal(tonnes) === 0;
}
