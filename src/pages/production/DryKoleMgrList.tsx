/*
 * Lists the drying tunnels page by page, each as a card with its name and row buttons.
 * DryKoleMgrAdd, the form it opens, uses the same path and dryHoleId.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { DryHoleDTO } from './records';

export class DryKoleMgrList extends PagedListScreen<DryHoleDTO> {
  override title = '干燥洞';
  override noun = '干燥洞';
  override idKey = 'dryHoleId' as const;
  override path = '/biz/dry/hole';
  override formRoute = 'DryKoleMgrAdd' as const;

  override renderRow(tunnel: DryHoleDTO) {
    return (
      <Card buttons={this.rowButtons(tunnel)}>
        <Line label="干燥洞名称" value={tunnel.dryHoleName} />
      </Card>
    );
  }
}
