/** Digits only, or a minus sign before a number that doesn't begin with 0. */
export const isNumber = (value: unknown) => /^(\d+|-[1-9]\d*)$/.test(String(value));

const mobilePrefix = /^(13\d|14[014-9]|15[0-35-9]|16[2567]|17[0-8]|18\d|19[0-35-9])/;

export const isMobileNumber = (value: unknown) => /^\d{11}$/.test(String(value)) && mobilePrefix.test(String(value));

export const contantChinese = (value: unknown) => /[\u4e00-\u9fa5].*$/.test(String(value));

export const stringEndWith = (text: string, ending?: string) => !!ending && text.endsWith(ending);

/** At most two decimals, without trailing zeros; an absent number is an empty text. */
export function double2StringFormat(value?: number | null) {
  if (value === undefined || value === null) return '';
  return value.toFixed(2).replace(/\.?0+$/, '');
}

/** Whether two ids are one: a number equals its text. */
export const isSame = (one: unknown, other: unknown) => String(one) === String(other);

/** The place of the first equal element. */
export const arrayItemIndexOf = (list: readonly unknown[], item: unknown) => list.findIndex((one) => isSame(one, item));

export function arrayRemoveItem(list: unknown[], item: unknown) {
  const index = arrayItemIndexOf(list, item);
  if (index >= 0) list.splice(index, 1);
}

/** Whether nothing was entered or sent; 0 is something. */
export const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** Names that stand together, such as a product and its model; a missing one leaves no trace. */
export const joinNames = (...names: (string | number | null | undefined)[]) =>
  names.filter((name) => !isEmpty(name)).join('-');

/** The word for a value among those that forms offer; none for any other. */
export const labelOf = (options: readonly { value: unknown; label: string }[], value: unknown) =>
  options.find((option) => option.value === value)?.label;
