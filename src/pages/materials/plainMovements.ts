import type { PlainMovementDTO } from './records';

const checkout = { dayKey: 'checkoutTime', dayLabel: '出库时间', addText: '新增出库' } as const;
const storage = { dayKey: 'storageTime', dayLabel: '入库时间', addText: '新增入库' } as const;

interface PlainKind {
  path: string;
  idKey: 'checkoutId' | 'storageId' | 'sortingId';
  classifyType: 'B' | 'S' | 'G';
  classLabel: string;
  /** The form's title and the list's. */
  noun: string;
  title: string;
  /** What the question before a delete calls a record. */
  deleted: string;
  dayKey: keyof PlainMovementDTO;
  dayLabel: string;
  addText: string;
}

/** The movements of material that nobody audits, by the beginning of their routes. */
const kinds: { [start: string]: PlainKind } = {
  MaterialCheckout: {
    path: '/biz/material/checkout',
    idKey: 'checkoutId',
    classifyType: 'B',
    classLabel: '原料大类',
    noun: '原料出库',
    title: '原料出库',
    deleted: '条出库',
    ...checkout,
  },
  MaterialStorage: {
    path: '/biz/material/storage',
    idKey: 'storageId',
    classifyType: 'B',
    classLabel: '原料大类',
    noun: '原料入库',
    title: '原料入库',
    deleted: '条入库',
    ...storage,
  },
  SortingCheckout: {
    path: '/biz/sorting/checkout',
    idKey: 'checkoutId',
    classifyType: 'S',
    classLabel: '原料小类',
    noun: '分选出库',
    title: '分选出库',
    deleted: '条出库',
    ...checkout,
  },
  SortingStorage: {
    path: '/biz/sorting/storage',
    idKey: 'sortingId',
    classifyType: 'S',
    classLabel: '原料小类',
    noun: '分选入库',
    title: '分选入库',
    deleted: '条分选',
    ...storage,
  },
  SpecCheckout: {
    path: '/biz/spec/checkout',
    idKey: 'checkoutId',
    classifyType: 'G',
    classLabel: '材料规格',
    noun: '规格出库',
    title: '材料规格出库',
    deleted: '条出库',
    ...checkout,
  },
  SpecStorage: {
    path: '/biz/spec/storage',
    idKey: 'storageId',
    classifyType: 'G',
    classLabel: '材料规格',
    noun: '规格入库',
    title: '材料规格入库',
    deleted: '条材料规格',
    ...storage,
  },
};

/** What a list or form of one of them shows. */
export const plainMovementOf = (route: string) => kinds[route.replace(/List$|Add$/, '')];
