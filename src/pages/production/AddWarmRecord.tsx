/*
 * Records a temperature for every kiln zone of one car. Two requests fill the form: the cars, of
 * which the first is chosen at once, and the zones, which become one text field each. What is
 * typed stays text in the state, and degrees turns it into whole numbers both for the checks and
 * for saving, so the two cannot disagree.
 */
import { StyleSheet, View } from 'react-native';
import {
  ChipField,
  Field,
  NoOptions,
  numberOf,
  RecordFormScreen,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { KilnCarDTO } from '../masterdata/records';
import { carOptions } from './carOptions';
import type { WarmAreaDTO } from './records';

interface WarmFields {
  /**
   * 0 stands for no car.
   */
  kilnCarId: number;
  /** The zones, each with what was typed for it. */
  values: (WarmAreaDTO & { typed: string })[];
}

interface Options {
  cars: KilnCarDTO;
  areas: WarmAreaDTO;
}

/** A typed temperature in whole degrees; what is no number counts as 0. */
export const degrees = (typed = '') => Math.round(numberOf(typed.replace(/[^\d.]/g, '')) ?? 0);

/** Records how warm a loaded car is in each zone of the kiln. */
export class AddWarmRecord extends RecordFormScreen<WarmFields, Routes['AddWarmRecord'], Options> {
  override title = '新增温度';
  override path = '/biz/warm/record/add';
  override listRoute = 'WarmRecordList' as const;
  override listTitle = '温度管理';
  override firstQuestion = '您确定要提交保存吗？';
  override cancelQuestion = '您确定要取消吗？';
  override savedText = '窑车温度记录完成';
  protected override hasBackText = true;

  override loadChoices() {
    const all = { pageSize: 200 };
    // An empty list of cars leaves the id at 0.
    const chooseCar = ([car]: KilnCarDTO[]) => this.changeFields({ kilnCarId: car?.kilnCarId ?? 0 });
    // Replaces all values with fresh empty ones, so anything typed before the zones arrive anew is
    // lost.
    const takeAreas = (areas: WarmAreaDTO[]) =>
      this.changeFields({ values: areas.map((area) => ({ ...area, typed: '' })) });
    this.loadOptions('cars', '/biz/kiln/car/list', { kilnCarState: 'R', ...all }, { choose: chooseCar });
    this.loadOptions('areas', '/biz/warm/area/list', all, { choose: takeAreas });
  }

  override initialRecord(): WarmFields {
    return { kilnCarId: 0, values: [] };
  }

  override checks({ values }: WarmFields): Check[] {
    // One check for each zone, made on the rounded value: "36.6" passes as 37, while "0.4" becomes
    // 0 and is refused like an empty field. A minus sign is stripped, so "-5" counts as 5.
    return values.map(({ warmAreaName, typed }) => [!degrees(typed), `${warmAreaName ?? ''}，温度值不能为0`]);
  }

  override saveBody({ kilnCarId, values }: WarmFields) {
    // Leaves out the raw text and any other property of the zone.
    const record = values.map(({ warmAreaId, warmAreaName, typed }) => ({
      warmAreaId,
      warmAreaName,
      warmValue: degrees(typed),
    }));
    // The zones travel as a JSON string within the body, not as a nested array.
    return { kilnCarId, warmEaraRecordJson: JSON.stringify(record) };
  }

  override renderFields() {
    const { cars, areas } = this.options;
    const { values } = this.state.fields;
    // Gives each field its own handler by its place in the list. The array and the changed entry
    // are copied, and the other entries are kept as they are.
    const change = (place: number) => (typed: string) =>
      this.changeFields({ values: values.map((value, other) => (other === place ? { ...value, typed } : value)) });
    return (
      <>
        <ChipField label="窑车" options={carOptions(cars)} {...this.field('kilnCarId')} />
        <Field label="温度">
          {!areas?.length && <NoOptions isLoaded={!!areas} />}
          <View style={styles.areas}>
            {values.map(({ warmAreaId, warmAreaName, typed }, place) => (
              <View key={warmAreaId} style={styles.area}>
                <TextField
                  label={warmAreaName ?? ''}
                  numeric
                  placeholder="温度值"
                  value={typed}
                  onChange={change(place)}
                />
              </View>
            ))}
          </View>
        </Field>
      </>
    );
  }
}

/**
 * A quarter of the width puts four zones in a row, so six zones take one full row and half of the
 * next. Aligning to the end keeps the inputs level when a long label wraps.
 */
const styles = StyleSheet.create({
  areas: { flexDirection: 'row', flexWrap: 'wrap' },
  area: { width: '25%', justifyContent: 'flex-end' },
});
