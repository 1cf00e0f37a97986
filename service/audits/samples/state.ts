/** Of the items that a kind begins with the newest wait for their auditors, and a few were rejected. */
export function sampleState(place: number, count: number) {
  const fromEnd = count - 1 - place;
  if (fromEnd < 6) return fromEnd < 3 ? '1' : '2';
  return fromEnd % 9 === 8 ? '4' : '3';
}
