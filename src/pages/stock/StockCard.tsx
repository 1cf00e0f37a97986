/*
 * Shows one inventory row as a card and works out the two figures it derives itself, the stock
 * left and its weight.
 */
import { Card, exact, joinNames, Line, twoDecimals } from '../../common';
import type { InventoryDTO } from './records';

/** What one location has of one brick type. */
export function StockCard({ row }: { row: InventoryDTO }) {
  const { storageInAmount, storageOutAmount, standardWeight } = row;
  // A missing total counts as 0: 500 in and nothing out leaves 500, which at a unit weight of 2.5
  // shows as 1250 kg. Without a unit weight the total is 0.
  const stock = exact((storageInAmount ?? 0) - (storageOutAmount ?? 0));
  return (
    <Card>
      <Line label="砖型" value={joinNames(row.seriesName, row.brickTypeName)} />
      <Line label="尺寸" value={row.standardSize} />
      <Line label="单重(Kg)" value={standardWeight} />
      <Line label="库区" value={row.locationAreaName} />
      <Line label="库位" value={row.locationName} />
      <Line label="入库总数" value={storageInAmount} empty="" />
      <Line label="出库总数" value={storageOutAmount} empty="" />
      <Line label="现有库存" value={stock} />
      <Line label="库存总重(Kg)" value={twoDecimals(stock * (standardWeight ?? 0))} />
      <Line label="更新时间" value={row.gmtModified ?? row.gmtCreated} />
    </Card>
  );
}
