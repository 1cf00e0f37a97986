import type { PortalStaffDTO } from '../../../src/pages/organisation/records';
import type { Sample } from '../../core/db';
import type { Link } from '../../core/links';
import { brickPlant, college, hospital, platform } from './tenants';

/** The class of the account `student`, who comes first. */
const students = '罗子涵 苏晓彤/女 丁浩宇 宋佳怡/女 马俊杰 范思远 谢雨桐/女 邓凯文 潘梦瑶/女 杜天佑 程诗琪/女';
/** The class that graduates next. */
const graduates =
  '贺承宇 姚静萱/女 卢俊熙 汪雅彤/女 田浩博 任书瑶/女 姜博文 钟欣妍/女 谭景行 廖思琪/女 邹明哲 熊若溪/女';

const names: [tenantId: number, names: string][] = [
  [
    brickPlant,
    '周建国 陈志强 李秀兰/女 王德发 刘永胜 钱桂芳/女 赵铁柱 孙立军 唐小燕/女 吴长河 郑海波 冯大伟 彭丽华/女 蒋小龙 ' +
      '韩冬 鲁春梅/女 杨树林 朱宏亮 秦国栋 苗雨欣/女 许明辉 何庆生 欧阳静/女 吕志刚 施文斌 花玉珍/女 张卫东 孔令山 ' +
      '任晓红/女 曹金宝 严守义 袁月娥/女 华永年 金鑫 柳青/女 魏来 陶建平 史翠萍/女',
  ],
  [college, '方文瑞 白雪莹/女 顾一鸣'],
  [hospital, '石磊 叶思敏/女 崔浩然 洪佳音/女'],
  [platform, '沈知远 江晓月/女'],
  [college, `${students} ${graduates}`],
];

const people = names.flatMap(([tenantId, list]) => list.split(' ').map((person) => ({ tenantId, person })));

const firstStudent = people.findIndex(({ person }) => students.startsWith(person));

/** Those with an account of their own have one number in both places. */
const accountNumbers: { [name: string]: string } = {
  周建国: '13900000201',
  陈志强: '13900000202',
  钱桂芳: '13900000203',
  孙立军: '13900000204',
  石磊: '13900000402',
  叶思敏: '13900000403',
  崔浩然: '13900000404',
  洪佳音: '13900000405',
};

/** Students log in with these numbers. */
const telOf = (staffName: string, i: number) => {
  if (accountNumbers[staffName]) return accountNumbers[staffName];
  if (i >= firstStudent) return String(13900000302 + i - firstStudent);
  return i % 6 === 4 ? '' : `1390001${1000 + i * 37}`;
};

/** One has only the name and sex that the form asks for. */
export const sampleStaff = (): Sample<PortalStaffDTO>[] =>
  people.map(({ tenantId, person }, i) => {
    const staffName = person.replace('/女', '');
    return {
      staffId: i + 1,
      tenantId,
      staffName,
      staffSex: person.endsWith('/女') ? 'L' : 'M',
      ...(i !== 36 && { staffTel: telOf(staffName, i) }),
    };
  });

const classOf = (names: string, firstUserId: number) =>
  sampleStaff()
    .slice(firstStudent)
    .filter(({ staffName }) => names.includes(staffName))
    .map(({ staffId, staffName, staffTel }, i) => ({
      userId: firstUserId + i,
      staffId,
      staffName,
      staffTel: staffTel!,
    }));

export const sampleStudents = () => classOf(students, 10);
export const sampleGraduates = () => classOf(graduates, 31);

/** A crew for each shift that forms or fires. */
export const sampleCrews = (): Sample<Link>[] =>
  [1, 2, 3, 5, 6].flatMap((shift) =>
    [0, 1, 2, 3].map((place) => ({
      linkId: shift * 4 + place - 3,
      tenantId: brickPlant,
      ownerId: shift,
      memberId: shift * 4 + place,
    })),
  );
