/*
 * Gives the request forms for material a shared way to choose a category and then a material.
 * Categories load with the other choices, while materials load only once a category is known,
 * either from a tap or from a saved record. Both lists live in `options` and the two chosen ids in
 * the form's fields. Subclasses spread `presetMaterial()` into their first record, draw the chips
 * with `renderMaterial()` and add `people()` to what they save.
 */
import { constants } from '../../common';
import { ApplyFormBase } from '../audits/ApplyFormBase';
import { CategoryMaterialChips } from './CategoryMaterialChips';
import type { OfMaterial } from './MaterialListBase';
import type { MaterialClassifyDTO } from './records';

export interface MaterialFields {
  /**
   * Empty until a material is chosen, which the checks of the forms turn down.
   */
  classifyId: number | '';
  /** The lit category, which isn't saved. */
  parentClassifyId: number | null;
}

export interface MaterialOptions {
  categories: MaterialClassifyDTO;
  materials: MaterialClassifyDTO;
}

/**
 * Categories and materials come from the same path; `parentClassifyId` tells them apart, being
 * null for categories.
 */
const path = '/biz/material/classify/list';

/** Asks the auditors for something about one material. */
export abstract class MaterialAddBase<
  Fields extends MaterialFields,
  Params extends OfMaterial,
  Options extends MaterialOptions = MaterialOptions,
> extends ApplyFormBase<Fields, Params, Options> {
  override loadChoices() {
    super.loadChoices();
    this.loadOptions('categories', path, { pageSize: 100, parentClassifyId: null });
  }

  /** A form that was opened for a material begins with it, though no category is lit. */
  protected presetMaterial(): MaterialFields {
    return { classifyId: this.params.classifyId ?? '', parentClassifyId: null };
  }

  override loadRecordCallBack(reply: Parameters<ApplyFormBase<Fields, Params, Options>['loadRecordCallBack']>[0]) {
    super.loadRecordCallBack(reply);
    const { parentClassifyId } = (reply.data ?? {}) as Partial<MaterialFields>;
    // A saved record brings the id of its category but not the other materials in it, so these are
    // fetched here for the second row of chips. A failed reply or a record without a category
    // loads nothing.
    if (reply.code === 200 && parentClassifyId) this.loadMaterials(parentClassifyId);
  }

  private loadMaterials(parentClassifyId: number) {
    this.loadOptions('materials', path, { pageSize: 100, parentClassifyId });
  }

  private pickCategory = (parentClassifyId: number) => {
    // The material belongs to the category left behind, so it is cleared together with the switch.
    // A form opened for material 12 loses that preset too as soon as a category is tapped.
    this.changeFields({ parentClassifyId, classifyId: '' } as Partial<Fields>);
    // Dropped before the new ones are asked for, so that materials of the earlier category can't
    // be picked in the meantime.
    this.dropOptions('materials');
    this.loadMaterials(parentClassifyId);
  };

  /** Who asks, and who answers first. */
  protected people() {
    const { userName: operator, userId: operatorId } = constants.loginUser ?? {};
    // With no login the first two are undefined, and with no reviewer the last is an empty string.
    return { operator, operatorId, currentAuditUserId: this.reviewer?.userId ?? '' };
  }

  protected renderMaterial() {
    const { categories, materials } = this.options;
    const { parentClassifyId, classifyId } = this.state.fields;
    return (
      <CategoryMaterialChips
        categories={categories}
        materials={materials}
        categoryId={parentClassifyId}
        classifyId={classifyId}
        onCategory={this.pickCategory}
        onMaterial={(id) => this.changeFields({ classifyId: id } as Partial<Fields>)}
      />
    );
  }
}
