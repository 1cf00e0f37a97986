/*
 * Tests the shared list base class, with its record pick, entry dialog and export button, on small
 * screens declared here instead of on the app's pages. A jest mock adds those screens to the app's
 * table, so that a test can open them by name. A test signs in, opens a screen, presses its texts
 * and then compares the requests that reached the service with what the screen shows. Prepared or
 * delayed answers have to be set up before the press that sends the request. A prepared answer
 * serves one request, after which the service answers by itself again.
 */
import { createRef } from 'react';
import { Linking, Text } from 'react-native';
import { setStringAsync } from 'expo-clipboard';
import { screen } from '@testing-library/react-native';
import { routes } from '../service/areas';
import {
  Card,
  dayAfter,
  Dialog,
  EntryDialog,
  FloatingButton,
  Line,
  PagedListScreen,
  RecordPick,
  RowButton,
  tell,
  TextField,
  type Pull,
} from '../src/common';
import type { CustomerDTO } from '../src/pages/contracts/records';
import type { PortalStaffDTO } from '../src/pages/organisation/records';
import {
  alertText,
  answer,
  late,
  open,
  press,
  pull,
  scrollToEnd,
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
} from './harness';

interface Filters {
  day: string;
  name: string | null;
}

/** A day's records: an export, entries over the list, and a pull that a picked name alone doesn't wake. */
class MockDayList extends PagedListScreen<PortalStaffDTO, unknown, Filters> {
  override title = '日清单';
  override idKey = 'staffId' as const;
  override path = '/biz/portal/staff';
  override pageSize = 100;

  override initialFilters(): Filters {
    return { day: dayAfter(0), name: null };
  }

  /**
   * `resets` names the filters a pull puts back to their initial values, and `asks` names those
   * whose change makes the pull send a request. With only `name` changed a pull sends nothing.
   * Once `day` has changed, it puts back both.
   */
  override onPull: Pull<Filters> = { resets: ['day', 'name'], asks: ['day'] };

  /**
   * `checks` pairs a condition with the message shown when it holds, and the first save without a
   * remark stops there. `body` adds the row's `staffId` to the typed fields, since the form itself
   * never holds it.
   */
  private enter({ staffId }: PortalStaffDTO) {
    this.openDialog((close) => (
      <EntryDialog
        title="新增进展"
        initial={{ remark: '' }}
        checks={({ remark }) => [[!remark, '请输入进展说明']]}
        path="/biz/track/add"
        body={(fields) => ({ ...fields, staffId })}
        onSaved={close}
        onCancel={close}
      >
        {(field) => <TextField label="进展说明" {...field('remark')} />}
      </EntryDialog>
    ));
  }

  private showDetail({ staffId }: PortalStaffDTO) {
    // The dialog's function reads this variable when it is drawn. Each opening has a variable of
    // its own, so an answer that comes after closing writes to one that no open dialog reads.
    let remark = '';
    this.openDialog((close) => (
      <Dialog title="进展详情" onClose={close}>
        <Line label="进展说明" value={remark} />
      </Dialog>
    ));
    this.fetchData<string>('/biz/track/get', { staffId }, (found) => {
      remark = found;
      // The variable is not state, so without this the dialog would go on showing the text it
      // opened with.
      this.forceUpdate();
    });
  }

  override renderFloating() {
    return (
      <>
        <FloatingButton text="昨天" onPress={() => this.applyFilters({ day: dayAfter(-1) })} />
        <FloatingButton text="甲" onPress={() => this.applyFilters({ name: '甲' })} />
        {this.exportButton('staff_day', { text: '报表', file: '报表文件', showsRefusal: true })}
      </>
    );
  }

  override renderRow(row: PortalStaffDTO) {
    const buttons = (
      <>
        <RowButton text="进展" look="detail" onPress={() => this.enter(row)} />
        <RowButton text="详情" look="detail" onPress={() => this.showDetail(row)} />
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="姓名" value={row.staffName} />
      </Card>
    );
  }
}

/** A list that the server gives whole, in two columns. */
class MockWholeList extends PagedListScreen<{ id: number }> {
  override title = '全部';
  override idKey = 'id' as const;
  override path = '/biz/whole';
  override isPaged = false;

  /**
   * Kept as a plain field, not as state, so changing it draws nothing by itself.
   */
  private unit = '项';

  override renderFloating() {
    // The redraw is requested before the reload, so the rows already listed change from 项1 to 第1
    // without waiting for the new answer.
    const count = () => {
      this.unit = '第';
      this.forceUpdate();
      this.reload();
    };
    return <FloatingButton text="序号" onPress={count} />;
  }

  override listProps() {
    return { numColumns: 2 };
  }

  override renderRow({ id }: { id: number }) {
    return <Text onPress={() => tell(`第${id}项`, '提示')}>{this.unit + id}</Text>;
  }
}

class CustomerPick extends RecordPick<CustomerDTO> {
  /**
   * The names on the wheel come from `listPath`, and confirming one fetches its record from
   * `getPath`. The two can fail or lag separately, and the customer test below tries a slow list
   * and a refused record.
   */
  override wheels = {
    kind: 'Customer',
    listPath: '/biz/tenant/customer/list',
    pageSize: 1000,
    getPath: '/biz/tenant/customer/getCustomerByName',
    nameKeys: ['customerName'],
    noRows: '请先添加客户',
  } as const;
}

/** What one customer got. */
class MockCustomerList extends PagedListScreen<{ id: number }, unknown, { customerId: number | null }> {
  override title = '客户清单';
  override idKey = 'id' as const;
  override path = '/biz/whole';

  /**
   * The button lies outside the pick and opens it through this ref. The `?.` makes a press do
   * nothing while the pick is not mounted.
   */
  private customers = createRef<CustomerPick>();

  override initialFilters() {
    return { customerId: null };
  }

  override renderFloating() {
    return (
      <>
        <FloatingButton text="客户" onPress={() => this.customers.current?.open()} />
        <CustomerPick
          ref={this.customers}
          screen={this}
          onPick={({ customerId }) => this.applyFilters({ customerId })}
          onClear={() => this.changeFilters({ customerId: null })}
        />
      </>
    );
  }

  override renderRow() {
    return <Text />;
  }
}

/** A list that first asks whose records to show. */
class MockKeeperList extends PagedListScreen<{ id: number }> {
  override title = '科室入库';
  override idKey = 'id' as const;
  override path = '/biz/kept';

  private departmentId: number | null = null;

  /**
   * Replaces the base class's own mounting step and does not call it, so the list waits for the
   * keeper. The last argument of `fetchData` calls `load` without a keeper, which sets the
   * department to null and still loads the list.
   */
  override componentDidMount() {
    const load = (keeper?: { departmentId: number }) => {
      this.departmentId = keeper?.departmentId ?? null;
      this.loadList();
    };
    this.fetchData('/biz/keeper', {}, load, () => load());
  }

  /**
   * Read when the list is requested, so `departmentId` has to be set before `loadList` runs. Its
   * key goes into the body beside the page keys.
   */
  override requestFilters() {
    return { departmentId: this.departmentId };
  }

  override renderRow({ id }: { id: number }) {
    return <Text>{id}</Text>;
  }
}

// Jest lifts this call above the imports and lets the factory use only outer names that begin with
// "mock", so the class names need that prefix. The classes are wrapped in functions because they
// are not yet defined when the factory may run.
jest.mock('../src/app/screens', () => {
  const actual = jest.requireActual('../src/app/screens');
  const mocks = {
    MockDayList: () => ({ MockDayList }),
    MockWholeList: () => ({ MockWholeList }),
    MockCustomerList: () => ({ MockCustomerList }),
    MockKeeperList: () => ({ MockKeeperList }),
  };
  return { ...actual, screens: { ...actual.screens, ...mocks } };
});

const lists = () => sent('POST /biz/portal/staff/list');

describe('a list of one day', () => {
  beforeEach(async () => {
    await signIn('brick');
    // The cast is needed because the added names are not among the screen names that `open` is
    // typed for.
    await open('MockDayList' as never);
  });

  test('a pull resets more than what wakes it', async () => {
    await press('甲');
    await pull();
    expect(lists().at(-1)).toMatchObject({ name: '甲' });
    await press('昨天');
    await pull();
    await pull();
    // Six steps make four requests: the opening, 甲, 昨天 and the first pull after it. The pull with
    // only a name set sends nothing, nor does the last one, when all filters are back at their
    // start.
    expect(lists().map(({ day, name }) => [day, name])).toEqual([
      [dayAfter(0), null],
      [dayAfter(0), '甲'],
      [dayAfter(-1), '甲'],
      [dayAfter(0), null],
    ]);
  });

  test('what is entered over it is checked and saved there', async () => {
    await press('进展');
    await press('保存');
    expect(shown('请输入进展说明')).toBe(true);
    type('请输入进展说明', '已联系');
    // A refused save has to leave the dialog open with its text, so that the next press can send
    // the same body again.
    service.interfere('/biz/track/add', { code: 500, message: '系统繁忙' });
    await press('保存');
    expect([shown('系统繁忙'), shown('新增进展')]).toEqual([true, true]);
    service.interfere('/biz/track/add', { code: 200, message: '' });
    await press('保存');
    const body = { remark: '已联系', staffId: expect.any(Number) };
    // Exactly two bodies also proves that the first press, stopped by the check, sent nothing.
    expect(sent('POST /biz/track/add')).toEqual([body, body]);
    expect([shown('保存完成'), shown('新增进展')]).toEqual([true, false]);
  });

  test('what is entered over it is saved once, and again after a lost save', async () => {
    await press('进展');
    type('请输入进展说明', '已联系');
    service.interfere('/biz/track/add', 'broken');
    await press('保存');
    // Holds back the answer so that the second press falls while the save is still under way. With
    // the lost save before it that makes two requests, where an unguarded button would make three.
    const release = late('/biz/track/add');
    await press('保存');
    await press('保存');
    await release();
    expect(sent('POST /biz/track/add')).toHaveLength(2);
  });

  test('a dialog shows what arrives later, unless it was closed', async () => {
    const track = { code: 200, message: '', data: '已联系' };
    // The first request is held and its dialog closed, while a second one is answered at once.
    // Releasing the first at the end must not bring a dialog back.
    const release = late('/biz/track/get');
    await press('详情');
    await press('返       回');
    service.interfere('/biz/track/get', track);
    await press('详情');
    expect(shown('进展说明：已联系')).toBe(true);
    await press('返       回');
    await release();
    expect(shown('进展详情')).toBe(false);
  });
});

describe('an export', () => {
  const url = 'http://files.example/report.pdf';
  const kind = 'POST /biz/generate/pdf/staff_day';
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

  beforeEach(async () => {
    // Calls left over from the test before would break the check below that nothing was copied.
    jest.mocked(setStringAsync).mockClear();
    routes.set(kind, () => url);
    await signIn('brick');
    await open('MockDayList' as never);
    // Leaves the question about the export open, so both tests begin by answering it.
    await press('报表');
  });

  test('asks first, and offers the file on whatever screen the user is by then', async () => {
    expect(alertText()).toBe('确认 您确定要导出PDF文件吗？');
    await answer('取消');
    expect(sent(kind)).toEqual([]);
    await press('报表');
    const release = late('/biz/generate/pdf/staff_day');
    await answer('确定');
    // Leaves the list while the file is still being made. The copied address and the offer to open
    // it must not depend on that screen.
    await press('返回');
    await release();
    // The export takes the list's filters but its own paging, 1000 rows from page 1, where the
    // list asks for 100.
    expect(sent(kind)).toEqual([{ day: dayAfter(0), name: null, currentPage: 1, pageSize: 1000 }]);
    expect(setStringAsync).toHaveBeenCalledWith(url);
    expect(texts(/^导出的报表/)).toEqual([
      `导出的报表文件访问路径:已经复制到粘贴板,您可以在浏览器中直接粘贴访问\n${url}`,
    ]);
    expect(alertText()).toBe(`确认 导出地址已复制到粘贴板，使用浏览器打开:\n${url} ?`);
    await answer('打开');
    expect(opened).toHaveBeenCalledWith(url);
  });

  test('without a file offers nothing', async () => {
    routes.set(kind, () => '');
    await answer('确定');
    // For this export a 401 shows its message and the list stays on the screen.
    service.interfere('/biz/generate/pdf/staff_day', { code: 401, message: '登录已失效' });
    await press('报表');
    await answer('确定');
    expect([shown('登录已失效'), shown('日清单')]).toEqual([true, true]);
    expect(setStringAsync).not.toHaveBeenCalled();
  });
});

test('a list asks for the record that was picked by its name', async () => {
  await signIn('brick');
  const release = late('/biz/tenant/customer/list');
  await open('MockCustomerList' as never);
  await press('客户');
  expect(shown('正在加载，请稍候')).toBe(true);
  await release();
  await press('客户');
  await press('确认');
  // Refuses only the second pick. The three expected requests are therefore the opening, the first
  // pick and the third, and a list request after the refusal would make a fourth.
  service.interfere('/biz/tenant/customer/getCustomerByName', { code: 500, message: '客户已删除' });
  await press('客户');
  await press('确认');
  expect(shown('客户已删除')).toBe(true);
  await press('客户');
  await press('确认');
  const customerId = expect.any(Number);
  expect(sent('POST /biz/whole/list')).toMatchObject([{ customerId: null }, { customerId }, { customerId }]);
});

test('rows follow what the screen keeps beside its state, also while they wait for the next ones', async () => {
  await signIn('brick');
  // Here the rows come as a bare array, in the next test inside a page object. The list takes
  // both.
  service.interfere('/biz/whole/list', { code: 200, message: '', data: [{ id: 1 }] });
  await open('MockWholeList' as never);
  await press('序号');
  expect([shown('第1'), shown('项1')]).toEqual([true, false]);
});

test('a list that comes whole asks once, without page keys, and has no pull', async () => {
  await signIn('brick');
  // The answer claims a second page, so a list that paged would ask again at the end of the
  // scroll.
  const data = { dataList: [{ id: 1 }, { id: 2 }], currentPage: 1, totalPage: 2, totalRecord: 4 };
  service.interfere('/biz/whole/list', { code: 200, message: '', data });
  await open('MockWholeList' as never);
  await scrollToEnd();
  expect(sent('POST /biz/whole/list')).toEqual([{}]);
  expect([shown('项2'), screen.getByTestId('list').props.refreshControl]).toEqual([true, undefined]);
  await press('项2');
  expect(alertText()).toBe('提示 第2项');
  await answer('确定');
  expect(shown('点击了确定')).toBe(true);
});

test('a list that first asks something else sends nothing before the answer', async () => {
  routes.set('POST /biz/keeper', () => ({ departmentId: 5 }));
  await signIn('brick');
  const release = late('/biz/keeper');
  await open('MockKeeperList' as never);
  await scrollToEnd();
  expect(sent('POST /biz/kept/list')).toEqual([]);
  await release();
  // Comparing the whole list of requests shows that neither the mounting nor the scroll sent one
  // without the department.
  expect(sent('POST /biz/kept/list')).toEqual([{ currentPage: 1, pageSize: 15, departmentId: 5 }]);
});
