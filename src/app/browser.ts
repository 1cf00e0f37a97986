/** What only a browser needs to be told. */
export function useBrowser() {}
