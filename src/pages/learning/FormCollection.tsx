/*
 * Shows the messages left through a form, each with name, contact, text and time. The rows are
 * plain views without buttons, so nothing can be edited from here.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles, Line, PagedListScreen } from '../../common';
import type { PortalInfoDTO } from './records';

export class FormCollection extends PagedListScreen<PortalInfoDTO> {
  override title = '表单收集';
  /**
   * The time of creation serves as the key of a row.
   */
  override idKey = 'gmtCreated' as const;
  override path = '/biz/portal/info';

  override renderRow(form: PortalInfoDTO) {
    return (
      <View style={[styles.form, CommonStyles.rowSplitViewStyle]}>
        <Line label="姓名" value={form.userName} />
        <Line label="联系方式" value={form.tel} />
        <Line label="留言内容" value={form.remark} />
        <Line label="留言时间" value={form.gmtCreated} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ form: { padding: 10 } });
