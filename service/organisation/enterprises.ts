/*
 * Serves the enterprise records through the common record routes, with hooks that guard the role
 * an enterprise carries and whatever else refers to it. Reading a single enterprise goes through
 * the kind's own get and then adds the hiring facts.
 */
import type { EnterpriseDTO } from '../../src/pages/organisation/records';
import { accounts } from '../account/tables';
import { hiringOf } from '../campus/facts';
import { positions, studentLinks } from '../campus/tables';
import { contracts } from '../contracts/tables';
import { ensure, ensureRight, isEmpty, same, type Routes } from '../core/call';
import { records, unique } from '../core/records';
import { isInStock } from '../stock/facts';
import { ensureForOutsiders } from './rights';
import { enterprises, roles } from './tables';

const enterpriseKind = records('/biz/enterprise', enterprises, {
  noun: '企业',
  numbers: ['enterpriseSort', 'roleId'],
  sort: 'enterpriseSort',
  byName: ['getEnterpriseByName', 'enterpriseName'],
  matches: ({ enterpriseName }, { body }) => enterpriseName.includes(String(body.searchEnterprise ?? '')),
  // The role's name is looked up on reading, so it follows a renamed role; it is undefined without
  // one.
  shown: ({ roleId }, { db }) => ({ roleName: db.find(roles, roleId)?.roleName }),
  // The role is checked only when it is set to another value, so saving the other fields with the
  // role unchanged doesn't need the right asked for here.
  beforeSave: (enterprise, others, call, replaced) => {
    // Recruiters log in with the role of their enterprise.
    if (!isEmpty(enterprise.roleId) && !same(enterprise.roleId, replaced?.roleId)) {
      ensureRight(call, 'PortalEnterpriseList');
      // This refuses the caller's own role and any role that opens the screen for managing roles.
      ensureForOutsiders(enterprise.roleId, call, '该角色不存在');
    }
    unique<EnterpriseDTO>('enterpriseName', '该企业名称已存在')(enterprise, others);
  },
  beforeDelete: ({ enterpriseId }, { db }) => {
    ensure(!db.isNamed([roles], 'enterpriseId', enterpriseId), '还有角色属于该企业，不能删除');
    // Which party is the enterprise depends on the contract: partyA for type 'E', partyB for all
    // others.
    const isParty = db
      .rows(contracts)
      .some((contract) => (contract.contractType === 'E' ? contract.partyA : contract.partyB) === enterpriseId);
    ensure(!isParty, '该企业已有合同，不能删除');
    ensure(!isInStock(db, { enterpriseId }), '该企业已有出库记录，不能删除');
    const isHiring = db.isNamed([accounts, positions], 'enterpriseId', enterpriseId);
    ensure(!isHiring, '该企业还有招聘专员或招聘岗位，不能删除');
  },
  // Student links are removed with the enterprise, whereas the records checked above block its
  // deletion.
  afterDelete: ({ enterpriseId }, { db }) => db.removeWhere(studentLinks, (link) => link.enterpriseId === enterpriseId),
});

export const enterpriseRoutes: Routes = {
  ...enterpriseKind.routes,
  'POST /biz/enterprise/get': (call) => {
    const enterprise = enterpriseKind.get(call);
    return { ...enterprise, ...hiringOf(call.db, enterprise.enterpriseId) };
  },
};
