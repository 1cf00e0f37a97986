/*
 * Lists the campuses by page, and from each card leads to the pharmacies or departments of that
 * campus.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { HlHospitalDTO } from './records';

export class HLHospitalList extends PagedListScreen<HlHospitalDTO> {
  override title = '院区设置';
  override noun = '院区';
  override idKey = 'hospitalId' as const;
  override path = '/biz/hl/hospital';
  override formRoute = 'HLHospitalAdd' as const;

  override renderRow(hospital: HlHospitalDTO) {
    const { hospitalId, hospitalName } = hospital;
    // Returns a handler instead of opening at once; otherwise drawing a row would already
    // navigate. Both target lists filter by the hospitalId passed here.
    const openOf = (route: 'HLPharmacyList' | 'HLDepartmentList') => () =>
      this.open(route, { hospitalId, hospitalName });
    const buttons = (
      <>
        <RowButton text="药房" look="detail" onPress={openOf('HLPharmacyList')} />
        <RowButton text="科室" look="detail" onPress={openOf('HLDepartmentList')} />
        {this.rowButtons(hospital)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="院区名称" value={hospitalName} />
        <Line label="排序" value={hospital.hospitalSort} />
      </Card>
    );
  }
}
