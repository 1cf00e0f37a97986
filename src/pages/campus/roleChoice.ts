import { constants } from '../../common';

/** Asks for the roles that the user can give to others: all but their own. */
export const otherRoles = () => ({ excludeRoleIdList: [constants.loginUser?.roleId] });

export const noRoles = '没有创建角色，请添加企业对应的角色';
