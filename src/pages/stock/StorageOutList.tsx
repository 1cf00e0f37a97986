import { View } from 'react-native';
import {
  Card,
  Columns,
  CommonStyles,
  constants,
  DayButton,
  dayAfter,
  EditDeleteTimeLock,
  exportPdfFile,
  FoldingPictures,
  hasTenantOption,
  joinNames,
  Line,
  PagedListScreen,
  RowButton,
} from '../../common';
import { CustomerButton, type PickedCustomer } from '../contracts/CustomerButton';
import type { StorageOutDTO } from './records';

interface Filters {
  checkOutTime: string;
  customer: PickedCustomer | null;
}

/** The dispatches of one day. */
export class StorageOutList extends PagedListScreen<StorageOutDTO, undefined, Filters> {
  override title = '出库管理';
  override noun = '条出库记录';
  override idKey = 'storageOutId' as const;
  override path = '/biz/storage/out';
  override formRoute = 'StorageOutAdd' as const;
  override pageSize = 6;
  override onPull = { resets: ['customer'] } as const;

  private hasCarModels = hasTenantOption('carModelTenantIdList');
  private canContinue = constants.loginUser?.tenantExtAttrJSON?.continue_storage_out_btn_flag === 'Y';

  override initialFilters(): Filters {
    return { checkOutTime: dayAfter(0), customer: null };
  }

  override requestFilters() {
    const { checkOutTime, customer } = this.state.filters;
    return { customerId: customer?.customerId ?? null, checkOutTime };
  }

  override formParams(dispatch?: StorageOutDTO) {
    return dispatch && { storageOutId: dispatch.storageOutId, compressFileList: dispatch.compressFileList };
  }

  override renderFloating() {
    return (
      <>
        <DayButton {...this.filter('checkOutTime')} />
        <CustomerButton
          screen={this}
          {...this.filter('customer')}
          onClear={() => this.changeFilters({ customer: null })}
        />
        {this.exportButton('storage_out')}
      </>
    );
  }

  private buttons(dispatch: StorageOutDTO) {
    const locked = EditDeleteTimeLock(dispatch);
    const { storageOutId } = dispatch;
    const exportOne = () =>
      exportPdfFile('storage_out_detail', { storageOutId }, { question: '您确定要将该条出库信息导出为PDF文件吗？' });
    return (
      <>
        {this.canContinue && (
          <RowButton
            text="继续出库"
            look="edit"
            icon={require('../../assets/icon/iconfont/edit.png')}
            locked={locked}
            onPress={() => this.openForm(dispatch)}
          />
        )}
        <RowButton
          text="PDF"
          look="detail"
          icon={require('../../assets/icon/iconfont/export.png')}
          locked={locked}
          onPress={exportOne}
        />
        {this.deleteButton(dispatch, locked)}
      </>
    );
  }

  override renderRow(dispatch: StorageOutDTO) {
    return (
      <Card buttons={this.buttons(dispatch)}>
        <Line label="发货日期" value={dispatch.checkOutTime} />
        <Line label="需货单位" value={dispatch.customerName} />
        <Line label="运输方式" value={dispatch.deliveryModeName} />
        <Line label="收货人" value={dispatch.consignee} />
        {this.hasCarModels && <Line label="车型" value={dispatch.carModelsName} />}
        <Line label="运输车号" value={dispatch.licensePlate} />
        <Line label="承运人" value={dispatch.driverName} />
        {this.hasCarModels && <Line label="司机" value={dispatch.driveNameExt} />}
        <Line label="联系电话" value={dispatch.driverTel} />
        <Line label="出库时间" value={dispatch.gmtCreated} />
        <Line label="备注" value={dispatch.remark} />
        <FoldingPictures files={dispatch.compressFileList} />
        {dispatch.spStorageOutDetailDTOList?.map((line) => (
          <View key={line.detailId} style={CommonStyles.rowSplitViewStyle}>
            <Line label="产品" value={joinNames(line.seriesName, line.brickTypeName)} />
            <Columns>
              <Line label="件数" value={line.packageAmount} />
              <Line label="数量" value={line.outAmount} />
            </Columns>
            <Columns>
              <Line label="重量(吨)" value={line.outWeight} />
              <Line label="包装形式" value={line.packageStyleName} />
            </Columns>
          </View>
        ))}
      </Card>
    );
  }
}
