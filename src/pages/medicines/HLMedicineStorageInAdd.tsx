/*
 * Fills in a storage-in: supplier, dates, reviewer, pharmacy and the medicines delivered. The
 * medicines are entered on a second screen, which openLines starts with the current lines and a
 * callback that writes into this form's field. That screen needs the place, so supplier, campus
 * and pharmacy are asked for before it opens. On saving, checks judges the fields and saveBody
 * turns them into what is sent.
 */
import { DateField, dayAfter, getFailToastOpts, showToast, TextField, type Check, type Routes } from '../../common';
import { ApplyFormBase } from '../audits/ApplyFormBase';
import type { PortalSupplierDTO } from '../hospital/records';
import { DocumentLines } from '../supplies/DocumentLines';
import { FilingFields, newFiling, type Filing } from '../supplies/FilingFields';
import { SupplierField } from '../supplies/SupplierField';
import { HospitalPharmacySelect, noPlace, type PharmacyChoice, type PharmacyOptions } from './HospitalPharmacySelect';
import { ArrivalFacts } from './ArrivalFacts';
import type { HlMedicineStorageInDTO } from './records';

/**
 * The ids are '' until something is picked, which the checks treat as missing.
 */
type ArrivalFields = Filing &
  PharmacyChoice &
  Pick<HlMedicineStorageInDTO, 'storageInDate' | 'hlMedicineStorageInDetailDTOList'> & {
    supplierId: number | '';
    supplierName: string;
  };

interface Options extends PharmacyOptions {
  suppliers: PortalSupplierDTO;
}

/** Takes what a supplier delivered into a pharmacy. */
export class HLMedicineStorageInAdd extends ApplyFormBase<ArrivalFields, Routes['HLMedicineStorageInAdd'], Options> {
  override noun = '入库';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/medicine/storage/in';
  override listRoute = 'HLMedicineStorageInList' as const;
  override listTitle = '药品入库';

  override loadChoices() {
    // The base loads choices of its own, so dropping this call would lose them.
    super.loadChoices();
    this.loadOptions('suppliers', '/biz/portal/supplier/list', { pageSize: 100, supplierType: 'M' });
  }

  override initialRecord(): ArrivalFields {
    return {
      ...newFiling(),
      ...noPlace,
      supplierId: '',
      supplierName: '',
      storageInDate: dayAfter(0),
      hlMedicineStorageInDetailDTOList: [],
    };
  }

  /**
   * Each pair holds a condition that is true when the field is wrong, and the message for it.
   */
  override checks(arrival: ArrivalFields): Check[] {
    return [
      [!arrival.supplierId, '请选择供货单位'],
      [!arrival.hospitalId, '请选择院区'],
      [!arrival.pharmacyId, '请选择药房'],
      [!arrival.operator, '请输入经办人'],
      [!arrival.hlMedicineStorageInDetailDTOList?.length, '至少新增一条明细'],
    ];
  }

  /**
   * Names and address are there for display and are taken out of the body. The supplier's id goes
   * out twice, as supplierId and as selSupplierId, and the reviewer's id is '' when none is
   * chosen.
   */
  override saveBody({ supplierName, hospitalName, pharmacyName, pharmacyAddr, ...arrival }: ArrivalFields) {
    return { ...arrival, selSupplierId: arrival.supplierId, currentAuditUserId: this.reviewer?.userId ?? '' };
  }

  private openLines = () => {
    // Nothing opens while the form has to wait, so the lines screen does not start from fields
    // that may still change.
    if (this.mustWait()) return;
    const { supplierId, hospitalId, pharmacyId, hlMedicineStorageInDetailDTOList } = this.state.fields;
    if (!supplierId) return showToast(getFailToastOpts('请您先选择供货单位'));
    if (!hospitalId) return showToast(getFailToastOpts('请您先选择院区'));
    if (!pharmacyId) return showToast(getFailToastOpts('请您先选择药房'));
    // A new storage-in has no id yet and passes ''. The field's onChange travels as refresh, so
    // the lines come back into this form without a request.
    this.open('HLMedicineStorageInDetailAdd', {
      storageInId: this.params.storageInId ?? '',
      pharmacyId,
      hospitalId,
      hlMedicineStorageInDetailDTOList,
      refresh: this.field('hlMedicineStorageInDetailDTOList').onChange,
    });
  };

  override renderFields() {
    return (
      <>
        <SupplierField rows={this.options.suppliers} {...this.picked('supplierId', 'supplierName')} />
        <DateField label="入库日期" required {...this.field('storageInDate')} />
        <TextField label="经办人" required {...this.field('operator')} />
        <FilingFields value={this.state.fields} onChange={(change) => this.changeFields(change)} />
        {this.renderReviewer()}
        <HospitalPharmacySelect form={this} />
        <DocumentLines {...this.field('hlMedicineStorageInDetailDTOList')} addText="+ 入库明细" onAdd={this.openLines}>
          {(line) => <ArrivalFacts line={line} guiding="价格" sale="零售价格" />}
        </DocumentLines>
      </>
    );
  }
}
