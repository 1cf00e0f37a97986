import type { View } from 'react-native';

/**
 * A browser would take a drag for its own scrolling, and press what lies beneath once a tap has closed the view;
 * phones have no such events.
 */
export function keepDrags(view: View | null) {
  const element = view as Partial<HTMLElement> | null;
  for (const event of ['touchmove', 'touchend']) {
    element?.addEventListener?.(event, (touch) => touch.preventDefault(), { passive: false });
  }
}
