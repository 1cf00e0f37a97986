/*
 * Builds the sample goods catalogues of the hospital tenant from short lists. Ids are places in
 * those lists plus one, so a row put in the middle renumbers all that follow. Materials and
 * medicines name their unit by its word, which unitId turns into the id that sampleUnits gives it.
 * Some codes and other optional fields are left empty on purpose of showing records without them.
 */
import type {
  HlMaterialListingDTO,
  HlMedicineDTO,
  HlStorageOutTypeDTO,
  HlTransferModeDTO,
  PortalSupplierDTO,
  PortalUnitDTO,
} from '../../../src/pages/hospital/records';
import type { Sample } from '../../core/db';
import { hospital } from '../../organisation/samples/tenants';

/**
 * Spread into every record here, so the whole catalogue belongs to one tenant.
 */
const own = { tenantId: hospital };

/**
 * The codes run from LZ01 to LZ03, and the fourth mode has none. Sort numbers go up by ten, which
 * leaves room to place a record between two others.
 */
export const sampleTransferModes = (): Sample<HlTransferModeDTO>[] =>
  '人工运送 轨道小车 气动管道 科室自取'.split(' ').map((transferModeName, i) => ({
    ...own,
    transferModeId: i + 1,
    transferModeName,
    transferModeCode: i === 3 ? '' : `LZ0${i + 1}`,
    transferModeSort: (i + 1) * 10,
  }));

const units = '个 支 盒 包 瓶 袋 双 套 卷 片 台 箱 把 桶 米 千克'.split(' ');
/**
 * “盒” stands at index 2 and gives 3. A word missing from the list gives -1 + 1 = 0, an id that no
 * sample unit has, so a new word has to be added to units first.
 */
const unitId = (name: string) => units.indexOf(name) + 1;

/**
 * Every fifth unit has an empty code, here ids 5, 10 and 15; the others keep their place in the
 * count, so DW104 is followed by DW106.
 */
export const sampleUnits = (): Sample<PortalUnitDTO>[] =>
  units.map((unitName, i) => ({
    ...own,
    unitId: i + 1,
    unitName,
    unitCode: i % 5 === 4 ? '' : `DW${101 + i}`,
    unitSort: (i + 1) * 10,
  }));

/**
 * The keys are not numbers, so Object.entries keeps them in the order written, and the ids 1 to 4
 * follow it.
 */
const storageOutTypes = { 领用出库: 'use', 调拨出库: 'transfer', 借用出库: 'lend', 报废出库: 'scrap' };

export const sampleStorageOutTypes = (): Sample<HlStorageOutTypeDTO>[] =>
  Object.entries(storageOutTypes).map(([storageOutTypeName, storageOutTypeCode], i) => ({
    ...own,
    storageOutTypeId: i + 1,
    storageOutTypeName,
    storageOutTypeCode,
    storageOutTypeSort: (i + 1) * 10,
  }));

/**
 * The type has to fit the documents that name the supplier, since ensureSupplier compares the two.
 */
const suppliers: [name: string, short: string, type: 'M' | 'P'][] = [
  ['惠民医药有限公司', '惠民医药', 'M'],
  ['康源医疗器械有限公司', '康源器械', 'P'],
  ['同泽药品配送中心', '同泽药品', 'M'],
  ['洁安卫生材料厂', '洁安卫材', 'P'],
  ['草本堂中药饮片厂', '草本堂', 'M'],
  ['松湖办公用品商行', '松湖办公', 'P'],
  ['博瑞检验试剂有限公司', '博瑞试剂', 'P'],
];

export const sampleSuppliers = (): Sample<PortalSupplierDTO>[] =>
  suppliers.map(([supplierName, supplierAbbreviation, supplierType], i) => ({
    ...own,
    supplierId: i + 1,
    supplierName,
    supplierAbbreviation,
    supplierCode: i === 5 ? '' : `GYS${101 + i}`,
    supplierType,
    supplierSort: (i + 1) * 10,
  }));

/**
 * The unit in a row must be one of the words in units, spelled the same way.
 */
const materials: [name: string, model: string, unit: string, price: number][] = [
  ['医用外科口罩', '17.5×9.5cm', '盒', 18.5],
  ['一次性注射器5ml', '5ml', '支', 0.6],
  ['一次性注射器20ml', '20ml', '支', 1.2],
  ['医用检查手套', 'M', '盒', 32],
  ['输液器', '带过滤网', '套', 2.8],
  ['留置针', '24G', '支', 9.5],
  ['医用棉签', '15cm', '包', 1.5],
  ['纱布块', '8×8cm', '包', 3.2],
  ['弹性绷带', '10cm×4.5m', '卷', 6.8],
  ['手术衣', '大号', '套', 28],
  ['采血管', '紫帽 2ml', '支', 0.9],
  ['导尿包', '成人', '包', 21],
  ['免洗手消毒液', '500ml', '瓶', 16],
  ['医疗废物袋', '60×80cm', '袋', 0.7],
  ['血压计', '臂式电子', '台', 268],
  ['打印纸', 'A4', '箱', 125],
  ['病号服', '其他', '套', 65],
  ['体温枪', '红外', '把', 89],
];

/**
 * Every sixth material has no code: ids 6, 12 and 18.
 */
export const sampleMaterials = (): Sample<HlMaterialListingDTO>[] =>
  materials.map(([materialName, materialModal, unit, materialPrice], i) => ({
    ...own,
    materialId: i + 1,
    materialName,
    materialModal,
    materialPrice,
    materialCode: i % 6 === 5 ? '' : `WZ${1001 + i}`,
    unitId: unitId(unit),
  }));

/** The one without a retail price is given out within the hospital only. */
const medicines: [name: string, spec: string, unit: string, guiding: number, sale?: number][] = [
  ['阿莫西林胶囊', '0.25g×24粒', '盒', 11.2, 12.8],
  ['布洛芬缓释胶囊', '0.3g×20粒', '盒', 16.5, 18.9],
  ['0.9%氯化钠注射液', '250ml', '瓶', 2.6, 3],
  ['5%葡萄糖注射液', '500ml', '瓶', 3.1, 3.6],
  ['硝苯地平控释片', '30mg×7片', '盒', 21.8, 24.5],
  ['阿托伐他汀钙片', '20mg×7片', '盒', 28.4, 32],
  ['二甲双胍片', '0.5g×30片', '盒', 14.3, 16.4],
  ['奥美拉唑肠溶胶囊', '20mg×14粒', '盒', 12.7, 14.6],
  ['头孢呋辛酯片', '0.25g×12片', '盒', 19.6, 22.4],
  ['盐酸利多卡因注射液', '5ml:0.1g', '支', 1.8],
  ['胰岛素注射液', '3ml:300单位', '支', 42.5, 46.8],
  ['复方甘草片', '其他', '瓶', 6.4, 7.5],
  ['板蓝根颗粒', '10g×20袋', '包', 9.8, 11.5],
  ['蒙脱石散', '3g×10袋', '盒', 13.5, 15.2],
  ['氯雷他定片', '10mg×6片', '盒', 8.9, 10.5],
  ['碘伏消毒液', '100ml', '瓶', 4.2, 5],
  ['当归饮片', '其他', '千克', 96, 112],
  ['黄芪饮片', '其他', '千克', 78, 92],
];

/**
 * Registration numbers go up by seven, from 1001 to 1106 in their last four digits, and the last
 * two medicines have none. The place of production is empty for every fourth row and otherwise
 * turns through three towns: index 4 gives 4 % 3 = 1, the second. A medicine without a retail
 * price gets undefined for salePrice.
 */
export const sampleMedicines = (): Sample<HlMedicineDTO>[] =>
  medicines.map(([medicineName, medicineSpec, unit, guidingPrice, salePrice], i) => ({
    ...own,
    medicineId: i + 1,
    medicineName,
    medicineSpec,
    registrationNumber: i >= 16 ? '' : `国药准字H2024${1001 + i * 7}`,
    unitId: unitId(unit),
    guidingPrice,
    salePrice,
    productionAddr: i % 4 === 3 ? '' : ['松湖', '青岭', '云溪'][i % 3],
    medicineCode: i % 5 === 4 ? '' : `YP${1001 + i}`,
    medicingSort: (i + 1) * 10,
  }));
