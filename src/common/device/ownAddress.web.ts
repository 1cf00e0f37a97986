/** Where the web app was loaded from. */
export const ownAddress = window.location.origin;
