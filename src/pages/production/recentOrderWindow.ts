const HOUR = 3_600_000;

/** The orders of the last fifteen days, as a list request asks for them: both texts mean the wall clock of UTC+8. */
export function recentOrderWindow() {
  const end = Date.now() + 8 * HOUR;
  const [qryStartTime, qryEndTime] = [end - 15 * 24 * HOUR, end].map((time) => new Date(time).toISOString());
  return { qryStartTime, qryEndTime };
}
