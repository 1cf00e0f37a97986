import { links } from '../core/links';

/** The users who keep a department's store. */
export const storeKeepers = links();
