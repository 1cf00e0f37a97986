import { screens } from '../src/app/screens';
import type { RouteName, ScreenProps } from '../src/common';

/** A screen as it is before it is shown. */
export function construct(name: string, params: object = {}) {
  const { [name]: Made } = screens[name as RouteName]!() as Record<string, new (props: object) => object>;
  const props: Partial<ScreenProps> = { route: { key: name, name, params } };
  return new Made(props);
}
