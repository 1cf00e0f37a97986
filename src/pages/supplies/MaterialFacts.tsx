import { Columns, Line } from '../../common';
import type { HlStorageDetailDTO } from './records';

/** A line of a document while it is entered. */
export const MaterialFacts = ({ line }: { line: HlStorageDetailDTO }) => (
  <Columns>
    <Line label="名称" value={line.materialName} />
    <>
      <Line label="规格型号" value={line.materialModal} />
      <Line label="单位" value={line.unitName} />
      <Line label="数量" value={line.materialAmount} />
      <Line label="价格" value={line.materialPrice || null} />
      <Line label="金额" value={line.materialTotalPrice || null} />
    </>
  </Columns>
);
