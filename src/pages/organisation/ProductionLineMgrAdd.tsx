/*
 * Adds or edits a workshop, whose name is required and whose kiln road name may stay empty. The
 * tenant is no field of the form: it comes from the route's params and joins the record in the
 * save body.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface WorkshopFields {
  productionLineName: string;
  kilnRoadName: string;
}

export class ProductionLineMgrAdd extends RecordFormScreen<WorkshopFields, Routes['ProductionLineMgrAdd']> {
  override noun = '车间';
  override idKey = 'productionLineId' as const;
  override path = '/biz/production/line';
  override listRoute = 'ProductionLineMgrList' as const;

  override initialRecord(): WorkshopFields {
    return { productionLineName: '', kilnRoadName: '' };
  }

  override checks(workshop: WorkshopFields): Check[] {
    return [[!workshop.productionLineName, '请填写车间名称']];
  }

  /**
   * The tenant stands after the spread, so it wins over an operateTenantId that a loaded record
   * may carry.
   */
  override saveBody(workshop: WorkshopFields) {
    return { ...workshop, operateTenantId: this.params.operateTenantId ?? '' };
  }

  override renderFields() {
    return (
      <>
        <TextField label="车间名称" required {...this.field('productionLineName')} />
        <TextField label="窑道名称" {...this.field('kilnRoadName')} />
      </>
    );
  }
}
