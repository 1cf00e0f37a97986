import type { ReactNode } from 'react';
import { Line } from '../../common';
import { DispatchLine } from '../stock/DispatchLine';
import type { StorageOutDetailDTO } from '../stock/records';

interface Props {
  line: StorageOutDetailDTO;
  /** The weight, which each screen words its own way. */
  children: ReactNode;
}

/** A line out of a partner factory's stock while it is entered. */
export const OutsourcedLine = ({ line, children }: Props) => {
  const goods = (
    <>
      <Line label="外协仓库" value={line.outsourcingTenantName} />
      <Line label="订单名称" value={line.orderName} />
      <Line label="砖型" value={line.brickTypeName} />
    </>
  );
  return (
    <DispatchLine line={line} goods={goods}>
      {children}
    </DispatchLine>
  );
};
