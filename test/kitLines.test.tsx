/*
 * Tests lines that are entered on a second screen and belong to a form. The form opens that screen
 * with its present lines and a refresh callback; the screen works on its own list, and 确认 hands
 * the result back through the callback. Nothing is sent to the service until the form itself is
 * saved.
 */
import { Text } from 'react-native';
import { Card, Line, LineEntryScreen, RecordFormScreen, TextField, type Check, type FormParams } from '../src/common';
import { alertText, answer, open, press, sent, shown, signIn, texts, type } from './harness';

interface Goods {
  _index?: number;
  goods: string;
  amount: string;
}

interface Entry {
  amount: string;
  place: string;
}

/** A delivery whose lines are entered on a screen of their own. */
class MockDeliveryForm extends RecordFormScreen<{ details: Goods[] }, FormParams<'deliveryId'>> {
  override noun = '送货';
  override idKey = 'deliveryId' as const;
  override path = '/biz/delivery';

  override initialRecord() {
    // Starts with a line, so the tests can tell whether new ones join the old or replace them.
    return { details: [{ goods: '旧货', amount: '1' }] };
  }

  override checks() {
    return [];
  }

  private openLines = () => {
    const refresh = (details: Goods[]) => this.changeFields({ details });
    this.open('MockGoodsEntry' as never, { details: this.state.fields.details, refresh } as never);
  };

  override renderFields() {
    return (
      <>
        <Text onPress={this.openLines}>明细</Text>
        <Text>{`共${this.state.fields.details.length}行`}</Text>
      </>
    );
  }
}

class MockGoodsEntry extends LineEntryScreen<Goods, Entry, { details?: Goods[]; refresh?: (lines: Goods[]) => void }> {
  override title = '新增明细';
  override formRoute = 'MockDeliveryForm' as never;
  override linesKey = 'details' as const;

  override initialRecord(): Entry {
    return { amount: '', place: '' };
  }

  /**
   * The entry that follows an added line: the amount starts empty, the place stays as typed.
   */
  override nextEntry() {
    return { ...this.initialRecord(), place: this.state.fields.place };
  }

  override checks({ amount }: Entry): Check[] {
    const taken = this.lines.reduce((sum, line) => sum + Number(line.amount), 0);
    return [
      [!amount, '请输入数量'],
      [Number(amount) > 10 - taken, '库存不足'],
    ];
  }

  /**
   * The place is not passed on, so it never reaches the form.
   */
  override lineOf({ amount }: Entry) {
    return { goods: '新货', amount };
  }

  override renderLine(line: Goods) {
    return (
      <Card buttons={this.removeButton(line)}>
        <Line label={line.goods} value={line.amount} />
      </Card>
    );
  }

  override renderFields() {
    return (
      <>
        <TextField label="数量" {...this.field('amount')} />
        <TextField label="库位" {...this.field('place')} />
      </>
    );
  }
}

jest.mock('../src/app/screens', () => {
  const actual = jest.requireActual('../src/app/screens');
  const mocks = { MockDeliveryForm: () => ({ MockDeliveryForm }), MockGoodsEntry: () => ({ MockGoodsEntry }) };
  return { ...actual, screens: { ...actual.screens, ...mocks } };
});

const add = async (amount: string) => {
  type('请输入数量', amount);
  await press('新增');
};

describe('lines entered on a screen of their own', () => {
  const lines = () => texts(/^[新旧]货：/);

  beforeEach(async () => {
    await signIn('brick');
    await open('MockDeliveryForm' as never);
    await press('明细');
  });

  test('join those of the form, which saves them', async () => {
    await press('新增');
    expect(shown('请输入数量')).toBe(true);
    type('请输入库位', 'A1');
    await add('9');
    await add('1');
    expect([shown('库存不足'), lines()]).toEqual([true, ['旧货：1', '新货：9']]);
    // Removes the first line, the old one, and so makes room for the amount that was just refused.
    await press('-删除');
    await add('1');
    expect(lines()).toEqual(['新货：9', '新货：1']);
    await press('确认');
    await press('保存');
    // Both carry _index 1, as each was added when one line stood in the list. The number is not
    // unique.
    const details = [
      { _index: 1, goods: '新货', amount: '9' },
      { _index: 1, goods: '新货', amount: '1' },
    ];
    expect(sent('POST /biz/delivery/add')).toEqual([{ deliveryId: '', details }]);
  });

  test('ask before one that was begun gets lost', async () => {
    type('请输入数量', '3');
    // Something is typed but not added, so leaving asks first. Cancelling keeps the screen and the
    // input, and the amount can still be added.
    await press('确认');
    expect([alertText(), shown('新增')]).toEqual(['确认 填写的内容还没有新增，确定不保留吗？', true]);
    await answer('取消');
    await press('新增');
    await press('确认');
    expect(shown('共2行')).toBe(true);
  });

  test('are dropped on the way back, and none takes the place of none', async () => {
    await add('9');
    await press('返回');
    expect(shown('共1行')).toBe(true);
    await press('明细');
    await press('-删除');
    // Confirming an empty list changes nothing: the form keeps its one line.
    await press('确认');
    expect(shown('共1行')).toBe(true);
  });
});
