/*
 * Turns each table of plainMovements into a record kind and merges their routes; a save is checked
 * and signed with the user's name, without an audit.
 */
import { ensure, ensureFilled, type Routes } from '../core/call';
import { ensureCounts } from '../core/numbers';
import { records } from '../core/records';
import { flatTypes } from './classifies';
import { classifies, plainMovements } from './tables';

const kinds = plainMovements.map(({ path, type, table }) =>
  records(path, table, {
    noun: '记录',
    numbers: ['classifyId', 'amount', 'actualCast'],
    shown: ({ classifyId }, { db }) => ({ classifyName: db.find(classifies, classifyId)?.classifyName }),
    beforeSave: (movement, _, { db, tenantId, user }) => {
      const found = db.find(classifies, movement.classifyId);
      // Big classes serve every tenant; sorted grades and specs must be the tenant's own.
      const isOffered = found?.classifyType === type && (type === 'B' || found.tenantId === tenantId);
      ensure(isOffered, `请勾选${flatTypes[type]}`);
      // Of the six paths, only this one requires a supplier.
      const isBought = path === '/biz/material/storage';
      ensureFilled(movement, { amount: '请输入数量', ...(isBought && { supplier: '请输入供应商' }) });
      ensureCounts(movement, { amount: '数量', actualCast: '费用' });
      // Overwrites whatever operator the client sent.
      movement.operator = user.userName;
    },
  }),
);

export const plainMovementRoutes: Routes = Object.assign({}, ...kinds.map(({ routes }) => routes));
