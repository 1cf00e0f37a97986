/*
 * Tests what a form does while it depends on the service: a limit asked for before saving, lists
 * that fill its choices, a picture being uploaded, a lookup that answers late. Four small forms
 * are declared first, registered beside the real screens and opened by name. A test usually sets
 * up a fault or a held reply, acts on the form, and then compares the bodies that were sent.
 * Faults set for the same path are used up in order, one per request, so their order in a test
 * matters.
 */
import { Alert, Pressable, Text } from 'react-native';
import { fireEvent, screen } from '@testing-library/react-native';
import {
  FormLines,
  getFailToastOpts,
  PictureField,
  RecordField,
  RecordFormScreen,
  SearchField,
  showToast,
  TextField,
  type Check,
  type FormParams,
} from '../src/common';
import { defaultWorkshop, WorkshopField } from '../src/pages/organisation/workshops';
import type { CustomerDTO } from '../src/pages/contracts/records';
import type { ProductionLineDTO, WorkingShiftDTO } from '../src/pages/organisation/records';
import { alertText, answer, idle, late, open, press, sent, service, shown, signIn, type, valueOf } from './harness';

/**
 * An object, so that a test can swap the promise inside it. The upload below reads end when it is
 * called, and its name must begin with "mock" for the factory to be allowed to use it.
 */
const mockUpload = { end: Promise.resolve() };
jest.mock('../src/common/device/images', () => ({
  // Follows the order of an upload: onPicked tells that a picture was chosen, then comes the wait,
  // then the reply with the name of the file. Between the two the form has to know that something
  // is on its way.
  uploadImageLibrary: async (_: string, _kind: string, callBack: (reply: object) => void, onPicked: () => void) => {
    onPicked();
    await mockUpload.end;
    callBack({ code: 200, data: { compressFile: 'new.png' } });
  },
}));

interface Fields {
  share: string;
  state: string;
  picture: string | null;
  productionLineId: number | null;
}

/** A form with a limit that the server knows, a draft beside the save, and a picture that is kept at once. */
class MockPlanForm extends RecordFormScreen<
  Fields,
  FormParams<'planId'>,
  { customers: CustomerDTO; workshops: ProductionLineDTO }
> {
  override noun = '计划';
  override idKey = 'planId' as const;
  override path = '/biz/plan';

  override componentDidMount() {
    super.componentDidMount();
    this.loadOptions('customers', '/biz/tenant/customer/list');
    const choose = (workshops: ProductionLineDTO[]) =>
      this.changeFields({ productionLineId: defaultWorkshop(workshops) });
    // Only a new record gets a workshop by default. For an existing one choose is left out, since
    // it could overwrite the workshop that was saved with the record.
    this.loadOptions('workshops', '/biz/production/line/list', {}, { choose: this.recordId ? undefined : choose });
  }

  override initialRecord() {
    return { share: '', state: '', picture: null, productionLineId: null };
  }

  /**
   * A check is a pair of a condition that refuses and the message for it. The draft button does
   * not go through these.
   */
  override checks({ share }: Fields): Check[] {
    return [[!share, '请输入比例']];
  }

  /**
   * Runs between the checks and the save, and nothing is sent unless save is called. With a share
   * of 40 and a sum of 70 the test is 40 <= 30, so the form refuses; with a sum of 60 it is 40 <=
   * 40 and the form saves. A missing sum counts as 0, and a code other than 200 ends without a
   * save.
   */
  override beforeSave(save: () => void) {
    this.askBeforeSave<number>('/biz/plan/sum', {}, ({ code, data }) => {
      if (code !== 200) return;
      // The share is read when the answer arrives, not when the button was tapped, so it is the
      // current input that is compared.
      if (Number(this.state.fields.share) <= 100 - (data ?? 0)) save();
      else showToast(getFailToastOpts('比例超过100'));
    });
  }

  /**
   * A record loaded as a draft carries state 'draft' in its fields, and the save must overrule
   * that. The state is set after the spread for this reason. What saveUnchecked is given is not
   * overruled.
   */
  override saveBody(fields: Fields) {
    return { ...fields, state: 'submitted' };
  }

  override renderFields() {
    // Taken without a default on purpose of the field: undefined stands for a list that has not
    // arrived, an empty array for one with no rows, and the two lead to different messages.
    const { customers, workshops } = this.options;
    return (
      <>
        <TextField label="比例" {...this.field('share')} />
        <RecordField label="客户" kind="Customer" rows={customers} noRows="请先添加客户" value="" onPick={() => {}} />
        <WorkshopField workshops={workshops} {...this.field('productionLineId')} />
        <PictureField label="照片" {...this.attachedField('picture')} />
        <PictureField label="凭证" value={null} />
        <Pressable onPress={() => this.saveUnchecked({ state: 'draft' })}>
          <Text>暂存</Text>
        </Pressable>
      </>
    );
  }
}

/**
 * The names are chosen so that the keyword 一号 finds the first and the third but not the second.
 */
const orders = ['一号炉砖', '二号炉砖', '一号拱砖'].map((orderName, i) => ({ orderId: i + 1, orderName }));

/** Waste by cause, line by line. */
class MockWasteForm extends RecordFormScreen<{ waste: { cause: string; amount: string }[] | null }> {
  override noun = '废品';
  /**
   * Without an idKey the form posts to this path itself, not to /add or /modify below it, and
   * sends no id.
   */
  override path = '/biz/waste';

  override initialRecord() {
    return { waste: null };
  }

  override checks() {
    return [];
  }

  override renderFields() {
    const { value, onChange } = this.field('waste');
    // Builds a new array and takes null for an empty one. The number in the name comes from the
    // length, so the first line is 原因1, and its input can be found by the placeholder made from
    // that.
    const add = () => onChange([...(value ?? []), { cause: `原因${(value?.length ?? 0) + 1}`, amount: '' }]);
    return (
      <FormLines value={value} onChange={onChange} noun="废品原因" addText="+新增废品" onAdd={add}>
        {({ cause, amount }, change) => (
          <TextField label={cause} value={amount} onChange={(typed) => change({ amount: typed })} />
        )}
      </FormLines>
    );
  }
}

/** Two searches as in forms that pick line by line. They share the keyword; one has an amount and its own refusals. */
class MockLineForm extends RecordFormScreen<{ orderId: number | ''; keyword: string; amount: string }> {
  override noun = '明细';
  override path = '/biz/line';

  override initialRecord() {
    return { orderId: '' as const, keyword: '', amount: '' };
  }

  override checks() {
    return [];
  }

  override renderFields() {
    const { orderId, keyword, amount } = this.state.fields;
    // Spread into all three pickers. Props written after the spread win, which is how the second
    // and third get their empty rows.
    const shared = {
      rows: orders,
      idKey: 'orderId',
      labelKey: 'orderName',
      value: orderId,
      keyword,
      // The keyword lives in the fields of the form, so it outlasts a closed picker and appears in
      // the others too.
      onType: (typed: string) => this.changeFields({ keyword: typed }),
      onPick: (order: (typeof orders)[number]) => this.changeFields({ orderId: order.orderId }),
    } as const;
    // The pickers show three ways of not going on: the first refuses to close without an amount,
    // the second does not open before a product is chosen, and the third has no rows and is fixed
    // once there is a product.
    return (
      <>
        <SearchField
          label="产品"
          name={amount}
          {...shared}
          keeps="list"
          onCancel={() => this.changeFields({ amount: '' })}
          onConfirm={(close, refuse) => (amount ? close() : refuse('请输入数量'))}
        >
          <TextField label="数量" {...this.field('amount')} />
        </SearchField>
        <SearchField
          label="型号"
          name=""
          {...shared}
          rows={[]}
          keeps="keyword"
          blankWhenEmpty
          beforeOpen={(open) => (orderId ? open() : showToast('请先选择产品'))}
        />
        <SearchField label="部位" name="" {...shared} rows={[]} noRows="暂无部位" fixed={!!orderId} />
      </>
    );
  }
}

/** A shift belongs to a workshop: another workshop takes both the choice and the shifts back. */
class MockShiftForm extends RecordFormScreen<
  { productionLineId: number; shiftId: number | ''; shiftName: string },
  unknown,
  { shifts: WorkingShiftDTO }
> {
  override noun = '排班';
  override path = '/biz/crew';

  override componentDidMount() {
    // Opening takes the same path as a change of workshop, so the shifts are loaded in one place
    // only.
    this.changeWorkshop(1);
  }

  override initialRecord() {
    return { productionLineId: 1, shiftId: '' as const, shiftName: '' };
  }

  override checks() {
    return [];
  }

  /**
   * The choice is cleared and the old shifts are dropped before the new ones are asked for.
   * Otherwise a shift of the previous workshop could still be picked while the list is on its way.
   */
  private changeWorkshop(productionLineId: number) {
    this.changeFields({ productionLineId, shiftId: '', shiftName: '' });
    this.dropOptions('shifts');
    this.loadOptions('shifts', '/biz/working/shift/list');
  }

  /**
   * The list offers names, so the id has to be looked up. The key 'shifts' ties the lookup to that
   * list: once the list has been dropped, an answer still on its way no longer reaches
   * changeFields.
   */
  private pickShift = (name: string) =>
    this.lookUp<WorkingShiftDTO>(
      'shifts',
      '/biz/working/shift/getWorkingShiftByName',
      { shiftName: name },
      ({ shiftId, shiftName }) => this.changeFields({ shiftId, shiftName }),
    );

  override renderFields() {
    const { shifts } = this.options;
    const { shiftName } = this.state.fields;
    return (
      <>
        <Text onPress={() => this.changeWorkshop(2)}>二车间</Text>
        <RecordField label="班次" kind="WorkingShift" rows={shifts} value={shiftName} onPick={this.pickShift} />
      </>
    );
  }
}

jest.mock('../src/app/screens', () => {
  const actual = jest.requireActual('../src/app/screens');
  const mocks = {
    MockPlanForm: () => ({ MockPlanForm }),
    MockWasteForm: () => ({ MockWasteForm }),
    MockLineForm: () => ({ MockLineForm }),
    MockShiftForm: () => ({ MockShiftForm }),
  };
  return { ...actual, screens: { ...actual.screens, ...mocks } };
});

describe('a form', () => {
  const saves = () => sent('POST /biz/plan/add');
  // The part that successful replies share; the tests add their data to it.
  const ok = { code: 200, message: '' };

  beforeEach(async () => {
    await signIn('brick');
  });

  test('asks the server for its limit before a save, once a tap', async () => {
    await open('MockPlanForm' as never);
    await press('保存');
    // The empty share fails the form's own check first, so the service is not even asked.
    expect(sent('POST /biz/plan/sum')).toEqual([]);
    type('请输入比例', '40');
    service.interfere('/biz/plan/sum', { ...ok, data: 70 });
    await press('保存');
    expect([shown('比例超过100'), saves().length]).toEqual([true, 0]);

    // The question gets lost here, and the form must neither save nor stay blocked.
    service.interfere('/biz/plan/sum', 'broken');
    await press('保存');
    service.interfere('/biz/plan/sum', { ...ok, data: 60 });
    const release = late('/biz/plan/add');
    await press('保存');
    await press('保存');
    // Refused, broken and passed make three questions. The second of the last two taps adds
    // neither a question nor a save, as the add is still held back.
    expect(sent('POST /biz/plan/sum')).toHaveLength(3);
    expect(saves()).toHaveLength(1);
    await release();
  });

  test('checks again what was typed while the server was asked', async () => {
    await open('MockPlanForm' as never);
    type('请输入比例', '40');
    service.interfere('/biz/plan/sum', { ...ok, data: 0 });
    // Fired without waiting, unlike press, so that the next line empties the input while the
    // question is still open. The sum of 0 would allow any share up to 100, yet the second check
    // finds none and nothing is saved.
    fireEvent.press(screen.getByText('保存'));
    type('请输入比例', '');
    await idle();
    expect([sent('POST /biz/plan/sum'), saves()]).toEqual([[{}], []]);
  });

  test('saves a draft without checks, and not over a save on its way', async () => {
    await open('MockPlanForm' as never);
    const release = late('/biz/plan/add');
    await press('暂存');
    await press('暂存');
    await press('保存');
    // One body for three taps. The empty share got through because a draft is not checked, planId
    // is '' for a new record, and workshop 2 was chosen by default.
    expect(saves()).toEqual([{ planId: '', share: '', state: 'draft', picture: null, productionLineId: 2 }]);
    await release();
  });

  test('submits what was loaded as a draft', async () => {
    service.interfere('/biz/plan/get', { ...ok, data: { share: '40', state: 'draft' } });
    service.interfere('/biz/plan/sum', { ...ok, data: 0 });
    await open('MockPlanForm' as never, { planId: 7 } as never);
    await press('暂存');
    await press('保存');
    expect(sent('POST /biz/plan/modify').map(({ state }) => state)).toEqual(['draft', 'submitted']);
  });

  // While the list is held back the default workshop is not known, and a draft saved now would go
  // out without it. So even the unchecked save has to wait.
  test('waits for the list of which it chooses by itself, also with a draft', async () => {
    const release = late('/biz/production/line/list');
    await open('MockPlanForm' as never);
    await press('暂存');
    expect([shown('正在加载，请稍候'), saves()]).toEqual([true, []]);
    await release();
    await press('暂存');
    expect(saves()).toMatchObject([{ productionLineId: 2 }]);
  });

  test('keeps a picture with its record as soon as it is chosen', async () => {
    await open('MockPlanForm' as never, { planId: 7 } as never);
    // Set after opening, so the first load fails and the retry gets this answer.
    service.interfere('/biz/plan/get', { ...ok, data: { share: null, state: 'draft', picture: 'old.png' } });
    await press('加载失败，点击重试');
    expect(shown('无')).toBe(true);
    await press('添加图片');
    // Sent at once with just the id and the picture, before any save. The draft that follows must
    // carry the new name too, or it would put old.png back.
    expect(sent('POST /biz/plan/uploading_image')).toEqual([{ planId: 7, picture: 'new.png' }]);
    await press('暂存');
    expect(sent('POST /biz/plan/modify')[0]).toMatchObject({ planId: 7, share: null, picture: 'new.png' });
  });

  test('that finds its session gone leads to the login', async () => {
    service.interfere('/biz/plan/get', { code: 401, message: '登录已失效' });
    await open('MockPlanForm' as never, { planId: 7 } as never);
    expect([shown('登录已失效'), shown('没有账号，去注册')]).toEqual([true, true]);
  });

  test('forgets what was picked below a choice that has changed, however late its answer comes', async () => {
    await open('MockShiftForm' as never);
    const release = late('/biz/working/shift/getWorkingShiftByName');
    await press('请选择班次');
    await press('确认');
    await press('二车间');
    // The answer to the lookup comes after the workshop has changed. Had it been applied, the body
    // below would join workshop 2 with a shift picked under workshop 1.
    await release();
    await press('保存');
    expect(sent('POST /biz/crew')).toEqual([{ productionLineId: 2, shiftId: '', shiftName: '' }]);
    await press('请选择班次');
    await press('确认');
    expect(shown('请选择班次')).toBe(false);
  });

  test('waits for a picture on its way', async () => {
    let finish = () => {};
    // The executor runs at once, so finish holds the resolver before the picture is added. Until
    // it is called the upload stays open.
    mockUpload.end = new Promise((done) => (finish = done));
    await open('MockPlanForm' as never);
    await press('添加图片');
    await press('暂存');
    expect([shown('正在加载，请稍候'), saves().length]).toEqual([true, 0]);
    finish();
    // Lets the code after the awaited promise run, so that the form has the picture before the
    // next tap.
    await idle();
    await press('暂存');
    expect(saves()).toMatchObject([{ picture: 'new.png' }]);
  });

  test('says why a choice has nothing to offer, and asks again', async () => {
    const asked = () => sent('POST /biz/tenant/customer/list').length;
    const release = late('/biz/tenant/customer/list');
    await open('MockPlanForm' as never);
    await press('请选择客户');
    expect([shown('正在加载，请稍候'), asked()]).toEqual([true, 1]);
    await release();

    await press('返回');
    service.interfere('/biz/tenant/customer/list', { code: 500, message: '系统繁忙' });
    service.interfere('/biz/tenant/customer/list', { ...ok, data: { dataList: null } });
    service.interfere('/biz/production/line/list', 'broken');
    await open('MockPlanForm' as never);
    await press('加载失败，点击重试');
    await press('请选择客户');
    // The four requests: the first opening, the second opening with its error, the retry that
    // brings no rows, and the tap on the field, which gives the reason and asks again. That last
    // one brings the real list, so the next tap opens the wheel.
    expect([shown('请先添加客户'), asked()]).toEqual([true, 4]);
    await press('请选择客户');
    expect(shown('确认')).toBe(true);
  });
});

test('lines of a form change in place, and grow and shrink at their end', async () => {
  await signIn('brick');
  await open('MockWasteForm' as never);
  await press('-删除');
  expect(shown('没有可删除的，请先指定废品原因')).toBe(true);
  for (let line = 1; line <= 3; line++) await press('+新增废品');
  type('请输入原因1', '5');
  type('请输入原因2', '7');
  // Takes the last line away, which is still empty. The amounts typed into the first two must stay
  // with their causes.
  await press('-删除');
  await press('保存');
  const waste = [
    { cause: '原因1', amount: '5' },
    { cause: '原因2', amount: '7' },
  ];
  expect(sent('POST /biz/waste')).toEqual([{ waste }]);
});

describe('a search picker', () => {
  beforeEach(async () => {
    await signIn('brick');
    await open('MockLineForm' as never);
  });

  test('keeps its keyword and what it found, for another picker too', async () => {
    await press('请选择产品');
    type('请输入查询关键字', '一号');
    expect(shown('二号炉砖')).toBe(true);
    await press('查询');
    expect([shown('一号拱砖'), shown('二号炉砖')]).toEqual([true, false]);
    await press('取消', -1);
    await press('请选择型号');
    // The second picker opens because opening the first already chose a product, even though it
    // was cancelled. It has no rows, but blankWhenEmpty keeps it from saying so.
    expect(valueOf('请输入查询关键字')).toBe('一号');
    expect(shown('NO DATA')).toBe(false);
    await press('取消', -1);

    await press('请选择产品');
    expect([shown('一号拱砖'), shown('二号炉砖')]).toEqual([true, false]);
    type('请输入查询关键字', '没有');
    await press('查询');
    expect(shown('NO DATA')).toBe(true);
    await press('取消', -1);
    await press('请选择产品');
    // A result with rows is kept for the next opening, but one without any is not: all products
    // are on offer again.
    expect(shown('二号炉砖')).toBe(true);
  });

  test('says why it does not open', async () => {
    // Gives null when the input is missing instead of throwing, so a test can state that the
    // picker stayed closed.
    const searchBox = () => screen.queryByPlaceholderText('请输入查询关键字');
    await press('请选择型号');
    expect([shown('请先选择产品'), searchBox()]).toEqual([true, null]);
    await press('请选择部位');
    expect([alertText(), searchBox()]).toEqual(['确认 暂无部位', null]);
    await answer('确定');
    await press('请选择产品');
    await press('取消', -1);
    // Without this alertText would still find the earlier alert, and the test could not tell that
    // the fixed picker now stays silent.
    jest.mocked(Alert.alert).mockClear();
    await press('请选择部位');
    expect([alertText(), searchBox()]).toEqual(['', null]);
  });

  test('shows why it stays open, and can take back what was entered', async () => {
    const refusals = () => screen.queryAllByText('请输入数量').length;
    await press('请选择产品');
    await press('确定');
    expect(refusals()).toBe(2); // a line and a toast
    type('请输入数量', '5');
    // Cancelling runs onCancel, which empties the amount. The field on the form shows that amount
    // and so goes back to its placeholder.
    await press('取消', -1);
    expect(shown('5')).toBe(false);
    await press('请选择产品');
    expect(refusals()).toBe(1);
  });
});
