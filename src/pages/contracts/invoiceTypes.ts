/**
 * Offers the two invoice types as value and label pairs; `as const` keeps the values literal.
 */
export const invoiceTypes = [
  { value: 'P', label: '普通发票' },
  { value: 'V', label: '增值税专用发票' },
] as const;
