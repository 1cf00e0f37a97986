/** Two decimals at most; what is no number is empty. */
export function changeTwoDecimal(value: number | string | null | undefined) {
  const number = numberOf(value);
  return number === undefined ? '' : Math.round(number * 100) / 100;
}

/** The weight in tonnes of so many bricks of so many kilograms each. */
export const totalWeight = (quantity: number | string, singleWeight: number | string) =>
  changeTwoDecimal(((numberOf(quantity) ?? 0) * (numberOf(singleWeight) ?? 0)) / 1000);

function numberOf(value: number | string | null | undefined) {
  const text = String(value ?? '').trim();
  const number = Number(text);
  return text && Number.isFinite(number) ? number : undefined;
}
