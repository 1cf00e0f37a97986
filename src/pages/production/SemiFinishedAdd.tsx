/*
 * Records a count of formed bricks with its machine, shift and crew. The choices depend on each
 * other: the workshop decides machines, shifts and orders, and the shift decides the crew.
 * Changing one therefore clears what hangs on it, both the chosen values and the loaded options,
 * before asking again. The form keeps the crew as an array of ids, while the record holds them as
 * one comma-separated string; fieldsOf and saveBody convert between the two.
 */
import {
  CheckField,
  ChipField,
  constants,
  DateField,
  dateLabels,
  dayAfter,
  hasTenantOption,
  isEmpty,
  isSame,
  RecordField,
  tellReason,
  tellTap,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { WorkshopField } from '../organisation/workshops';
import type { OrderDTO } from '../orders/records';
import type { PortalStaffDTO, WorkingShiftDTO } from '../organisation/records';
import { OrderCountAddBase, type OrderOptions } from './OrderCountAddBase';
import type { SemiFinishedCheckDTO, WorkshopContentDTO } from './records';

/**
 * Drops the keys of the record that the form doesn't keep or types differently, and adds the
 * latter again below. The ids of order, brick type and machine may be '' here, meaning not chosen.
 */
type CheckFields = Omit<
  SemiFinishedCheckDTO,
  | 'checkId'
  | 'orderId'
  | 'orderName'
  | 'brickTypeId'
  | 'machineId'
  | 'machineName'
  | 'completeBrickAmount'
  | 'inspector'
  | 'staffIds'
  | 'staffNameList'
  | 'productionLineId'
  | 'checkState'
  | 'gmtCreated'
> & {
  orderId: number | '' | null;
  orderName: string | null;
  /**
   * Only shown: pickOrder fills it and saveBody leaves it out.
   */
  customerName: string;
  brickTypeId: number | '' | null;
  machineId: number | '' | null;
  shiftName: string | null;
  /** In the order chosen. */
  staffIds: string[];
};

interface Options extends OrderOptions {
  shifts: WorkingShiftDTO;
  crew: PortalStaffDTO;
}

/**
 * Shift and crew are cleared together, for a crew belongs to its shift. The empty array is shared
 * by all uses of this constant, so staffIds must be replaced and never changed in place.
 */
const noShift = { shiftId: '', shiftName: '', staffIds: [] as string[] };

/** Counts what a machine formed of an order. */
export class SemiFinishedAdd extends OrderCountAddBase<CheckFields, Routes['SemiFinishedAdd'], Options> {
  override title = '半成品点验';
  override idKey = 'checkId' as const;
  override path = '/biz/semi/finished/check';
  override listRoute = 'SemiFinishedList' as const;
  override listTitle = '半成品管理';

  /**
   * Used for both the required mark and the check, so the two can't disagree.
   */
  private needsWeight = hasTenantOption('requireUnitWeight');

  override orderFilters() {
    return { excludeOrderStateList: ['A', 'K'] };
  }

  /**
   * A new form waits with the shifts until showWorkshop knows the workshop. An edit asks for them
   * at once, and its crew too if the screen was opened with a shift.
   */
  override loadChoices() {
    this.loadWorkshops({ qryIncludeContent: 'machine' });
    if (!this.isNew) this.loadShifts();
    if (this.params.shiftId) this.loadCrew(this.params.shiftId);
  }

  /**
   * A plant's only workshop counts whatever productionLineId says. With workshops 3 and 5 and
   * productionLineId 5, the machines of 5 are returned; without a match the list is empty.
   */
  private machinesIn(workshops: WorkshopContentDTO[] = []) {
    const own = workshops.find(({ productionLineId }) => isSame(productionLineId, this.productionLineId));
    return (workshops.length === 1 ? workshops[0] : own)?.machineDTOList ?? [];
  }

  /**
   * Runs once the workshops are loaded and productionLineId is settled, which loadShifts relies
   * on. A new form in a plant with one workshop and three machines starts on the first of them; an
   * edit keeps its machine. The call to super loads the orders.
   */
  protected override showWorkshop(workshops: WorkshopContentDTO[]) {
    const machines = this.machinesIn(workshops);
    if (this.isNew && workshops.length === 1 && machines.length > 1) {
      this.changeFields({ machineId: machines[0].machineId });
    }
    this.loadShifts();
    super.showWorkshop(workshops);
  }

  private loadShifts() {
    const { productionLineId } = this;
    this.loadOptions('shifts', '/biz/working/shift/list', { shiftType: 'A', productionLineId });
  }

  /**
   * If the server refuses, tellReason handles it.
   */
  private loadCrew(shiftId: number | string) {
    this.loadOptions('crew', '/biz/working/shift/staff/list', { shiftId, pageSize: 50 }, { whenRefused: tellReason });
  }

  override initialRecord(): CheckFields {
    return {
      orderId: '',
      orderName: '',
      customerName: '',
      brickTypeId: '',
      machineId: '',
      carrierId: 0,
      brickAmount: '',
      productionTime: dayAfter(0),
      unitWeight: '',
      ...noShift,
      standIn: '',
      wasteNumber: '',
      samplingSize: '',
      hammerNumber: '',
      singleWeight: '',
    };
  }

  /**
   * If the screen was opened with a shift, both its id and name come from the params, never one
   * from each source. '12,7' becomes ['12', '7']. A missing or empty string gives [] by its own
   * branch, since splitting '' would yield one empty id.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    const { staffIds } = record as SemiFinishedCheckDTO;
    // The list tells the shift; the record needn't.
    const { shiftId = null, shiftName = null } = this.params.shiftId ? this.params : fields;
    return { ...fields, shiftId, shiftName, customerName: '', staffIds: staffIds ? staffIds.split(',') : [] };
  }

  /**
   * Brick type and order are set together by pickOrder, but an order may lack a brick type: it is
   * then stored as '' and refused by the first check. The unit weight is demanded only under the
   * tenant option.
   */
  override checks(check: CheckFields): Check[] {
    return [
      [!check.brickTypeId, '请选择要点验的砖型'],
      [!check.orderId, '请选择要点验的砖型.'],
      [!check.machineId, '请选择机台'],
      [isEmpty(check.brickAmount), '请输入数量'],
      [this.needsWeight && isEmpty(check.unitWeight), '请输入单重'],
    ];
  }

  /**
   * Leaves out the three names, which are only shown, and joins the crew again: ['12', '7']
   * becomes '12,7' and an empty crew ''. The inspector is the user who is logged in, also on an
   * edit.
   */
  override saveBody({ orderName, customerName, shiftName, staffIds, ...check }: CheckFields) {
    return {
      ...check,
      selectProductionTime: dateLabels(check.productionTime),
      inspector: constants.loginUser?.userName,
      staffIds: staffIds.join(','),
    };
  }

  /**
   * Calls pickWorkshop first, because machinesIn and loadShifts read the productionLineId it sets.
   * The first machine of the new workshop is taken, or '' if it has none. Shift and crew are
   * cleared along with their options, and the crew is loaded again only when a shift is picked.
   * The search word stays and is applied to the new workshop's orders.
   */
  private changeWorkshop = (productionLineId: number) => {
    this.pickWorkshop(productionLineId, { keepsKeyword: true });
    const [machine] = this.machinesIn(this.options.workshops);
    this.changeFields({ ...noShift, machineId: machine?.machineId ?? '' });
    this.dropOptions('shifts', 'crew');
    this.loadShifts();
  };

  /**
   * Also runs without an order when the workshop changes, and then clears brick type and customer
   * as well.
   */
  protected override pickOrder(order?: OrderDTO) {
    super.pickOrder(order);
    this.changeFields({ brickTypeId: order?.brickTypeId ?? '', customerName: order?.customerName ?? '' });
  }

  /**
   * The old crew is deselected and its options dropped before the new request, so nobody from the
   * former shift can stay chosen.
   */
  private changeShift = ({ shiftId, shiftName }: WorkingShiftDTO) => {
    this.changeFields({ shiftId, shiftName, staffIds: [] });
    this.dropOptions('crew');
    this.loadCrew(shiftId);
  };

  private changeStaff = (staffIds: string[], { label }: { label: string }) => {
    tellTap(label);
    this.changeFields({ staffIds });
  };

  /**
   * Staff ids are turned into strings for the options because staffIds holds strings; numbers
   * wouldn't match them. The lookup of a shift by name is limited to the current workshop.
   */
  private renderShift() {
    const crew = this.offered('crew', 'shifts');
    const ofWorkshop = { filters: { shiftType: 'A', productionLineId: this.productionLineId } };
    return (
      <>
        <RecordField
          label="班次"
          kind="WorkingShift"
          {...this.named(
            'shifts',
            '/biz/working/shift/getWorkingShiftByName',
            'shiftName',
            this.changeShift,
            ofWorkshop,
          )}
        />
        <CheckField
          label="员工"
          options={crew?.map((one) => ({ value: String(one.staffId), label: one.staffName }))}
          value={this.state.fields.staffIds}
          onChange={this.changeStaff}
        />
      </>
    );
  }

  /**
   * The machines stay undefined until the workshops are loaded, which differs from an empty list.
   * The shift part appears once loads.shifts is set, unless the answer was an empty list. The
   * workshop can be changed only on a new record.
   */
  override renderFields() {
    const { workshops, shifts } = this.options;
    const machines = workshops && this.machinesIn(workshops);
    return (
      <>
        <WorkshopField
          required={false}
          workshops={workshops}
          value={this.productionLineId}
          fixed={!this.isNew}
          onChange={this.changeWorkshop}
        />
        <ChipField
          label="机台"
          required
          options={machines?.map((machine) => ({ value: machine.machineId, label: machine.machineName }))}
          {...this.field('machineId')}
        />
        {this.renderOrder()}
        <TextField label="客户名称" fixed placeholder="请输入客户名称" value={this.state.fields.customerName} />
        <TextField label="数量(块)" required numeric placeholder="请输入砖的数量" {...this.field('brickAmount')} />
        <DateField label="生产时间" {...this.field('productionTime')} />
        <TextField label="单重（Kg）" required={this.needsWeight} numeric {...this.field('unitWeight')} />
        {this.loads.shifts && shifts?.length !== 0 && this.renderShift()}
        <TextField label="代班" {...this.field('standIn')} />
        <TextField label="废品数" {...this.field('wasteNumber')} />
        {!hasTenantOption('hideSamplingFields') && (
          <>
            <TextField label="抽检尺寸" {...this.field('samplingSize')} />
            <TextField label="锤数" {...this.field('hammerNumber')} />
            <TextField label="单重(湿重)" placeholder="请输入单重(湿重)" {...this.field('singleWeight')} />
          </>
        )}
      </>
    );
  }
}
