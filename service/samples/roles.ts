import type { Sample } from '../db';
import { menusNamed, menusOf } from '../menus';
import type { Role } from '../roles';
import { brickPlant, college, hospital, platform } from './tenants';

export const sampleRoles = (): Sample<Role>[] => [
  { roleId: 1, tenantId: platform, roleName: '平台管理员', roleSort: 1, menuIds: menusOf('platform') },
  { roleId: 2, tenantId: brickPlant, roleName: '工厂管理员', roleSort: 1, menuIds: menusOf('refractory', 'digital') },
  { roleId: 3, tenantId: brickPlant, roleName: '车间工人', roleSort: 9, menuIds: menusNamed('个人中心') },
  { roleId: 4, tenantId: college, roleName: '学院管理员', roleSort: 1, menuIds: menusOf('college', 'digital') },
  { roleId: 5, tenantId: hospital, roleName: '后勤管理员', roleSort: 1, menuIds: menusOf('hospital', 'digital') },
];
