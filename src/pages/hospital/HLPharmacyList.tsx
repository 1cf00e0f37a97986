/*
 * Lists pharmacies by page, narrowed to a campus when the params carry one, and tells the form
 * which campus a pharmacy belongs to.
 */
import { Card, Line, PagedListScreen, type Routes } from '../../common';
import type { HlPharmacyDTO } from './records';

/** The pharmacies of one campus, or of all. */
export class HLPharmacyList extends PagedListScreen<HlPharmacyDTO, Routes['HLPharmacyList']> {
  override title = '药房设置';
  override noun = '药房';
  override idKey = 'pharmacyId' as const;
  override path = '/biz/hl/pharmacy';
  override formRoute = 'HlPharmacyAdd' as const;

  /**
   * Without a campus the filter is null.
   */
  override requestFilters() {
    return { hospitalId: this.params.hospitalId ?? null };
  }

  /**
   * For an existing pharmacy the campus comes from its row, because the list of all has none in
   * its params; for a new one it is the list's own, or null.
   */
  override formParams(pharmacy?: HlPharmacyDTO) {
    const { hospitalId = null, hospitalName = null } = this.params;
    return pharmacy
      ? { pharmacyId: pharmacy.pharmacyId, hospitalId: pharmacy.hospitalId }
      : { hospitalId, hospitalName };
  }

  override renderRow(pharmacy: HlPharmacyDTO) {
    return (
      <Card buttons={this.rowButtons(pharmacy)}>
        <Line label="药房名称" value={pharmacy.pharmacyName} />
        <Line label="所属院区" value={pharmacy.hospitalName} />
        <Line label="药房位置" value={pharmacy.pharmacyAddr} />
        <Line label="关联ID号" value={pharmacy.pharmacyCode} />
        <Line label="排序" value={pharmacy.pharmacySort} />
      </Card>
    );
  }
}
