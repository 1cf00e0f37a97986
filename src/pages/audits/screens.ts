/*
 * Ties each route name to a screen and to the type of its params. The `require` calls sit inside
 * functions, so a module is loaded when its function is called and not merely by being named here.
 * The type of this map is then merged into the shared `Routes`, which lets other code look up a
 * route's params by its name.
 */
import { screen, type FormParams } from '../../common/routes';
import type { HistoryParams } from './AuditHistoryBase';

/**
 * The id is optional, so a screen opened with these params has to cope with its absence.
 */
interface OfConfig {
  auditConfigId?: number;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const auditsScreens = {
  AuditConfigMgrList: screen(() => require('./AuditConfigMgrList')),
  AuditConfigMgrAdd: screen<FormParams<'auditConfigId'>>(() => require('./AuditConfigMgrAdd')),
  AuditPointList: screen<OfConfig & { auditTypeCode?: string }>(() => require('./AuditPointList')),
  AuditPointAdd: screen<FormParams<'nodeId' | 'auditConfigId'> & { auditTypeCode?: string }>(() =>
    require('./AuditPointAdd'),
  ),
  AuditCcConfigurationList: screen<OfConfig>(() => require('./AuditCcConfigurationList')),
  AuditCcConfigurationAdd: screen<FormParams<'auditConfigId'>>(() => require('./AuditCcConfigurationAdd')),

  PaymentObjectList: screen(() => require('./PaymentObjectList')),
  PaymentObjectAdd: screen<FormParams<'customerId'>>(() => require('./PaymentObjectAdd')),
  PaymentClassList: screen(() => require('./PaymentClassList')),
  PaymentClassAdd: screen<FormParams<'paymentClassId'>>(() => require('./PaymentClassAdd')),
  PaymentApplyList: screen(() => require('./PaymentApplyList')),
  PaymentApplyAdd: screen<FormParams<'applyAuditId'>>(() => require('./PaymentApplyAdd')),
  PaymentAuditList: screen(() => require('./PaymentAuditList')),
  PaymentAudit: screen<FormParams<'recordId' | 'applyAuditId'>>(() => require('./PaymentAudit')),
  PaymengApplyDetail: screen<HistoryParams>(() => require('./PaymengApplyDetail')),
};

/**
 * `ParamsOf` needs no import, as an augmentation sees the names of the module that it extends.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof auditsScreens> {}
}
