/*
 * Opens a sheet of wheels and a veil, and hands the picked labels to the callback prop that
 * belongs to the kind. Each public show method turns its input into wheel data and ends in the
 * private show, which opens both layers through openSheet; the component itself renders nothing.
 * For the list kinds the constructor builds these methods from the listKinds table, from which the
 * types take their names too. The close function kept by the instance marks the picker as open
 * until hide runs.
 */
import { Component } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { deviceInfo } from '../device/deviceInfo';
import { openSheet } from './overlay';
import { WheelSheet, type WheelData } from './WheelSheet';

/** The kinds that pick one record of a list, each with the field that its wheel shows: of two the first one filled. */
const listKinds = {
  Role: 'roleName',
  Hospital: 'hospitalName',
  Pharmacy: 'pharmacyName',
  Order: 'orderName',
  Customer: 'customerName',
  Supplier: 'supplierName',
  Contract: 'contractName',
  WorkingShift: 'shiftName',
  Staff: 'staffName',
  MedicalInsuranceType: 'medicalInsuranceTypeName',
  Education: 'educationName',
  Audit: 'userName',
  Major: 'professionalName',
  Class: 'className',
  PoliticalStatus: 'politicalStatusName',
  EnglishLevel: 'englishLevelName',
  ParamCode: 'paramCodeName',
  Org: 'orgName',
  PositionType: 'positionTypeName',
  Enterprise: 'enterpriseName',
  AuditType: 'auditTypeName',
  PointClassId: 'pointClassName',
  ExamDate: 'examDate',
  ExamTime: 'examTime',
  CourseName: 'courseName',
  DepartmentName: 'departmentName',
  StorageOutTypeName: 'storageOutTypeName',
  PowerLevel: 'powerLevelId',
  Unit: 'unitName',
  OutsourcingTenant: ['outsourcingAbbreviation', 'outsourcingName'],
} as const;

export type ListKind = keyof typeof listKinds;
type Kind = ListKind | 'Address' | 'Date' | 'Month' | 'Time' | 'BrickType';

/**
 * Turns a tuple of field names into the union of its members, so a row of OutsourcingTenant may
 * fill either name; a single name passes through.
 */
type Shown<Fields> = Fields extends readonly (infer Field)[] ? Field : Fields;

/** The records on the wheel of a kind. */
export type WheelRows<Of extends ListKind> = readonly {
  [field in Shown<(typeof listKinds)[Of]> & string]?: string | null;
}[];

/** The prop through which a kind hands back the picked labels. */
export function answerOf(kind: Kind) {
  // These two kinds leave the pattern below, by which Role gives callBackRoleValue. The literal
  // return types also name the props in Answers.
  if (kind === 'Audit') return 'callBackAuditStaffValue';
  if (kind === 'CourseName') return 'callBackCourseValue';
  return `callBack${kind}Value` as const;
}

type Answers = { [Prop in ReturnType<typeof answerOf>]?: (labels: string[]) => void };

interface Props extends Answers {
  title?: string;
  cancel?: string;
  confirm?: string;
  /** Red, green, blue and opacity. */
  pickerBg?: [number, number, number, number];
  /** One more than the first year on the wheel. */
  startYear?: number;
  /** One more than the last year on the wheel. */
  endYear?: number;
}

type ShowList = {
  [K in ListKind as `show${K}`]: (selected: string[], list?: WheelRows<K> | null) => void;
};

// The constructor makes the list kinds' methods; this makes them known to the compiler.
const ListPicker = Component as new (props: Props) => Component<Props> & ShowList;

/** Lets the user pick from wheels; a screen places it, opens it by its `show` methods and gets labels back. */
export class OptionPicker extends ListPicker {
  override state = { isShow: false, selectedValue: [] as string[] };
  private close?: () => void;

  constructor(props: Props) {
    super(props);
    for (const [kind, shown] of Object.entries(listKinds)) {
      // A lone field name becomes an array of one, so both forms in the table go through the same
      // lookup.
      const fields = [shown].flat();
      const show = (selected: string[], list?: { [field: string]: string | null }[] | null) => {
        // A record with no filled field gives an empty label instead of dropping out, so places on
        // the wheel match places in the list. A missing list stays undefined and becomes empty
        // data in show.
        const labels = list?.map((row) => fields.map((field) => row[field]).find(Boolean) ?? '');
        this.show(kind as ListKind, selected, labels);
      };
      Object.assign(this, { [`show${kind}`]: show });
    }
  }

  showAddress(selected: string[]) {
    // Loaded late, since the table is large.
    const { regions } = require('./regions') as typeof import('./regions');
    const provinces = regions.map(({ name: province, city }) => ({
      [province]: city.map(({ name, area }) => ({ [name]: area })),
    }));
    this.show('Address', selected, provinces);
  }

  showDate(selected: string[]) {
    this.show('Date', selected, this._createDateDataNoChinese());
  }

  showMonth(selected: string[]) {
    this.show('Month', selected, this._createMonthDate());
  }

  showTime(selected: string[]) {
    const minutes = upTo(59).map(twoDigits);
    this.show(
      'Time',
      selected,
      upTo(23).map((hour) => ({ [twoDigits(hour)]: minutes })),
    );
  }

  showBrickType(selected: string[], tree?: WheelData | null) {
    this.show('BrickType', selected, tree);
  }

  /**
   * Does no harm when nothing is open, so cancelling, confirming, dismissing the sheet and
   * unmounting can all end here.
   */
  hide = () => {
    this.close?.();
    this.close = undefined;
    this.setState({ isShow: false });
  };

  override componentWillUnmount() {
    this.hide();
  }

  override render() {
    return null;
  }

  private show(kind: Kind, selected: string[], data?: WheelData | null) {
    // A picker that is already open ignores further calls until hide has cleared close.
    if (this.close) return;
    const { title = '请选择', cancel = '取消', confirm = '确认', pickerBg = [255, 255, 255, 1] } = this.props;
    const closeMask = openMask();
    const closeWheels = openSheet(
      <WheelSheet
        data={data ?? []}
        selected={selected}
        whenGone={kind === 'Date' ? 'last' : 'first'}
        title={title}
        cancel={cancel}
        confirm={confirm}
        backgroundColor={`rgba(${pickerBg.join(', ')})`}
        onCancel={this.hide}
        onConfirm={(labels) => {
          // The callback runs before hide, while close is still set, so a show call on this same
          // picker from inside the callback has no effect.
          this.props[answerOf(kind)]?.(labels);
          this.hide();
        }}
      />,
      this.hide,
    );
    this.close = () => {
      closeWheels();
      closeMask();
    };
    this.setState({ isShow: true, selectedValue: selected });
  }

  private years() {
    const { startYear = 1900, endYear = Math.max(2030, new Date().getFullYear() + 3) } = this.props;
    // Both ends lie one year below their props: startYear 2000 and endYear 2002 give 1999, 2000
    // and 2001.
    return Array.from({ length: endYear - startYear + 1 }, (_, i) => startYear - 1 + i);
  }

  _createDateDataNoChinese(): WheelData {
    // Each month table is built once and shared by many years, so nothing may change it in place.
    const common = monthsWithDays(28);
    const leap = monthsWithDays(29);
    return this.years().map((year) => ({ [year]: year % 4 === 0 ? leap : common }));
  }

  _createMonthDate(): WheelData {
    // Months carry no leading zero here, unlike on the date wheels: the labels read 1月 to 12月.
    const months = oneTo(12).map((month) => `${month}月`);
    return this.years().map((year) => ({ [`${year}年`]: months }));
  }
}

const upTo = (last: number) => Array.from({ length: last + 1 }, (_, i) => i);
const oneTo = (last: number) => upTo(last).slice(1);
const twoDigits = (part: number) => String(part).padStart(2, '0');

/**
 * Each month is an object of its own because one object with all twelve keys would list '10' to
 * '12' before '01': JavaScript puts integer-like keys first.
 */
const monthsWithDays = (february: number) =>
  [31, february, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31].map((days, month) => ({
    [twoDigits(month + 1)]: oneTo(days).map(twoDigits),
  }));

/** Slides a veil over the screen and returns the function that slides it away. */
function openMask() {
  const xPosition = new Animated.Value(0);
  const slide = (toValue: number, duration: number) =>
    Animated.timing(xPosition, { toValue, duration, easing: Easing.linear, useNativeDriver: false });
  // Despite its name xPosition drives a vertical move: 0 puts the veil a full device height down,
  // 1 brings it into place.
  const translateY = xPosition.interpolate({ inputRange: [0, 1], outputRange: [deviceInfo.deviceHeight, 0] });
  const takeAway = openSheet(<Animated.View style={[styles.mask, { transform: [{ translateY }] }]} />);
  slide(1, 300).start();
  // The sheet is taken away only once the 200 ms slide has ended; removing it at once would cut
  // the animation off.
  return () => slide(0, 200).start(takeAway);
}

const styles = StyleSheet.create({
  mask: { flex: 1, backgroundColor: '#ffffff', opacity: 0.3 },
});
