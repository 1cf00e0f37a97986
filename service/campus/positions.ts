/*
 * Serves the positions that enterprises offer, with the choice of position types. `records` gets
 * the rules as hooks and supplies the general routes; the ones written out here reshape the body
 * for it or answer by themselves. Who sees a position rests on `isListed`, which `hidden` softens
 * for a student who has applied.
 */
import type { CrHiringPositionDTO } from '../../src/pages/campus/records';
import { ensure, isEmpty, type Call, type Routes } from '../core/call';
import { byNameIn, page, records } from '../core/records';
import { applicationOf, isRecruiter, isStudent, OPEN, positionFacts, positionTypes, recruitsFor } from './facts';
import { applications, positions } from './tables';

const CLOSED = '0AD';

/** All see what is open; the enterprise sees the rest too. */
const isListed = ({ positionState, enterpriseId }: CrHiringPositionDTO, call: Call) =>
  positionState === OPEN || recruitsFor(call, enterpriseId);

const ensureOwn = ({ enterpriseId }: CrHiringPositionDTO, call: Call) =>
  ensure(recruitsFor(call, enterpriseId), '只能修改本企业的岗位');

const positionKind = records('/biz/hiring/position', positions, {
  noun: '岗位',
  numbers: ['positionSalaryFrom', 'positionSalaryTo', 'hiringNumber'],
  filters: ['enterpriseId', 'positionType', 'positionState'],
  readOnly: ['enterpriseId'],
  search: ['positionName', 'enterpriseName'],
  matches: isListed,
  // An application leads to its position, closed or not.
  hidden: (position, call) => !isListed(position, call) && !(isStudent(call) && applicationOf(call, position)),
  // `applyPosition` comes from the student's own application; it is undefined before there is one
  // and null for other users.
  shown: (position, call) => ({
    ...positionFacts(call.db, position),
    applyPosition: isStudent(call) ? applicationOf(call, position)?.applyPosition : null,
  }),
  beforeSave: (position, _, call, replaced) => {
    ensure(isRecruiter(call), '只有企业的招聘专员可以发布岗位');
    // Ownership is judged by the row as it was. A new position gets the user's enterprise and the
    // open state, whatever the body says.
    if (replaced) ensureOwn(replaced, call);
    else Object.assign(position, { enterpriseId: call.user.enterpriseId, positionState: OPEN });
    ensure(!isEmpty(position.positionName), '请输入岗位名称');
    ensure(
      positionTypes.some(({ positionType }) => positionType === position.positionType),
      '请选择岗位类型',
    );
    // Only a change can fail here, since a new position has just been set to open.
    ensure([OPEN, CLOSED].includes(position.positionState), '岗位状态不正确');
  },
  beforeDelete: ensureOwn,
  // Applications go with their position, so none is left that leads to a missing one.
  afterDelete: ({ positionId }, { db }) => db.removeWhere(applications, (one) => one.positionId === positionId),
});

export const positionRoutes: Routes = {
  ...positionKind.routes,
  // The list of one enterprise: who belongs to none has no positions.
  'POST /biz/hiring/position/list': (call) =>
    isEmpty(call.body.enterpriseId) ? page([], call.body) : positionKind.list(call),
  'POST /biz/hiring/position/tenantAllPositionList': (call) =>
    positionKind.list({ ...call, body: { ...call.body, searchKeyWord: call.body.searchKeyWordHiringPosition } }),
  'POST /biz/hiring/position/positionTypeList': () => positionTypes,
  'POST /biz/hiring/position/positionTypeByName': byNameIn(positionTypes, 'positionTypeName', '该岗位类型不存在'),
};
