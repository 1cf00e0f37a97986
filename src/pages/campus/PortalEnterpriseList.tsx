import { Card, Line, PagedListScreen, RowButton, SearchBar } from '../../common';
import type { EnterpriseDTO } from '../organisation/records';
import { BoldText } from './BoldText';

interface Filters {
  searchEnterprise: string;
}

/** The enterprises that recruit the college's students. */
export class PortalEnterpriseList extends PagedListScreen<EnterpriseDTO, undefined, Filters> {
  override title = '企业管理';
  override noun = '企业';
  override idKey = 'enterpriseId' as const;
  override path = '/biz/enterprise';
  override formRoute = 'PortalEnterpriseAdd' as const;

  override initialFilters(): Filters {
    return { searchEnterprise: '' };
  }

  override renderFilters() {
    return <SearchBar placeholder="搜索企业名称" {...this.search('searchEnterprise')} />;
  }

  private recruitersButton({ enterpriseId, roleId }: EnterpriseDTO) {
    const icon = require('../../assets/icon/iconfont/staff.png');
    const open = () => this.open('EnterpriseRecruiterList', { enterpriseId, roleId });
    return <RowButton text="招聘专员" look="detail" icon={icon} onPress={open} />;
  }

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
