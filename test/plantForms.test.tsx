/*
 * Posts form bodies to the service and checks which it takes and which it refuses. The first table
 * gives a path, a body that must be accepted and, by key, the values that must be refused; its
 * test puts one wrong value at a time into the good body. The second table pairs paths with the
 * service's tables, and its test reads a tenant's records through `get` and posts each reply back
 * unchanged. The two pull against each other: a stricter rule in the service may satisfy the first
 * test and still make a sample record impossible to save in the second.
 */
import * as contracts from '../service/contracts/tables';
import type { Table } from '../service/core/db';
import * as masterdata from '../service/masterdata/tables';
import { gasFlows, plainMovements } from '../service/materials/tables';
import { orders } from '../service/orders/tables';
import * as production from '../service/production/tables';
import * as stock from '../service/stock/tables';
import { dayAfter } from '../src/common';
import { login, post, refused, service } from './harness';

/**
 * Taken once when the module loads, so the bodies built from it carry the same day.
 */
const today = dayAfter(0);
/**
 * A required text has to fail for an empty string, for a lone space and for no value at all. The
 * undefined matters in the spread of the first test, where it overrides the good value of the key.
 */
const blank = ['', ' ', undefined];
/**
 * Covers a number, a numeric string and a text that is no number. Fields that may stay empty list
 * these values alone: contractAmount is sent as '' in an accepted contract, yet -1 is refused.
 * Fields that must be filled list them together with blank.
 */
const belowZero = [-1, '-0.5', '二十'];

/**
 * A contract of this kind needs partyBContact and partyBTel, which are refused when blank. The
 * contract with contractType 'E' is accepted without both, but needs a parentContractId instead.
 */
const sale = { partyA: 1, partyB: 1, partyBContact: 2, partyBTel: '139' };
/**
 * The three bank fields become required through customerType 'P'. The case before it posts a
 * customer with nothing but a name to the same path and is accepted.
 */
const payee = { customerType: 'P', bankAccountHolder: '甲', bankOfDeposit: '乙', bankAccount: '1' };
/**
 * Area ids follow the place in the list, from 1: warmth([85, 900]) gives warmAreaId 1 with 85 and
 * warmAreaId 2 with 900. The result is a string, since the record carries its temperatures as JSON
 * text. Six values are accepted, while five, or six with a 0 among them, are refused.
 */
const warmth = (values: number[]) =>
  JSON.stringify(values.map((warmValue, i) => ({ warmAreaId: i + 1, warmAreaName: '', warmValue })));
/**
 * The amounts follow different rules: 0 is among the refused values of inAmount, but not among
 * those of packageAmount.
 */
const stored = { brickTypeId: 1, inAmount: 1, packageAmount: 1, locationId: 2, storageInTime: today };
/**
 * One good detail line. The refused lists spread it and spoil a single field, so that a refusal
 * can be put down to that field and not to the rest of the line.
 */
const line = { brickTypeId: 1, locationId: 2, outAmount: 1, packageAmount: 1, outWeight: 0.1, packageStyle: 'T' };
const dispatch = { customerId: 1, checkOutTime: today, deliveryMode: 'T', licensePlate: '晋A·1', driverTel: '139' };
const driver = { driverName: '宋师傅', driverTel: '139', licensePlate: '晋A·1' };
/**
 * A reading without flowType is judged by its start and end values, here 5 and 9. With flowType
 * 'I' the same path asks for flowValue and supplier instead.
 */
const reading = { addTime: today, productionLineId: 1, flowStartValue: 5, flowEndValue: 9 };

/** What a form sends, with the values that each key can't have. */
test.each<[path: string, sent: object, wrong: { [key: string]: unknown[] }]>([
  ['/biz/brick/class/add', { brickClassName: '新' }, { brickClassName: blank }],
  ['/biz/brick/class/series/add', { brickClassId: 1, seriesName: '新' }, { seriesName: blank }],
  [
    '/biz/brick/series/type/add',
    { seriesId: 1, brickTypeName: '新', standardWeight: '4.5' },
    { brickTypeName: blank, standardWeight: belowZero },
  ],
  [
    '/biz/brick/series/type/modify',
    { brickTypeId: 1, checkInAmount: '9000', checkOutAmount: 0 },
    { checkInAmount: [...blank, ...belowZero], checkOutAmount: [...blank, ...belowZero] },
  ],
  ['/biz/ungraded/cause/add', { causeTitle: '新', causeType: 'P' }, { causeTitle: blank, causeType: blank }],
  ['/biz/order/position/add', { positionName: '新' }, { positionName: blank }],
  ['/biz/equipment/add', { departmentId: 1, equipmentName: '新' }, { departmentId: blank, equipmentName: blank }],
  ['/biz/equipment/record/add', { equipmentId: 1, equipmentState: '0AA' }, { equipmentState: blank }],
  ['/biz/kiln/car/add', { productionLineId: 1, kilnCarName: '新' }, { productionLineId: blank, kilnCarName: blank }],
  ['/biz/machine/add', { productionLineId: 1, machineName: '新' }, { productionLineId: blank, machineName: blank }],

  ['/biz/tenant/customer/add', { customerName: '新' }, { customerName: blank }],
  [
    '/biz/tenant/customer/add',
    { customerName: '新', ...payee },
    { customerName: blank, bankAccountHolder: blank, bankOfDeposit: blank, bankAccount: blank },
  ],
  ['/biz/supplier/add', { supplierName: '新' }, { supplierName: blank }],
  [
    '/biz/contract/add',
    { contractName: '新', contractAmount: '', contractWeight: '1.5', ...sale },
    { contractName: blank, partyBContact: blank, partyBTel: blank, contractAmount: belowZero, actualWeight: belowZero },
  ],
  [
    '/biz/contract/add',
    { contractName: '新', contractType: 'E', parentContractId: 20, partyA: 1, partyB: 1 },
    { contractName: blank, parentContractId: blank, contractAmount: belowZero },
  ],
  ['/biz/contract/collect/money/point/add', { pointName: '新' }, { pointName: blank }],
  [
    '/biz/contract/collect/money/plan/add',
    { contractId: 19, pointId: 1, planProportion: '10', planAmount: 0, planDate: today },
    { planProportion: [...blank, ...belowZero], planAmount: belowZero, planDate: blank },
  ],
  [
    '/biz/contract/collect/money/actual/add',
    { contractId: 19, pointId: 1, actualProportion: '10', actualDate: today, rate: '' },
    { actualProportion: [...blank, '二十'], actualDate: blank, rate: belowZero },
  ],
  [
    '/biz/contract/collect/money/actual/add',
    {
      contractId: 116,
      pointId: 7,
      actualProportion: '0',
      actualAmount: '0',
      actualDate: today,
      invoiceType: 'P',
      invoiceDate: today,
    },
    { actualAmount: blank, invoiceType: blank, invoiceDate: blank },
  ],
  ['/biz/contract/track/add', { contractId: 20, trackRemark: '新' }, { trackRemark: blank }],

  [
    '/biz/order/add',
    { orderName: '新', contractId: 20, brickTypeId: 1, brickAmount: '' },
    { orderName: blank, brickAmount: belowZero, orderWeight: belowZero, contractAmont: belowZero },
  ],
  [
    '/biz/order/scheduling',
    { orderId: 20, schedulingProductionTime: today, schedulingCompletedTime: today, theorySingleWeight: '' },
    { schedulingProductionTime: blank, schedulingCompletedTime: blank, plannedProductionQuantity: belowZero },
  ],

  [
    '/biz/semi/finished/check/add',
    { orderId: 18, machineId: 2, brickAmount: '5', productionTime: today, wasteNumber: '' },
    { brickAmount: [...blank, ...belowZero], productionTime: blank, unitWeight: belowZero, wasteNumber: belowZero },
  ],
  [
    '/biz/encastage/record/add',
    { kilnCarId: 1, encastageTime: today, spEncastageDetailDTOList: [{ orderId: 9, brickAmount: '1' }] },
    { encastageTime: blank, spEncastageDetailDTOList: [[], [{ orderId: 9, brickAmount: '二十' }]] },
  ],
  [
    '/biz/warm/record/add',
    { kilnCarId: 3, warmEaraRecordJson: warmth([1, 2, 3, 4, 5, 6]) },
    { warmEaraRecordJson: ['', '[]', warmth([1, 2, 3, 4, 5]), warmth([0, 2, 3, 4, 5, 6])] },
  ],
  ['/biz/dry/hole/add', { dryHoleName: '新' }, { dryHoleName: blank }],
  [
    '/biz/dry/hole/record/add',
    { recordType: 'I', orderId: 9, dryHoleId: 1, qualityGoodsNumber: '5' },
    {
      qualityGoodsNumber: [...blank, ...belowZero],
      dryHoleId: blank,
      spDryHoleWasteDetailDTOList: [[{ causeId: 5, wasteNumber: '二十' }]],
    },
  ],
  [
    '/biz/product/check/add',
    { orderId: 9, checkTime: today, goodsNumber: '' },
    { checkTime: blank, temperingNumber: belowZero, pieceWeight: belowZero },
  ],

  ['/biz/storage/location/area/add', { locationAreaName: '新' }, { locationAreaName: blank }],
  ['/biz/storage/location/add', { locationAreaId: 1, locationName: '新' }, { locationName: blank }],
  [
    '/biz/storage/in/add',
    stored,
    {
      inAmount: [...blank, 0],
      packageAmount: [...blank, ...belowZero],
      storageInTime: blank,
      actualSingleWeight: [-1],
    },
  ],
  [
    '/biz/storage/out/add',
    { ...dispatch, spStorageOutDetailDTOList: [line] },
    {
      checkOutTime: blank,
      licensePlate: blank,
      driverTel: blank,
      spStorageOutDetailDTOList: [[], [{ ...line, packageAmount: '' }], [{ ...line, outWeight: -1 }]],
    },
  ],
  [
    '/biz/check/out/record/add',
    {
      customerId: 1,
      consigneeId: 1,
      checkOutTime: today,
      ...driver,
      spCheckOutDetailDTOList: [{ orderId: 1, orderCheckOutAmount: 0 }],
    },
    {
      checkOutTime: blank,
      driverName: blank,
      driverTel: blank,
      licensePlate: blank,
      spCheckOutDetailDTOList: [[{ orderId: 1, orderCheckOutAmount: -1 }]],
    },
  ],

  ['/biz/material/classify/add', { classifyName: '新' }, { classifyName: blank }],
  ['/biz/material/purchase/add', { classifyId: 6, amount: '5' }, { amount: [...blank, ...belowZero] }],
  ['/biz/material/inventory/add', { io: 'I', classifyId: 6, weight: '5' }, { weight: [...blank, ...belowZero] }],
  [
    '/biz/natural/gas/flow/add',
    reading,
    { addTime: blank, flowStartValue: [...blank, ...belowZero], flowEndValue: [...blank, ...belowZero] },
  ],
  [
    '/biz/natural/gas/flow/add',
    { flowType: 'I', addTime: today, flowValue: '5', supplier: '新' },
    { addTime: blank, flowValue: [...blank, ...belowZero], supplier: blank },
  ],
  [
    '/biz/material/storage/add',
    { classifyId: 18, amount: '5', supplier: '新', actualCast: '' },
    { amount: [...blank, ...belowZero], supplier: blank, actualCast: belowZero },
  ],
])('%s requires what its form requires', async (path, sent, wrong) => {
  await login('brick');
  // The keys tried here needn't be in the good body. Some, such as actualSingleWeight or
  // orderWeight, are optional: the accepted body leaves them out, and they are refused only once
  // they hold a bad value.
  for (const [key, values] of Object.entries(wrong)) {
    // Key and value stand on both sides of the comparison just to show in a failure which of the
    // many combinations was accepted. The value replaces the whole property, so nested lists are
    // given complete.
    for (const value of values)
      expect([key, value, await post(path, { ...sent, [key]: value })]).toMatchObject([key, value, refused]);
  }
  // The same body without a wrong value has to pass. Without this step the refusals above would
  // prove little, as some other field of the body could have caused them.
  expect(await post(path, sent)).toMatchObject({ code: 200 });
});

/** The tables whose records a form edits, by their paths; two of them replace a record by adding it again. */
const edited: [path: string, table: Table<any>, last?: string][] = [
  ['/biz/brick/class', masterdata.brickClasses],
  ['/biz/brick/class/series', masterdata.brickSeries],
  ['/biz/brick/series/type', masterdata.brickTypes],
  ['/biz/ungraded/cause', masterdata.causes],
  ['/biz/order/position', masterdata.positions],
  ['/biz/equipment', masterdata.equipment],
  ['/biz/equipment/record', masterdata.inspections],
  ['/biz/kiln/car', masterdata.kilnCars],
  ['/biz/machine', masterdata.machines],
  ['/biz/tenant/customer', contracts.customers],
  ['/biz/supplier', contracts.suppliers],
  ['/biz/contract', contracts.contracts],
  ['/biz/contract/collect/money/point', contracts.moneyPoints],
  ['/biz/contract/collect/money/plan', contracts.moneyPlans],
  ['/biz/contract/collect/money/actual', contracts.moneyActuals],
  ['/biz/contract/track', contracts.contractTracks],
  ['/biz/order', orders],
  ['/biz/semi/finished/check', production.checks],
  ['/biz/dry/hole', production.tunnels],
  ['/biz/dry/hole/record', production.dryingRecords, 'add'],
  ['/biz/product/check', production.productChecks, 'add'],
  ['/biz/storage/location/area', stock.locationAreas],
  ['/biz/storage/location', stock.locations],
  ['/biz/storage/in', stock.storageIns],
  ['/biz/natural/gas/flow', gasFlows],
  ...plainMovements.map(({ path, table }): [string, Table<any>] => [path, table]),
];

// Runs once for each of two tenants, as their sample records differ and each can be reached only
// by its own user's login.
test.each(['brick', 'partner'])('every sample record of %s can be saved as it is', async (user) => {
  const { tenantId } = (await login(user)).data;
  const refusals: unknown[] = [];
  // Entries with two elements fall back to 'modify'. The two with 'add' save an existing record
  // through the path that also creates one, with the id in the body telling them apart.
  for (const [path, table, last = 'modify'] of edited) {
    // The filter makes a new array, so saving while the loop runs can't change which records are
    // visited.
    const own = service.db.rows(table).filter((row) => row.tenantId === tenantId);
    // table.id holds the name of the id property, not a value. The computed key reads that
    // property from the row, and the same name builds the body for `get`.
    for (const { [table.id]: id } of own) {
      const { data } = await post(`${path}/get`, { [table.id]: id });
      const { code, message } = await post(`${path}/${last}`, data);
      // Refusals are gathered and compared once at the end, so a single run names every record
      // that can't be saved, with the reason that the service gave.
      if (code !== 200) refusals.push([path, id, message]);
    }
  }
  expect(refusals).toEqual([]);
});
