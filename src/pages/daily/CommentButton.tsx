import { RowButton } from '../../common';

/** Leads to the comments on a record, and tells how many there are. */
export const CommentButton = ({ count, onPress }: { count?: number; onPress: () => void }) => (
  <RowButton
    text={String(count ?? '')}
    name="查看留言"
    look="detail"
    icon={require('../../assets/icon/iconfont/message.png')}
    onPress={onPress}
  />
);
