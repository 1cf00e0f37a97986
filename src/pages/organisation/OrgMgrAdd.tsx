/*
 * Form for an organisation, where the inherited screen loads and saves and this class gives
 * defaults, fields and one check.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface OrgFields {
  orgName: string;
  orgAbbreviation: string;
  orgSort: string | number;
}

export class OrgMgrAdd extends RecordFormScreen<OrgFields, Routes['OrgMgrAdd']> {
  override noun = '组织';
  override idKey = 'orgId' as const;
  override path = '/biz/org';
  override listRoute = 'OrgMgrList' as const;

  override initialRecord(): OrgFields {
    // The sort number begins at 0, the same as the field's placeholder.
    return { orgName: '', orgAbbreviation: '', orgSort: 0 };
  }

  override checks(org: OrgFields): Check[] {
    // The abbreviation may stay empty, because OrgMgrList then shows the full name in its place.
    return [[!org.orgName, '请填写组织名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="组织名称" required {...this.field('orgName')} />
        <TextField label="组织简称" {...this.field('orgAbbreviation')} />
        <TextField label="排序(升序)" required numeric placeholder="0" {...this.field('orgSort')} />
      </>
    );
  }
}
