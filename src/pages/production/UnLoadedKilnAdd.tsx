/*
 * Records the unloading of a kiln car with the waste found in each line of its load. The state
 * holds only the car's id and the waste counts, while the lines themselves are looked up in the
 * loaded cars by load(). The counts are tied to the lines by position, so every change of car has
 * to go through pickCar, which resets both at once.
 */
import { ChipField, Field, Line, NoOptions, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { carOptions } from './carOptions';
import type { LoadedCarDTO } from './records';

interface UnloadingFields {
  kilnCarId: number;
  /** The waste of each line of the car's load. */
  waste: (number | string)[];
}

/** Unloads a car and counts the waste on it. */
export class UnLoadedKilnAdd extends RecordFormScreen<
  UnloadingFields,
  Routes['UnLoadedKilnAdd'],
  { cars: LoadedCarDTO }
> {
  override title = '新增卸窑';
  override path = '/biz/unloaded/kiln/record/add';
  override listRoute = 'UnLoadedKilnList' as const;
  override listTitle = '卸窑管理';
  protected override hasBackText = true;

  override loadChoices() {
    // The first car of the answer is preselected. An empty answer passes undefined on, and pickCar
    // then sets the id to 0 and the waste to no rows.
    const choose = ([car]: LoadedCarDTO[]) => this.pickCar(car);
    this.loadOptions('cars', '/biz/kiln/car/list', { kilnCarState: 'W', pageSize: 200 }, { choose });
  }

  override initialRecord(): UnloadingFields {
    return { kilnCarId: 0, waste: [] };
  }

  /**
   * Gives an empty list while the cars are still loading, when no car is chosen and when the car
   * has no details, so callers needn't test for any of these.
   */
  private load() {
    const car = this.options.cars?.find(({ kilnCarId }) => kilnCarId === this.state.fields.kilnCarId);
    return car?.spEncastageDetailDTOList ?? [];
  }

  /**
   * Both fields change in one step, so the counts match the new load: a car with three lines
   * starts at [0, 0, 0].
   */
  private pickCar = (car?: LoadedCarDTO) =>
    this.changeFields({
      kilnCarId: car?.kilnCarId ?? 0,
      waste: (car?.spEncastageDetailDTOList ?? []).map(() => 0),
    });

  override checks(): Check[] {
    // A car without a load can't be saved, which also covers the time before the cars are there.
    return [[!this.load().length, '数据不全，不合法，不能完成卸窑']];
  }

  override saveBody({ kilnCarId, waste }: UnloadingFields) {
    // The count at the same index belongs to the line: the second line takes waste[1]. The whole
    // brickAmount goes out as amount, without the waste being taken off.
    const spUnloadedKilnDetailDTOList = this.load().map(({ brickTypeId, orderId, brickAmount }, place) => ({
      brickTypeId,
      orderId,
      amount: brickAmount,
      wasteAmount: waste[place],
    }));
    return { kilnCarId, spUnloadedKilnDetailDTOList };
  }

  override renderFields() {
    // The options are made from cars, so a chip can only be picked once they are loaded; the
    // assertion in onChange relies on that. A typed count is kept as text, which is why waste
    // holds numbers and strings.
    const { cars } = this.options;
    const { kilnCarId, waste } = this.state.fields;
    const lines = this.load();
    return (
      <>
        <ChipField
          label="窑车"
          options={carOptions(cars)}
          value={kilnCarId}
          onChange={(id) => this.pickCar(cars!.find((car) => car.kilnCarId === id))}
        />
        <Field label="登记烧制结果">
          {!lines.length && <NoOptions isLoaded={!!cars} />}
          {lines.map((line, place) => (
            <Field key={line.detailId} label={`砖型：${line.brickTypeName ?? '无'}`}>
              <Line label="块数" value={line.brickAmount} unit=" 块" />
              <TextField
                label="废品数："
                numeric
                placeholder="废品数"
                value={waste[place]}
                onChange={(text) =>
                  this.changeFields({ waste: waste.map((one, other) => (other === place ? text : one)) })
                }
              />
            </Field>
          ))}
        </Field>
      </>
    );
  }
}
