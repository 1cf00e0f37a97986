/** A browser asks the origin that it loaded the app from. */
export const ownAddress = '';
