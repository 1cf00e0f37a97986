/*
 * Drives the shared screens of the app through its own navigation and checks two things: what
 * reaches the service and what stands on the screen. The harness signs in, taps and types; it
 * records the requests and can make the service fail a call or hold its reply back. Where the real
 * screens lack a variation, a small Mock class declared here is registered next to them and opened
 * by name. Opening a list already asks for its first page, so the request counts below start at
 * one, not at zero.
 */
import { createRef } from 'react';
import { render, screen } from '@testing-library/react-native';
import { Alert, AppState, StyleSheet, TextInput } from 'react-native';
import { orgs, staff } from '../service/organisation/tables';
import {
  Card,
  ChipField,
  constants,
  DateField,
  DateFilter,
  DayButton,
  EditDeleteTimeLock,
  Line,
  ModalSearchPicker,
  PagedListScreen,
  PickField,
  RecordFormScreen,
  SearchBar,
  showToast,
  TextField,
  YearChips,
  yearFilters,
  type FormParams,
} from '../src/common';
import { dateLabels } from '../src/common/dates';
import type { OrgDTO, PortalStaffDTO } from '../src/pages/organisation/records';
import {
  alertText,
  answer,
  late,
  open,
  press,
  pull,
  requests,
  scrollToEnd,
  service,
  shown,
  signIn,
  texts,
  turnWheel,
  type,
  valueOf,
} from './harness';

interface Filters {
  searchKeyWord: string;
  year: number | null;
  day: string;
}

/** A list with the variations that the plain ones lack: search, years, an edit window. */
class MockFilteredList extends PagedListScreen<PortalStaffDTO & { gmtCreated: string }, unknown, Filters> {
  override title = '筛选';
  override idKey = 'staffId' as const;
  override path = '/biz/portal/staff';

  /**
   * A null year and an empty day mean that nothing is chosen. These are also the values to which a
   * reset goes back.
   */
  override initialFilters(): Filters {
    return { searchKeyWord: '', year: null, day: '' };
  }

  /**
   * The service knows no single year, so the year is taken out of the filters and a span put in
   * its place. The year 2023 goes out as qryStartYear 2023 and qryEndYear 2024, and null makes
   * both of them null.
   */
  override requestFilters() {
    const { year, ...filters } = this.state.filters;
    return { ...filters, ...yearFilters(year) };
  }

  /**
   * A pull puts these two back to their initial values before it reloads. The keyword is not among
   * them.
   */
  override onPull = { resets: ['year', 'day'] } as const;

  override renderFilters() {
    return (
      <>
        <SearchBar placeholder="请输入姓名" {...this.search('searchKeyWord')} />
        <YearChips {...this.filter('year')} />
        <DateFilter label="时间" {...this.filter('day')} />
      </>
    );
  }

  /**
   * Bound to the same filter as the DateFilter above the rows, so the day can be set or reset from
   * either place. The test of the wheel goes through both.
   */
  override renderFloating() {
    return <DayButton {...this.filter('day')} />;
  }

  /**
   * The lock is worked out per row from its gmtCreated, which is why the row type adds that field
   * to the DTO.
   */
  override renderRow(row: PortalStaffDTO & { gmtCreated: string }) {
    return (
      <Card buttons={this.rowButtons(row, EditDeleteTimeLock(row))}>
        <Line label="姓名" value={row.staffName} />
      </Card>
    );
  }
}

/** A form with a choice out of a loaded list, and a day. */
class MockChoiceForm extends RecordFormScreen<
  { orgId: number | null; day: string },
  FormParams<'staffId'>,
  { orgs: OrgDTO }
> {
  override noun = '选择';
  override idKey = 'staffId' as const;
  override path = '/biz/portal/staff';

  override componentDidMount() {
    super.componentDidMount();
    // The loaded rows end up in this.options under the key given here, where renderFields reads
    // them.
    this.loadOptions('orgs', '/biz/org/list');
  }

  override initialRecord() {
    return { orgId: null, day: '' };
  }

  override checks() {
    return [];
  }

  override renderFields() {
    // Until the list has arrived there is no orgs entry. Without the default the map below would
    // fail on the first render.
    const { orgs = [] } = this.options;
    return (
      <>
        <ChipField
          label="组织"
          options={orgs.map((org) => ({ value: org.orgId, label: org.orgName }))}
          {...this.field('orgId')}
        />
        <DateField label="日期" {...this.field('day')} />
      </>
    );
  }
}

/** A form with each variation of the search picker that the screens so far leave out. */
class MockSearchForm extends RecordFormScreen<{ staffId: number | ''; amount: string }> {
  override noun = '搜索';
  override path = '/biz/portal/staff';

  private local = createRef<ModalSearchPicker<PortalStaffDTO>>();
  private other = createRef<ModalSearchPicker<PortalStaffDTO>>();

  override initialRecord() {
    // Without the const assertion the empty string would widen to string and no longer fit the
    // field type number | ''.
    return { staffId: '' as const, amount: '' };
  }

  override checks() {
    return [];
  }

  override renderFields() {
    const { staffId, amount } = this.state.fields;
    // Both pickers work on the same staffId and the same rows. The array people is declared
    // further down, which is fine because it is first read when the form renders.
    const shared = { rows: people, idKey: 'staffId', labelKey: 'staffName', noun: '员工', value: staffId } as const;
    // Just the id is kept, so the field shows a number and not a name. The tests therefore look
    // for '1' and '2' on the form.
    const pick = (row: PortalStaffDTO) => this.changeFields({ staffId: row.staffId });
    // The two pickers differ in what opening does. The first has an empty onPreselect and its test
    // expects nothing to be chosen yet; the second has none, and opening it is enough to choose id
    // 1.
    return (
      <>
        <PickField label="员工" value={String(staffId)} onPress={() => this.local.current!.open()} />
        <PickField label="同事" value="" onPress={() => this.other.current!.open()} />
        <ModalSearchPicker
          ref={this.local}
          {...shared}
          onPick={pick}
          onPreselect={() => {}}
          onConfirm={(close) => (amount ? close() : showToast('请输入数量'))}
        >
          <TextField label="数量" {...this.field('amount')} />
        </ModalSearchPicker>
        <ModalSearchPicker
          ref={this.other}
          {...shared}
          onPick={pick}
          keeps="list"
          byReturnKey
          hint="姓名"
          confirmText="确认"
          fixed
        />
      </>
    );
  }
}

const people = ['王一', '王二', '李三'].map((staffName, i) => ({ staffId: i + 1, staffName }) as PortalStaffDTO);

// Jest lifts this call above the imports and lets its factory use outside variables only if their
// names begin with "mock", in either case. The classes need their prefix for that reason.
jest.mock('../src/app/screens', () => {
  const actual = jest.requireActual('../src/app/screens');
  return {
    ...actual,
    screens: {
      ...actual.screens,
      // A function instead of the class itself: the class is read when the screen is opened, long
      // after its declaration has run.
      MockFilteredList: () => ({ MockFilteredList }),
      MockChoiceForm: () => ({ MockChoiceForm }),
      MockSearchForm: () => ({ MockSearchForm }),
    },
  };
});

const path = '/biz/portal/staff';
/**
 * The bodies of the list requests in the order they were sent, so at(-1) is the latest.
 */
const lists = () => requests.filter(({ call }) => call === `POST ${path}/list`).map(({ body }) => body);
const isRefreshing = () => screen.getByTestId('list').props.refreshControl.props.refreshing;
const rows = () => texts(/姓名：/);

describe('a paged list', () => {
  beforeEach(async () => {
    await signIn('brick');
    await press('员工管理');
  });

  // Four scrolls lead to two requests. The second scroll comes while page 2 is held back, and the
  // fourth after page 3 has turned out to be the last.
  test('asks for one page at a time and tells its end', async () => {
    const release = late(`${path}/list`);
    await scrollToEnd();
    await scrollToEnd();
    expect(isRefreshing()).toBe(true);
    await release();
    expect(lists().map((body) => body.currentPage)).toEqual([1, 2]);
    expect([rows().length, isRefreshing()]).toEqual([30, false]);
    await scrollToEnd();
    await scrollToEnd();
    expect(lists()).toHaveLength(3);
    expect(texts(/^已经是最后一页了，我们也是有底线的$/)).toHaveLength(2);
  });

  // Page 2 is still on its way when the pull asks for page 1. Were the late reply appended, there
  // would be 30 rows instead of 15.
  test('drops a page that arrives after a newer first page', async () => {
    const release = late(`${path}/list`);
    await scrollToEnd();
    await pull();
    await release();
    expect(rows()).toHaveLength(15);
  });

  test('a pull reloads, unless all is on show', async () => {
    const all = service.db.rows(staff);
    all[37].staffName = '改名';
    await pull();
    expect(rows()[0]).toBe('员工姓名：改名');
    // The slice is a copy, so removing records does not disturb the loop. 15 records stay, just
    // one page: the next pull finds that out, and the one after it has nothing left to ask for.
    for (const one of all.slice(15)) service.db.remove(staff, one);
    await pull();
    const count = lists().length;
    await pull();
    expect(lists()).toHaveLength(count);
  });

  // An error that the service reports with a code raises no alert, hence the pattern for an empty
  // text. A reply that can't be parsed and a broken connection do raise one, which names the call.
  test.each([
    ['an error', { code: 500, message: '系统繁忙' }, /^$/],
    ['a page in place of JSON', 'page', /^Error: 数据请求异常：接口【\/biz\/portal\/staff\/list】，异常：SyntaxError/],
    ['a broken connection', 'broken', /^Error: 数据请求异常：接口【\/biz\/portal\/staff\/list】，异常：TypeError/],
  ] as const)('after %s the indicator ends and the rows stay', async (_, fault, message) => {
    service.interfere(`${path}/list`, fault);
    await scrollToEnd();
    expect(alertText()).toMatch(message);
    expect([rows().length, isRefreshing()]).toEqual([15, false]);
    // The fault was used up by the first try, so this scroll asks for page 2 again and gets it.
    await scrollToEnd();
    expect(rows()).toHaveLength(30);
  });

  test('a lost connection is told once, until the alert is closed', async () => {
    // One fault for each of the three pulls. The second stays silent since the first alert is
    // still open; after it is answered the third may speak again, which makes two alerts.
    for (let i = 0; i < 3; i++) service.interfere(`${path}/list`, 'broken');
    await pull();
    await pull();
    expect(Alert.alert).toHaveBeenCalledTimes(1);
    await answer('确定');
    await pull();
    expect(Alert.alert).toHaveBeenCalledTimes(2);
  });

  test('a connection lost while the app was away is told when the user is back', async () => {
    const { currentState } = AppState;
    AppState.currentState = 'background';
    service.interfere(`${path}/list`, 'broken');
    await pull();
    expect(Alert.alert).not.toHaveBeenCalled();
    AppState.currentState = currentState;
    // Picks the handler out of the latest addEventListener call and calls it by hand, as the
    // platform would on a change of state. It must be the listener that tells of the lost
    // connection, so nothing may subscribe after the pull.
    const [, change] = jest.mocked(AppState.addEventListener).mock.lastCall!;
    change('active');
    expect(alertText()).toMatch(/^Error: 数据请求异常/);
  });

  test('no input puts in a capital by itself or leaves its colour to the phone', async () => {
    await press('新增');
    const inputs = screen.UNSAFE_getAllByType(TextInput).map(({ props }) => props);
    // Proves that the form is on the screen, so that the loop below does not merely look at inputs
    // of some other screen.
    expect(inputs.map(({ placeholder }) => placeholder)).toContain('请输入员工姓名');
    for (const { autoCapitalize, style } of inputs) {
      expect([autoCapitalize, !!StyleSheet.flatten(style).color]).toEqual(['none', true]);
    }
  });

  // No rows after a failure must not count as an empty list that is complete. Otherwise the screen
  // would say that there is no data, and the pull would be skipped as in the test where all is on
  // show.
  test('after a first page that failed a pull asks again', async () => {
    await press('返回');
    service.interfere(`${path}/list`, { code: 500, message: '系统繁忙' });
    await press('员工管理');
    expect([shown('加载失败，点击重试'), shown('暂无数据')]).toEqual([true, false]);
    service.interfere(`${path}/list`, 'broken');
    await press('加载失败，点击重试');
    await pull();
    expect(rows()).toHaveLength(15);
  });

  test('after a reload that failed no page follows on the old rows', async () => {
    await scrollToEnd();
    service.interfere(`${path}/list`, { code: 500, message: '系统繁忙' });
    await pull();
    await scrollToEnd();
    // The last scroll sends nothing. A page 2 or 3 added to rows from before the failed reload
    // could mix two states of the list.
    expect(lists().map((body) => body.currentPage)).toEqual([1, 2, 1]);
    expect(shown('加载失败，点击重试')).toBe(true);
  });

  test('a page asked for again says so until it is there', async () => {
    service.interfere(`${path}/list`, { code: 500, message: '系统繁忙' });
    await scrollToEnd();
    const release = late(`${path}/list`);
    await press('加载失败，点击重试');
    expect(shown('加载失败，点击重试')).toBe(false);
    await release();
    expect(rows()).toHaveLength(30);
  });

  test('without a session leads to the login', async () => {
    service.db.sessions.clear();
    await pull();
    expect(shown('登录已失效，请重新登录')).toBe(true);
    expect(shown('没有账号，去注册')).toBe(true);
  });

  // The second tap and its confirmation fall into the time in which the first delete is held back.
  // After the reply page 1 is asked for again, hence two list requests.
  test('a record is deleted once, and the list begins anew', async () => {
    const release = late(`${path}/delete`);
    for (let tap = 0; tap < 2; tap++) {
      await press('删除');
      await answer('确定');
    }
    await release();
    expect(requests.filter(({ call }) => call.startsWith('DELETE'))).toHaveLength(1);
    expect(lists().map((body) => body.currentPage)).toEqual([1, 1]);
  });

  test('a refused delete shows why and keeps the row', async () => {
    // The code is 200, yet data is false: that counts as a refusal. The message is shown and the
    // list is not reloaded.
    service.interfere(`${path}/delete`, { code: 200, message: '该员工还在排班中', data: false });
    await press('删除');
    await answer('确定');
    expect(shown('该员工还在排班中')).toBe(true);
    expect(lists()).toHaveLength(1);
  });
});

describe('a list with filters and an edit window', () => {
  beforeEach(async () => {
    await signIn('brick');
    await open('MockFilteredList' as never);
  });

  // Typed text is not yet a filter. Page 2 must match the rows above it and goes out with the
  // empty keyword; the button then makes '1' the filter and starts at page 1.
  test('next pages repeat the search on show, reloads take what is typed', async () => {
    type('请输入姓名', '1');
    await scrollToEnd();
    expect(lists().at(-1)).toMatchObject({ currentPage: 2, searchKeyWord: '' });
    await press('搜索');
    expect(lists().at(-1)).toMatchObject({ currentPage: 1, searchKeyWord: '1' });
  });

  test('a chosen year is sent as a span, and a pull takes it back', async () => {
    const year = new Date().getFullYear();
    await press(String(year - 1));
    expect(lists().at(-1)).toMatchObject({ qryStartYear: year - 1, qryEndYear: year });
    await pull();
    expect(lists().at(-1)).toMatchObject({ currentPage: 1, qryStartYear: null, qryEndYear: null });
  });

  test('a day is picked on the wheel, which stays there when it is reset beside it', async () => {
    // The first element with this label and the last one, for the two controls bound to the day.
    // The second round expects last year again after one step back, so the controls must not share
    // the position of their wheels.
    for (const place of [0, -1]) {
      await press('时间', place);
      turnWheel(0, 'decrement');
      await press('确认');
      const { day } = lists().at(-1);
      expect(day).toMatch(`${new Date().getFullYear() - 1}-`);
      await press('重置');
      expect(lists().at(-1)).toMatchObject({ currentPage: 1, day: '' });
      // The reset has emptied the filter but not moved the wheel, so confirming without a turn
      // sends the same day again.
      await press('时间', place);
      await press('确认');
      expect(lists().at(-1)).toMatchObject({ currentPage: 1, day });
      await press('重置');
    }
  });

  test('an old record can be neither edited nor deleted', async () => {
    await scrollToEnd();
    await scrollToEnd();
    const buttons = screen.getAllByText('删除').length;
    // The last button belongs to the oldest row loaded, and there even the question before
    // deleting stays away. The first row still asks.
    await press('删除', buttons - 1);
    expect(alertText()).toBe('');
    await press('删除', 0);
    expect(alertText()).toMatch('确认');
  });
});

// The record is 3 hours old: within 168 hours it stays open, past 2 hours it is locked.
test.each([
  [168, false],
  [2, true],
])('a record of three hours ago is locked after the %i hours of its tenant: %s', (hours, isLocked) => {
  // The limit is read from constants when the lock is worked out, so setting it just before the
  // call is enough.
  constants.editDeleteTimeLimit = hours;
  expect(EditDeleteTimeLock({ gmtCreated: new Date(Date.now() - 3 * 3_600_000).toISOString() })).toBe(isLocked);
});

describe('a form', () => {
  const saves = () => requests.filter(({ call }) => /\/(add|modify)$/.test(call)).length;

  beforeEach(async () => {
    await signIn('admin');
    await press('组织管理');
  });

  test('saves once, however often the button is tapped', async () => {
    await press('新增');
    type('请输入组织名称', '临川陶瓷行会');
    const release = late('/biz/org/add');
    // The reply to the add is held back, so the second tap finds the first save still running and
    // must send nothing.
    await press('保存');
    await press('保存');
    await release();
    expect(saves()).toBe(1);
    expect(shown('组织管理')).toBe(true);
  });

  test('can be saved again after a failure', async () => {
    await press('新增');
    type('请输入组织名称', '临川陶瓷行会');
    // Two kinds of failure in turn, a lost connection and an error code. After either of them the
    // form must accept another save, and the third goes through.
    service.interfere('/biz/org/add', 'broken');
    await press('保存');
    service.interfere('/biz/org/add', { code: 500, message: '系统繁忙' });
    await press('保存');
    expect(shown('系统繁忙')).toBe(true);
    await press('保存');
    expect(service.db.rows(orgs).at(-1)!.orgName).toBe('临川陶瓷行会');
  });

  test('never saves over a record that did not arrive', async () => {
    service.interfere('/biz/org/get', { code: 500, message: '系统繁忙' });
    await press('编辑');
    expect(shown('系统繁忙')).toBe(true);
    // With the record missing, this tap loads it again instead of saving. The fields are filled
    // afterwards, and the next tap is the first that saves.
    await press('保存');
    expect(saves()).toBe(0);
    expect(valueOf('请输入组织名称')).not.toBe('');
    await press('保存');
    expect(saves()).toBe(1);
  });

  // The form that saved is closed before its reply comes. The reply may still report success, but
  // going back now would close the edit form that was opened in the meantime.
  test('a late reply to a save closes no other screen', async () => {
    await press('新增');
    type('请输入组织名称', '临川陶瓷行会');
    const release = late('/biz/org/add');
    await press('保存');
    await press('取消');
    await press('编辑');
    await release();
    expect(shown('保存完成')).toBe(true);
    expect(shown('编辑组织')).toBe(true);
  });

  test('offers what was loaded, and says when there is nothing', async () => {
    service.interfere('/biz/org/list', { code: 200, message: '', data: [] });
    await open('MockChoiceForm' as never);
    expect(shown('NO DATA')).toBe(true);
    await press('返回');
    await open('MockChoiceForm' as never);
    await press('青岭工业集团');
    await press('请选择日期');
    await press('确认');
    await press('保存');
    // The wheel was confirmed without a turn, so the day must be the one that dateLabels gives
    // when called with no argument.
    expect(requests.at(-1)!.body).toMatchObject({ orgId: expect.any(Number), day: dateLabels().join('-') });
  });
});

describe('a search picker', () => {
  beforeEach(async () => {
    await signIn('brick');
    await open('MockSearchForm' as never);
  });

  test('looks through the loaded records and closes once its check has passed', async () => {
    await press('请选择员工');
    type('请输入查询关键字', '王');
    // Typing alone filters nothing; the rows change when the search button is pressed.
    expect(shown('李三')).toBe(true);
    await press('查询');
    expect([shown('王一'), shown('李三')]).toEqual([true, false]);
    await press('确定');
    expect(shown('您还没有选择员工')).toBe(true);
    await press('王二');
    await press('确定');
    expect(shown('请输入数量')).toBe(true);
    type('请输入数量', '5');
    await press('确定');
    expect(shown('查询')).toBe(false);
    // The closed form shows the id of the chosen record. Tapping it opens the picker anew, with
    // all three rows, because this picker has no keeps="list".
    await press('2');
    expect(['王一', '王二', '李三'].filter(shown)).toHaveLength(3);
  });

  // The picker is fixed, so the tap on 李三 does not change the choice and the form shows 1. When it
  // opens again, the row that the keyword shut out is still missing.
  test('can keep its keyword, search by the keyboard and be locked', async () => {
    await press('请选择同事');
    type('姓名', '李');
    await press('搜索');
    await press('李三');
    await press('取消', -1);
    expect(shown('1')).toBe(true); // chosen on opening
    await press('请选择同事');
    expect(['王一', '李三'].filter(shown)).toEqual(['李三']);
  });
});

// Zero is a value and gets its unit, while null turns into 无 without one. The input shows its unit
// even when empty.
test('a unit stands behind an input, and on a card only behind a value', () => {
  render(
    <>
      <Line label="重量" value={0} unit="吨" />
      <Line label="实重" value={null} unit="吨" />
      <TextField label="比例" value="" unit="%" />
    </>,
  );
  expect([shown('重量：0吨'), shown('实重：无'), shown('%')]).toEqual([true, true, true]);
});
