/*
 * Makes up a résumé for each sample student and graduate, and links the first of them to two
 * enterprises. Values vary by remainders of the index, so the rows come out alike each time, and
 * some lack their points or personal data. `sampleLinks` takes its ids from `sampleResumes` and so
 * depends on its order.
 */
import type { CollectionStaffDTO } from '../../../src/pages/campus/records';
import type { Sample } from '../../core/db';
import { sampleGraduates, sampleStudents } from '../../organisation/samples/staff';
import { college } from '../../organisation/samples/tenants';
import type { Resume } from '../tables';

/**
 * Five honours meet three evaluations, so a pair of texts comes back only after fifteen résumés.
 */
const honours = ['校级一等奖学金\n优秀学生干部', '', '市职业技能竞赛三等奖', '', '优秀共青团员'];
const evaluations = ['学习认真，动手能力强，乐于帮助同学。', '踏实肯干，按时完成各项实训任务。', ''];
const towns = ['湖州市德清县', '嘉兴市桐乡市', '宣城市广德市', '绍兴市诸暨市'];

/** What `student` has entered, and most others. */
const completed = (i: number, staffTel: string): Partial<Resume> => ({
  staffBirthday: `${2004 + (i % 2)}年${1 + ((i * 5) % 12)}月`,
  nationality: i % 9 === 4 ? '畲族' : '汉族',
  height: String(160 + ((i * 7) % 25)),
  politicsStatus: ['共青团员', '群众', '中共预备党员'][i % 3],
  englishLevel: ['B', 'A', '4'][i % 3],
  nativePlace: towns[i % towns.length],
  address: `云溪职业技术学院${1 + (i % 6)}号宿舍楼`,
  email: `${staffTel}@example.com`,
  electronicPhotos: i % 3 ? null : 'portrait.png',
});

const extraItems = [
  { extId: 1, extTitle: '实习经历', extContent: '2025年暑期在云溪实训中心参与产线装调，负责传感器的安装和测试。' },
  { extId: 2, extTitle: '技能证书', extContent: '中级电工证\n可编程控制器应用证书' },
];

/** The points fit the college's adjustment factor of 80%. */
const pointsOf = (i: number) => {
  // At i = 4 this is 250 + 148 = 398, the ability is 100 + 180 = 280, and the total is 398 + 224 =
  // 622.
  const gradePoint = 250 + ((i * 37) % 150);
  const comprehensiveAbility = 100 + ((i * 45) % 200);
  return { gradePoint, comprehensiveAbility, comprehensivePoint: gradePoint + comprehensiveAbility * 0.8 };
};

/**
 * The index runs on from students to graduates. Spreading `false` adds nothing, so of every eight
 * résumés number 5, counted from 0, has no points and number 6 no personal data.
 */
export const sampleResumes = (): Sample<Resume>[] =>
  [
    ...sampleStudents().map((student) => ({ ...student, classId: 1 })),
    ...sampleGraduates().map((student) => ({ ...student, classId: 3 })),
  ].map(({ staffId, staffTel, classId }, i) => ({
    staffId,
    tenantId: college,
    classId,
    staffSort: 0,
    personalHonor: honours[i % honours.length],
    collegeEvaluation: evaluations[i % evaluations.length],
    ...(i % 8 !== 5 && pointsOf(i)),
    ...(i % 8 !== 6 && completed(i, staffTel)),
    crStaffExtDTOList: i % 4 ? [] : extraItems,
  }));

/** Of 云溪实训中心 and its rival with the students in turn: bookmarked, invited, answered, given up. */
const states: Pick<CollectionStaffDTO, 'collectionStaff' | 'inviteStaff' | 'staffAttitude'>[] = [
  { collectionStaff: 'Y', inviteStaff: 'Y', staffAttitude: 'Y' },
  { collectionStaff: 'Y', inviteStaff: 'Y', staffAttitude: 'I' },
  { collectionStaff: 'N', inviteStaff: 'Y', staffAttitude: 'N' },
  { collectionStaff: 'N', inviteStaff: 'Y', staffAttitude: 'Y' },
  { collectionStaff: 'N', inviteStaff: 'N', staffAttitude: 'I' },
  { collectionStaff: 'Y', inviteStaff: 'N', staffAttitude: 'I' },
];

/**
 * With twelve résumés or more, enterprise 4 takes indexes 0 to 11 and enterprise 6 takes 12 to 15.
 * As 12 is two full rounds of the six states, the first four students stand alike with both.
 */
export const sampleLinks = (): Sample<CollectionStaffDTO>[] =>
  [
    ...sampleResumes()
      .slice(0, 12)
      .map(({ staffId }) => ({ staffId, enterpriseId: 4 })),
    ...sampleResumes()
      .slice(0, 4)
      .map(({ staffId }) => ({ staffId, enterpriseId: 6 })),
  ].map((pair, i) => ({ collectionId: i + 1, tenantId: college, ...pair, ...states[i % states.length] }));
