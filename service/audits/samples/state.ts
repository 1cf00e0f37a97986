/** Of the items that a kind begins with the newest wait for their auditors, and a few were rejected. */
export function sampleState(place: number, count: number) {
  const fromEnd = count - 1 - place;
  if (fromEnd < 6) return fromEnd < 3 ? '1' : '2';
  return fromEnd % 9 === 8 ? '4' : '3';
}

/** How many hours ago the auditor at a place answered an item that was filed some hours ago. */
export const answeredAgo = (age: number, place: number) => age * (0.7 - place * 0.3);
