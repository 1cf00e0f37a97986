/*
 * Expands compact rows of names into sample positions and pairs these with the sample students as
 * applications. Ids follow the place in the flattened list, so the order of the rows and of the
 * names in them decides which position an application gets. The variety comes from remainders of
 * the index, not from chance.
 */
import type { CollectionPositionDTO, CrHiringPositionDTO, PositionTypeDTO } from '../../../src/pages/campus/records';
import type { Sample } from '../../core/db';
import { sampleGraduates, sampleStudents } from '../../organisation/samples/staff';
import { college } from '../../organisation/samples/tenants';

type PositionType = PositionTypeDTO['positionType'];

/** The enterprises' positions by their types; an asterisk marks a closed one. */
const positions: [enterpriseId: number, positionType: PositionType, names: string][] = [
  [7, 'F', '数控车床操作工 磨床操作工 质检员'],
  [6, 'F', '店铺运营 客服专员 *仓库主管'],
  [6, 'P', '直播助理 商品摄影'],
  [6, 'I', '运营实习生'],
  [4, 'F', '设备装调工 电气技术员 机器人调试员 维修电工 售后工程师 机械制图员 *实训教师'],
  [4, 'P', '设备保养员 周末讲解员 资料录入员 *监考助理'],
  [4, 'I', '装调实习生 电气实习生 绘图实习生 质检实习生 仓储实习生 行政实习生 编程实习生'],
];

/**
 * Splits the names at their spaces and gives each its row's enterprise and type. The asterisk
 * stays on for `samplePositions` to read. 店铺运营, after three names of the first row, stands at
 * index 3.
 */
const all = () =>
  positions.flatMap(([enterpriseId, positionType, names]) =>
    names.split(' ').map((name) => ({ enterpriseId, positionType, name })),
  );

/**
 * Full-time pay starts at 5 to 7 and ends at 8 to 11, so the lower bound stays below the upper:
 * index 11 gives 7 to 11.
 */
export const samplePositions = (): Sample<CrHiringPositionDTO>[] =>
  all().map(({ enterpriseId, positionType, name }, i) => ({
    positionId: i + 1,
    tenantId: college,
    enterpriseId,
    positionName: name.replace('*', ''),
    positionType,
    positionState: name.startsWith('*') ? '0AD' : '0AA',
    positionSalaryFrom: positionType === 'F' ? 5 + (i % 3) : 2,
    positionSalaryTo: positionType === 'F' ? 8 + (i % 4) : 3,
    hiringNumber: 1 + (i % 5),
    workingPlace: i % 5 === 2 ? '' : `高新区创业路${10 + i}号`,
    positionDescribe: `负责${name.replace('*', '')}岗位的日常工作，由师傅带教。`,
    positionRequirements: i % 4 === 3 ? '' : '责任心强，能吃苦耐劳\n有相关实训经历者优先',
    positionTreatment: i % 3 === 1 ? '' : '五险一金，提供食宿',
  }));

/** Unanswered, accepted, refused and withdrawn, in turn. */
const states: Pick<CollectionPositionDTO, 'applyPosition' | 'positionAttitude'>[] = [
  { applyPosition: 'Y', positionAttitude: 'I' },
  { applyPosition: 'Y', positionAttitude: 'Y' },
  { applyPosition: 'Y', positionAttitude: 'N' },
  { applyPosition: 'N', positionAttitude: 'I' },
];

/** `student` has one in every state, one of them for a position that is closed now; the others have one each. */
export const sampleApplications = (): Sample<CollectionPositionDTO>[] => {
  // The first student's four pairs must come first, as the index also picks the state and 0 to 3
  // run through all four. The others move on by five positions each and wrap round: with 27
  // positions the seventh of them gets index 30 % 27 = 3.
  const [first, ...others] = [...sampleStudents(), ...sampleGraduates()].map(({ staffId }) => staffId);
  const offered = samplePositions();
  // Found by name, so renaming it in the table above would make this undefined and the
  // destructuring below throw.
  const closed = offered.find(({ positionName }) => positionName === '实训教师')!;
  return [
    ...[offered[3], closed, offered[10], offered[11]].map(({ positionId }) => ({ staffId: first, positionId })),
    ...others.map((staffId, i) => ({ staffId, positionId: offered[(i * 5) % offered.length].positionId })),
  ].map((pair, i) => ({ collectionId: i + 1, tenantId: college, ...pair, ...states[i % states.length] }));
};
