/*
 * Sets up the form for one kiln car, with its number and its workshop. The base class offers the
 * choice of workshop and adds the tenant on saving.
 */
import { TextField, type Check, type Routes } from '../../common';
import { WorkshopItemAddBase } from './WorkshopItemAddBase';

interface KilnCarFields {
  kilnCarName: string;
  productionLineId: number | null;
}

export class KilnCarMgrAdd extends WorkshopItemAddBase<KilnCarFields, Routes['KilnCarMgrAdd']> {
  override noun = '窑车';
  override idKey = 'kilnCarId' as const;
  override path = '/biz/kiln/car';
  override listRoute = 'KilnCarMgrList' as const;

  override initialRecord(): KilnCarFields {
    // A workshop in the params is fixed, as renderWorkshops then shows no choice; otherwise null
    // stands until one is chosen.
    return { kilnCarName: '', productionLineId: this.params.productionLineId ?? null };
  }

  override checks(car: KilnCarFields): Check[] {
    return [[!car.kilnCarName, '请输入窑车号']];
  }

  override renderFields() {
    return (
      <>
        {this.renderWorkshops()}
        <TextField label="窑车号" required numeric {...this.field('kilnCarName')} />
      </>
    );
  }
}
