/*
 * Ties route names to screens and to the params that each is opened with. The require calls stand
 * inside functions, so a screen's module is loaded when its function is called and not when this
 * table is read.
 */
import { screen } from '../../common/routes';
import type { ResumeView } from './resumeView';

/** From here a form or a detail can have its caller load anew. */
interface Refreshing {
  /**
   * Optional, so these screens can also be opened by a caller that has nothing to load again.
   */
  refresh?: () => void;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const studentsScreens = {
  WelcomePage: screen(() => require('./WelcomePage')),
  CollegPositionQuery: screen(() => require('./CollegPositionQuery')),
  EnterprisecrHiringPositionDetail: screen<Refreshing & { positionId: number }>(() =>
    require('./EnterprisecrHiringPositionDetail'),
  ),
  StudentInterViewInvited: screen(() => require('./StudentInterViewInvited')),
  EnterprisePositionDetail: screen<Refreshing & { enterpriseId: number }>(() => require('./EnterprisePositionDetail')),
  StudentMyChance: screen(() => require('./StudentMyChance')),

  StudentMyInterView: screen(() => require('./StudentMyInterView')),
  PersonalInformation: screen<Refreshing>(() => require('./PersonalInformation')),
  PersonalHonor: screen<object>(() => require('./PersonalHonor')),
  CollegeEvaluation: screen<object>(() => require('./CollegeEvaluation')),
  NewItem: screen<Refreshing>(() => require('./NewItem')),
  StudentMyInterViewPreview: screen<Partial<ResumeView> & { staffId?: number }>(() =>
    require('./StudentMyInterViewPreview'),
  ),

  Myself: screen(() => require('./Myself')),
  ChangePassword: screen(() => require('./ChangePassword')),
  Feedback: screen<{ feedbackId?: number } & Refreshing>(() => require('./Feedback')),
};

/**
 * Merges these entries into the shared Routes interface, so code elsewhere can look up the params
 * of a screen by its name, as the preview does with Routes['StudentMyInterViewPreview']. Renaming
 * a key above therefore changes that type too.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof studentsScreens> {}
}
