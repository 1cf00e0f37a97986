/**
 * Counts down to a moment given in milliseconds. Each settimer replaces the timer before it, and
 * its first tick comes after a second. The interval asks getDateData, which stops the timer itself
 * when nothing is left, so 0 is told once.
 */
const YEAR = 31_557_600;
const DAY = 86_400;
const HOUR = 3600;
const MINUTE = 60;

interface TimeLeft {
  years: number;
  days: number;
  hours: number;
  min: number;
  sec: number;
  millisec: 0;
}

/** Tells every second how long it is until a moment, and 0 when it has come. */
export class CountdownTimer {
  private timer?: ReturnType<typeof setInterval>;

  settimer(end: number, tick: (left: TimeLeft | 0) => void) {
    this.stop();
    this.timer = setInterval(() => tick(this.getDateData(end)), 1000);
  }

  getDateData(end: number): TimeLeft | 0 {
    const left = Math.floor(end / 1000) - Math.floor(Date.now() / 1000);
    if (left <= 0) {
      this.stop();
      return 0;
    }
    // With 90061 seconds left, days, hours, min and sec are 1 each.
    const whole = (unit: number, of = Infinity) => Math.floor((left % of) / unit);
    return {
      years: whole(YEAR),
      days: whole(DAY, YEAR),
      hours: Math.floor(((left % YEAR) % DAY) / HOUR),
      min: Math.floor((((left % YEAR) % DAY) % HOUR) / MINUTE),
      sec: (((left % YEAR) % DAY) % HOUR) % MINUTE,
      millisec: 0,
    };
  }

  stop() {
    clearInterval(this.timer);
    this.timer = undefined;
  }
}
