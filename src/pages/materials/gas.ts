/** How long records of gas may be edited and deleted. */
export const LOCK_HOURS = 24;
