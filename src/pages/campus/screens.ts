/*
 * Maps the area's route names to functions that load the screens, and adds the same names and
 * params to the Routes type that the whole app shares. Since each require sits inside a function,
 * building this table does not load the screens themselves. The paths are written out as literals
 * because the bundler has to resolve them before the app runs.
 */
import { screen, type FormParams } from '../../common/routes';

/** The area's screens by their route names, each with the params that it is opened with. */
export const campusScreens = {
  CollegProfessionalList: screen(() => require('./CollegProfessionalList')),
  CollegProfessionalAdd: screen<FormParams<'professionalId'>>(() => require('./CollegProfessionalAdd')),
  CollegClassGradesList: screen(() => require('./CollegClassGradesList')),
  CollegClassGradesAdd: screen<FormParams<'classId'>>(() => require('./CollegClassGradesAdd')),
  CollegStudentList: screen(() => require('./CollegStudentList')),
  CollegStudentAdd: screen<FormParams<'staffId'>>(() => require('./CollegStudentAdd')),
  PortalEnterpriseList: screen(() => require('./PortalEnterpriseList')),
  PortalEnterpriseAdd: screen<FormParams<'enterpriseId'>>(() => require('./PortalEnterpriseAdd')),
  EnterpriseRecruiterList: screen<{ enterpriseId: number; roleId?: number | null }>(() =>
    require('./EnterpriseRecruiterList'),
  ),
  EnterpriseRecruiterAdd: screen<FormParams<'userId' | 'enterpriseId' | 'roleId'>>(() =>
    require('./EnterpriseRecruiterAdd'),
  ),

  CollegStudentResumeQuery: screen(() => require('./CollegStudentResumeQuery')),
  EnterpriseInvitedInterView: screen(() => require('./EnterpriseInvitedInterView')),
  EnterpriseResumeCollection: screen(() => require('./EnterpriseResumeCollection')),
  EnterprisecrHiringPositionList: screen(() => require('./EnterprisecrHiringPositionList')),
  EnterprisecrHiringPositionAdd: screen<FormParams<'positionId'>>(() => require('./EnterprisecrHiringPositionAdd')),
  EnterpriseInvitedApply: screen(() => require('./EnterpriseInvitedApply')),
};

/**
 * Merges into the interface of the routes module, where ParamsOf is found without an import.
 */
declare module '../../common/routes' {
  // The body stays empty because the members are derived from campusScreens: a route added or
  // renamed above changes Routes by itself.
  interface Routes extends ParamsOf<typeof campusScreens> {}
}
