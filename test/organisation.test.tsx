import { screen } from '@testing-library/react-native';
import { orgs, staff } from '../service/organisation';
import { brickPlant } from '../service/samples/tenants';
import { alertText, answer, press, requests, scrollToEnd, service, shown, signIn, texts, type } from './harness';

const saved = () => requests.filter(({ call }) => /\/(add|modify)$/.test(call));

describe('staff', () => {
  /** The record that the list shows first. */
  const newest = () => service.db.rows(staff).findLast(({ tenantId }) => tenantId === brickPlant)!;

  beforeEach(async () => {
    await signIn('brick');
    await press('员工管理');
  });

  test('come in pages', async () => {
    expect(texts(/^员工姓名：/)).toHaveLength(15);
    await scrollToEnd();
    await scrollToEnd();
    expect(texts(/^员工姓名：/)).toHaveLength(38);
  });

  test('are added once name and sex are given', async () => {
    await press('新增');
    await press('保存');
    expect(shown('请填写员工姓名')).toBe(true);
    type('请输入员工姓名', '苗小禾');
    await press('保存');
    expect(shown('请选择员工性别')).toBe(true);
    expect(saved()).toEqual([]);
    await press('女');
    await press('保存');
    expect(saved()[0].body).toEqual({ staffId: '', staffName: '苗小禾', staffSex: 'L', staffTel: '' });
    expect(shown('保存完成')).toBe(true);
    expect([texts(/^员工姓名：/)[0], texts(/^员工性别：/)[0], texts(/^联系电话：/)[0]]).toEqual([
      '员工姓名：苗小禾',
      '员工性别：女',
      '联系电话：无',
    ]);
  });

  test('are changed and keep their points', async () => {
    Object.assign(newest(), { staffName: '旧名', staffSex: 'X', pointTotalValue: 30 });
    await press('编辑');
    expect(shown('编辑员工')).toBe(true);
    expect(screen.getByPlaceholderText('请输入员工姓名').props.value).toBe('旧名');
    await press('保存');
    expect(shown('请选择员工性别')).toBe(true);
    await press('男');
    type('请输入联系电话', '007');
    await press('保存');
    expect(newest()).toMatchObject({ staffName: '旧名', staffSex: 'M', staffTel: '007', pointTotalValue: 30 });
  });

  test('are deleted after the question', async () => {
    const { staffId, staffName } = newest();
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除该员工吗？');
    await answer('取消');
    expect(shown('点击了取消')).toBe(true);
    expect(shown(`员工姓名：${staffName}`)).toBe(true);
    await answer('确定');
    expect(requests.find(({ call }) => call === 'DELETE /biz/portal/staff/delete')!.body).toEqual({ staffId });
    expect(shown('删除完成')).toBe(true);
    expect(shown(`员工姓名：${staffName}`)).toBe(false);
  });
});

test('organisations show their name for a missing short one, and refuse a name twice', async () => {
  await signIn('admin');
  await press('组织管理');
  await press('新增');
  await press('保存');
  expect(shown('请填写组织名称')).toBe(true);
  type('请输入组织名称', service.db.rows(orgs)[0].orgName);
  await press('保存');
  expect(shown('该组织名称已存在')).toBe(true);
  type('请输入组织名称', '临川陶瓷行会');
  await press('保存');
  expect(saved()[1].body).toEqual({ orgId: '', orgName: '临川陶瓷行会', orgAbbreviation: '', orgSort: 0 });
  expect(texts(/^(组织名称|组织简称|排序)：/).slice(0, 3)).toEqual([
    '组织名称：临川陶瓷行会',
    '组织简称：临川陶瓷行会',
    '排序：0',
  ]);
});
