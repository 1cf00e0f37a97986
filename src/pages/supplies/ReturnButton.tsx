import { constants, RowButton, type ApiResponse, type PagedListScreen } from '../../common';
import type { HlStorageOutDTO } from './records';

interface Props {
  storageOut: HlStorageOutDTO;
  onPress: () => void;
}

/** Books the goods of a storage-out in again, once. */
export const ReturnButton = ({ storageOut, onPress }: Props) => {
  const isBack = storageOut.storageOutState === '0AB';
  return <RowButton text={isBack ? '已归还' : '归还入库'} look="free" locked={isBack} onPress={onPress} />;
};

export const returnOf = ({ storageOutId }: HlStorageOutDTO) => ({
  storageOutId,
  sourceId: 2,
  operator: constants.loginUser?.userName,
});

type List = Pick<PagedListScreen<HlStorageOutDTO>, 'showFailure' | 'callBackFunction' | 'changeRow'>;

/** Shows what was booked, or tells why it wasn't. */
export const whenReturned =
  (list: List, { storageOutId }: HlStorageOutDTO) =>
  (reply: ApiResponse) => {
    if (reply.code !== 200 || !reply.data) return list.showFailure(reply, '操作失败');
    // Until the list has come anew, another tap would book the goods in again.
    list.changeRow(storageOutId, { storageOutState: '0AB' });
    list.callBackFunction();
  };
