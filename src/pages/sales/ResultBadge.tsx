import { Badge } from '../../common';

/** How a stage ended, by the name of its result, or that it is still to come. */
export const ResultBadge = ({ result, none }: { result?: string | null; none: string }) => {
  if (!result) return <Badge text={none} colour="#A0A0A0" />;
  return <Badge text={result} colour={result === '放弃' ? undefined : '#E0A020'} />;
};
