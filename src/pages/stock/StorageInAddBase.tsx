/*
 * Holds the shared half of the forms that book bricks into the store: day, quantities, place,
 * weights, and the body that is saved. Areas load first, and choosing one loads its locations, of
 * which a new record takes the first. Typing one quantity also updates those that follow from it.
 * The total weight is shown in tonnes but stored in kilograms, and a separate text field keeps the
 * stored number intact until the user types. Day and place can be set only for a new record.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  ChipField,
  CommonStyles,
  constants,
  DateField,
  dayAfter,
  getFailToastOpts,
  isMistyped,
  numberOf,
  RecordFormScreen,
  showToast,
  TextField,
  twoDecimals,
  type Check,
} from '../../common';
import { areaOptions, locationOptions, tellNoAreas, tellNoLocations } from './places';
import { following, perPackage, toKilograms, type Quantity } from './quantities';
import type { LocationAreaDTO, StorageInDTO, StorageLocationDTO } from './records';

export interface StorageInFields extends Quantity {
  storageInTime: string;
  brickTypeId: number | '' | null;
  actualSize: string | null;
  locationAreaId: number | null;
  locationId: number | null;
  location: string | null;
  actualTotalWeight: StorageInDTO['actualTotalWeight'];
  /** The total weight as typed or computed; until then the stored one counts. */
  tonnes?: string;
}

export interface Places {
  areas: LocationAreaDTO;
  locations: StorageLocationDTO;
}

interface Params {
  storageInId?: number;
  locationAreaId?: number;
  refresh?: () => void;
}

/** What both ways of storing bricks enter: how many, where, and what they weigh. An edit leaves them where they are. */
export abstract class StorageInAddBase<
  Fields extends StorageInFields,
  FormParams extends Params,
  Options extends Places,
> extends RecordFormScreen<Fields, FormParams, Options> {
  override idKey = 'storageInId' as const;
  override path = '/biz/storage/in';
  override listRoute = 'StorageInList' as const;
  override listTitle = '入库管理';

  /**
   * The area given by the opening screen wins over the first in the list. With no areas nothing is
   * picked, and tellNoAreas is left to deal with it.
   */
  override loadChoices() {
    const choose = ([first]: LocationAreaDTO[]) =>
      first && this.pickArea(this.params.locationAreaId ?? first.locationAreaId);
    this.loadOptions('areas', '/biz/storage/location/area/list', {}, { choose, whenEmpty: tellNoAreas });
  }

  /**
   * The cast is needed because TypeScript cannot prove that a part of the shared fields is also a
   * part of the generic Fields.
   */
  private change(change: Partial<StorageInFields>) {
    this.changeFields(change as Partial<Fields>);
  }

  /**
   * An edit comes through here too, as soon as the areas arrive. It loads the locations, so that
   * the stored one can be shown, but changes neither area nor location.
   */
  private pickArea = (locationAreaId: number) => {
    if (this.isNew) this.change({ locationAreaId, locationId: null });
    this.dropOptions('locations');
    // An area without locations sets null rather than keep a location of the area chosen before.
    const choose = ([first]: StorageLocationDTO[]) => this.change({ locationId: first?.locationId ?? null });
    const use = { choose: this.isNew ? choose : undefined, whenEmpty: tellNoLocations };
    this.loadOptions('locations', '/biz/storage/location/list', { locationAreaId }, use);
  };

  /** What every new record begins with. */
  protected newRecord(): StorageInFields {
    return {
      storageInTime: dayAfter(0),
      brickTypeId: '',
      packageAmount: '',
      piecesPerPackage: '',
      inAmount: '',
      locationAreaId: null,
      locationId: null,
      location: '',
      actualSingleWeight: '',
      actualSize: '',
      actualTotalWeight: null,
      tonnes: '',
    };
  }

  /**
   * Pieces per package is derived from the stored quantity and package count. An undefined tonnes
   * marks the total weight as untouched, which both saveBody and renderGoods rely on.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    const piecesPerPackage = perPackage(fields.inAmount, fields.packageAmount);
    return { ...fields, piecesPerPackage, tonnes: undefined };
  }

  /**
   * Text that is no number gets its own message ahead of the missing ones. A quantity of 0 is
   * refused like an empty one, and so is a package count of 0 unless packages are optional.
   */
  protected quantityChecks(fields: Fields, isPackageOptional = false): Check[] {
    const { packageAmount, piecesPerPackage, inAmount, actualSingleWeight, tonnes } = fields;
    return [
      [isMistyped(packageAmount), '件数不是数字'],
      [isMistyped(piecesPerPackage), '块/件不是数字'],
      [isMistyped(inAmount), '数量不是数字'],
      [isMistyped(actualSingleWeight), '实际单重不是数字'],
      [isMistyped(tonnes), '实际总重不是数字'],
      [!isPackageOptional && !numberOf(packageAmount), '请输入件数'],
      [!numberOf(inAmount), '请输入数量'],
    ];
  }

  /**
   * An untouched weight goes back exactly as stored: 12346 kg is 12.346 tonnes, which the two
   * decimals on screen cannot hold, so converting the shown text would alter it. Pieces per
   * package and the area are not sent; the location alone tells the place.
   */
  override saveBody(fields: Fields): object {
    const { brickTypeId, inAmount, packageAmount, actualSingleWeight, actualTotalWeight, tonnes } = fields;
    const { actualSize, locationId, location, storageInTime } = fields;
    return {
      brickTypeId,
      inAmount,
      packageAmount,
      actualSingleWeight,
      actualTotalWeight: tonnes === undefined ? actualTotalWeight : toKilograms(tonnes),
      actualSize,
      locationId,
      location,
      operator: constants.loginUser?.userName,
      storageInTime,
    };
  }

  /**
   * Makes the handler for one quantity. The toast about missing packages is only a hint, and the
   * text is entered all the same.
   */
  private typed =
    (key: keyof Quantity) =>
    (text: string): void => {
      // Taken before the field changes, so that following gets the former values and the typed one
      // side by side.
      const { fields } = this.state;
      if (key === 'piecesPerPackage' && !fields.packageAmount) showToast('请输入件数');
      this.field(key).onChange(text as never);
      this.change(following(fields, { [key]: text }));
    };

  /**
   * Brings the typed handler to every quantity input, so that none of them changes without
   * updating its dependants.
   */
  private quantity(key: keyof Quantity) {
    return { numeric: true, value: this.state.fields[key] ?? null, onChange: this.typed(key) };
  }

  /** In an edit a tap on a place only tells that it stays. */
  private place(key: 'locationAreaId' | 'locationId', onPick: (id: number) => void) {
    // The tap is answered with a toast instead of being ignored, and the fields stay as they are.
    const refuse = () => showToast(getFailToastOpts('不能编辑'));
    return { value: this.state.fields[key], onChange: this.isNew ? onPick : refuse };
  }

  protected renderDay() {
    const { storageInTime } = this.state.fields;
    const pick = (day: string) => this.change({ storageInTime: day });
    return <DateField label="入库日期" fixed={!this.isNew} value={storageInTime} onChange={pick} />;
  }

  protected renderGoods(isPackageOptional = false): ReactNode {
    const { areas, locations } = this.options;
    const { location, actualTotalWeight, tonnes } = this.state.fields;
    // Used only while tonnes is undefined. An emptied input holds '', which the ?? below keeps, so
    // the stored weight does not reappear while the user retypes it.
    const stored = actualTotalWeight === null ? '' : twoDecimals(actualTotalWeight / 1000);
    return (
      <>
        <TextField label="件数" required={!isPackageOptional} {...this.quantity('packageAmount')} />
        <TextField label="块/件" {...this.quantity('piecesPerPackage')} />
        <TextField label="数量" required {...this.quantity('inAmount')} />
        <View style={!this.isNew && CommonStyles.disableViewStyle}>
          <ChipField
            label="库区"
            required
            options={areaOptions(areas)}
            {...this.place('locationAreaId', this.pickArea)}
          />
          <ChipField
            label="库位"
            required
            options={locationOptions(locations)}
            {...this.place('locationId', (locationId) => this.change({ locationId }))}
          />
        </View>
        <TextField label="备注" value={location} onChange={(text) => this.change({ location: text })} />
        <TextField label="实际单重(Kg)" {...this.quantity('actualSingleWeight')} />
        <TextField
          label="实际总重(吨)"
          numeric
          value={tonnes ?? stored}
          onChange={(text) => this.change({ tonnes: text })}
        />
      </>
    );
  }
}
