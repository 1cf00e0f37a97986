const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

type Moment = string | Date | undefined | null;

const written =
  /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[T ](\d{1,2}):(\d{2})(?::(\d{2})(?:\.(\d{1,3})\d*)?)?)?(Z|[+-]\d{2}:?\d{2})?$/;

/**
 * A time as the server writes it, in milliseconds; NaN when it can't be read.
 * The engines' own readers differ where the text names no zone; here it is always local time.
 */
export function readTime(text: string) {
  const found = written.exec(text.trim());
  if (!found) return NaN;
  const [year, month, day, hour, minute, second] = found.slice(1, 7).map((part) => Number(part ?? 0));
  const thousandths = Number((found[7] ?? '').padEnd(3, '0'));
  const fields = [year, month - 1, day, hour, minute, second, thousandths] as const;
  const utc = Date.UTC(...fields);
  if (new Date(utc).getUTCMonth() !== month - 1 || hour > 23 || minute > 59 || second > 59) return NaN;
  const zone = found[8];
  if (!zone) return new Date(...fields).getTime();
  if (zone === 'Z') return utc;
  const [, sign, hours, minutes] = /^([+-])(\d{2}):?(\d{2})$/.exec(zone)!;
  return utc - Number(`${sign}1`) * (Number(hours) * HOUR + Number(minutes) * MINUTE);
}

// An absent moment stands for now.
function timeOf(moment: Moment) {
  if (moment === undefined || moment === null) return Date.now();
  return moment instanceof Date ? moment.getTime() : readTime(moment);
}

/** The distance between two moments in whole parts, or none when one of them can't be read. */
export function dateDiff(one?: Moment, other?: Moment) {
  const distance = Math.abs(timeOf(one) - timeOf(other));
  if (Number.isNaN(distance)) return undefined;
  const whole = (unit: number) => Math.trunc(distance / unit);
  return {
    Days: whole(DAY),
    TotalHours: String(whole(HOUR)),
    Hours: whole(HOUR) % 24,
    TotalMinutes: whole(MINUTE),
    Minutes: String(whole(MINUTE) % 60),
    TotalSeconds: whole(SECOND),
    Seconds: whole(SECOND) % 60,
    TotalMilliseconds: distance,
    Milliseconds: distance % SECOND,
  };
}

export const dateDiffHours = (one?: Moment, other?: Moment) => Number(dateDiff(one, other)?.TotalHours ?? 0);

const twoDigits = (part: number) => String(part).padStart(2, '0');

function dayText(year: number, month: number, date: number) {
  const day = new Date(year, month - 1, date);
  return [day.getFullYear(), twoDigits(day.getMonth() + 1), twoDigits(day.getDate())].join('-');
}

/** The day some days after another, or after today. */
export function dayAfter(days: number, day?: string) {
  const [year, month, date] = partsOf(day);
  return dayText(year, month, date + days);
}

/** The same day some months before another, or before today; one that the month lacks runs over into the next. */
export function monthsBefore(months: number, day?: string) {
  const [year, month, date] = partsOf(day);
  return dayText(year, month - months, date);
}

function partsOf(day?: string) {
  if (day) return day.split('-').map(Number);
  const now = new Date();
  return [now.getFullYear(), now.getMonth() + 1, now.getDate()];
}

/** The labels of a day on the date wheel: of the given one, whatever time follows it, or of today. */
export function dateLabels(day?: string | null) {
  const [year, month, date] = (day || dayAfter(0)).split(/[-/T ]/);
  return [year, ...[month, date].map((part = '01') => part.padStart(2, '0'))];
}

/** The labels of a time "HH:mm" on the wheels of hours and minutes, or those of the present time. */
export function timeLabels(time?: string | null) {
  const now = new Date();
  return time ? time.split(':') : [now.getHours(), now.getMinutes()].map(twoDigits);
}
