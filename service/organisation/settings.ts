/*
 * Serves the settings of a tenant, each a text or a picture stored under a code from the fixed
 * list `kinds`. Requests name a setting by its `paramCode`, not by its row id, so a tenant must
 * have at most one row for each code. Input passes through `given` before it is stored, and listed
 * or fetched rows pass through `shown`, which adds the readable name.
 */
import type { TenantConfigDTO } from '../../src/pages/organisation/records';
import { ensure, ensureFilled, type Call, type Routes } from '../core/call';
import { ensurePictureName } from '../core/pictures';
import { byNameIn, ownRows, page } from '../core/records';
import { tenantSettings, type TenantSetting } from './tables';

/** The settings that a tenant can have. */
const kinds = [
  { paramCode: 'CHARGE_DESCRIPTION', paramCodeName: '收费详情' },
  { paramCode: 'ADMISSION_TICKET_NOTICE', paramCodeName: '准考证须知' },
  { paramCode: 'SERVICE_HOTLINE', paramCodeName: '服务热线' },
  { paramCode: 'COMPANY_SEAL', paramCodeName: '电子印章' },
  { paramCode: 'EXAM_FEE_PAYMENT', paramCodeName: '报名费收款码' },
  { paramCode: 'BOOK_FEE_PAYMENT', paramCodeName: '教材费收款码' },
  { paramCode: 'APPLY_CHARGE_PERSON_WECHAT', paramCodeName: '报名负责人微信' },
];

/**
 * The name is looked up on each read and not stored. A code missing from `kinds` would throw here,
 * so an entry can't be taken out while rows still use it.
 */
const shown = (config: TenantSetting): TenantConfigDTO => ({
  ...config,
  paramCodeName: kinds.find(({ paramCode }) => paramCode === config.paramCode)!.paramCodeName,
});

function find(call: Call) {
  const config = ownRows(tenantSettings, call).find(({ paramCode }) => paramCode === call.body.paramCode);
  ensure(config, '该配置不存在');
  return config;
}

/**
 * Returns three fields only, so nothing else in the body reaches the record. Any `valueType` other
 * than 'image' is stored as 'text', and only a picture's value has to pass the check of its name.
 */
function given(body: Call['body']) {
  const { paramCode, paramValue, valueType } = body;
  ensure(
    kinds.some((kind) => kind.paramCode === paramCode),
    '请选择配置类型',
  );
  ensureFilled(body, { paramValue: '请输入配置的值' });
  if (valueType === 'image') ensurePictureName(paramValue);
  return { paramCode, paramValue, valueType: valueType === 'image' ? 'image' : 'text' } as Omit<
    TenantSetting,
    'configId'
  >;
}

export const settingRoutes: Routes = {
  'POST /biz/tenant/config/list': (call) => page(ownRows(tenantSettings, call).reverse(), call.body, shown),
  'POST /biz/tenant/config/get': (call) => shown(find(call)),
  'POST /biz/tenant/config/add': (call) => {
    const config = given(call.body);
    // Keeps one row for each code; `find` takes the first match and would hide a second.
    ensure(
      !ownRows(tenantSettings, call).some(({ paramCode }) => paramCode === config.paramCode),
      '该配置已存在，请直接编辑',
    );
    return call.db.add(tenantSettings, call.tenantId, config);
  },
  // An edit can pick another setting, which need not have a value yet.
  'POST /biz/tenant/config/modify': (call) => {
    // The row is found by the code in the form, not by the one the form was opened with. Switching
    // from SERVICE_HOTLINE to COMPANY_SEAL writes the seal's row and leaves the hotline's as it
    // was.
    const config = given(call.body);
    const found = ownRows(tenantSettings, call).find(({ paramCode }) => paramCode === config.paramCode);
    return found ? call.db.change(tenantSettings, found, config) : call.db.add(tenantSettings, call.tenantId, config);
  },
  'DELETE /biz/tenant/config/delete': (call) => {
    call.db.remove(tenantSettings, find(call));
    return true;
  },
  'POST /biz/tenant/config/paramCodeList': () => kinds,
  'POST /biz/tenant/config/paramCodeByName': byNameIn(kinds, 'paramCodeName', '该配置不存在'),
};
