/*
 * Adds or edits a shift's gas reading through choices that hang on each other: a road gives the
 * shifts and the start value, a shift gives the crew. A new form begins with the user's road once
 * the workshops have come. An edited one begins with the params of its list row, and fieldsOf then
 * settles them against the loaded record. Picking a road or a shift empties what hangs on it
 * before asking anew. `stored` keeps the loaded record, so that returning to its road brings back
 * its own start value.
 */
import {
  ChipField,
  constants,
  DateField,
  dayAfter,
  isEmpty,
  isSame,
  RecordField,
  RecordFormScreen,
  tellReason,
  TextField,
  withoutPageKeys,
  type ApiResponse,
  type Check,
  type Routes,
} from '../../common';
import type { PortalStaffDTO, ProductionLineDTO, WorkingShiftDTO } from '../organisation/records';
import type { NaturalGasFlowDTO } from './records';

interface ReadingFields {
  addTime: string;
  productionLineId: number | '' | null;
  shiftId: number | '' | null;
  shiftName: string | null;
  staffId: number | '' | null;
  staffName: string | null;
  flowStartValue: number | string | null;
  flowEndValue: number | string | null;
}

interface Options {
  workshops: ProductionLineDTO;
  shifts: WorkingShiftDTO;
  crew: PortalStaffDTO;
}

const noStaff = { staffId: '', staffName: '' } as const;
/**
 * Takes in noStaff because a person is chosen from a shift's crew: whoever clears the shift must
 * clear the person too.
 */
const noShift = { shiftId: '', shiftName: '', ...noStaff } as const;

/** Reads the gas counter of a kiln road when its shift changes. */
export class NaturalGasFlowMgrAdd extends RecordFormScreen<ReadingFields, Routes['NaturalGasFlowMgrAdd'], Options> {
  override noun = '';
  override idKey = 'flowId' as const;
  override path = '/biz/natural/gas/flow';
  override listRoute = 'NaturalGasFlowMgrList' as const;
  override listTitle = '流量管理';

  /**
   * Undefined until fieldsOf has run; pickRoad and loadRecordCallBack test for that.
   */
  private stored?: NaturalGasFlowDTO;

  override loadChoices() {
    const { productionLineId, shiftId } = this.params;
    // An edit asks for shifts and crew by the row's params at once, without waiting for the
    // record. fieldsOf asks again only where the record names another road or shift.
    if (!this.isNew && productionLineId) this.loadShifts(productionLineId);
    if (shiftId) this.loadCrew(shiftId);
    const choose = (workshops: ProductionLineDTO[]) => {
      const first = this.firstRoad(workshops);
      // An edited reading keeps its own road, and without workshops there is nothing to preselect.
      if (!this.isNew || !first) return;
      this.changeFields({ productionLineId: first });
      this.loadShifts(first);
      this.loadLastValue(first);
    };
    this.loadOptions('workshops', '/biz/production/line/list', { pageSize: 200, qryRoad: 'Y' }, { choose });
  }

  /**
   * Gives undefined as long as there are no workshops to filter. firstRoad passes its list in,
   * which is why it may assert a result.
   */
  private roads(workshops = this.options.workshops) {
    return workshops?.filter(({ kilnRoadName }) => kilnRoadName);
  }

  /** The user's own road, else the first; a plant without roads counts by its workshops. */
  private firstRoad(workshops: ProductionLineDTO[]) {
    // With roads 3 and 5, a user of road 5 starts on 5, and a user of 7 starts on 3. Where no
    // workshop has a road, the user's own id is taken, else the first workshop's; with no
    // workshops at all the result is undefined.
    const own = constants.loginUser?.spUserExtDTO?.productionLineId;
    const roads = this.roads(workshops)!;
    if (!roads.length) return workshops.length ? own || workshops[0].productionLineId : undefined;
    return (roads.find(({ productionLineId }) => isSame(productionLineId, own)) ?? roads[0]).productionLineId;
  }

  private loadShifts(productionLineId: number) {
    this.loadOptions('shifts', '/biz/working/shift/list', { shiftType: 'C', productionLineId });
  }

  private loadCrew(shiftId: number) {
    const asked = { shiftId, ...withoutPageKeys };
    this.loadOptions('crew', '/biz/working/shift/staff/list', asked, { whenRefused: tellReason });
  }

  /** A road without readings has none, which takes the place of the former road's counter. */
  private loadLastValue(productionLineId: number) {
    // The key "flowStartValue" is the one that pickRoad hands to `forget`, so the two must stay
    // the same.
    const show = (flowStartValue: number | '') => this.changeFields({ flowStartValue });
    this.lookUp('flowStartValue', `${this.path}/lastFlowEndValue`, { productionLineId }, show, () => show(''));
  }

  override initialRecord(): ReadingFields {
    return { addTime: dayAfter(0), productionLineId: '', ...noShift, flowStartValue: '', flowEndValue: '' };
  }

  /** What the record doesn't tell, its row in the list did; it may have been corrected since the list came. */
  override fieldsOf(record: object) {
    // Kept apart from the fields, which change as the user picks; pickRoad needs the start value
    // as it was loaded.
    this.stored = record as NaturalGasFlowDTO;
    const { productionLineId = null, shiftId = null, shiftName = null } = this.params;
    const fields = super.fieldsOf(record);
    // Only null and undefined are filled from the row; an empty string in the record stays.
    fields.productionLineId ??= productionLineId;
    fields.shiftId ??= shiftId;
    // loadChoices asked for the shifts of the row's road. If the row said road 3 and the record
    // says 5, those of 5 are needed instead.
    if (fields.productionLineId && !isSame(fields.productionLineId, productionLineId)) {
      this.loadShifts(fields.productionLineId);
    }
    // The row's shift name fits only while the record has the row's shift. Otherwise the name is
    // left open, and renderFields looks it up among the loaded shifts.
    if (isSame(fields.shiftId, shiftId)) fields.shiftName ??= shiftName;
    else if (fields.shiftId) this.loadCrew(fields.shiftId);
    return fields;
  }

  /** A person whose id the record doesn't tell is found by the name, as one who is picked. */
  override loadRecordCallBack(reply: ApiResponse<object>) {
    // Has to come first: the test of `stored` below counts on fieldsOf having seen the record.
    super.loadRecordCallBack(reply);
    const { staffName } = this.params;
    if (!this.stored || this.stored.staffId || !staffName) return;
    const take = ({ staffId }: PortalStaffDTO) => this.changeFields({ staffId, staffName });
    this.lookUp('crew', '/biz/portal/staff/getPortalStaffByName', { staffName }, take);
  }

  override checks({ addTime, flowStartValue, flowEndValue }: ReadingFields): Check[] {
    return [
      [!addTime, '请选择日期'],
      [isEmpty(flowStartValue), '请填写接班数字'],
      [isEmpty(flowEndValue), '请填写交班数字'],
    ];
  }

  /**
   * The names are left out and missing ids go as empty strings. flowValue repeats the end reading
   * and is not the difference: a shift from 100 to 130 sends 130.
   */
  override saveBody({ shiftName, staffName, shiftId, staffId, ...reading }: ReadingFields) {
    return { ...reading, shiftId: shiftId ?? '', staffId: staffId ?? '', flowValue: reading.flowEndValue };
  }

  private pickRoad = (productionLineId: number) => {
    this.changeFields({ productionLineId, ...noShift });
    // The former road's shifts and crew go before the new ones are asked for, so that none of them
    // can be picked for the new road meanwhile.
    this.dropOptions('shifts', 'crew');
    this.loadShifts(productionLineId);
    // The latest counter of the record's own road is often its own.
    const { stored } = this;
    // Falls back to the row's road just as fieldsOf does, so a record that doesn't tell its road
    // is still recognised.
    if (stored && isSame(productionLineId, stored.productionLineId ?? this.params.productionLineId)) {
      // Comes before the stored value is put back, lest a lookup begun for another road replace
      // it.
      this.forget('flowStartValue');
      this.changeFields({ flowStartValue: stored.flowStartValue });
    } else {
      // Emptied at once, so the former road's counter doesn't stand under the new road while the
      // lookup runs.
      this.changeFields({ flowStartValue: '' });
      this.loadLastValue(productionLineId);
    }
  };

  /**
   * The road and the start value stay as they are; only the person and the crew depend on the
   * shift.
   */
  private changeShift = ({ shiftId, shiftName }: WorkingShiftDTO) => {
    this.changeFields({ shiftId, shiftName, ...noStaff });
    this.dropOptions('crew');
    this.loadCrew(shiftId);
  };

  override renderFields() {
    const { productionLineId, shiftId, staffId } = this.state.fields;
    const { shifts, crew } = this.options;
    const ofRoad = { filters: { shiftType: 'C', productionLineId } };
    const ofShift = { under: ['shifts' as const] };
    const byName = '/biz/working/shift/getWorkingShiftByName';
    const shift = this.named('shifts', byName, 'shiftName', this.changeShift, ofRoad);
    const person = this.named('crew', '/biz/portal/staff/getPortalStaffByName', 'staffName', 'staffId', ofShift);
    // A record can tell ids alone. Their names stand in the lists; the row that opened the form may have the former ones.
    shift.value ??= shifts?.find((one) => isSame(one.shiftId, shiftId))?.shiftName ?? null;
    person.value ??= crew?.find((one) => isSame(one.staffId, staffId))?.staffName ?? null;
    // The row's name is the last resort, and only while a staffId is set; without that test it
    // could show a name with no person chosen.
    if (staffId) person.value ??= this.params.staffName ?? null;
    // `roads` has dropped the workshops without a kilnRoadName, which is what the assertion relies
    // on.
    const options = this.roads()?.map((road) => ({ value: road.productionLineId, label: road.kilnRoadName! }));
    // Without a shift the empty `rows` is spread after `person` and so overrides its rows, and the
    // field's text asks for a shift first.
    return (
      <>
        <DateField label="日期" required {...this.field('addTime')} />
        <ChipField
          label="窑道名称"
          required
          options={options}
          value={productionLineId || null}
          onChange={this.pickRoad}
        />
        <RecordField label="班次" required kind="WorkingShift" noRows="没有班次信息" {...shift} />
        <RecordField
          label="员工"
          required
          kind="Staff"
          noRows={shift.value ? '没有员工信息' : '请选择班次'}
          {...person}
          {...(!shift.value && { rows: [] })}
        />
        <TextField label="接班数字" required {...this.field('flowStartValue')} />
        <TextField label="交班数字" required {...this.field('flowEndValue')} />
      </>
    );
  }
}
