/*
 * Supplies sample causes of waste, positions, equipment and inspections. Each row takes its id
 * from its place in a short list, starting at 1, and sort values go up in tens. The inspections
 * refer to equipment by these ids, so the order of the equipment list matters.
 */
import type {
  EquipmentDTO,
  EquipmentRecordDTO,
  OrderPositionDTO,
  UngradedCauseDTO,
} from '../../../src/pages/masterdata/records';
import type { Sample } from '../../core/db';
import { hoursAgo } from '../../core/time';
import { brickPlant, partner } from '../../organisation/samples/tenants';

const own = { tenantId: brickPlant };

const causes: [tenantId: number, type: 'P' | 'D', title: string, description?: string][] = [
  [brickPlant, 'P', '裂纹', '表面裂纹长度超过标准'],
  [brickPlant, 'P', '缺棱掉角', '棱角缺损超过标准'],
  [brickPlant, 'P', '扭曲', '大面不平整'],
  [brickPlant, 'P', '熔洞', '烧成后出现熔洞'],
  [brickPlant, 'D', '干燥开裂', '升温过快，坯体开裂'],
  [brickPlant, 'D', '受潮变形'],
  [partner, 'P', '裂纹', '裂纹穿过棱角'],
  [partner, 'P', '欠火', '颜色发白，敲击声哑'],
  [partner, 'D', '干燥开裂'],
];

/**
 * Ids and sort values run on across both tenants: the partner's first cause has id 7 and sort
 * value 70.
 */
export const sampleCauses = (): Sample<UngradedCauseDTO>[] =>
  causes.map(([tenantId, causeType, causeTitle, causeDescribe], i) => ({
    tenantId,
    causeId: i + 1,
    causeTitle,
    causeDescribe,
    causeSort: (i + 1) * 10,
    causeType,
  }));

export const samplePositions = (): Sample<OrderPositionDTO>[] =>
  ['炉顶', '炉身', '炉底', '蓄热室', '燃烧室'].map((positionName, i) => ({
    ...own,
    positionId: i + 1,
    positionName,
    positionSort: (i + 1) * 10,
  }));

/**
 * The first three pieces are the ones inspected, so the other three show the default state.
 */
const equipment: [departmentId: number, name: string, remark?: string][] = [
  [1, '1000吨压机', '每班前检查油位'],
  [1, '强力混碾机'],
  [1, '1号窑推车机', '推车时严禁站人'],
  [2, '荷重软化炉'],
  [4, '空压机'],
  [4, '行车'],
];

export const sampleEquipment = (): Sample<EquipmentDTO>[] =>
  equipment.map(([departmentId, equipmentName, remark], i) => ({
    ...own,
    equipmentId: i + 1,
    departmentId,
    equipmentName,
    equipmentSort: (i + 1) * 10,
    remark,
  }));

/** Eighteen rounds past three pieces of equipment, two a day. */
export const sampleInspections = (): Sample<EquipmentRecordDTO>[] =>
  Array.from({ length: 54 }, (_, i) => {
    // In every eleven records the fifth gets 0AB and the tenth 0AC. Rows run from 216 hours ago to
    // 4 hours ago, oldest first, as the search for the latest state requires. The last three, for
    // equipment 1, 2 and 3, have 0AA, 0AA and 0AC.
    const equipmentState = i % 11 === 4 ? '0AB' : i % 11 === 9 ? '0AC' : '0AA';
    return {
      ...own,
      recordId: i + 1,
      equipmentId: 1 + (i % 3),
      equipmentState,
      remark: i === 50 ? null : { '0AA': '运行正常', '0AB': '更换密封圈', '0AC': '加注润滑油' }[equipmentState]!,
      gmtCreated: hoursAgo((54 - i) * 4),
    };
  });
