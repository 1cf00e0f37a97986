/*
 * Shows kiln cars as cards with their brick count, weight and the times of entering and expected
 * leaving. The request asks for cars of state 'W' together with whatever the base list adds, and
 * the button on the right closes the screen.
 */
import { HeadText, Line, LatestList, RowButton, showToast } from '../../common';
import { CarCard } from './CarCard';
import type { LoadedCarDTO } from './records';

/** The cars in the kiln, and those that just left it. */
export class FireRecord extends LatestList<LoadedCarDTO> {
  override title = '烧制记录';
  override idKey = 'kilnCarId' as const;
  override path = '/biz/kiln/car';

  /**
   * The base filters are spread last, so they would win if they ever carried a kilnCarState.
   */
  override requestFilters() {
    return { kilnCarState: 'W', ...super.requestFilters() };
  }

  override renderRightItem() {
    return <HeadText text="返回" onPress={this.close} />;
  }

  override renderRow(car: LoadedCarDTO) {
    const details = <RowButton text="详情" look="detail" onPress={() => showToast('详情功能完善中')} />;
    return (
      <CarCard name={car.kilnCarName} note={car.kilnCarStateName} buttons={details}>
        <Line label="砖块总数" value={car.totalBrickAmount} unit="块" empty="" />
        <Line label="砖块总重量" value={car.totalWeight} unit="Kg" empty="" />
        <Line label="进窑烧制时间" value={car.intoTheKilnTime} empty="" />
        <Line label="预计出窑时间" value={car.estimatedTimeOfKilnDischarge} empty="" />
      </CarCard>
    );
  }
}
