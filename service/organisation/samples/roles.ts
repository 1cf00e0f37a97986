/*
 * Builds the sample roles and the links that grant menus to them. Each role picks its menus by
 * name from the business lines of its tenant, or takes what `menusOfAdministrator` gives for them.
 * The choice is made once, when the module loads; `sampleRoles` and `sampleGrants` then walk the
 * same list and both use position plus one as the role id, which keeps grants and roles in step.
 */
import type { MenuDTO, RoleDTO } from '../../../src/common/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { menusOf, menusOfAdministrator, recruiterTiles, type Line } from '../../menus';
import { brickPlant, college, hospital, partner, platform, smallPartner } from './tenants';

const own = ['工作台', '个人中心', '个人设置', '个人信息', '修改密码', '登出'];

/**
 * Filters the menus of the lines, so the result keeps their order and a name listed twice does no
 * harm. A name that matches no menu is dropped without an error, and one that several menus bear
 * brings in all of them; `tabs` and `tiles` exist to tell such menus apart.
 */
const among = (lines: Line[], ...names: string[]) => menusOf(lines).filter(({ menuName }) => names.includes(menuName));
const named = (...names: string[]) => among(['refractory', 'digital'], ...names);
/**
 * Adds the names in `own` itself, so hospital roles list only what goes beyond them.
 */
const inHospital = (...names: string[]) => among(['hospital', 'digital'], ...own, ...names);

/** Tabs without a workbench: sections of the workbench bear some of their names. */
const tabs = (...names: string[]) => named(...names).filter(({ menuParentId }) => menuParentId === 0);
/** Tiles without the tabs that bear their names. */
const tiles = (...names: string[]) => named(...names).filter(({ menuParentId }) => menuParentId !== 0);

/**
 * Groups of names that several roles share or that belong together. They may overlap with names a
 * role spells out, as long as all go into one call of `among`.
 */
const reports = ['数字化管理', '写日报', '我的日报'];
const harvests = ['发布成果', '我的成果'];
const points = ['积分管理', '我的积分', '积分商城'];
const leads = ['销售管理', '线索管理', '线索审核', '电邀管理', '拜访管理', '商机管理', '我的任务', '任务跟踪'];
const audits = ['付款管理', '付款审核', '审核管理', '我的待办', '我的已办'];
const materials = ['原料管理', '原料采购', '原料入库', '原料出库', '原料库存'];
const stock = ['库存管理', '库存查询', '库存清单', '清点库存', '库存明细'];

/**
 * The order is part of the data: the sample enterprises refer to the recruiters as role 15, so new
 * roles belong at the end. 排产员 joins the results of three calls, and a menu found by two of them
 * would be granted twice.
 */
const roles: { tenantId: number; roleName: string; roleSort?: number; menus: MenuDTO[] }[] = [
  { tenantId: platform, roleName: '平台管理员', menus: menusOfAdministrator(['platform', 'digital']) },
  { tenantId: brickPlant, roleName: '工厂管理员', menus: menusOfAdministrator(['refractory', 'digital']) },
  {
    tenantId: brickPlant,
    roleName: '车间工人',
    menus: tabs('个人中心', '半成品管理', '装窑管理', '温度管理', '烧结管理'),
  },
  { tenantId: college, roleName: '学院管理员', menus: menusOfAdministrator(['college', 'digital']) },
  { tenantId: hospital, roleName: '后勤管理员', menus: menusOfAdministrator(['hospital', 'digital']) },
  {
    tenantId: brickPlant,
    roleName: '销售员',
    menus: named(
      ...own,
      '客户管理',
      '收入管理',
      '合同管理',
      '合同回款',
      '收款节点',
      '合同进度',
      '合同跟踪',
      '订单管理',
      ...['付款管理', '付款申请'],
      ...['日报查询', '成果圈'],
      ...leads,
      ...reports,
      ...harvests,
      ...points,
    ),
  },
  {
    tenantId: brickPlant,
    roleName: '排产员',
    menus: [
      ...named(...own, '订单管理', '排产管理', '订单状态', '外协管理', '外协进度', '外协报表'),
      ...named('优秀成果', '消息提醒', ...reports, ...harvests, ...audits, ...points),
      ...tiles('成果圈'),
    ],
  },
  { tenantId: partner, roleName: '加工厂管理员', menus: menusOfAdministrator(['refractory']) },
  { tenantId: smallPartner, roleName: '管理员', menus: menusOfAdministrator(['refractory']) },
  // The sort number 99 marks a role as one for people from outside.
  {
    tenantId: college,
    roleName: '学生',
    roleSort: 99,
    menus: among(
      ['college', 'digital'],
      ...own,
      ...['首页', '校招', '我的'],
      ...['排课设置', '排课表', '我的文档', '文档库', '视频库', '我的成绩'],
      ...['考试管理', '考试报名', '我的报名'],
      ...reports,
      ...points,
    ),
  },
  {
    tenantId: brickPlant,
    roleName: '仓库管理员',
    menus: named(...own, '入库管理', '出库管理', '付款管理', '支付对象', '付款申请', ...materials, ...stock),
  },
  {
    tenantId: hospital,
    roleName: '库房管理员',
    menus: inHospital(
      ...['物资管理', '物资入库', '物资出库', '物资库存'],
      ...['药品管理', '药品入库', '药品出库', '药品库存'],
      ...['病患管理', '病患信息', '医保类型'],
    ),
  },
  {
    tenantId: hospital,
    roleName: '科室库管员',
    menus: inHospital(
      ...['物资管理', '物资入库', '物资出库', '科室入库', '科室出库', '科室库存'],
      ...['药品管理', '药品入库'],
    ),
  },
  { tenantId: hospital, roleName: '财务审核员', menus: inHospital('审核管理', '入库审核', '出库审核') },
  {
    tenantId: college,
    roleName: '招聘专员',
    roleSort: 99,
    menus: among(['college'], ...own, '就业实习平台', ...recruiterTiles),
  },
];

/**
 * Without a sort number of its own a role gets ten times its id. The students, role 10, thus have
 * 99 instead of 100 and still stand between role 9 with 90 and role 11 with 110.
 */
export const sampleRoles = (): Sample<RoleDTO>[] =>
  roles.map(({ tenantId, roleName, roleSort }, i) => ({
    roleId: i + 1,
    tenantId,
    roleName,
    roleSort: roleSort ?? (i + 1) * 10,
    enterpriseId: null,
    welcomePage: 'Home',
  }));

/**
 * Link ids are given after flattening, so they run on from one role to the next and stay unique.
 */
export const sampleGrants = (): Sample<Link>[] =>
  roles
    .flatMap(({ tenantId, menus }, i) => menus.map(({ menuId }) => ({ tenantId, ownerId: i + 1, memberId: menuId })))
    .map((link, i) => ({ linkId: i + 1, ...link }));
