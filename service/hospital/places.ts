/*
 * Defines the catalogues of campuses, departments and pharmacies, and keeps the links between
 * departments and the staff who keep their stores. Departments and pharmacies name a campus, which
 * therefore can't be deleted before them. A keeper is a link whose owner is a department and whose
 * member is an account; the keeper routes translate between that form and the fields the client
 * knows.
 */
import type { HlDepartmentStoreKeeperRelDTO } from '../../src/pages/hospital/records';
import { accounts } from '../account/tables';
import { ensure, type Call, type Routes } from '../core/call';
import { saveSelection, unlink, type Link } from '../core/links';
import { countOf } from '../core/numbers';
import { isOwnIn, ownRecord, page, unique } from '../core/records';
import { catalogue } from './catalogue';
import { campusName, keptDepartment } from './facts';
import { hospitalDepartments, hospitals, pharmacies, storeKeepers } from './tables';

const hospitalKind = catalogue('/biz/hl/hospital', hospitals, {
  noun: '院区',
  numbers: ['hospitalSort'],
  sort: 'hospitalSort',
  byName: ['getHospitalByName', 'hospitalName'],
  required: { hospitalName: '请填写院区名称' },
  beforeSave: unique('hospitalName', '该院区名称已存在'),
});

const departmentKind = catalogue('/biz/hl/department', hospitalDepartments, {
  noun: '科室',
  numbers: ['hospitalId', 'departmentRatedBed', 'departmentExtraBed', 'departmentSort'],
  filters: ['hospitalId'],
  search: ['departmentName'],
  sort: 'departmentSort',
  byName: ['getDepartmentByName', 'departmentName'],
  readOnly: ['hospitalName'],
  shown: ({ hospitalId }, { db }) => ({ hospitalName: campusName(db, hospitalId) }),
  required: {
    departmentName: '请输入科室名称',
    departmentLocation: '请输入科室位置',
    departmentRatedBed: '请输入额定床位',
    departmentExtraBed: '请输入额外床位',
    logisticsFlag: '请选择是否为后勤科室',
  },
  beforeSave: (department, others, call) => {
    ownRecord(hospitals, department.hospitalId, call, '请选择院区');
    // Beds must be whole: 40 passes, 40.5 is refused.
    ensure(Number.isInteger(countOf(department.departmentRatedBed, '额定床位')), '额定床位应为整数');
    ensure(Number.isInteger(countOf(department.departmentExtraBed, '额外床位')), '额外床位应为整数');
    // Goods are sent by a department's name alone.
    unique<typeof department>('departmentName', '该科室名称已存在')(department, others);
  },
  // Keeper links aren't among the records that block a deletion, so they are removed with the
  // department. Left behind, they would make keptDepartment answer with a department that is gone.
  // Running after the deletion, this leaves the links alone when it is refused.
  afterDelete: ({ departmentId }, { db }) => unlink(db, storeKeepers, 'ownerId', departmentId),
});

const pharmacyKind = catalogue('/biz/hl/pharmacy', pharmacies, {
  noun: '药房',
  numbers: ['hospitalId', 'pharmacySort'],
  filters: ['hospitalId'],
  sort: 'pharmacySort',
  byName: ['getPharmacyByName', 'pharmacyName'],
  shown: ({ hospitalId }, { db }) => ({ hospitalName: campusName(db, hospitalId) }),
  required: { pharmacyName: '请填写药房名称', pharmacyAddr: '请填写药房位置' },
  beforeSave: (pharmacy, others, call) => {
    ownRecord(hospitals, pharmacy.hospitalId, call, '请选择所属院区');
    // Names need to differ only within a campus, so the same name may stand once on campus 1 and
    // once on campus 2. The comparison is strict, so both ids have to be numbers.
    const neighbours = others.filter(({ hospitalId }) => hospitalId === pharmacy.hospitalId);
    unique<typeof pharmacy>('pharmacyName', '该院区已有同名药房')(pharmacy, neighbours);
  },
});

const departmentOf = (call: Call) => ownRecord(hospitalDepartments, call.body.departmentId, call, '该科室不存在');

/**
 * Turns a stored link into the client's record, with the name and number taken from the account as
 * it is now. The account must exist, because taking fields from undefined throws.
 */
function keeperOf({ linkId, ownerId, memberId }: Link, { db }: Call): HlDepartmentStoreKeeperRelDTO {
  const { userName, userNbr } = db.find(accounts, memberId)!;
  return { departmentUserRelId: linkId, departmentId: ownerId, userId: memberId, userName, userNbr };
}

function listKeepers(call: Call) {
  const { departmentId } = departmentOf(call);
  // filter makes a new array, which matters because reverse works in place: on the table's own
  // rows it would turn the stored order round. The keepers added last come first.
  const kept = call.db.rows(storeKeepers).filter(({ ownerId }) => ownerId === departmentId);
  return page(kept.reverse(), call.body, (link) => keeperOf(link, call));
}

function removeKeeper(call: Call) {
  // A link that was already removed is refused with words saying that the person is no longer a
  // keeper.
  call.db.remove(storeKeepers, ownRecord(storeKeepers, call.body.departmentUserRelId, call, '该员工已不是库管员'));
  return true;
}

function saveKeepers(call: Call) {
  const keys = ['selStaffIdList', 'oldSelStaffIdList'] as const;
  // The department is checked before saveSelection gets its id. The keys name the two body fields
  // with staff ids, and the last argument limits members to the caller's own accounts.
  return saveSelection(call, storeKeepers, departmentOf(call).departmentId, keys, isOwnIn(accounts, call));
}

/** The department that the user keeps, if any. */
function findKept({ db, user }: Call) {
  const departmentId = keptDepartment(db, user.userId);
  // Without a kept department the undefined is passed on, so the answer is either an object with
  // an id or nothing.
  return departmentId && { departmentId };
}

const keeper = '/biz/hl/department/store/keeper/rel';

export const placeRoutes: Routes = {
  ...hospitalKind.routes,
  ...departmentKind.routes,
  ...pharmacyKind.routes,
  [`POST ${keeper}/list`]: listKeepers,
  [`DELETE ${keeper}/delete`]: removeKeeper,
  [`POST ${keeper}/add`]: saveKeepers,
  [`POST ${keeper}/keepRel`]: findKept,
};
