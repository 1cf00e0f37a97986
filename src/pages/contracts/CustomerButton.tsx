/*
 * Offers a floating button that narrows a list to one customer. The button shows the chosen name,
 * or 客户 while there is none, and opens the picker through a ref; the picker reports a choice or a
 * clearing straight to the caller, who holds the value.
 */
import { useRef } from 'react';
import { FloatingButton, RecordPick, type PickButtonProps } from '../../common';
import type { CustomerDTO } from './records';

export type PickedCustomer = Pick<CustomerDTO, 'customerId' | 'customerName'>;

const path = '/biz/tenant/customer';

/**
 * Supplies only the settings; the picking itself is inherited. One request asks for up to 1000
 * customers.
 */
class CustomerPick extends RecordPick<PickedCustomer> {
  override wheels = {
    kind: 'Customer' as const,
    listPath: `${path}/list`,
    pageSize: 1000,
    getPath: `${path}/getCustomerByName`,
    nameKeys: ['customerName'],
    noRows: '请先添加客户',
  };
}

/** The customer that a list is narrowed to. */
export function CustomerButton({ screen, value, onChange, onClear }: PickButtonProps<PickedCustomer>) {
  // Null until the picker is mounted, hence the optional call in onPress.
  const pick = useRef<CustomerPick>(null);
  return (
    <>
      <FloatingButton text={value?.customerName || '客户'} onPress={() => pick.current?.open()} />
      <CustomerPick ref={pick} screen={screen} onPick={onChange} onClear={onClear} />
    </>
  );
}
