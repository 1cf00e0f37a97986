/*
 * Compiles the production report for a chosen day, from raw material received to goods sent, with
 * running totals for the month and in places the year. Each entry in parts reads one stage from
 * the work module, cuts it by period with upTo and groups the day's rows with byName. The same
 * entries serve as separate endpoints and, merged, as the data of the PDF. Figures stay
 * unformatted until the PDF is laid out.
 */
import { changeTwoDecimal as figure } from '../../src/common/numbers';
import type { ProductionSummaryDTO } from '../../src/pages/inspection/records';
import { ensureFilled, type Call, type Routes } from '../core/call';
import { sum } from '../core/numbers';
import { facts, pdf, table } from '../core/pdf';
import { page } from '../core/records';
import { burned, byName, fired, formed, loaded, moved, sent, sorted, tonnesOf, type Work } from './work';

/** The rows of one day, and those of its month and year so far. */
function upTo<Row extends Pick<Work, 'day'>>(day: string, rows: Row[]) {
  // The prefix picks the period and the comparison cuts off later days. For 2024-03-15, a row of
  // 2024-03-20 is left out everywhere, and one of 2024-02-10 counts for the year alone. Both tests
  // need days written year first with leading zeros.
  const since = (begin: string) => rows.filter((row) => row.day.startsWith(begin) && row.day <= day);
  return { ofDay: since(day), ofMonth: since(day.slice(0, 7)), ofYear: since(day.slice(0, 4)) };
}

const gasOf = (rows: { gas: number }[]) => sum(rows.map(({ gas }) => gas));

/** A rate without output is 0. */
const share = (part: number, whole: number) => (whole ? part / whole : 0);

/**
 * The rate goes by number of bricks, not by weight. Sums are taken before dividing, so large
 * checks weigh more: 90 good with 10 waste and 10 good with 10 waste give 100 / 120, about 0.83,
 * not the mean of 0.9 and 0.5.
 */
function qualifiedShare(rows: { good: number; waste: number }[]) {
  const good = sum(rows.map((row) => row.good));
  return share(good, good + sum(rows.map((row) => row.waste)));
}

/**
 * Rows without a class end up together under null.
 */
const weights = (rows: Work[]) =>
  byName(rows, (parentClassifyName, ofClass) => ({ parentClassifyName, totalWeight: tonnesOf(ofClass) }));

/** The parts of the report by the last words of their paths. */
const parts: { [path: string]: (call: Call, day: string) => Partial<ProductionSummaryDTO> } = {
  // The list covers the day alone; the month appears as a single total. Movements count once they
  // are approved, as moved sees to.
  materialInList: (call, day) => {
    const { ofDay, ofMonth } = upTo(day, moved(call, 'I'));
    return {
      materialInList: weights(ofDay),
      materialInTotalWeight: tonnesOf(ofDay),
      materialInMonthTotalWeight: tonnesOf(ofMonth),
    };
  },
  materialOutList: (call, day) => {
    const { ofDay, ofMonth } = upTo(day, moved(call, 'O'));
    return {
      materialOutList: weights(ofDay),
      materialOutTotalWeight: tonnesOf(ofDay),
      materialOutMonthTotalWeight: tonnesOf(ofMonth),
    };
  },
  semiFinishedList: (call, day) => {
    const { ofDay, ofMonth } = upTo(day, formed(call));
    return {
      semiFinishedList: byName(ofDay, (productionLineName, rows) => ({
        productionLineName,
        completeWeight: tonnesOf(rows),
      })),
      dayCompleteWeight: tonnesOf(ofDay),
      monthCompleteWeight: tonnesOf(ofMonth),
    };
  },
  encastageList: (call, day) => {
    const { ofDay, ofMonth } = upTo(day, loaded(call));
    // One row is one loaded car, so the number of rows is the number of cars. The day is told in
    // cars and the month in tonnes.
    return {
      spEncastageRecordList: byName(ofDay, (kilnRoadName, rows) => ({
        kilnRoadName,
        recordAmount: rows.length,
        recordWeight: tonnesOf(rows),
      })),
      dayRecordAmount: ofDay.length,
      monthEncastageWeight: tonnesOf(ofMonth),
    };
  },
  sinteringList: (call, day) => {
    // Cars take the road's name from their load and gas readings take it from the workshop. The
    // two are grouped by that name below, so both have to spell it alike.
    const cars = upTo(day, fired(call));
    const readings = upTo(day, burned(call));
    // A road can burn gas without a car going in.
    const roads = [
      ...cars.ofDay.map((car) => ({ ...car, gas: 0, isIn: true })),
      ...readings.ofDay.map((reading) => ({ ...reading, tonnes: 0, isIn: false, isOut: false })),
    ];
    // Cars carry gas 0 and readings carry 0 tonnes, so both can be summed in one group. Two cars
    // of 5 tonnes and a reading of 800 give inCarAmount 2, naturalGasValue 800 and consumption 80.
    return {
      spSinteringRecordList: byName(roads, (kilnRoadName, rows) => {
        // Readings are in the group as well, so its length would count too many cars.
        const inCarAmount = rows.filter(({ isIn }) => isIn).length;
        return {
          kilnRoadName,
          inCarAmount,
          outCarAmount: rows.filter(({ isOut }) => isOut).length,
          naturalGasValue: gasOf(rows),
          kilnSpeed: inCarAmount,
          consumption: share(gasOf(rows), tonnesOf(rows)),
        };
      }),
      dayNaturalGasValue: gasOf(readings.ofDay),
      monthNaturalGasValue: gasOf(readings.ofMonth),
      dayConsumption: share(gasOf(readings.ofDay), tonnesOf(cars.ofDay)),
      monthConsumption: share(gasOf(readings.ofMonth), tonnesOf(cars.ofMonth)),
    };
  },
  productCheckList: (call, day) => {
    // The weights cover good bricks only; waste enters through the rates. This is the one part
    // that uses the year so far.
    const { ofDay, ofMonth, ofYear } = upTo(day, sorted(call));
    return {
      spProductCheckList: byName(ofDay, (productionLineName, rows) => ({
        productionLineName,
        productCheckTotalWeight: tonnesOf(rows),
        qualifiedRate: qualifiedShare(rows),
      })),
      dayQualifiedWeight: tonnesOf(ofDay),
      monthQualifiedWeight: tonnesOf(ofMonth),
      monthQualifiedRate: qualifiedShare(ofMonth),
      yearQualifiedRate: qualifiedShare(ofYear),
    };
  },
  storageOutList: (call, day) => {
    // Dispatches of type B are already left out by sent.
    const { ofDay, ofMonth } = upTo(day, sent(call));
    return {
      storageOutDetailList: byName(ofDay, (customerName, rows) => ({ customerName, totalWeight: tonnesOf(rows) })),
      storageOutTotalWeight: tonnesOf(ofDay),
      storageOutMonthTotalWeight: tonnesOf(ofMonth),
    };
  },
};

function partOf(call: Call, path: string) {
  // The check has to precede the conversion below, which would turn a missing date into the word
  // undefined and match no rows.
  ensureFilled(call.body, { productSummartTime: '请选择日期' });
  // The path must be a key of parts; both callers take it from there.
  return parts[path](call, String(call.body.productSummartTime));
}

/**
 * A missing rate prints like 0, and 0.5 becomes 50 before formatting.
 */
const percent = (rate?: number | null) => `${figure((rate ?? 0) * 100)}%`;

/**
 * A new entry in parts gets its endpoint here without further work, but shows in the PDF only once
 * a section is written for it. Each endpoint wraps its part as a page with one row, and the empty
 * object keeps paging fields of the request out of it.
 */
export const summaryRoutes: Routes = {
  ...Object.fromEntries(
    Object.keys(parts).map((path) => [
      `POST /biz/production/summary/${path}`,
      (call: Call) => page([partOf(call, path)], {}),
    ]),
  ),
  'POST /biz/generate/pdf/product_summary_list': pdf('生产汇总', (call) => {
    // The parts use different field names, so merging them loses nothing.
    const all: Partial<ProductionSummaryDTO> = Object.assign(
      {},
      ...Object.keys(parts).map((path) => partOf(call, path)),
    );
    // Sections follow the course of production, with the totals of a stage above its table.
    return [
      facts({ 日期: call.body.productSummartTime }),
      facts({
        '今日原料入库(吨)': figure(all.materialInTotalWeight),
        '本月原料入库(吨)': figure(all.materialInMonthTotalWeight),
      }),
      table(all.materialInList, { 原料: 'parentClassifyName', '入库(吨)': (row) => figure(row.totalWeight) }),
      facts({
        '今日原料出库(吨)': figure(all.materialOutTotalWeight),
        '本月原料出库(吨)': figure(all.materialOutMonthTotalWeight),
      }),
      table(all.materialOutList, { 原料: 'parentClassifyName', '出库(吨)': (row) => figure(row.totalWeight) }),
      facts({
        '今日成型(吨)': figure(all.dayCompleteWeight),
        '本月成型(吨)': figure(all.monthCompleteWeight),
      }),
      table(all.semiFinishedList, { 车间: 'productionLineName', '成型(吨)': (row) => figure(row.completeWeight) }),
      facts({ '今日装车(辆)': all.dayRecordAmount, '本月装车(吨)': figure(all.monthEncastageWeight) }),
      table(all.spEncastageRecordList, {
        窑道: 'kilnRoadName',
        '装车(辆)': 'recordAmount',
        '装车(吨)': (row) => figure(row.recordWeight),
      }),
      facts({
        '今日用气量(方)': figure(all.dayNaturalGasValue),
        '本月用气量(方)': figure(all.monthNaturalGasValue),
        '今日吨耗(方/吨)': figure(all.dayConsumption),
        '本月吨耗(方/吨)': figure(all.monthConsumption),
      }),
      table(all.spSinteringRecordList, {
        窑道: 'kilnRoadName',
        '入窑(辆)': 'inCarAmount',
        '出窑(辆)': 'outCarAmount',
        '用气量(方)': (row) => figure(row.naturalGasValue),
        '吨耗(方/吨)': (row) => figure(row.consumption),
      }),
      facts({
        '今日正品(吨)': figure(all.dayQualifiedWeight),
        '本月正品(吨)': figure(all.monthQualifiedWeight),
        本月合格率: percent(all.monthQualifiedRate),
        年合格率: percent(all.yearQualifiedRate),
      }),
      table(all.spProductCheckList, {
        车间: 'productionLineName',
        '正品(吨)': (row) => figure(row.productCheckTotalWeight),
        合格率: (row) => percent(row.qualifiedRate),
      }),
      facts({
        '今日发货(吨)': figure(all.storageOutTotalWeight),
        '本月发货(吨)': figure(all.storageOutMonthTotalWeight),
      }),
      table(all.storageOutDetailList, { 客户: 'customerName', '发货(吨)': (row) => figure(row.totalWeight) }),
    ];
  }),
};
