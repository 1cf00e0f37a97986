import { Badge, red } from '../../common';

export const amber = '#FFB800';
const colours: { [state: string]: string } = { 发起审核: amber, 审核中: amber, 审核通过: 'green' };

/** How far the audit of a document has come; any other word is a rejection. */
export const StateBadge = ({ state }: { state?: string | null }) =>
  !!state && <Badge text={state} colour={colours[state] ?? red} />;
