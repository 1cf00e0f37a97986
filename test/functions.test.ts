/*
 * Feeds fixed inputs to the app's helpers for numbers, names, colours and dates and compares what
 * comes back, mostly through tables. Comparisons are strict about type, so '100' and 100 are
 * different results. Times without a zone are expected as local ones, built with the Date
 * constructor, so the tests hold in whatever zone they run. Two tests need more than arguments:
 * the choice of workshop depends on the shared constants, and the countdown on a faked clock.
 */
import {
  arrayItemIndexOf,
  arrayRemoveItem,
  changeTwoDecimal,
  constants,
  contantChinese,
  dateDiff,
  dateDiffHours,
  dayAfter,
  double2StringFormat,
  exact,
  isMobileNumber,
  isNumber,
  joinNames,
  monthsBefore,
  readTime,
  stringEndWith,
  tenantColour,
  titleOf,
  twoDecimals,
} from '../src/common';
import app from '../app.json';
import { defaultWorkshop } from '../src/pages/organisation/workshops';
import { dateLabels } from '../src/common/dates';
import { CountdownTimer } from '../src/pages/account/CountdownTimer';

// A row holds a function, its one result and the inputs that must all give it; functions with more
// parameters are wrapped so that one value varies. Rounding has to bring 1.005 to 1.01, though its
// binary value lies just below and a plain toFixed(2) gives 1.00. `exact` has to remove such
// residue too: 0.1 + 0.2 is 0.30000000000000004 before it.
test.each<[(value: any) => unknown, unknown, unknown[]]>([
  [isNumber, true, [168, '168', '007', '-15']],
  [isNumber, false, ['-0', '-07', '+3', '1.5', ' 1', '', undefined, null]],
  [isMobileNumber, true, ['13912345678', '14412345678', '16612345678', '17812345678', '19912345678', 13012345678]],
  [
    isMobileNumber,
    false,
    [
      '14212345678',
      '15412345678',
      '16312345678',
      '17912345678',
      '19412345678',
      '12012345678',
      '1391234567',
      '139123456789',
      '1391234567a',
    ],
  ],
  [contantChinese, true, ['HT-01号', '一二']],
  [contantChinese, false, ['HT-01', '号\nHT-01', '']],
  [double2StringFormat, '', [undefined, null]],
  [double2StringFormat, '100', [100]],
  [double2StringFormat, '0', [0]],
  [double2StringFormat, '2.04', [2.04]],
  [double2StringFormat, '12.5', [12.5]],
  [double2StringFormat, '8', [7.999]],
  [changeTwoDecimal, '', ['.', '', null, undefined, 'abc']],
  [changeTwoDecimal, 0, [0, '0.004', 0.0048]],
  [changeTwoDecimal, 1.01, [1.005, '1.005', 1.01]],
  [(name) => titleOf(name, '产品名称', ['[', '] ']), '[耐火砖] 产品名称', ['耐火砖']],
  [(name) => titleOf(name, '产品名称', ['[', '] ']), '产品名称', [undefined, '']],
  [(typed) => tenantColour(typed, 'red'), '#2E8B65', ['#2E8B65', '2E8B65']],
  [(typed) => tenantColour(typed, 'red'), 'red', ['30,57,48', '2E8B6', '', null, undefined]],
  [twoDecimals, '1.01', [1.005, 3 * 0.335, '1.01']],
  [twoDecimals, '12.00', [12, '12', 11.9999]],
  [twoDecimals, '-0.13', [-0.125]],
  [twoDecimals, '0.00', [0, -0.001]],
  [twoDecimals, '', ['', null, undefined, 'abc']],
  [exact, 2010, [2.01 * 1000]],
  [exact, 0.3, [0.1 + 0.2, 0.9 / 3]],
  [exact, 1543.20875, [(12.5 * 12345.67) / 100]],
  [
    ([series, type]) => joinNames(series, type),
    'T-3',
    [
      ['T', 3],
      [null, 'T-3'],
      ['T-3', undefined],
      ['T-3', ''],
    ],
  ],
  [dateLabels, ['2026', '05', '09'], ['2026-05-09', '2026-05-09 08:30:00', '2026-05-09T08:30', '2026/5/9']],
  [(ending) => stringEndWith('窑车', ending), true, ['车', '窑车']],
  [(ending) => stringEndWith('窑车', ending), false, [undefined, '', '大窑车', '窑']],
])('%p gives %p for %p', (check, result, values) => {
  for (const value of values) expect(check(value)).toEqual(result);
});

test('a list finds and loses a number by its text', () => {
  const ids = [7, '12', 12];
  // The text '12' at index 1 already counts as 12, so the number behind it is not reached.
  expect([arrayItemIndexOf(ids, 12), arrayItemIndexOf(ids, 3)]).toEqual([1, -1]);
  arrayRemoveItem(ids, 12);
  // Losing a number that isn't there must change nothing; a splice at its index of -1 would take
  // the last entry.
  arrayRemoveItem(ids, 3);
  expect(ids).toEqual([7, 12]);
});

test('the distance of two moments in parts', () => {
  // The distance is 26 hours and 5 minutes. Days, Hours and Minutes split it into 1, 2 and 5,
  // while each total holds all of it in one unit: 26 * 60 + 5 = 1565 minutes. TotalHours and
  // Minutes are texts, the others numbers.
  expect(dateDiff('2026-03-02 10:05:00', '2026-03-01 08:00:00')).toEqual({
    Days: 1,
    TotalHours: '26',
    Hours: 2,
    TotalMinutes: 1565,
    Minutes: '5',
    TotalSeconds: 93900,
    Seconds: 0,
    TotalMilliseconds: 93_900_000,
    Milliseconds: 0,
  });
  expect(dateDiff('2026-03-02', 'gestern')).toBeUndefined();
});

// The distance has no sign and drops the part of an hour. These moments are made shortly before
// the test runs, so 5 hours ahead would already have shrunk to 4; the extra half hour prevents
// that.
test.each([
  ['', 0],
  [undefined, 0],
  ['2026-13-01', 0],
  [new Date(Date.now() - 169 * 3_600_000), 169],
  [new Date(Date.now() + 5.5 * 3_600_000), 5],
])('the hours from now to %p are %p', (moment, hours) => {
  expect(dateDiffHours(undefined, moment)).toBe(hours);
});

// A date alone means local midnight here, while Date.parse would take it as UTC. 08:00 at +0800 is
// midnight in UTC, and February 30 must give NaN instead of rolling over into March.
test.each([
  ['2026-03-01 08:05:09', new Date(2026, 2, 1, 8, 5, 9).getTime()],
  ['2026-03-01T08:05', new Date(2026, 2, 1, 8, 5).getTime()],
  ['2026-03-01', new Date(2026, 2, 1).getTime()],
  ['2026-03-01T08:00:00.5Z', Date.UTC(2026, 2, 1, 8, 0, 0, 500)],
  ['2026-03-01T08:00:00.000+0800', Date.UTC(2026, 2, 1)],
  ['2026-02-30 08:00:00', NaN],
  ['2026-02-01 25:00:00', NaN],
])('%s is read the same on every engine', (text, time) => {
  expect(readTime(text)).toBe(time);
});

test.each([
  [30, '2024-02-01', '2024-03-02'],
  [30, '2023-02-01', '2023-03-03'],
  [5, '2024-12-28', '2025-01-02'],
  [0, '2026-10-25', '2026-10-25'],
])('%d days after %s it is %s', (days, day, then) => {
  expect(dayAfter(days, day)).toBe(then);
});

// null says that the user has no workshop and is kept where there is a choice; undefined says that
// nothing is known about the user, so the first is taken.
test.each([
  ['their own', 2, [1, 2], 2],
  ['none, when they have none', null, [1, 2], null],
  ['the only one, which is no choice', null, [1], 1],
  ['the first, when theirs is gone', 9, [1, 2], 1],
  ['the first, when nothing is known', undefined, [1, 2], 1],
])('users begin with %s of the workshops', (_, productionLineId, ids, chosen) => {
  const spUserExtDTO = productionLineId === undefined ? undefined : { userId: 1, productionLineId };
  constants.loginUser = { spUserExtDTO } as typeof constants.loginUser;
  expect(defaultWorkshop(ids.map((id) => ({ productionLineId: id, productionLineName: '' })))).toBe(chosen);
});

// A day that the month lacks runs over into the next: February 31 is March 3 in 2026, and March 2
// in the leap year 2024.
test.each([
  [3, '2026-05-31', '2026-03-03'],
  [3, '2024-05-31', '2024-03-02'],
  [1, '2026-01-15', '2025-12-15'],
])('%d months before %s it is %s', (months, day, then) => {
  expect(monthsBefore(months, day)).toBe(then);
});

test('a countdown tells what is left in parts, and 0 from its end on', () => {
  // Faking the timers also stops Date.now, so ends are exact to the millisecond and the 5 seconds
  // pass at once.
  jest.useFakeTimers({ now: new Date(2026, 0, 1, 8, 0, 0, 900) });
  const timer = new CountdownTimer();
  const end = (seconds: number) => Date.now() + seconds * 1000;
  const parts = { years: 0, days: 1, hours: 2, min: 3, sec: 4, millisec: 0 };
  expect(timer.getDateData(end(86_400 + 2 * 3600 + 3 * 60 + 4))).toEqual(parts);
  const tick = jest.fn();
  timer.settimer(end(2), tick);
  jest.advanceTimersByTime(5000);
  // One tick comes after a second, with 1 second left, and one at the end with 0. The 3 seconds
  // after that bring no more, so the timer has stopped itself.
  expect(tick.mock.calls).toEqual([[{ ...parts, days: 0, hours: 0, min: 0, sec: 1 }], [0]]);
  jest.useRealTimers();
});

test('a build has the number of its version, and tells users that version', () => {
  const numberOf = (version: string) => {
    const { android, ios } = require('../app.config')({ config: { version, android: {}, ios: {} } });
    expect(ios.buildNumber).toBe(String(android.versionCode));
    return android.versionCode;
  };
  const numbers = ['1.0.11', '1.0.12', '1.0.100', '1.1.0', '2.0.0'].map(numberOf);
  // Equal only if the numbers are distinct and already rise in the order of the versions, 1.0.100
  // still below 1.1.0.
  expect(numbers).toEqual([...new Set(numbers)].sort((one, other) => one - other));
  expect(constants.currentVersion).toBe(app.expo.version);
});
