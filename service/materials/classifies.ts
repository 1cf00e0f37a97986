/*
 * Keeps the materials, which share one table with three flat lists told apart by classifyType.
 * Records without a type form a tree of two levels, categories and their materials. The hooks
 * guard that shape, the names and the records in use.
 */
import { ensure, ensureFilled, isEmpty, same } from '../core/call';
import { ownRecord, records } from '../core/records';
import { classifies, materialMovements, plainMovements, purchases } from './tables';

/** The flat lists beside the tree of materials; no screen keeps the big classes, which all tenants share. */
export const flatTypes: Record<string, string> = { B: '原料大类', S: '原料小类', G: '材料规格' };

export const classifyKind = records('/biz/material/classify', classifies, {
  noun: '原料',
  numbers: ['parentClassifyId', 'classifySort'],
  sort: 'classifySort',
  // Without a type in the request the tree is read one level at a time; a missing parent counts as
  // 0 on both sides, which gives the categories.
  matches: ({ classifyType, parentClassifyId }, { body }) =>
    isEmpty(body.classifyType)
      ? isEmpty(classifyType) && same(parentClassifyId ?? 0, body.parentClassifyId ?? 0)
      : classifyType === body.classifyType,
  shared: ({ classifyType }) => classifyType === 'B',
  beforeSave: (classify, others, call, replaced) => {
    // What a record is stays as it was first saved.
    if (replaced)
      Object.assign(classify, { classifyType: replaced.classifyType, parentClassifyId: replaced.parentClassifyId });
    ensureFilled(classify, { classifyName: '名称不能为空' });
    const { classifyType, classifyName, parentClassifyId } = classify;
    // The type was taken from the stored record above, so a request cannot hide that it edits a B
    // record.
    ensure(classifyType !== 'B', '原料大类不能修改');
    ensure(isEmpty(classifyType) || classifyType! in flatTypes, '原料类型不正确');
    if (!isEmpty(parentClassifyId)) {
      const parent = ownRecord(classifies, parentClassifyId, call, '该原料类别不存在');
      // A parent must be a category itself, without a parent or a type, which limits the tree to
      // two levels.
      ensure(isEmpty(parent.parentClassifyId) && isEmpty(parent.classifyType), '该原料类别不存在');
    }
    // A name is taken only by a record of the same type under the same parent. An empty type and
    // null count as equal.
    const isTaken = others.some(
      (other) =>
        other.classifyName === classifyName &&
        (other.classifyType || null) === (classifyType || null) &&
        same(other.parentClassifyId ?? 0, parentClassifyId ?? 0),
    );
    ensure(!isTaken, '该名称已存在');
  },
  beforeDelete: ({ classifyId, classifyType }, { db }) => {
    ensure(classifyType !== 'B', '原料大类不能删除');
    const isParent = db.isNamed([classifies], 'parentClassifyId', classifyId);
    ensure(!isParent, '该类别下还有原料，不能删除');
    // Purchases and every kind of movement can name a material, and one such record is enough to
    // keep it.
    const naming = [purchases, materialMovements, ...plainMovements.map(({ table }) => table)];
    ensure(!db.isNamed(naming, 'classifyId', classifyId), '该原料已有记录，不能删除');
  },
});
