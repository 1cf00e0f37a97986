/*
 * Builds the sample classes, series and types from two short tables, the models and the tree. Ids
 * are places in the flattened lists, counted from 1, so parents and children agree only while they
 * are derived from the same arrays. Inserting a series in the middle shifts the ids of all later
 * series and their types.
 */
import type { BrickClassDTO, BrickSeriesDTO, BrickTypeDTO } from '../../../src/pages/masterdata/records';
import type { Sample } from '../../core/db';
import { brickPlant } from '../../organisation/samples/tenants';

/** Size in mm and weight in kg of the plant's models, which each series has in part. */
const models: [name: string, size?: string, weight?: number][] = [
  ['T-3 标砖', '230×114×65', 3.8],
  ['T-19 楔形砖', '230×114×65/55', 3.5],
  ['T-38 刀口砖', '230×150×75/65', 5.6],
  ['G-1 格子砖', '150×150×120', 4.2],
  ['异形砖'],
];

/**
 * The number tells how many models a series takes from the front of the list; 0 leaves a series
 * without types.
 */
const tree: { [brickClass: string]: { [series: string]: number } } = {
  硅质耐火砖: { 高炉用硅砖: 3, 焦炉用硅砖: 4 },
  高铝耐火砖: { 一级高铝砖: 5, 二级高铝砖: 3, 低蠕变高铝砖: 2 },
  粘土耐火砖: { 致密粘土砖: 3, 普通粘土砖: 2 },
  不定形耐火材料: { 浇注料: 0 },
};

const own = { tenantId: brickPlant };
const classes = Object.entries(tree);
const series = classes.flatMap(([, names], i) =>
  Object.entries(names).map(([name, count]) => ({ brickClassId: i + 1, name, count })),
);
/**
 * The first series gets types 1 to 3 and the second 4 to 7, so type 4 is T-3 标砖 again, under
 * series 2. Type 12 is an 异形砖 without a weight, for which sampleWeight gives 4.
 */
const types = series.flatMap(({ count }, i) => models.slice(0, count).map((model) => ({ seriesId: i + 1, model })));

export const sampleClasses = (): Sample<BrickClassDTO>[] =>
  classes.map(([brickClassName], i) => ({ ...own, brickClassId: i + 1, brickClassName, brickClassSort: (i + 1) * 10 }));

export const sampleSeries = (): Sample<BrickSeriesDTO>[] =>
  series.map(({ brickClassId, name }, i) => ({
    ...own,
    seriesId: i + 1,
    brickClassId,
    seriesName: name,
    seriesSort: (i + 1) * 10,
  }));

export const sampleBrickTypes = (): Sample<BrickTypeDTO>[] =>
  types.map(({ seriesId, model: [brickTypeName, standardSize, standardWeight] }, i) => ({
    ...own,
    brickTypeId: i + 1,
    seriesId,
    brickTypeName,
    standardSize,
    standardWeight,
    brickTypeSort: (i + 1) * 10,
  }));

/** What a brick weighs in kg; the models without a weight are taken for 4. */
export const sampleWeight = (brickTypeId: number) => types[brickTypeId - 1].model[2] ?? 4;
