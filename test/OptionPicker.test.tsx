/*
 * Drives OptionPicker as a user would: a show method opens the wheels, the wheels are turned, and
 * confirming, cancelling or the back key closes them. The place helper renders the picker beside
 * the OverlayHost in which its sheet appears, and the small helpers below read and press what is
 * on the screen. The cases cover the answer of each kind, closing without one, labels that are
 * empty, long or equal, and the generated date wheels.
 */
import { createRef, type ComponentProps } from 'react';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { OptionPicker } from '../src/common/pieces/OptionPicker';
import { openSheet, OverlayHost } from '../src/common/pieces/overlay';
import type { WheelData } from '../src/common/pieces/WheelSheet';

/**
 * The common shape of the show methods, needed where one is called by a name put together at run
 * time.
 */
type Show = (selected: string[], list?: unknown) => void;

/**
 * Stands for the device's back key: it runs the handler registered last and tells whether that
 * took the press.
 */
let pressBack: () => boolean;
// Keeps the newest handler within reach of the tests. The faked remove does nothing, so pressBack
// still calls that handler after a sheet has closed.
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
  pressBack = () => Boolean(handler({} as never));
  return { remove: () => {} };
});

/**
 * Renders the picker and returns it with a way to leave its screen. On leaving, the picker goes
 * but the OverlayHost stays, so a sheet that outlived its picker would still be found.
 */
function place(props: ComponentProps<typeof OptionPicker> = {}) {
  const ref = createRef<OptionPicker>();
  const Screen = ({ left = false }) => (
    <>
      {!left && <OptionPicker ref={ref} {...props} />}
      <OverlayHost />
    </>
  );
  render(<Screen />);
  return { picker: ref.current!, leave: () => screen.rerender(<Screen left />) };
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The confirm button stands on the screen just while the wheels are open.
 */
const isOpen = () => screen.queryByText('确认') !== null;
const wheels = () => screen.getAllByRole('slider');
/**
 * Reads the label on which each wheel rests, from left to right.
 */
const labels = () => wheels().map((wheel) => wheel.props['aria-valuetext']);
/**
 * Moves a wheel by one row through its accessibility action, so no scrolling has to be imitated.
 */
const turn = (wheel: number, actionName: 'increment' | 'decrement') =>
  fireEvent(wheels()[wheel], 'accessibilityAction', { nativeEvent: { actionName } });

/**
 * Two wheels in one: the keys fill the first, and the list under the chosen key fills the second.
 */
const tree: WheelData = [{ 红砖: ['八孔', '九孔'] }, { 青砖: ['实心'] }];

describe('each kind shows its labels and answers through its prop', () => {
  // Two rows, of which the cases select the second: a picker that ignored the selection and rested
  // on the first would be caught.
  const row = (field: string) => [{ [field]: '甲' }, { [field]: '乙' }];
  // A kind names both its method and its prop, as Role gives showRole and callBackRoleValue. Audit
  // and CourseName answer through a prop of another name, given as the fourth value. Kinds without
  // a list build their own wheels.
  test.each<[kind: string, list: unknown, selected: string[], answer?: string]>([
    ['Role', row('roleName'), ['乙']],
    ['Hospital', row('hospitalName'), ['乙']],
    ['Pharmacy', row('pharmacyName'), ['乙']],
    ['Address', undefined, ['浙江省', '杭州市', '西湖区']],
    ['Date', undefined, ['2024', '05', '09']],
    ['Month', undefined, ['1990年', '5月']],
    ['Time', undefined, ['07', '59']],
    ['BrickType', tree, ['红砖', '九孔']],
    ['Order', row('orderName'), ['乙']],
    ['Customer', row('customerName'), ['乙']],
    ['Supplier', row('supplierName'), ['乙']],
    ['Contract', row('contractName'), ['乙']],
    ['WorkingShift', row('shiftName'), ['乙']],
    ['Staff', row('staffName'), ['乙']],
    ['MedicalInsuranceType', row('medicalInsuranceTypeName'), ['乙']],
    ['Education', row('educationName'), ['乙']],
    ['Audit', row('userName'), ['乙'], 'callBackAuditStaffValue'],
    ['Major', row('professionalName'), ['乙']],
    ['Class', row('className'), ['乙']],
    ['PoliticalStatus', row('politicalStatusName'), ['乙']],
    ['EnglishLevel', row('englishLevelName'), ['乙']],
    ['ParamCode', row('paramCodeName'), ['乙']],
    ['Org', row('orgName'), ['乙']],
    ['PositionType', row('positionTypeName'), ['乙']],
    ['Enterprise', row('enterpriseName'), ['乙']],
    ['AuditType', row('auditTypeName'), ['乙']],
    ['OutsourcingTenant', row('outsourcingAbbreviation'), ['乙']],
    ['PointClassId', row('pointClassName'), ['乙']],
    ['ExamDate', row('examDate'), ['乙']],
    ['ExamTime', row('examTime'), ['乙']],
    ['CourseName', row('courseName'), ['乙'], 'callBackCourseValue'],
    ['DepartmentName', row('departmentName'), ['乙']],
    ['StorageOutTypeName', row('storageOutTypeName'), ['乙']],
    ['PowerLevel', row('powerLevelId'), ['乙']],
    ['Unit', row('unitName'), ['乙']],
  ])('%s', (kind, list, selected, answer = `callBack${kind}Value`) => {
    const hear = jest.fn();
    const { picker } = place({ [answer]: hear });
    // The method name is put together from the kind, which the class type can't follow, hence the
    // cast.
    act(() => (picker as unknown as { [method: string]: Show })[`show${kind}`](selected, list));
    expect(picker.state).toEqual({ isShow: true, selectedValue: selected });
    expect(labels()).toEqual(selected);
    press('确认');
    // Comparing all calls proves that the answer came exactly once, with one label per wheel.
    expect(hear.mock.calls).toEqual([[selected]]);
    expect(picker.state.isShow).toBe(false);
    expect(isOpen()).toBe(false);
  });
});

test('an outsourcing unit without an abbreviation goes by its name', () => {
  const { picker } = place();
  const units = [
    { outsourcingAbbreviation: '', outsourcingName: '东山砖厂' },
    { outsourcingAbbreviation: '西山', outsourcingName: '西山砖厂' },
  ];
  // The first unit has an empty abbreviation and shows its full name; the second has one, so its
  // full name must not appear.
  act(() => picker.showOutsourcingTenant([], units));
  expect(screen.getByText('东山砖厂')).toBeTruthy();
  expect(screen.getByText('西山')).toBeTruthy();
  expect(screen.queryByText('西山砖厂')).toBeNull();
});

// Four ways to close, none of which may call the prop.
describe('closing without an answer', () => {
  test.each<[string, (screen: ReturnType<typeof place>) => void]>([
    ['取消', () => press('取消')],
    ['the back key', () => act(() => expect(pressBack()).toBe(true))],
    ['hide', ({ picker }) => act(() => picker.hide())],
    ['leaving the screen', ({ leave }) => leave()],
  ])('%s', async (_, close) => {
    const hear = jest.fn();
    const placed = place({ callBackRoleValue: hear });
    act(() => placed.picker.showRole([], [{ roleName: '厂长' }]));
    close(placed);
    expect(isOpen()).toBe(false);
    expect(hear).not.toHaveBeenCalled();
    // Once the sheet is closed, its handler has to decline the press, so that the back key is free
    // again for the screen. The wait allows for this to happen a little later.
    await waitFor(() => expect(pressBack()).toBe(false));
  });
});

test('the back key closes a wheel, not what lies below it', () => {
  const leaveBelow = jest.fn();
  const { picker } = place();
  // Lies under the wheel with a listener of its own, which must stay unheard while the wheel takes
  // the press.
  act(() => void openSheet(null, leaveBelow));
  act(() => picker.showRole([], [{ roleName: '厂长' }]));
  act(() => void pressBack());
  expect([isOpen(), leaveBelow.mock.calls.length]).toEqual([false, 0]);
});

test('a second opening changes nothing while the first is open', () => {
  const { picker } = place();
  // Both calls stand in one act, so the second arrives before the first has been drawn.
  act(() => {
    picker.showDate(['2024', '05', '09']);
    picker.showDate(['2025', '06', '10']);
  });
  expect(labels()).toEqual(['2024', '05', '09']);
  expect(picker.state.selectedValue).toEqual(['2024', '05', '09']);
});

test('an empty wheel hands back nothing', () => {
  const hear = jest.fn();
  const { picker } = place({ callBackRoleValue: hear, callBackBrickTypeValue: hear });
  // Without a list the wheel has no rows, and the passed selection 厂长 must not come back as an
  // answer.
  act(() => picker.showRole(['厂长']));
  press('确认');
  expect(isOpen()).toBe(false);
  expect(hear).not.toHaveBeenCalled();
  // The first wheel has a row and the second has none, so the answer holds one label instead of
  // two.
  act(() => picker.showBrickType([], [{ 红砖: [] }]));
  press('确认');
  expect(hear.mock.calls).toEqual([[['红砖']]]);
});

test('a long label is cut on the wheel only', () => {
  const hear = jest.fn();
  const { picker } = place({ callBackContractValue: hear });
  // 22 characters, of which the wheel shows 20 and an ellipsis; the answer still holds all 22.
  const contractName = '合同'.repeat(11);
  act(() => picker.showContract([], [{ contractName }]));
  expect(screen.getByText(`${'合同'.repeat(10)}…`)).toBeTruthy();
  press('确认');
  expect(hear).toHaveBeenCalledWith([contractName]);
});

describe('a turned wheel', () => {
  // Opens a fresh picker, makes the turns in order, confirms at once and returns the answer heard
  // last. One listener serves the three kinds used below.
  const turned = (show: (picker: OptionPicker) => void, turns: Parameters<typeof turn>[]) => {
    const hear = jest.fn();
    const { picker } = place({ callBackDateValue: hear, callBackBrickTypeValue: hear, callBackRoleValue: hear });
    act(() => show(picker));
    for (const [wheel, way] of turns) turn(wheel, way);
    press('确认'); // while the wheel is still on its way
    return hear.mock.lastCall[0];
  };

  test('hands back the label on which it will rest', () => {
    const roles = ['厂长', '会计', '司机'].map((roleName) => ({ roleName }));
    expect(turned((picker) => picker.showRole(['会计'], roles), [[0, 'increment']])).toEqual(['司机']);
    // 司机 is the last row, so a further turn leaves the wheel where it is.
    expect(turned((picker) => picker.showRole(['司机'], roles), [[0, 'increment']])).toEqual(['司机']);
  });

  test('turns on from where the wheel above has put it', () => {
    const types: WheelData = [{ 红砖: ['八孔', '九孔'] }, { 青砖: ['实心', '空心'] }];
    // The first turn moves to 青砖 and sets the second wheel to 实心; the second turn goes on from
    // there to 空心.
    const way: Parameters<typeof turn>[] = [
      [0, 'increment'],
      [1, 'increment'],
    ];
    expect(turned((picker) => picker.showBrickType(['红砖', '九孔'], types), way)).toEqual(['青砖', '空心']);
  });

  test('keeps two rows of one name apart', () => {
    // The wheel starts on the first 会计, and two turns lead over the second one to 司机. Were the
    // place looked up by its label, each turn would start from the first 会计 again and never get
    // past the pair.
    const roles = ['会计', '会计', '司机'].map((roleName) => ({ roleName }));
    const way: Parameters<typeof turn>[] = [
      [0, 'increment'],
      [0, 'increment'],
    ];
    expect(turned((picker) => picker.showRole(['会计'], roles), way)).toEqual(['司机']);
  });

  test('takes the first label of the next wheel, for days the last', () => {
    expect(turned((picker) => picker.showBrickType(['红砖', '九孔'], tree), [[0, 'increment']])).toEqual([
      '青砖',
      '实心',
    ]);
    expect(turned((picker) => picker.showBrickType(['青砖', '实心'], tree), [[0, 'decrement']])).toEqual([
      '红砖',
      '八孔',
    ]);
    // February 2024 has no 31st, so the day goes to the last one, the 29th.
    expect(turned((picker) => picker.showDate(['2024', '01', '31']), [[1, 'increment']])).toEqual(['2024', '02', '29']);
    // Turning the year keeps the month, but February 2025 ends on the 28th.
    expect(turned((picker) => picker.showDate(['2024', '02', '29']), [[0, 'increment']])).toEqual(['2025', '02', '28']);
  });
});

describe('the generated wheels', () => {
  // Goes one wheel deeper, to what lies under a label. An unknown label throws and so fails the
  // test.
  const next = (data: WheelData, label: string) =>
    (data as { [label: string]: WheelData }[]).find((entry) => label in entry)![label];
  // The labels of one wheel: an entry is either the label itself or an object whose single key is
  // the label.
  const names = (data: WheelData) => data.map((entry) => (typeof entry === 'string' ? entry : Object.keys(entry)[0]));

  // The clock is faked below and must not stay so for later tests, even if an expectation fails.
  afterEach(() => jest.useRealTimers());

  test('offer the years before startYear and endYear, and today in any case', () => {
    // Places a new picker per call, so its years follow the props and the clock of that moment.
    const years = (props = {}) => names(place(props).picker._createDateDataNoChinese());
    jest.useFakeTimers({ now: new Date('2026-06-01') });
    // Without props the years run from 1899 to 2029, which makes 2029 - 1899 + 1 = 131.
    expect([years().length, years()[0], years().at(-1)]).toEqual([131, '1899', '2029']);
    expect(years({ startYear: 2001, endYear: 2003 })).toEqual(['2000', '2001', '2002']);
    // By 2041 the usual last year has passed, so the wheel reaches on to 2043 and still holds
    // today.
    jest.setSystemTime(new Date('2041-06-01'));
    expect(years().at(-1)).toBe('2043');
  });

  test('know the days of each month', () => {
    const dates = place({ endYear: 2030 }).picker._createDateDataNoChinese();
    // Walks from the year to the month and lists its days.
    const days = (year: string, month: string) => names(next(next(dates, year), month));
    const lengths = names(next(dates, '2023')).map((month) => days('2023', month).length);
    expect(lengths).toEqual([31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31]);
    expect(['1900', '2024', '2029'].map((year) => days(year, '02').at(-1))).toEqual(['29', '29', '28']);
    // Days keep two digits, so a selection such as '05' can match.
    expect(days('2024', '12')[0]).toBe('01');
  });

  test('name months in Chinese when no day is asked', () => {
    // Here the labels carry 年 and 月 and the months have no leading zero, so a selection for this
    // wheel must be written like 1990年 and 5月.
    const months = place({ endYear: 2030 }).picker._createMonthDate();
    expect([names(months)[0], names(months).at(-1)]).toEqual(['1899年', '2029年']);
    expect(next(months, '1990年')).toEqual([
      '1月',
      '2月',
      '3月',
      '4月',
      '5月',
      '6月',
      '7月',
      '8月',
      '9月',
      '10月',
      '11月',
      '12月',
    ]);
  });
});

// The marks below turn into errors themselves once the line under them compiles, so a type check
// guards the names. Running the test shows what such a slip does: an unknown method throws, a
// wrong prop is never called.
test('a misspelt prop, method or field does not compile', () => {
  const hear = jest.fn();
  // @ts-expect-error
  const { picker } = place({ callBackAuditValue: hear });
  // @ts-expect-error
  expect(() => picker.showAudits([])).toThrow('not a function');
  // @ts-expect-error
  act(() => picker.showAudit([], [{ staffName: '甲' }]));
  // Audit answers through callBackAuditStaffValue, so a listener under callBackAuditValue hears
  // nothing.
  press('确认');
  expect(hear).not.toHaveBeenCalled();
});
