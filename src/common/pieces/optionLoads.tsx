import { createContext, use } from 'react';
import { ActivityIndicator } from 'react-native';
import type { ApiResponse } from '../records';
import { red } from './CommonStyles';
import { EmptyRowViewComponent, LoadFailed } from './listPieces';
import { showToast } from './overlay';

/** The latest request for the list behind a choice. */
export interface OptionLoad {
  state: 'waiting' | 'failed' | 'empty' | 'filled';
  again: () => void;
  /** Whether the screen chooses something of it by itself. */
  isNeeded?: boolean;
}

/** Stands among the requests while a picked record is looked up: what hangs on it has no options yet. */
export const lookingUp: OptionLoad = { state: 'waiting', again() {} };

/** The requests of the form around a choice. */
export const OptionLoads = createContext<OptionLoad[]>([]);

export const tellWait = () => showToast('正在加载，请稍候');
/** Tells why the server refused a list. */
export const tellReason = ({ message }: ApiResponse) => showToast(message);
export const tellRetry = () => showToast('加载失败，正在重新加载');

const askAgain = (loads: OptionLoad[], state: OptionLoad['state']) => {
  for (const load of loads.filter((one) => one.state === state)) load.again();
};

/** Answers a tap on a choice without options: `tellNone` counts only when there are truly none. */
export function explainNoOptions(loads: OptionLoad[], isLoaded: boolean, tellNone: () => void) {
  const isStill = (state: OptionLoad['state']) => !isLoaded && loads.some((load) => load.state === state);
  if (isStill('waiting') || loads.includes(lookingUp)) tellWait();
  else if (isStill('failed')) tellRetry();
  else tellNone();
  askAgain(loads, isLoaded ? 'empty' : 'failed');
}

/**
 * Tells a save what is still on its way: a lookup or upload, or a list of which the form chooses something by itself.
 * The save can't do without such a list, so one that failed is asked for again.
 */
export function explainMissing(loads: OptionLoad[], isWaiting: boolean) {
  const needed = loads.filter(({ isNeeded }) => isNeeded);
  const isAny = (state: OptionLoad['state']) => needed.some((load) => load.state === state);
  if (isWaiting || isAny('waiting')) tellWait();
  else if (isAny('failed')) tellRetry();
  else return false;
  askAgain(needed, 'failed');
  return true;
}

/** Stands in place of options: while they load, when they failed, and when there are none, which `title` tells. */
export function NoOptions({ isLoaded, title }: { isLoaded: boolean; title?: string }) {
  const loads = use(OptionLoads);
  if (!isLoaded && loads.some(({ state }) => state === 'waiting')) return <ActivityIndicator color={red} />;
  if (!isLoaded && loads.some(({ state }) => state === 'failed')) {
    return <LoadFailed onRetry={() => askAgain(loads, 'failed')} />;
  }
  return <EmptyRowViewComponent title={title} />;
}
