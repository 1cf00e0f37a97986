/*
 * Collects the lines of a storage-in one at a time. Picking a medicine fills the fixed fields and
 * proposes its sale price; the user adds amount, dates and numbers from the papers. The totals are
 * worked out from the fields at each drawing and again when lineOf builds the line, so both follow
 * one calculation. The finished lines belong to the form that opened this screen, under the key
 * named by linesKey.
 */
import {
  Card,
  DateField,
  dayAfter,
  isMistyped,
  LineEntryScreen,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { HlMedicineDTO } from '../hospital/records';
import { isAmount, moneyOf } from '../supplies/amounts';
import { ArrivalFacts } from './ArrivalFacts';
import { MedicineField } from './MedicineField';
import type { HlMedicineStorageInDetailDTO } from './records';

type ArrivalEntry = Pick<
  HlMedicineStorageInDetailDTO,
  'deliveryNumber' | 'fundSource' | 'invoiceNo' | 'productionBatchNumber' | 'sterilizationBatchNumber' | 'amount'
> & {
  /**
   * The whole record is kept, not just its id, because the fixed fields, the totals and lineOf all
   * read from it.
   */
  medicine: HlMedicineDTO | null;
  invoiceDate: string;
  productDate: string;
  productExpDate: string;
  /** For one unit: the medicine's own, until another is typed. */
  salePrice: number | string | null;
};

/** Enters the medicines of a storage-in, each with where it comes from and what all of it costs. */
export class HLMedicineStorageInDetailAdd extends LineEntryScreen<
  HlMedicineStorageInDetailDTO,
  ArrivalEntry,
  Routes['HLMedicineStorageInDetailAdd'],
  { medicines: HlMedicineDTO }
> {
  override title = '新增明细';
  override formRoute = 'HLMedicineStorageInAdd' as const;
  override linesKey = 'hlMedicineStorageInDetailDTOList' as const;

  override loadChoices() {
    this.loadOptions('medicines', '/biz/hl/medicine/list', { pageSize: 100 });
  }

  override initialRecord(): ArrivalEntry {
    return {
      medicine: null,
      deliveryNumber: '',
      fundSource: '',
      invoiceNo: '',
      invoiceDate: dayAfter(0),
      productionBatchNumber: '',
      productDate: dayAfter(0),
      productExpDate: dayAfter(0),
      sterilizationBatchNumber: '',
      amount: 0,
      salePrice: 0,
    };
  }

  /**
   * Starts the next line blank except for the three dates, which carry over so that medicines of
   * one delivery need not have them set again.
   */
  override nextEntry(): ArrivalEntry {
    const { invoiceDate, productDate, productExpDate } = this.state.fields;
    return { ...this.initialRecord(), invoiceDate, productDate, productExpDate };
  }

  /**
   * A sale price of 0 is accepted. Number turns both null and '' into 0, so the comparison alone
   * stops neither; it catches negative prices, and isMistyped judges the text itself.
   */
  override checks({ medicine, amount, salePrice }: ArrivalEntry): Check[] {
    return [
      [!medicine, '请选择药品'],
      [!isAmount(amount), '请输入数量'],
      [isMistyped(salePrice) || Number(salePrice) < 0, '请输入零售价格'],
    ];
  }

  /** Without a price there is no total. */
  private totals({ medicine, amount, salePrice }: ArrivalEntry) {
    // A result of 0 or none becomes '', which lets the fixed fields show their placeholder. Before
    // a medicine is picked its guiding price is undefined, and the call still goes through.
    return {
      guidingPrice: moneyOf(amount, medicine?.guidingPrice) || '',
      salePrice: moneyOf(amount, salePrice) || '',
    };
  }

  override lineOf({ medicine, ...entry }: ArrivalEntry): HlMedicineStorageInDetailDTO {
    // Relies on checks having refused an entry without a medicine; with null this line would
    // throw.
    const { medicineId, medicineName, medicineSpec, registrationNumber, productionAddr, unitId, unitName } = medicine!;
    const named = { medicineId, medicineName, medicineSpec, registrationNumber, productionAddr };
    // The order of the spreads matters. The entry carries the price of one unit under salePrice,
    // and the totals come last to replace it with the price of the whole line: for an amount of 10
    // at 2.5 each, the line keeps the total for all ten and not 2.5. Spreading the entry last
    // would store the unit price as a total. The guidingPrice of a line is a total as well.
    return { ...named, unitId, unitName: unitName ?? null, ...entry, ...this.totals({ medicine, ...entry }) };
  }

  /**
   * Both fields change together, so a price typed for the previous medicine does not stay with the
   * new one.
   */
  private pick = (medicine: HlMedicineDTO) => this.changeFields({ medicine, salePrice: medicine.salePrice });

  /**
   * Here the two figures are labelled as totals, matching what lineOf stored in them.
   */
  override renderLine(line: HlMedicineStorageInDetailDTO) {
    return (
      <Card buttons={this.removeButton(line)}>
        <ArrivalFacts line={line} guiding="指导总价" sale="零售总价" />
      </Card>
    );
  }

  override renderFields() {
    const { medicine } = this.state.fields;
    // Shared by the fields copied from the medicine: they cannot be typed in and ask for a
    // medicine while empty.
    const ofMedicine = { fixed: true, placeholder: '请先选择药品' };
    // Derived at each drawing and not kept in the fields, so a new amount or price cannot leave an
    // old total behind.
    const { guidingPrice, salePrice } = this.totals(this.state.fields);
    return (
      <>
        <MedicineField
          rows={this.options.medicines}
          value={medicine}
          onPick={this.pick}
          onConfirm={() => this.changeFields({ amount: 0 })}
        />
        <TextField label="规格型号" required {...ofMedicine} value={medicine?.medicineSpec ?? ''} />
        <TextField label="注册证号" {...ofMedicine} value={medicine?.registrationNumber ?? ''} />
        <TextField label="送货单号" {...this.field('deliveryNumber')} />
        <TextField label="资金来源" {...this.field('fundSource')} />
        <TextField label="发票号" {...this.field('invoiceNo')} />
        <DateField label="发票日期" {...this.field('invoiceDate')} />
        <TextField label="生产地址" {...ofMedicine} value={medicine?.productionAddr ?? ''} />
        <TextField label="生产批号" {...this.field('productionBatchNumber')} />
        <DateField label="生产日期" {...this.field('productDate')} />
        <DateField label="失效日期" endYear={new Date().getFullYear() + 11} {...this.field('productExpDate')} />
        <TextField label="灭菌批号" {...this.field('sterilizationBatchNumber')} />
        <TextField label="单位" required {...ofMedicine} value={medicine?.unitName ?? ''} />
        <TextField label="数量" required numeric selectTextOnFocus {...this.field('amount')} />
        <TextField label="指导价格" required {...ofMedicine} value={medicine?.guidingPrice ?? ''} />
        <TextField label="零售价格" numeric selectTextOnFocus {...this.field('salePrice')} />
        <TextField label="指导总价：" fixed placeholder="请输入指导总价" value={guidingPrice} />
        <TextField label="零售总价：" fixed placeholder="请输入总零售总价" value={salePrice} />
      </>
    );
  }
}
