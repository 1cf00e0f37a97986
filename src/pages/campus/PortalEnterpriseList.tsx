/*
 * Shows the enterprises as searchable cards and leads from each to its recruiters. The form opened
 * by `formRoute` shares `path` and `idKey` with this list, so they have to change together.
 */
import { Card, Line, RowButton, SearchList } from '../../common';
import type { EnterpriseDTO } from '../organisation/records';
import { BoldText } from './BoldText';

/** The enterprises that recruit the college's students. */
export class PortalEnterpriseList extends SearchList<EnterpriseDTO> {
  override title = '企业管理';
  override noun = '企业';
  override hint = '搜索企业名称';
  override searchKey = 'searchEnterprise';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override formRoute = 'PortalEnterpriseAdd' as const;

  /**
   * The role goes along with the id because the recruiter list hands it on to the form for a new
   * recruiter. Without it that form would have no role to give.
   */
  private recruitersButton({ enterpriseId, roleId }: EnterpriseDTO) {
    const icon = require('../../assets/icon/iconfont/staff.png');
    const open = () => this.open('EnterpriseRecruiterList', { enterpriseId, roleId });
    return <RowButton text="招聘专员" look="detail" icon={icon} onPress={open} />;
  }

  /**
   * The role is shown by its name, while the button to the recruiters uses the id from the same
   * row.
   */
  override renderRow(enterprise: EnterpriseDTO) {
    const buttons = (
      <>
        {this.recruitersButton(enterprise)}
        {this.rowButtons(enterprise)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="企业名称" value={enterprise.enterpriseName} />
        <Line label="企业角色" value={enterprise.roleName} />
        <BoldText heading="企业简介" text={enterprise.enterpriseIntroduction} />
        <Line label="排序" value={enterprise.enterpriseSort} />
      </Card>
    );
  }
}
