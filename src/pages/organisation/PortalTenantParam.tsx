/*
 * Shows settings as cards whose body depends on valueType: a text is printed, an image goes to
 * Pictures as a single file. Both kinds keep their content in paramValue, so valueType decides how
 * that string is read.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, PagedListScreen, Pictures } from '../../common';
import type { TenantConfigDTO } from './records';

/** The tenant's own settings, each a text or a picture. */
export class PortalTenantParam extends PagedListScreen<TenantConfigDTO> {
  override title = '系统配置';
  override idKey = 'paramCode' as const;
  override path = '/biz/tenant/config';
  override formRoute = 'PortalTenantParamAdd' as const;

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  /**
   * Replaces the base's hook with an empty one, so reaching the last page does nothing here.
   */
  override reachLastPage() {}

  /**
   * A valueType other than 'text' or 'image' leaves a card with just the name and the buttons.
   */
  override renderRow(config: TenantConfigDTO) {
    const { paramCodeName, paramValue, valueType } = config;
    return (
      <Card buttons={this.rowButtons(config)}>
        <Text style={styles.name}>{paramCodeName}</Text>
        {valueType === 'text' && <Text style={styles.text}>{paramValue}</Text>}
        {valueType === 'image' && <Pictures files={[{ compressFile: paramValue }]} canSave={false} />}
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  name: { fontSize: 16, fontWeight: 'bold', lineHeight: 28 },
  text: { fontSize: 16, lineHeight: 24 },
});
