/*
 * Fills in a purchase for the central store and sends it off with the reviewer who is to audit it.
 * The filing part comes from newFiling and FilingFields, the reviewer from ApplyFormBase, and the
 * lines from a separate screen that writes them back through refresh. These inputs, save for the
 * reviewer, land in the form's fields, which checks and saveBody are given.
 */
import { constants, DateField, dayAfter, showToast, TextField, type Check, type Routes } from '../../common';
import { ApplyFormBase } from '../audits/ApplyFormBase';
import type { PortalSupplierDTO } from '../hospital/records';
import { DocumentLines } from './DocumentLines';
import { FilingFields, newFiling, type Filing } from './FilingFields';
import { MaterialFacts } from './MaterialFacts';
import type { HlStorageInDTO } from './records';
import { SupplierField } from './SupplierField';

type PurchaseFields = Filing &
  Pick<HlStorageInDTO, 'storageInDate' | 'hlStorageInDetailDTOList'> & {
    /**
     * Empty until a supplier is picked; both checks and openLines treat that as missing.
     */
    supplierId: number | '';
    supplierName: string;
  };

/** Takes what a supplier delivered into the central store. */
export class HLStorageInMAdd extends ApplyFormBase<
  PurchaseFields,
  Routes['HLStorageInMAdd'],
  { suppliers: PortalSupplierDTO }
> {
  override noun = '物资入库';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/storage/in';
  override listRoute = 'HLStorageInMList' as const;
  override listTitle = '物资入库';

  override loadChoices() {
    super.loadChoices();
    this.loadOptions('suppliers', '/biz/portal/supplier/list', { pageSize: 100, supplierType: 'P' });
  }

  override initialRecord(): PurchaseFields {
    return {
      ...newFiling(),
      supplierId: '',
      supplierName: '',
      storageInDate: dayAfter(0),
      hlStorageInDetailDTOList: [],
    };
  }

  /**
   * The operator is prefilled from the login but can be cleared, hence its check.
   */
  override checks({ supplierId, operator, hlStorageInDetailDTOList }: PurchaseFields): Check[] {
    return [
      [!supplierId, '请选择供货单位'],
      [!operator, '请输入经办人'],
      [!hlStorageInDetailDTOList?.length, '至少新增一条明细'],
    ];
  }

  /**
   * supplierName serves the form alone and is left out of the body. sourceId is fixed because this
   * form takes purchases; without a chosen reviewer currentAuditUserId is an empty string.
   */
  override saveBody({ supplierName, ...purchase }: PurchaseFields) {
    return {
      ...purchase,
      storageOutFlag: 'M',
      sourceId: 1,
      operatorId: constants.loginUser?.userId,
      currentAuditUserId: this.reviewer?.userId ?? '',
    };
  }

  /**
   * The supplier must be picked before lines can be entered. refresh is the field's own onChange,
   * so what the entry screen passes replaces the whole list.
   */
  private openLines = () => {
    const { supplierId, hlStorageInDetailDTOList } = this.state.fields;
    if (!supplierId) return showToast('请先选择供货单位');
    this.open('HLStorageInAddDetail', {
      storageInId: this.params.storageInId ?? '',
      storageInFlag: 'M',
      hlStorageInDetailDTOList,
      refresh: this.field('hlStorageInDetailDTOList').onChange,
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
        <DocumentLines {...this.field('hlStorageInDetailDTOList')} addText="+ 入库明细" onAdd={this.openLines}>
          {(line) => <MaterialFacts line={line} />}
        </DocumentLines>
      </>
    );
  }
}
