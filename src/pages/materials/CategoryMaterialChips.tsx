/*
 * Draws two rows of chips, one for the category and one for the material in it. It keeps no state:
 * the parent passes in the lists and the chosen ids, and hears of a tap through `onCategory` or
 * `onMaterial`. It is then up to the parent to load the materials of a newly lit category and pass
 * them back in.
 */
import { ChipField, tellTap } from '../../common';
import type { MaterialClassifyDTO } from './records';

interface Props {
  /** Absent until they are loaded. */
  categories?: MaterialClassifyDTO[];
  /** Those of the lit category. */
  materials?: MaterialClassifyDTO[];
  /**
   * While this is null the row of materials is given no options.
   */
  categoryId: number | null;
  classifyId: number | '';
  onCategory: (classifyId: number) => void;
  onMaterial: (classifyId: number) => void;
}

/**
 * A list that hasn't loaded stays undefined, which keeps it apart from one that loaded empty.
 */
const optionsOf = (classifies?: MaterialClassifyDTO[]) =>
  classifies?.map(({ classifyId, classifyName }) => ({ value: classifyId, label: classifyName }));

/** The categories of raw material, and the materials of the lit one. */
export function CategoryMaterialChips(props: Props) {
  const { categories, materials, categoryId, classifyId, onCategory, onMaterial } = props;
  // Only the id comes back from a chip, so the name to report is looked up in the same list that
  // the options were made from.
  const choose = (classifies: MaterialClassifyDTO[] | undefined, take: (id: number) => void) => (id: number) => {
    tellTap(classifies?.find((one) => one.classifyId === id)?.classifyName);
    take(id);
  };
  // An empty `classifyId` is handed on as null, the same value that stands for no choice in the
  // row above.
  return (
    <>
      <ChipField
        label="原料类别"
        required
        options={optionsOf(categories)}
        value={categoryId}
        onChange={choose(categories, onCategory)}
      />
      <ChipField
        label="原料名称"
        required
        options={categoryId ? optionsOf(materials) : []}
        value={classifyId || null}
        onChange={choose(materials, onMaterial)}
      />
    </>
  );
}
