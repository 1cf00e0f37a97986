/*
 * Follows goods from purchase to the central store, on to a department and back, and checks the
 * stock after the steps that should or should not move it. Some tests tap through the pages after
 * `signIn`; others use `login` and post to the service directly, which is shorter for rules that
 * need several accounts. Both work on the same service tables, and a direct request runs under
 * whichever account logged in last. Stock is therefore compared with an amount read earlier in the
 * test, or with what the test itself booked.
 */
import { screen } from '@testing-library/react-native';
import { supplyIns, supplyOuts } from '../service/supplies/tables';
import { dayAfter } from '../src/common';
import {
  late,
  login,
  open,
  post,
  press,
  refused,
  request,
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
  valueOf,
} from './harness';

/**
 * The user ids of the storekeeper and of the first auditor, as the request bodies carry them.
 */
const [store, finance] = [22, 24];

const thermometer = { materialId: 18, materialName: '体温枪', materialModal: '红外', unitId: 13, unitName: '把' };
/**
 * The amount may be text, because the forms send what was typed. Another materialId changes the id
 * alone; the name stays that of the thermometer.
 */
const line = (materialAmount: number | string, materialId = 18) => ({ ...thermometer, materialId, materialAmount });

/**
 * Asks as the account logged in last, for the central store ('M') or for a department's ('D', with
 * its id).
 */
const stock = async (inventoryFlag = 'M', departmentId: number | null = null, materialId = 18) => {
  const asked = { currentPage: 1, pageSize: 100, inventoryFlag, materialId, departmentId };
  const [row] = (await post('/biz/hl/material/inventory/list', asked)).data.dataList;
  // What came in less what went out. Without a row the result is undefined, which differs from 0:
  // 0 means that goods were booked and have all left.
  return row ? row.storageInAmount - row.storageOutAmount : undefined;
};

/** Answers the newest task on a document as its two auditors, or only the first. */
async function audit(way: 'In' | 'Out', id: number, results = ['Y', 'Y']) {
  // Logs in as finance and then as hospital, so the caller goes on as the last auditor who
  // answered and must log in again to act as somebody else.
  const replies = [];
  for (const [place, auditResult] of results.entries()) {
    await login(['finance', 'hospital'][place]);
    const path = `/biz/audit/node/record/storage${way}Audit`;
    const tasks = (await post(`${path}List`, { currentPage: 1, pageSize: 15, auditResult: 'I' })).data.dataList;
    // Throws when none of the first 15 waiting tasks belongs to the document, so a task that was
    // never handed on to the second auditor fails the test here.
    const { recordId } = tasks.find(({ auditItemId }: { auditItemId: number }) => auditItemId === id);
    replies.push(await post(`${path}Add`, { recordId, auditResult, auditOpinion: '' }));
  }
  // The reply of the last auditor, whose agreement is the one that moves stock. Earlier replies
  // are not handed back.
  return replies.at(-1)!;
}

const issue = {
  toDepartmentId: 1,
  storageOutTypeId: 1,
  storageOutFlag: 'M',
  operator: '石磊',
  carrier: '万福来',
  recipient: '叶思敏',
};
/**
 * Submits a storage-out as the storekeeper and leaves that account logged in. `change` is spread
 * last, so it can replace the lines as well as fields of the head.
 */
const issued = async (amount: number | string, change = {}) => {
  await login('store');
  const body = { storageOutId: '', ...issue, hlStorageOutDetailDTOList: [line(amount)], ...change };
  return post('/biz/hl/storage/out/add', body);
};

test('a purchase is in stock once both auditors agreed', async () => {
  await signIn('store');
  await press('物资入库');
  expect(sent('POST /biz/hl/storage/in/storageInList')).toEqual([
    { currentPage: 1, pageSize: 15, operator: '石磊', userId: store, storageOutFlag: 'M' },
  ]);
  await press('新增');
  // Refused until a supplier is chosen, so the same tap is repeated after the choice.
  await press('+ 入库明细');
  expect(shown('请先选择供货单位')).toBe(true);
  await press('选择供货单位');
  await press('确定');
  await press('+ 入库明细');
  await press('选择物资');
  await press('医用棉签');
  // The last material tapped before 确定 counts, not 医用棉签.
  await press('体温枪', -1);
  await press('确定');
  await press('新增');
  expect(shown('请输入数量')).toBe(true);
  // Neither the negative number nor the one with a letter may become a line. After three tries one
  // line stands, 3 pieces at 89, which makes 267.00.
  for (const typed of ['-5', '5x', '3']) {
    type('请输入数量', typed);
    await press('新增');
  }
  await press('确认');
  expect(texts(/^(数量|金额)：/)).toEqual(['数量：3', '金额：267.00']);
  await press('保存');
  // The amount and the total are sent as text and the price as a number. Every date is today's,
  // and the first auditor is named in the body.
  expect(sent('POST /biz/hl/storage/in/add')).toEqual([
    {
      storageInId: '',
      supplierId: 2,
      storageInDate: dayAfter(0),
      receiptRemark: '',
      auditDate: dayAfter(0),
      bookKeeper: '',
      bookKeepingDate: dayAfter(0),
      storageOutFlag: 'M',
      operator: '石磊',
      operatorId: store,
      currentAuditUserId: finance,
      sourceId: 1,
      hlStorageInDetailDTOList: [
        { _index: 0, ...thermometer, materialAmount: '3', materialPrice: 89, materialTotalPrice: '267.00' },
      ],
    },
  ]);
  expect(texts(/^(明细|详情|删除|编辑)$/).slice(0, 4)).toEqual(['明细', '详情', '删除', '编辑']);
  expect([texts(/^审核人：/)[0], texts(/^发起审核$/)[0]]).toEqual(['审核人：崔浩然', '发起审核']);

  const { storageInId } = service.db.rows(supplyIns).at(-1)!;
  // Read while the document waits for its auditors, as the base for the two comparisons below.
  const before = (await stock())!;
  // The app is taken down before the next account signs in, so that later queries find the new
  // user's pages alone.
  screen.unmount();
  await signIn('finance');
  await press('入库审核');
  await press('待审核');
  expect(sent('POST /biz/audit/node/record/storageInAuditList').at(-1)).toEqual({
    currentPage: 1,
    pageSize: 15,
    auditUserId: finance,
    auditResult: 'I',
    excludeAuditResult: null,
  });
  await press('审核');
  expect(valueOf('请输入供货单位')).toBe('康源医疗器械有限公司');
  type('请输入审核意见', '价格合适');
  await press('保存');
  expect(sent('POST /biz/audit/node/record/storageInAuditAdd')).toEqual([
    {
      recordId: expect.any(Number),
      storageInId,
      nodeId: 9,
      auditUserId: finance,
      auditTypeCode: 'STORAGE_IN_M',
      auditResult: 'Y',
      auditOpinion: '价格合适',
    },
  ]);
  // One agreement must not move the stock yet; the 3 pieces are added after the second auditor's.
  expect(await stock()).toBe(before);
  screen.unmount();
  await signIn('hospital');
  await press('入库审核');
  await press('审核');
  await press('保存');
  expect(await stock()).toBe(before + 3);

  screen.unmount();
  await signIn('store');
  await press('物资库存');
  await press('物资名称：体温枪');
  expect(sent('POST /biz/hl/material/inventory/detailList')).toEqual([
    { materialId: 18, storageOutFlag: 'M', departmentId: null },
  ]);
  // The newest entry stands first, with its own price and amount and the balance after it.
  expect(texts(/^(单价|入库数量|结余库存)：/).slice(0, 3)).toEqual([
    '单价：89      单位：把',
    '入库数量：3',
    `结余库存：${before + 3}`,
  ]);
  await press('返回');
  await press('返回');
  await press('物资入库');
  // The list names the auditor whose turn came last, while the details name both in the order in
  // which they answered.
  expect([texts(/^审核人：/)[0], texts(/^审核通过$/)[0]]).toEqual(['审核人：许文博', '审核通过']);
  await press('详情');
  expect(texts(/^审核人：/)).toEqual(['审核人：崔浩然', '审核人：许文博']);
  expect(shown(/叶思敏/)).toBe(true);
});

test('what is issued reaches the department, is lent, comes back and is handed back, once', async () => {
  await login('store');
  // Needs the login before it, since the amount is asked for by a direct request.
  const central = (await stock())!;
  await signIn('store');
  await press('物资出库');
  const filters = { toDepartmentId: null, selStorageOutTypeCode: null, searchKeyWord: '' };
  const asked = { currentPage: 1, pageSize: 15, operator: '石磊', userId: store, storageOutFlag: 'M', ...filters };
  expect(sent('POST /biz/hl/storage/out/storageOutList')).toEqual([asked]);
  await press('其他');
  await press('出库科室');
  await press('确认');
  expect(sent('POST /biz/hl/storage/out/storageOutList').at(-1)).toEqual({
    ...asked,
    toDepartmentId: 1,
    selStorageOutTypeCode: 'other',
  });
  // The set folds repeated rows into one. With no matching row it would be empty and the test
  // would fail.
  expect(new Set(texts(/^领用出库$/))).toEqual(new Set(['领用出库']));
  await press('全部');

  await press('新增');
  await press('请选择出库科室');
  await press('确认');
  await press('请选择出库类型');
  await press('确认');
  type('请输入运送人', '万福来');
  await press('保存');
  expect(shown('请填写领用人')).toBe(true);
  type('请输入领用人', '叶思敏');
  await press('+ 出库明细');
  await press('选择物资');
  // Confirming without a tap takes the first material, here the thermometer.
  await press('确定');
  // Once a material is chosen, this field shows what is left of it. One piece more than that must
  // be refused before a line is made.
  const left = screen.getAllByPlaceholderText('请先选择物资')[0].props.value;
  type('请输入数量', String(central + 1));
  await press('新增');
  expect([left, shown('库存数量不足，请重新输入出库数量')]).toEqual([String(central), true]);
  type('请输入数量', '2');
  await press('新增');
  await press('确认');
  await press('保存');
  // 2 pieces at 89 make 178.00. The loan further down reuses this line with 1 piece and 89.00.
  const lines = [{ _index: 0, ...thermometer, materialAmount: '2', materialPrice: 89, materialTotalPrice: '178.00' }];
  expect(sent('POST /biz/hl/storage/out/add')).toEqual([
    {
      storageOutId: '',
      ...issue,
      storageOutDate: dayAfter(0),
      operatorId: store,
      currentAuditUserId: finance,
      auditDate: dayAfter(0),
      bookKeepingDate: dayAfter(0),
      bookKeeper: '',
      receiptRemark: '',
      hlStorageOutDetailDTOList: lines,
      sourceId: 1,
    },
  ]);
  const { storageOutId } = service.db.rows(supplyOuts).at(-1)!;
  screen.unmount();
  // The saved document has taken nothing yet. After both agreements the central store has 2 fewer
  // and the department 2 more.
  expect(await stock()).toBe(central);
  expect(await audit('Out', storageOutId)).toMatchObject({ code: 200 });
  expect([await stock(), await stock('D', 1)]).toEqual([central - 2, 2]);

  await signIn('ward');
  await press('科室入库');
  expect(sent('POST /biz/hl/storage/in/list')).toEqual([
    { currentPage: 1, pageSize: 15, storageOutFlag: 'D', departmentId: 1 },
  ]);
  // The department entered nothing itself: this arrival was booked when the storage-out was
  // agreed, and it names the recipient and the operator of that document.
  expect(texts(/^(领用人|入库类型|经办人)：/).slice(0, 3)).toEqual([
    '领用人：叶思敏',
    '入库类型：物资出库',
    '经办人：石磊',
  ]);
  await press('返回');
  await press('科室出库');
  // Issues goods from the department by its form. 出库明细 is pressed twice because the first try is
  // refused for want of a recipient.
  const take = async (usage: string, amount: string) => {
    await press('新增');
    await press('+ 出库明细');
    expect(shown('请您先填入领用人')).toBe(true);
    type('请输入领用人', '丁香兰');
    await press(usage, -1);
    await press('+ 出库明细');
    await press('选择物资');
    await press('确定');
    type('请输入数量', amount);
    await press('新增');
    await press('确认');
    await press('保存');
  };
  await take('借出', '1');
  expect(sent('POST /biz/hl/storage/out/add').at(-1)).toEqual({
    storageOutId: '',
    storageOutFlag: 'D',
    departmentId: 1,
    recipient: '丁香兰',
    storageOutDate: dayAfter(0),
    storageOutUsage: 'D',
    operator: '叶思敏',
    receiptRemark: '',
    hlStorageOutDetailDTOList: [{ ...lines[0], materialAmount: '1', materialTotalPrice: '89.00' }],
  });
  // A department's own storage-out needs no auditors, so the stock falls from 2 to 1 at once.
  expect(await stock('D', 1)).toBe(1);
  await press('归还入库');
  // The return books a storage-in, so the newest storage-out is still the loan.
  const loan = service.db.rows(supplyOuts).at(-1)!.storageOutId;
  expect(sent('POST /biz/hl/storage/out/returnDAdd')).toEqual([
    { storageOutId: loan, sourceId: 2, operator: '叶思敏' },
  ]);
  expect([texts(/^(归还入库|已归还)$/)[0], await stock('D', 1)]).toEqual(['已归还', 2]);
  await take('归还', '2');
  // Handing back empties the department at once, but the central store stays 2 short until the
  // storekeeper takes the goods in.
  expect([await stock('D', 1), await stock()]).toEqual([0, central - 2]);

  screen.unmount();
  await signIn('store');
  await press('物资出库');
  await press('归还入库');
  expect([texts(/^(归还入库|已归还)$/)[0], await stock(), await stock('D', 1)]).toEqual(['已归还', central, 0]);
  const again = { storageOutId, sourceId: 2, operator: '石磊' };
  // The same document can't be taken in twice, or the central stock would grow by goods that came
  // back once.
  expect(await post('/biz/hl/storage/out/returnMAdd', again)).toMatchObject(refused);
  await press('返回');
  await press('物资入库');
  expect(texts(/^(归还单位|审核人)：/)[0]).toBe('归还单位：心血管内科');
});

test('of two waiting storage-outs that claim the same goods one is agreed', async () => {
  await login('store');
  const all = (await stock())!;
  expect(await issued(all + 1)).toMatchObject(refused);
  expect(await issued(-1)).toMatchObject(refused);
  expect(await issued('很多')).toMatchObject(refused);
  expect(await issued(1, { hlStorageOutDetailDTOList: [line(1), null] })).toMatchObject(refused);
  // Both lines together are more than there is.
  expect(await issued(all, { hlStorageOutDetailDTOList: [line(all), line(1)] })).toMatchObject(refused);
  // Both are accepted although each claims the whole stock, because a waiting document reserves
  // nothing. The check that counts comes with the agreement.
  const ids = [(await issued(all)).data.storageOutId, (await issued(all)).data.storageOutId];
  expect(await audit('Out', ids[0])).toMatchObject({ code: 200 });
  // The first document has brought the stock to 0, so the last agreement to this one is refused.
  expect(await audit('Out', ids[1])).toMatchObject(refused);
  expect(await stock()).toBe(0);
  const [{ auditResult }] = (await post('/biz/audit/node/record/storageOutAuditList', { currentPage: 1, pageSize: 1 }))
    .data.dataList;
  // The refused agreement must leave the task waiting rather than mark it as answered.
  expect(auditResult).toBe('I');
});

test('a department’s store never falls below 0, and what the service booked stays', async () => {
  await login('ward');
  const head = { storageOutFlag: 'D', departmentId: 1, operator: '叶思敏' };
  const bought = { ...head, sourceId: 1, supplierId: 2, storageInDate: dayAfter(0) };
  // The id and the amount as text have to count as the numbers 18 and 4. The line with 0 pieces
  // must leave no stock row for material 17.
  const add = {
    storageInId: '',
    ...bought,
    hlStorageInDetailDTOList: [{ ...line('4'), materialId: '18' }, line(0, 17)],
  };
  const { storageInId } = (await post('/biz/hl/storage/in/add', add)).data;
  const lent = { ...head, recipient: '丁香兰', storageOutDate: dayAfter(0), storageOutUsage: 'D' };
  const use = { storageOutId: '', ...lent, hlStorageOutDetailDTOList: [line('3')] };
  const { storageOutId } = (await post('/biz/hl/storage/out/add', use)).data;
  // Lending 3 of the 4 leaves 1, so the same request a second time asks for too much.
  expect(await post('/biz/hl/storage/out/add', use)).toMatchObject(refused);
  expect([await stock('D', 1), await stock('D', 1, 17)]).toEqual([1, undefined]);

  const change = (amount: string) =>
    post('/biz/hl/storage/in/modify', { storageInId, ...bought, hlStorageInDetailDTOList: [line(amount)] });
  // With 3 pieces already lent, a purchase of 2 would leave -1 and deleting it -3, so both are
  // refused. Reducing it to 3 leaves exactly 0 and is allowed.
  expect(await change('2')).toMatchObject(refused);
  expect(await request('DELETE', '/biz/hl/storage/in/delete', { storageInId })).toMatchObject(refused);
  expect(await change('3')).toMatchObject({ code: 200 });

  await post('/biz/hl/storage/out/returnDAdd', { storageOutId });
  // The newest storage-in is the one that the return has just booked; the other is an arrival with
  // sourceId 3. Neither may be deleted by hand, nor may the loan that has come back.
  const { storageInId: returned } = service.db.rows(supplyIns).at(-1)!;
  const arrival = service.db.rows(supplyIns).find(({ sourceId }) => sourceId === 3)!;
  for (const id of [returned, arrival.storageInId]) {
    expect(await request('DELETE', '/biz/hl/storage/in/delete', { storageInId: id })).toMatchObject(refused);
  }
  expect(await request('DELETE', '/biz/hl/storage/out/delete', { storageOutId })).toMatchObject(refused);
});

test('whose name stands in 经办人 owns a document beside who submitted it', async () => {
  const { storageOutId } = (await issued(1, { operator: '崔浩然' })).data;
  // The newest document that the current account may see, so the same call is repeated after each
  // login.
  const list = async () =>
    (await post('/biz/hl/storage/out/storageOutList', { currentPage: 1, pageSize: 1, storageOutFlag: 'M' })).data
      .dataList;
  expect(await list()).toMatchObject([{ storageOutId, ccRecordId: null, auditState: '发起审核' }]);
  await login('finance');
  expect(await list()).toMatchObject([{ storageOutId }]);
  const change = { storageOutId, ...issue, operator: '崔浩然', hlStorageOutDetailDTOList: [line(2)] };
  // Finance did not submit the document but is named as its operator, and that is enough to change
  // it.
  expect(await post('/biz/hl/storage/out/modify', change)).toMatchObject({ code: 200 });
  await login('ward');
  // The ward sees the document by way of a ccRecordId, which the submitter's row lacks. That lets
  // it read the document but not change it.
  expect(await list()).toMatchObject([{ storageOutId, ccRecordId: expect.any(Number) }]);
  expect(await post('/biz/hl/storage/out/modify', change)).toMatchObject(refused);
});

test('storage-outs are found by their materials, and by whether they are for use', async () => {
  await login('hospital');
  const type = { storageOutTypeId: '', storageOutTypeName: '义诊', storageOutTypeCode: '', storageOutTypeSort: 0 };
  const { storageOutTypeId } = (await post('/biz/hl/storage/out/type/add', type)).data;
  const { storageOutId } = (await issued(1, { storageOutTypeId })).data;
  // The id of the newest match, or undefined when nothing matches; either is fine for the searches
  // that must not find the document.
  const first = async (selStorageOutTypeCode: string | null, searchKeyWord: string) => {
    const asked = { currentPage: 1, pageSize: 1, storageOutFlag: 'M', selStorageOutTypeCode, searchKeyWord };
    return (await post('/biz/hl/storage/out/storageOutList', asked)).data.dataList[0]?.storageOutId;
  };
  expect([await first('other', ''), await first(null, '体温')]).toEqual([storageOutId, storageOutId]);
  expect([await first('use', ''), await first(null, '留置针')]).not.toContain(storageOutId);
  // Only the name changes, its code stays empty. So a type whose name begins with 领用 counts as
  // use, also with an addition in brackets.
  await post('/biz/hl/storage/out/type/modify', { ...type, storageOutTypeId, storageOutTypeName: '领用（夜班）' });
  expect(await first('use', '')).toBe(storageOutId);
});

test('an answer that was opened without its task is refused in words', async () => {
  await signIn('finance');
  // Opened by its route with empty parameters, so both ids go out as empty text and the service's
  // refusal has to reach the screen.
  await open('HLStorageInAudit', {});
  await press('保存');
  expect(sent('POST /biz/audit/node/record/storageInAuditAdd')).toMatchObject([{ recordId: '', storageInId: '' }]);
  expect(shown('该审核任务不存在')).toBe(true);
});

test('a stock that arrives late belongs to the material that it was asked for', async () => {
  await signIn('store');
  await press('物资出库');
  await press('新增');
  await press('+ 出库明细');
  await press('选择物资');
  // Holds back the stock of 体温枪 while 病号服 is tapped. If the late amount were taken for the present
  // choice, 1 piece would pass; it has to be refused.
  const release = late('/biz/hl/material/inventory/list');
  await press('确定');
  await press('体温枪');
  await press('病号服');
  await press('取消');
  await release();
  type('请输入数量', '1');
  await press('新增');
  expect(shown('库存数量不足，请重新输入出库数量')).toBe(true);
});

test('a department chosen by hand stays, whatever is heard of the user’s own later', async () => {
  await signIn('ward');
  // The user's own department stays unknown until `release`. Meanwhile the stock details can't be
  // opened, and 骨科 is chosen by hand; the late answer must not replace its id 4.
  const release = late('/biz/hl/department/store/keeper/rel/keepRel');
  await press('科室库存');
  await press('物资名称：体温枪');
  expect(shown('请先选择科室')).toBe(true);
  await press('选择科室');
  await press('骨科');
  await press('搜索');
  await release();
  await press('物资名称：体温枪');
  expect(sent('POST /biz/hl/material/inventory/detailList')).toEqual([
    { materialId: 18, storageOutFlag: 'D', departmentId: 4 },
  ]);
  expect(texts(/^科室名称：/)).toEqual(['科室名称：骨科']);
});

test.each(['/biz/hl/department/store/keeper/rel/keepRel', '/biz/hl/department/get'])(
  'a refusal of %s, without which no department is chosen, is told',
  async (path) => {
    await signIn('ward');
    // Planned after the sign-in and before the page opens, so it meets the page's own lookup.
    // Besides the message, the choice by hand must remain.
    service.interfere(path, { code: 500, message: '系统繁忙' });
    await press('科室库存');
    expect([shown('系统繁忙'), shown('选择科室')]).toEqual([true, true]);
  },
);

test('who keeps no department sees the documents of all, also when that can’t be told', async () => {
  await signIn('ward');
  // An answer that is not even an object must be treated like having no department: the list is
  // asked for with null, documents of three departments appear, and 新增 is not offered.
  service.interfere('/biz/hl/department/store/keeper/rel/keepRel', 'broken');
  await press('科室入库');
  expect(sent('POST /biz/hl/storage/in/list')).toMatchObject([{ departmentId: null }]);
  expect(screen.queryByLabelText('新增')).toBeNull();
  expect(new Set(texts(/^科室名称：/)).size).toBe(3);
});
