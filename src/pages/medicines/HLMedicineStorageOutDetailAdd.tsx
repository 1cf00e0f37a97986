/*
 * Collects the medicines for one patient and keeps each within the pharmacy's stock. Picking a
 * medicine and confirming it loads its stock, from which the amounts already entered in this
 * document are taken off. The result is shown in the form and is the limit in checks. Stock
 * belongs to one medicine, so it is dropped whenever another is picked or the next line begins,
 * and until it is loaded again no line passes.
 */
import { Card, isSame, LineEntryScreen, TextField, type Check, type Routes } from '../../common';
import type { HlMedicineDTO } from '../hospital/records';
import { isAmount, moneyOf, stockLeft } from '../supplies/amounts';
import { DispensedFacts } from './DispensedFacts';
import { MedicineField } from './MedicineField';
import type { HlMedicineInventoryDTO, HlMedicineStorageOutDetailDTO } from './records';

interface DoseEntry {
  /**
   * Kept whole, since price, unit and specification are copied from it into the line.
   */
  medicine: HlMedicineDTO | null;
  /** Null until something was typed. */
  totalAmount: string | null;
  everyTimeAmount: string;
  frequency: string;
  medicineUsage: string;
}

interface Options {
  medicines: HlMedicineDTO;
  /** What the pharmacy has of the chosen medicine. */
  stock: HlMedicineInventoryDTO;
}

/** Enters what a patient gets, each medicine against what the pharmacy still has. */
export class HLMedicineStorageOutDetailAdd extends LineEntryScreen<
  HlMedicineStorageOutDetailDTO,
  DoseEntry,
  Routes['HLMedicineStorageOutDetailAdd'],
  Options
> {
  override title = '新增明细';
  override formRoute = 'HLMedicineStorageOutAdd' as const;
  override linesKey = 'hlMedicineStorageOutDetailDTOList' as const;
  override removeText = '-  删除';

  override loadChoices() {
    this.loadOptions('medicines', '/biz/hl/medicine/list');
  }

  override initialRecord(): DoseEntry {
    return { medicine: null, totalAmount: null, everyTimeAmount: '', frequency: '', medicineUsage: '' };
  }

  override nextEntry() {
    // The next line has no medicine yet, so the stock of the last one must not remain as its
    // limit.
    this.dropOptions('stock');
    return super.nextEntry();
  }

  /**
   * The server's figures know nothing of lines still being entered, so those of the same medicine
   * are collected here. If two earlier lines took '4' and '6' of it, both are handed over as
   * taken, and lines of other medicines are left out. Gives undefined while no stock is loaded.
   */
  private stockLeft() {
    const { stock } = this.options;
    const { medicine } = this.state.fields;
    const taken = this.lines
      .filter(({ medicineId }) => isSame(medicineId, medicine?.medicineId))
      .map(({ totalAmount }) => totalAmount);
    return stock && stockLeft(stock, 'storageInAmountDisplay', 'storageOutAmountDisplay', taken);
  }

  /**
   * Unknown stock is refused like too little stock. With 10 left, an amount of 10 passes and 11
   * does not.
   */
  override checks({ medicine, totalAmount, everyTimeAmount, frequency }: DoseEntry): Check[] {
    const left = this.stockLeft();
    return [
      [!medicine, '请选择药品'],
      [!isAmount(totalAmount), '请输入总量'],
      [left === undefined || Number(totalAmount) > left, '库存数量不足，请重新输入总量'],
      [!everyTimeAmount, '请输入每次用量'],
      [!frequency, '请输入频率'],
    ];
  }

  /** Without a price it costs nothing that can be told. */
  private money({ medicine, totalAmount }: DoseEntry) {
    // The null test keeps an untyped amount away from moneyOf. A result of 0 or none ends up as
    // '', so the field falls back to its placeholder.
    return (totalAmount !== null && moneyOf(totalAmount, medicine?.salePrice)) || '';
  }

  override lineOf({ medicine, ...dose }: DoseEntry): HlMedicineStorageOutDetailDTO {
    // The default for unitName replaces undefined, as a line wants null there. The medicine must
    // be set, which checks has made sure of.
    const { medicineId, medicineName, salePrice, unitName = null, medicineSpec } = medicine!;
    const named = { medicineId, medicineName, salePrice, unitName, medicineSpec };
    // Unlike in a storage-in line, salePrice stays the price of one unit here, and the cost of the
    // whole amount goes into moneyAmount.
    return { ...named, ...dose, totalAmount: dose.totalAmount!, moneyAmount: this.money({ medicine, ...dose }) };
  }

  private pick = (medicine: HlMedicineDTO) => {
    // Picking the same medicine again keeps its stock. For another one the stock goes before the
    // field changes, so the old figure is not measured against the new medicine.
    if (medicine.medicineId !== this.state.fields.medicine?.medicineId) this.dropOptions('stock');
    this.changeFields({ medicine });
  };

  /**
   * Runs on confirming, after pick has put the medicine into the fields; with none there it would
   * throw. The place comes from the params, as this screen has no choice of pharmacy.
   */
  private loadStock = () => {
    const { pharmacyId, hospitalId } = this.params;
    const { medicineId } = this.state.fields.medicine!;
    const asked = { pageSize: 100, medicineId, pharmacyId, hospitalId };
    this.loadLimit('stock', '/biz/hl/medicine/inventory/list', asked);
  };

  override renderLine(line: HlMedicineStorageOutDetailDTO) {
    return (
      <Card buttons={this.removeButton(line)}>
        <DispensedFacts
          line={line}
          doses={[
            ['出库总量', 'totalAmount'],
            ['用药频率', 'frequency'],
            ['每次用量', 'everyTimeAmount'],
          ]}
        />
      </Card>
    );
  }

  /**
   * The stock field uses ?? and not ||, so a remainder of 0 is shown as 0 and only unknown stock
   * leaves the field blank.
   */
  override renderFields() {
    const { medicine } = this.state.fields;
    const ofMedicine = { fixed: true, placeholder: '请先选择药品' };
    return (
      <>
        <MedicineField rows={this.options.medicines} value={medicine} onPick={this.pick} onConfirm={this.loadStock} />
        <TextField label="库存数量" {...ofMedicine} value={this.stockLeft() ?? ''} />
        <TextField label="规格" {...ofMedicine} value={medicine?.medicineSpec ?? ''} />
        <TextField label="单位" {...ofMedicine} value={medicine?.unitName ?? ''} />
        <TextField label="零售价格" {...ofMedicine} value={medicine?.salePrice ?? ''} />
        <TextField label="出库总量" required numeric placeholder="请输入总量" {...this.field('totalAmount')} />
        <TextField label="用药频率" required placeholder="如：1天3次" {...this.field('frequency')} />
        <TextField label="每次用量" required {...this.field('everyTimeAmount')} />
        <TextField label="用法" {...this.field('medicineUsage')} />
        <TextField
          label="金额"
          required
          fixed
          placeholder="请选择药品并输入总量"
          value={this.money(this.state.fields)}
        />
      </>
    );
  }
}
