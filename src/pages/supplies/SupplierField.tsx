/*
 * Presets a search field for suppliers. The caller's props are spread last, so they win over the
 * presets, while the label is kept out of Props and stays fixed.
 */
import type { ComponentProps } from 'react';
import { SearchField } from '../../common';
import type { PortalSupplierDTO } from '../hospital/records';

type Supplier = Pick<PortalSupplierDTO, 'supplierId' | 'supplierName'>;

type Props = Omit<ComponentProps<typeof SearchField<Supplier>>, 'label'>;

/** Who delivered the goods. */
export const SupplierField = (props: Props) => (
  <SearchField
    label="供货单位"
    required
    placeholder="选择供货单位"
    hint="供货单位"
    byReturnKey
    noun="供货单位"
    {...props}
  />
);
