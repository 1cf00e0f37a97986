import { StyleSheet, View } from 'react-native';
import { ChipField, Field, numberOf, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { KilnCarDTO } from '../masterdata/records';
import { carOptions } from './carOptions';
import type { WarmAreaDTO } from './records';

interface WarmFields {
  kilnCarId: number;
  /** What was typed, by the areas' ids. */
  values: { [warmAreaId: number]: string };
}

interface Options {
  cars: KilnCarDTO;
  areas: WarmAreaDTO;
}

/** A typed temperature in whole degrees; what is no number counts as 0. */
export const degrees = (typed = '') => Math.round(numberOf(typed.replace(/[^\d.]/g, '')) ?? 0);

/** Records how warm a loaded car is in each zone of the kiln. */
export class AddWarmRecord extends RecordFormScreen<WarmFields, Routes['AddWarmRecord'], Options> {
  override noun = '新增温度';
  override path = '/biz/warm/record';
  override listRoute = 'WarmRecordList' as const;
  override listTitle = '温度管理';
  override firstQuestion = '您确定要提交保存吗？';
  override cancelQuestion = '您确定要取消吗？';
  override savedText = '窑车温度记录完成';
  protected override hasBackText = true;

  override loadChoices() {
    const all = { pageSize: 200 };
    this.loadOptions('cars', '/biz/kiln/car/list', { kilnCarState: 'R', ...all }, ([car]) =>
      this.changeFields({ kilnCarId: car?.kilnCarId ?? 0 }),
    );
    this.loadOptions('areas', '/biz/warm/area/list', all);
  }

  override initialRecord(): WarmFields {
    return { kilnCarId: 0, values: {} };
  }

  override checks({ values }: WarmFields): Check[] {
    const { areas = [] } = this.options;
    return areas.map((area) => [!degrees(values[area.warmAreaId]), `${area.warmAreaName}，温度值不能为0`]);
  }

  override savePath() {
    return `${this.path}/add`;
  }

  override saveBody({ kilnCarId, values }: WarmFields) {
    const record = (this.options.areas ?? []).map(({ warmAreaId, warmAreaName }) => ({
      warmAreaId,
      warmAreaName,
      warmValue: degrees(values[warmAreaId]),
    }));
    return { kilnCarId, warmEaraRecordJson: JSON.stringify(record) };
  }

  override renderFields() {
    const { cars, areas = [] } = this.options;
    const { values } = this.state.fields;
    return (
      <>
        <ChipField label="窑车" options={carOptions(cars)} {...this.field('kilnCarId')} />
        <Field label="温度">
          <View style={styles.areas}>
            {areas.map(({ warmAreaId, warmAreaName }) => (
              <View key={warmAreaId} style={styles.area}>
                <TextField
                  label={warmAreaName}
                  numeric
                  placeholder="温度值"
                  value={values[warmAreaId] ?? ''}
                  onChange={(text) => this.changeFields({ values: { ...values, [warmAreaId]: text } })}
                />
              </View>
            ))}
          </View>
        </Field>
      </>
    );
  }
}

const styles = StyleSheet.create({ areas: { flexDirection: 'row', flexWrap: 'wrap' }, area: { width: '25%' } });
