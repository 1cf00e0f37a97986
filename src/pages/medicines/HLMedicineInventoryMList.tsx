/*
 * Lists medicines and opens the movements of the tapped one, for a pharmacy picked beforehand in
 * the filter panel. The choice runs in two steps: picking a campus requests its pharmacies, and
 * picking one of those completes it. Both choices live on the instance and are read again when a
 * medicine is opened, so the next screen gets the medicine and the place as one set of params.
 */
import { Chips, ChoicePanel, ChooserList, getFailToastOpts, PanelHeading, showToast } from '../../common';
import type { HlHospitalDTO, HlMedicineDTO, HlPharmacyDTO } from '../hospital/records';

interface Options {
  hospitals: HlHospitalDTO;
  pharmacies: HlPharmacyDTO;
}

/** Leads to what moved in one pharmacy. */
export class HLMedicineInventoryMList extends ChooserList<HlMedicineDTO, undefined, object, Options> {
  override title = '药品库存';
  override idKey = 'medicineId' as const;
  override path = '/biz/hl/medicine';
  override label = '药品名称';
  override nameKey = 'medicineName' as const;

  /**
   * Plain fields, not React state: assigning them draws nothing, which is why pickPharmacy ends
   * with forceUpdate.
   */
  private campus?: HlHospitalDTO;
  private pharmacy?: HlPharmacyDTO;

  override loadChoices() {
    this.loadOptions('hospitals', '/biz/hl/hospital/list');
  }

  private pickCampus = (hospitalId: number) => {
    // The chips are built from this same list, so it is loaded by the time one can be tapped.
    this.campus = this.options.hospitals!.find((one) => one.hospitalId === hospitalId);
    // The old pharmacy and its list belong to the previous campus. Both go before the new request,
    // or a pharmacy of another campus could stay chosen meanwhile.
    this.pharmacy = undefined;
    this.dropOptions('pharmacies');
    this.loadOptions('pharmacies', '/biz/hl/pharmacy/list', { hospitalId });
  };

  private pickPharmacy = (pharmacyId: number) => {
    this.pharmacy = this.options.pharmacies!.find((one) => one.pharmacyId === pharmacyId);
    this.forceUpdate();
  };

  /**
   * Gives false after a toast about the first missing choice, and undefined once a pharmacy is
   * set.
   */
  private finishChoice = () => {
    if (this.pharmacy) return;
    showToast(getFailToastOpts(this.campus ? '请选择药房' : '请选择院区'));
    return false;
  };

  override openNext({ medicineId, medicineName, unitName, guidingPrice, medicineSpec }: HlMedicineDTO) {
    // Medicines can be tapped before the panel was used, and the next screen needs both ids to
    // load.
    if (!this.campus || !this.pharmacy) {
      showToast('请先选择药房');
      return false;
    }
    const { hospitalId, hospitalName } = this.campus;
    const { pharmacyId, pharmacyName } = this.pharmacy;
    const medicine = { medicineId, medicineName, unitName, guidingPrice, medicineSpec };
    const place = { hospitalId, hospitalName, pharmacyId, pharmacyName };
    this.open('HLMedicineInventoryDetailList', { ...medicine, ...place });
  }

  private renderPharmacies() {
    const { pharmacies } = this.options;
    // An empty list hides the heading too, while a list that has not arrived still draws it and
    // hands Chips undefined.
    if (!this.campus || pharmacies?.length === 0) return null;
    return (
      <>
        <PanelHeading text="药房：" />
        <Chips
          options={pharmacies?.map(({ pharmacyId, pharmacyName }) => ({ value: pharmacyId, label: pharmacyName }))}
          value={this.pharmacy?.pharmacyId ?? null}
          onChange={this.pickPharmacy}
        />
      </>
    );
  }

  override renderFilters() {
    const { hospitals } = this.options;
    const chosen = [this.campus?.hospitalName ?? '选择药房'];
    if (this.pharmacy) chosen.push(this.pharmacy.pharmacyName);
    return (
      <ChoicePanel chosen={chosen} rows={hospitals} noRows="请先添加院区" doneText="确认" onDone={this.finishChoice}>
        <PanelHeading text="院区：" />
        <Chips
          options={hospitals?.map(({ hospitalId, hospitalName }) => ({ value: hospitalId, label: hospitalName }))}
          value={this.campus?.hospitalId ?? null}
          onChange={this.pickCampus}
        />
        {this.renderPharmacies()}
      </ChoicePanel>
    );
  }
}
