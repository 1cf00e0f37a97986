/*
 * Edits a tenant together with the login of its administrator in one record. A new record and a
 * loaded one both take their fallback values from the same defaults object, so the form sees the
 * same shape either way. Some fields depend on others: the phone number also sets the login name,
 * and the ticked menus are kept as one comma-separated string. The organisation is picked by name,
 * but only its ID is in the save body.
 */
import { useState, type ComponentProps } from 'react';
import {
  CheckField,
  constants,
  isEmpty,
  RecordField,
  RecordFormScreen,
  tellTap,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { OrgDTO, TenantDTO } from './records';

/**
 * Widens the DTO's types for editing: the IDs may be '' until something is picked, and the two
 * time limits may hold typed text. The Omit has to come first, since a plain intersection would
 * narrow the old types instead of replacing them.
 */
type TenantFields = Omit<
  TenantDTO,
  'tenantId' | 'selected' | 'userId' | 'orgName' | 'orgId' | 'editDeleteTimeLimit' | 'passwordEffectDuration'
> & {
  userId: number | '';
  orgId: number | '';
  orgName: string;
  userCode: string;
  userPwd: string;
  editDeleteTimeLimit: number | string | null;
  passwordEffectDuration: number | string | null;
};

/**
 * These values are what menuTypes stores, joined by commas: choosing 耐材行业 and then 后勤运营 gives
 * 'M,H'.
 */
const menuTypes = [
  { value: 'M', label: '耐材行业' },
  { value: 'D', label: '数字化管理' },
  { value: 'R', label: '就业实习平台' },
  { value: 'H', label: '后勤运营' },
];

/** What stands for an empty value, in a loaded tenant too. */
const defaults = {
  mobileStyleHeadBackgroundColor: '#CB4139',
  mobileStyleBottomNavigateBackgroundColor: '#353B45',
  mobileStyleBodyBackgroundColor: '#FFFFFF',
  passwordEffectDuration: null,
  continueStorageOutFlag: null,
  menuTypes: '',
};

/** Holds a masked password from the start: what is typed takes its place, and where nothing is typed it stays. */
function PasswordField({ value, onChange, ...field }: ComponentProps<typeof TextField>) {
  // True from focus until the first change or the blur. It only hides the value behind an empty
  // box; the value itself stays untouched.
  const [isBlank, setBlank] = useState(false);
  // The flag has to fall with the first change, or the box would go on showing nothing over the
  // typed text. With 'abc' held, focus shows an empty box, typing x reports 'x', and from then on
  // 'x' is shown.
  const change = (typed: string) => {
    setBlank(false);
    onChange?.(typed);
  };
  // Leaving without typing just lifts the cover, so onChange isn't called and the old value shows
  // again. The handlers stand after the spread so that a caller's onFocus or onBlur can't replace
  // them.
  return (
    <TextField
      {...field}
      secureTextEntry
      value={isBlank ? '' : value}
      onChange={change}
      onFocus={() => setBlank(true)}
      onBlur={() => setBlank(false)}
    />
  );
}

export class TenantAdd extends RecordFormScreen<TenantFields, Routes['TenantAdd'], { orgs: OrgDTO }> {
  override noun = '租户';
  /**
   * The form knows the tenant by operateTenantId, the name under which TenantList hands over its
   * tenantId.
   */
  override idKey = 'operateTenantId' as const;
  override path = '/biz/tenant';
  override listRoute = 'TenantList' as const;

  override get operate() {
    return this.isNew ? '添加' : '编辑';
  }

  /**
   * The limit of 168 hours is seven days. It isn't part of defaults, so a loaded tenant with an
   * empty limit stays empty and the check asks for one.
   */
  override initialRecord(): TenantFields {
    return {
      tenantName: '',
      tenantAbbreviation: '',
      orgId: '',
      orgName: '',
      tenantContact: '',
      tenantTel: '',
      userId: '',
      userCode: '',
      userPwd: constants.defaultTenantAdminPwd,
      tenantLogo: '',
      tenantLoginBackground: '',
      tenantStyleTitle: '',
      ...defaults,
      editDeleteTimeLimit: 168,
      adjustFactor: '',
    };
  }

  override loadChoices() {
    this.loadOptions('orgs', '/biz/org/list');
  }

  /**
   * Replaces just those keys of defaults whose loaded value is empty. A tenant with its own head
   * colour but no body colour keeps the first and gets '#FFFFFF' for the second. For menuTypes the
   * '' matters most, since renderFields calls split on it and needs a string.
   */
  override fieldsOf(record: object) {
    const tenant = super.fieldsOf(record);
    const missing = Object.entries(defaults).filter(([key]) => isEmpty(tenant[key as keyof typeof defaults]));
    return { ...tenant, ...Object.fromEntries(missing) };
  }

  /**
   * An abbreviation of 6 characters passes and one of 7 doesn't; a missing one counts as length 0.
   * The time limit is tested with isEmpty because a plain ! would also turn down the number 0.
   */
  override checks(tenant: TenantFields): Check[] {
    return [
      [!tenant.tenantName, '请输入租户名称'],
      [(tenant.tenantAbbreviation ?? '').length > 6, '租户简称不可超过6位'],
      [!tenant.tenantContact, '请输入联系人'],
      [!tenant.tenantTel, '请输入联系电话'],
      [!tenant.userCode, '请输入用户名'],
      [!tenant.userPwd, '请输入密码'],
      [isEmpty(tenant.editDeleteTimeLimit), '请输入按钮时效'],
      [!tenant.menuTypes, '请选择平台菜单'],
    ];
  }

  override saveBody({ orgName, ...tenant }: TenantFields) {
    return tenant;
  }

  /**
   * Takes the complete new choice, not the difference, so unticking the last menu stores '' and
   * the check for menus then fails. The tapped option is needed only for its label.
   */
  private changeMenuTypes = (chosen: string[], { label }: { label: string }) => {
    tellTap(label);
    this.changeFields({ menuTypes: chosen.join(',') });
  };

  /**
   * changeTel stands after the spread to replace the field's own handler, so each change of the
   * phone number sets userCode again, even one typed before. For the menus, splitting '' gives one
   * empty string, which filter(Boolean) removes so that nothing counts as ticked.
   */
  override renderFields() {
    // The administrator logs in by phone number, until another name is typed below it.
    const changeTel = (tel: string) => this.changeFields({ tenantTel: tel, userCode: tel });
    return (
      <>
        <TextField label="租户名称" required {...this.field('tenantName')} />
        <TextField label="租户简称" {...this.field('tenantAbbreviation')} />
        <RecordField
          label="所属组织"
          kind="Org"
          noRows="请先添加组织"
          {...this.named('orgs', '/biz/org/getOrgByName', 'orgName', 'orgId')}
        />
        <TextField label="联系人" required {...this.field('tenantContact')} />
        <TextField label="联系电话" required numeric {...this.field('tenantTel')} onChange={changeTel} />
        <TextField label="用户名" required {...this.field('userCode')} />
        <PasswordField label="密码" required {...this.field('userPwd')} />
        <TextField label="租户LOGO" {...this.field('tenantLogo')} />
        <TextField label="租户登录背景颜色RGB值" {...this.field('tenantLoginBackground')} />
        <TextField label="头部背景色RGB值" {...this.field('mobileStyleHeadBackgroundColor')} />
        <TextField label="底部导航背景色RGB值" {...this.field('mobileStyleBottomNavigateBackgroundColor')} />
        <TextField label="内容背景色RGB值" {...this.field('mobileStyleBodyBackgroundColor')} />
        <TextField
          label="按钮时效(h)"
          required
          numeric
          placeholder="请输入按钮时效（单位小时）"
          {...this.field('editDeleteTimeLimit')}
        />
        <TextField label="调节系数(%)" numeric {...this.field('adjustFactor')} />
        <TextField
          label="密码有效时长（天）"
          numeric
          placeholder="不填代表不限制"
          {...this.field('passwordEffectDuration')}
        />
        <TextField
          label="是否支持继续出库（Y/N）"
          placeholder="Y - 代码支持"
          {...this.field('continueStorageOutFlag')}
        />
        <CheckField
          label="平台菜单"
          required
          options={menuTypes}
          value={this.state.fields.menuTypes.split(',').filter(Boolean)}
          onChange={this.changeMenuTypes}
        />
      </>
    );
  }
}
