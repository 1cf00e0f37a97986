import type { View } from 'react-native';

/** A browser would take a drag for its own scrolling and swallow a tap that soon follows; phones have no such event. */
export function keepDrags(view: View | null) {
  const element = view as Partial<HTMLElement> | null;
  element?.addEventListener?.('touchmove', (event) => event.preventDefault(), { passive: false });
}
