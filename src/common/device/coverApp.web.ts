/** Keeps the keyboard out of the app while something lies over it. */
export function coverApp(isCovered: boolean) {
  document.getElementById('app')!.inert = isCovered;
}
