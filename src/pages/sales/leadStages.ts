import type { ImageSourcePropType } from 'react-native';
import type { LeadOperateDTO, LeadStepRow } from './records';

interface LeadStage {
  title: string;
  /** The stage's name, and that of the next one. */
  name: string;
  next: string;
  operateType: LeadOperateDTO['operateType'];
  /** The rows: what waits for the stage. */
  path: string;
  idKey: 'leadId' | 'operateId';
  fixed: object;
  stateKey: string;
  /** The key word before anything is typed. */
  keyword: '' | null;
  /** How the row came about. */
  submitted: string;
  resultKey: 'auditResult' | 'telOperateResult' | 'visitOperateResult';
  opinionKey?: 'telOperateOpinion' | 'visitOperateOpinion';
  /** What else the row tells of what led here. */
  about: [label: string, key: keyof LeadStepRow][];
  /** The button of the result, its picture, and its dialog's title and colour. */
  button: string;
  icon: ImageSourcePropType;
  dialog: string;
  colour: string;
  claim: string;
  /** What the lead's road calls the post of a contact, where it isn't 职务. */
  jobLabel?: string;
  /** Where the stage itself is found, the one after it, and whom a new one asks for first. */
  own: string;
  later: [path: string, asked: object];
  prefill: [path: string, asked: object];
}

const operate = '/biz/lead/operate';

const ofStage = (operateType: string) => ({ currentPage: 1, pageSize: 10, operateType });

/** The stages of a lead's road by the routes of their lists. */
export const leadStages: { [route: string]: LeadStage } = {
  LeadAuditList: {
    title: '线索审核',
    name: '审核',
    next: '电邀',
    operateType: 'A',
    path: '/biz/customer/lead',
    idKey: 'leadId',
    fixed: { auditSearchLead: 'Y' },
    stateKey: 'auditFlag',
    keyword: '',
    submitted: '线索提交',
    resultKey: 'auditResult',
    about: [
      ['客户简介', 'customerSummary'],
      ['备注说明', 'remark'],
    ],
    button: '审核',
    icon: require('../../assets/icon/iconfont/audit2.png'),
    dialog: '线索审核',
    colour: '#CFE2F8',
    claim: 'auditClaim',
    own: `${operate}/list`,
    later: [`${operate}/list`, ofStage('T')],
    prefill: ['/biz/customer/lead/get', {}],
  },
  LeadTeleInvitationList: {
    title: '电邀管理',
    name: '电邀',
    next: '拜访',
    operateType: 'T',
    path: operate,
    idKey: 'operateId',
    fixed: { operateType: 'A', operateResult: 'F' },
    stateKey: 'isTel',
    keyword: null,
    submitted: '线索审核',
    resultKey: 'telOperateResult',
    opinionKey: 'telOperateOpinion',
    about: [['审核意见', 'auditOpinion']],
    button: '结果',
    icon: require('../../assets/icon/iconfont/call2.png'),
    dialog: '电邀结果',
    colour: '#FBDDB8',
    claim: 'telClaim',
    jobLabel: '职位',
    own: `${operate}/getList`,
    later: [`${operate}/getList`, ofStage('V')],
    prefill: [`${operate}/getList`, ofStage('A')],
  },
  LeadVisitList: {
    title: '拜访管理',
    name: '拜访',
    next: '有商机',
    operateType: 'V',
    path: operate,
    idKey: 'operateId',
    fixed: { operateType: 'T', operateResult: 'F' },
    stateKey: 'isVisit',
    keyword: null,
    submitted: '电邀提交',
    resultKey: 'visitOperateResult',
    opinionKey: 'visitOperateOpinion',
    about: [['电邀意见', 'operateOpinion']],
    button: '结果',
    icon: require('../../assets/icon/iconfont/handshake.png'),
    dialog: '拜访结果',
    colour: '#FBDDB8',
    claim: 'visitClaim',
    own: `${operate}/getList`,
    later: ['/biz/sale/opportunity/list', { currentPage: 1, pageSize: 10 }],
    prefill: [`${operate}/getList`, ofStage('T')],
  },
};
