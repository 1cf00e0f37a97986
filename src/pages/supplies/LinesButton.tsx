import { RowButton } from '../../common';

/** Leads from a document to its lines. */
export const LinesButton = ({ onPress }: { onPress: () => void }) => (
  <RowButton text="明细" look="detail" onPress={onPress} />
);
