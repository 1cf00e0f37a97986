import { isEmpty } from './call';

/** Local time as "YYYY-MM-DD HH:mm:ss", which is how Swedish writes it. */
export const timeText = (time = new Date()) => time.toLocaleString('sv-SE');

export const hoursAgo = (hours: number) => timeText(new Date(Date.now() - hours * 3_600_000));

export const daysAgo = (days: number) => hoursAgo(days * 24).slice(0, 10);

/** Whether a time or day lies on the day that a list begins with, or after it; a list that names none has them all. */
export const isSince = (time: string, day: unknown) => isEmpty(day) || time >= String(day);

/** A time of today, some minutes ago but for a service that starts just after midnight. */
export function earlierToday(minutes: number) {
  const midnight = new Date().setHours(0, 0, 0, 0);
  return timeText(new Date(Math.max(midnight, Date.now() - minutes * 60_000)));
}
