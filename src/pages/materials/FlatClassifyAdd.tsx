/*
 * A single form serves two routes, exported under one name for each. The route name is looked up
 * once through `flatClassifyOf`, and the result supplies the noun, the titles, the list to return
 * to and the default type to save. The name is the only thing the user fills in; the type is added
 * when the body is built.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { flatClassifyOf } from './flatClassifies';
import type { MaterialClassifyDTO } from './records';

type ClassifyFields = Pick<MaterialClassifyDTO, 'classifyName'>;

/** Adds or edits a class of a flat list; its route tells which. */
class FlatClassifyAdd extends RecordFormScreen<ClassifyFields, Routes['MaterialSpecAdd']> {
  /**
   * Must come before the fields below, which read it while the instance is being set up.
   */
  private kind = flatClassifyOf(this.props.route.name);
  override noun = this.kind.noun;
  override idKey = 'classifyId' as const;
  override path = '/biz/material/classify';
  override listRoute = this.kind.listRoute;
  override listTitle = this.kind.title;
  protected override hasBackText = true;

  override initialRecord(): ClassifyFields {
    return { classifyName: '' };
  }

  override checks({ classifyName }: ClassifyFields): Check[] {
    return [[!classifyName, `请输入${this.noun}名称`]];
  }

  override saveBody(fields: ClassifyFields) {
    // A type given in the params wins over that of the route; the latter steps in when the param
    // is null or absent.
    return { ...fields, classifyType: this.params.classifyType ?? this.kind.classifyType };
  }

  override renderFields() {
    return <TextField label={this.kind.title} required {...this.field('classifyName')} />;
  }
}

export { FlatClassifyAdd as MaterialSmallClassifyAdd, FlatClassifyAdd as MaterialSpecAdd };
