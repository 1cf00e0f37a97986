/*
 * Defines the tenant record and its table, and settles which tenant a call works on. `tenantOf`
 * reads `operateTenantId` from the body and either returns an id or refuses through `ensure`.
 */
import type { LoginUser } from '../src/common/records';
import type { Account } from './account';
import { ensure, isEmpty, same, type Body } from './call';
import type { Db, Stored, Table } from './db';
import { platform, sampleTenants } from './samples/tenants';

export interface Tenant extends Pick<
  LoginUser,
  | 'tenantId'
  | 'tenantName'
  | 'editDeleteTimeLimit'
  | 'mobileStyleHeadBackgroundColor'
  | 'mobileStyleBottomNavigateBackgroundColor'
  | 'tenantExtAttrJSON'
> {
  tenantAbbreviation: string;
  tenantLogo: string;
  tenantLoginBackground: string;
  tenantStyleTitle: string;
  orgId?: number;
}

export const tenants: Table<Tenant> = { id: 'tenantId', sample: sampleTenants };

/** The tenant whose records a call is about: the user's own, or the one that the platform's operator names. */
export function tenantOf(user: Stored<Account>, { operateTenantId }: Body, db: Db) {
  if (isEmpty(operateTenantId) || same(operateTenantId, user.tenantId)) return user.tenantId;
  // A user's own tenant was settled above, so only other ids get here. The check precedes the
  // lookup, so users outside the platform get the same refusal whether or not the tenant exists.
  ensure(user.tenantId === platform, '没有权限操作其他租户的数据');
  const tenant = db.rows(tenants).find(({ tenantId }) => same(tenantId, operateTenantId));
  ensure(tenant, '该租户不存在');
  return tenant.tenantId;
}
