import { constants, type Screen } from '../../common';
import type { HlDepartmentStoreKeeperRelDTO } from '../hospital/records';

export const keeperPath = '/biz/hl/department/store/keeper/rel/keepRel';

/** Asks whose store the user keeps; `otherwise` hears that it is none, or that nobody knows, which is told without it. */
export const askKeptDepartment = (
  screen: Pick<Screen, 'fetchData'>,
  found: (departmentId: number) => void,
  otherwise?: () => void,
) =>
  screen.fetchData<HlDepartmentStoreKeeperRelDTO>(
    keeperPath,
    { userId: constants.loginUser?.userId },
    ({ departmentId }) => found(departmentId),
    otherwise,
  );
