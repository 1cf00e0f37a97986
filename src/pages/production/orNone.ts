import { numberOf } from '../../common';

/** A count or weight as a card shows it: 0 says as little as none. */
export const orNone = (value?: number | string | null) => (numberOf(value) === 0 ? null : value);
