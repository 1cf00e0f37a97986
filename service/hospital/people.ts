/*
 * Defines the catalogues of doctors, insurance types and patients, and joins their routes.
 * References to other records are checked in beforeSave, and the names behind them are looked up
 * when a record is shown. Because doctors and patients name departments, insurance types and
 * campuses by id, catalogue refuses to delete those while they are in use.
 */
import { isEmpty, type Routes } from '../core/call';
import { ownRecord, unique } from '../core/records';
import { catalogue } from './catalogue';
import { campusName } from './facts';
import { doctors, hospitalDepartments, hospitals, insuranceTypes, patients } from './tables';

const doctorKind = catalogue('/biz/hl/doctor', doctors, {
  noun: '医生',
  numbers: ['departmentId', 'doctorSort'],
  filters: ['departmentId'],
  search: ['doctorName'],
  sort: 'doctorSort',
  // A doctor works on the department's campus.
  readOnly: ['hospitalId'],
  shown: ({ departmentId }, { db }) => {
    // A doctor without a department gets the empty object, which leaves all three fields
    // undefined. Since the campus is found through the department, moving the department moves its
    // doctors too.
    const { departmentName, hospitalId } = db.find(hospitalDepartments, departmentId) ?? {};
    return { departmentName, hospitalId, hospitalName: campusName(db, hospitalId) };
  },
  required: { doctorName: '请输入医生姓名', jobNumber: '请输入工号', contactTel: '请输入联系电话' },
  beforeSave: ({ departmentId }, _, call) => {
    // The department may be left empty, but one that is given must be the caller's own.
    if (!isEmpty(departmentId)) ownRecord(hospitalDepartments, departmentId, call, '该科室不存在');
  },
});

const insuranceTypeKind = catalogue('/biz/hl/medical/insurance/type', insuranceTypes, {
  noun: '医保类型',
  numbers: ['medicalInsuranceSort'],
  sort: 'medicalInsuranceSort',
  byName: ['getMedicalInsuranceTypeByName', 'medicalInsuranceTypeName'],
  required: { medicalInsuranceTypeName: '请填写医保类型名称' },
  beforeSave: unique('medicalInsuranceTypeName', '该医保类型已存在'),
});

const patientKind = catalogue('/biz/hl/sick/person', patients, {
  noun: '病患',
  numbers: ['medicalInsuranceTypeId', 'hospitalId'],
  shown: ({ medicalInsuranceTypeId, hospitalId }, { db }) => ({
    medicalInsuranceTypeName: db.find(insuranceTypes, medicalInsuranceTypeId)?.medicalInsuranceTypeName,
    hospitalName: campusName(db, hospitalId),
  }),
  required: { sickPersonName: '请输入病患姓名', idCard: '请输入身份证号' },
  beforeSave: ({ medicalInsuranceTypeId, hospitalId }, _, call) => {
    // The insurance type must be given, though it isn't under required; the campus below is
    // checked only when filled in.
    ownRecord(insuranceTypes, medicalInsuranceTypeId, call, '请输入医保类型');
    if (!isEmpty(hospitalId)) ownRecord(hospitals, hospitalId, call, '该院区不存在');
  },
});

export const peopleRoutes: Routes = { ...doctorKind.routes, ...insuranceTypeKind.routes, ...patientKind.routes };
