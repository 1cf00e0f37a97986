import type { RouteName } from '../common';
import { accountScreens } from '../pages/account/screens';
import { auditsScreens } from '../pages/audits/screens';
import { campusScreens } from '../pages/campus/screens';
import { contractsScreens } from '../pages/contracts/screens';
import { dailyScreens } from '../pages/daily/screens';
import { hospitalScreens } from '../pages/hospital/screens';
import { inspectionScreens } from '../pages/inspection/screens';
import { learningScreens } from '../pages/learning/screens';
import { masterdataScreens } from '../pages/masterdata/screens';
import { materialsScreens } from '../pages/materials/screens';
import { medicinesScreens } from '../pages/medicines/screens';
import { ordersScreens } from '../pages/orders/screens';
import { organisationScreens } from '../pages/organisation/screens';
import { outsourcingScreens } from '../pages/outsourcing/screens';
import { productionScreens } from '../pages/production/screens';
import { salesScreens } from '../pages/sales/screens';
import { stockScreens } from '../pages/stock/screens';
import { suppliesScreens } from '../pages/supplies/screens';
import { studentsScreens } from '../pages/students/screens';

/** The screen behind each route name. */
export const screens: Record<RouteName, () => object> = {
  ...accountScreens,
  ...organisationScreens,
  ...masterdataScreens,
  ...ordersScreens,
  ...contractsScreens,
  ...productionScreens,
  ...stockScreens,
  ...auditsScreens,
  ...materialsScreens,
  ...inspectionScreens,
  ...outsourcingScreens,
  ...dailyScreens,
  ...learningScreens,
  ...salesScreens,
  ...campusScreens,
  ...studentsScreens,
  ...hospitalScreens,
  ...suppliesScreens,
  ...medicinesScreens,
};

/** The stack before a login. */
export const loginRoutes: RouteName[] = ['LoginView', 'Privacy', 'UserAgreement', 'Register', 'ModifyPwd'];
