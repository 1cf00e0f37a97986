import type { ItemResult } from './records';

/** The values found in an inspection; a text that holds no list of them has none. */
export function itemResultsIn(resultValue: string | null): ItemResult[] {
  let found: unknown;
  try {
    found = JSON.parse(resultValue ?? '');
  } catch {}
  return Array.isArray(found) ? found.filter(Boolean) : [];
}

/** The text that keeps them: what has no value is left out. */
export const resultValueOf = (items: readonly ItemResult[]) =>
  JSON.stringify(
    items.map(({ itemId, itemName, itemRefValue, itemResultValue }) => ({
      itemId,
      itemName,
      itemRefValue: itemRefValue ?? undefined,
      itemResultValue: itemResultValue ?? undefined,
    })),
  );
