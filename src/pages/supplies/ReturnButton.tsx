import { constants, RowButton, type ApiResponse, type Screen } from '../../common';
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

/** Shows what was booked; a refusal says nothing. */
export const whenReturned =
  (list: Pick<Screen, 'showFailure'> & { callBackFunction: () => void }) => (reply: ApiResponse) => {
    if (reply.code === 200 && reply.data) list.callBackFunction();
    else if (reply.code === 401) list.showFailure(reply);
  };
