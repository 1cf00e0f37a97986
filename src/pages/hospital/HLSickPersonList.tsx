/*
 * Shows the patients as a paged list of cards and links it to the patient form. The title, path,
 * id key and form route are settings for PagedListScreen; this class adds what a card shows and
 * which ids go to the form.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { HlSickPersonDTO } from './records';

export class HLSickPersonList extends PagedListScreen<HlSickPersonDTO> {
  override title = '病患信息';
  override noun = '病患';
  override idKey = 'sickPersonId' as const;
  override path = '/biz/hl/sick/person';
  override formRoute = 'HLSickPersonAdd' as const;

  /**
   * With no patient this gives undefined, so the form gets no ids; with one, the campus id goes
   * along with the patient's.
   */
  override formParams(patient?: HlSickPersonDTO) {
    return patient && { sickPersonId: patient.sickPersonId, hospitalId: patient.hospitalId };
  }

  /**
   * Two codes become words: gender "M" reads 男 and "L" 女, maritalFlag "Y" 已婚 and "N" 未婚.
   */
  override renderRow(patient: HlSickPersonDTO) {
    return (
      <Card buttons={this.rowButtons(patient)}>
        <Line label="姓名" value={patient.sickPersonName} />
        <Line label="性别" value={patient.gender === 'M' ? '男' : '女'} />
        <Line label="身份证号" value={patient.idCard} empty="" />
        <Line label="联系电话" value={patient.contactTel} />
        <Line label="就诊卡号" value={patient.medicalCardNo} />
        <Line label="社保卡号" value={patient.socialSecurityCardNo} />
        <Line label="医保类型" value={patient.medicalInsuranceTypeName} />
        <Line label="出生日期" value={patient.birthDate} />
        <Line label="婚姻状况" value={patient.maritalFlag === 'Y' ? '已婚' : '未婚'} />
        <Line label="职业" value={patient.job} />
        <Line label="工作单位" value={patient.workUnits} />
      </Card>
    );
  }
}
