/** On a phone, what lies over the app keeps touches from it by itself. */
export const coverApp: (isCovered: boolean) => void = () => {};
