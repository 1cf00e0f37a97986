/*
 * Serves the product catalogue, a tree of class, series and type, along with the causes of waste
 * and the positions that orders refer to. Each kind is declared through records, which supplies
 * the usual routes and calls the hooks given here. The hooks keep the tree whole: a child needs a
 * parent the caller may use, and a record still referred to cannot be deleted. The totals of a
 * type come from the stock, so types also get a list, a tree, a search by name and a PDF of their
 * own.
 */
import { exact } from '../../src/common/numbers';
import type { BrickSeriesDTO, BrickTypeDTO } from '../../src/pages/masterdata/records';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import { ensureCounts } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, ownRows, page, records, unique } from '../core/records';
import { orders } from '../orders/tables';
import { correctTotals, goodsOf, isInStock, movements, totalsOf } from '../stock/facts';
import { brickClasses, brickSeries, brickTypes, causes, positions } from './tables';

const brickClassKind = records('/biz/brick/class', brickClasses, {
  noun: '产品分类',
  numbers: ['brickClassSort'],
  sort: 'brickClassSort',
  nullKeeps: true,
  beforeSave: unique('brickClassName', '该产品分类已存在'),
  // A class has to be emptied first; otherwise its series would point to a class that is gone.
  beforeDelete: ({ brickClassId }, { db }) =>
    ensure(!db.isNamed([brickSeries], 'brickClassId', brickClassId), '该分类下还有产品，不能删除'),
});

const brickSeriesKind = records('/biz/brick/class/series', brickSeries, {
  noun: '产品',
  numbers: ['brickClassId', 'seriesSort'],
  filters: ['brickClassId'],
  sort: 'seriesSort',
  nullKeeps: true,
  beforeSave: (series, others, call) => {
    // Checks the parent before the name, so a request without a usable class gets the message
    // about the class.
    ownRecord(brickClasses, series.brickClassId, call, '请从产品分类进入后新增产品');
    // The rivals are not narrowed to the class, so two classes cannot both have a series of the
    // same name.
    unique<BrickSeriesDTO>('seriesName', '该产品名称已存在')(series, others);
  },
  beforeDelete: ({ seriesId }, { db }) =>
    ensure(!db.isNamed([brickTypes], 'seriesId', seriesId), '该产品下还有型号，不能删除'),
});

const brickTypeKind = records('/biz/brick/series/type', brickTypes, {
  noun: '砖型',
  numbers: ['seriesId', 'standardWeight', 'brickTypeSort'],
  filters: ['seriesId', 'brickTypeId'],
  sort: 'brickTypeSort',
  nullKeeps: true,
  readOnly: ['checkInAmount', 'checkOutAmount'],
  // Adds what the row itself does not hold: the name of its series and the totals counted from the
  // stock.
  shown: ({ brickTypeId, seriesId }, { db }) => ({
    seriesName: db.find(brickSeries, seriesId)?.seriesName,
    ...totalsOf(db, brickTypeId),
  }),
  beforeSave: (type, others, call) => {
    ownRecord(brickSeries, type.seriesId, call, '请从产品进入后新增型号');
    // A type name has to be unique only within its series. The same model may stand under two
    // series, as it does in the samples.
    const rivals = others.filter(({ seriesId }) => seriesId === type.seriesId);
    unique<BrickTypeDTO>('brickTypeName', '该产品已有相同的型号')(type, rivals);
    ensureCounts(type, { standardWeight: '单重' });
    const { body } = call;
    // The totals are optional in a request. Once either is present both are required, so a
    // correction always states the pair: a body with only checkInAmount is refused for want of
    // checkOutAmount.
    if (!('checkInAmount' in body || 'checkOutAmount' in body)) return;
    ensureFilled(body, { checkInAmount: '请输入入库总数', checkOutAmount: '请输入出库总数' });
    ensureCounts(body, { checkInAmount: '入库总数', checkOutAmount: '出库总数' });
  },
  // Runs after the save, when a new type has its id. The totals are readOnly fields of the record,
  // so correctTotals gets the whole call to work from.
  afterSave: ({ brickTypeId }, call) => correctTotals(brickTypeId, call),
  // Orders and stock movements both refer to a type, and either one is enough to keep it.
  beforeDelete: ({ brickTypeId }, { db }) => {
    ensure(!db.isNamed([orders], 'brickTypeId', brickTypeId), '已有订单使用该砖型，不能删除');
    ensure(!isInStock(db, { brickTypeId }), '该砖型已有出入库记录，不能删除');
  },
});

/** The own types; where the stock is asked for, also those of others for whom the tenant has stored bricks. */
function typeList(call: Call) {
  const { db, body, tenantId } = call;
  if (!body.isInventoryQuery) return brickTypeKind.list(call);
  // Collects the ids of the types that this tenant's movements name; flatMap drops the rows of
  // other tenants by giving an empty list for them. The set holds each id once, however many
  // movements there are.
  const stored = new Set(movements(db).flatMap((row) => (row.tenantId === tenantId ? row.brickTypeId : [])));
  // An empty brickTypeId in the request asks for every type.
  const isAsked = (id: number) => isEmpty(body.brickTypeId) || same(id, body.brickTypeId);
  const others = db
    .rows(brickTypes)
    .filter((type) => type.tenantId !== tenantId && stored.has(type.brickTypeId) && isAsked(type.brickTypeId))
    .map((type) => ({
      ...type,
      seriesName: db.find(brickSeries, type.seriesId)?.seriesName,
      ...totalsOf(db, type.brickTypeId, tenantId),
    }));
  // Pages only after joining: allRows fetches the full own list, so the types of others follow the
  // last own one and the page is cut from the whole.
  return page([...allRows(brickTypeKind.list, call), ...others], body);
}

/** Each series that has types, with their names. */
function brickTree(call: Call) {
  // Sorted once here; the filter for each series keeps this order, so the names come out sorted
  // too.
  const types = ownRows(brickTypes, call).sort((a, b) => Number(a.brickTypeSort) - Number(b.brickTypeSort));
  // Each result is an object with a single key, the series name, holding a list of type names.
  // With the samples the first is 高炉用硅砖 with three names, while 浇注料 has no types and is dropped by
  // the last filter.
  return ownRows(brickSeries, call)
    .sort((a, b) => a.seriesSort - b.seriesSort)
    .map(({ seriesId, seriesName }) => ({
      [seriesName]: types.filter((type) => type.seriesId === seriesId).map(({ brickTypeName }) => brickTypeName),
    }))
    .filter((series) => Object.values(series)[0].length);
}

function brickByName(call: Call) {
  const { seriesName, brickTypeName } = call.body;
  const series = ownRows(brickSeries, call).find((row) => row.seriesName === seriesName);
  // An unknown series leaves seriesId undefined, which matches no type, so a wrong series and a
  // wrong type end in the same message.
  const type = ownRows(brickTypes, call).find(
    (row) => row.seriesId === series?.seriesId && row.brickTypeName === brickTypeName,
  );
  ensure(type, '该砖型不存在');
  return type;
}

const causeKind = records('/biz/ungraded/cause', causes, {
  noun: '废品原因',
  numbers: ['causeSort'],
  filters: ['causeType'],
  sort: 'causeSort',
  nullKeeps: true,
  beforeSave: (cause) => {
    ensureFilled(cause, { causeTitle: '请输入废品原因标题' });
    // Only these two codes are accepted, so a missing type is refused as well.
    ensure(cause.causeType === 'P' || cause.causeType === 'D', '废品原因类型不正确');
  },
});

const positionKind = records('/biz/order/position', positions, {
  noun: '部位',
  numbers: ['positionSort'],
  search: ['positionName'],
  sort: 'positionSort',
  nullKeeps: true,
  beforeSave: unique('positionName', '该部位名称已存在'),
  // A position is kept as long as an order or a stock record names it; each case has its own
  // message.
  beforeDelete: ({ positionId }, { db }) => {
    ensure(!db.isNamed([orders], 'positionId', positionId), '已有订单使用该部位，不能删除');
    ensure(!isInStock(db, { positionId }), '该部位已有预砌记录，不能删除');
  },
});

/**
 * The list route stands after the spread of brickTypeKind.routes, so typeList takes the place of
 * an entry with the same path. The PDF uses typeList too and therefore covers the same rows as the
 * screen's list, without paging.
 */
export const brickRoutes: Routes = {
  ...brickClassKind.routes,
  ...brickSeriesKind.routes,
  ...brickTypeKind.routes,
  'POST /biz/brick/series/type/list': typeList,
  'POST /biz/brick/series/type/effBrickTreeCatalog': brickTree,
  'POST /biz/brick/series/type/getBrickByName': brickByName,
  'POST /biz/generate/pdf/inventory_query': pdf('库存查询', (call) => [
    table(allRows(typeList, call), {
      砖型: goodsOf,
      入库总数: 'checkInAmount',
      出库总数: 'checkOutAmount',
      // What came in less what went out, through exact: 500 in and 120 out leave 380.
      现有库存: (type) => exact(Number(type.checkInAmount) - Number(type.checkOutAmount)),
    }),
  ]),
  ...causeKind.routes,
  ...positionKind.routes,
};
