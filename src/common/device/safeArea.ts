import { initialWindowMetrics } from 'react-native-safe-area-context';

/** What the status bar, a notch and the home bar take from the window's edges; the app is upright only, so it never changes. */
export const safeArea = {
  top: initialWindowMetrics?.insets.top ?? 0,
  bottom: initialWindowMetrics?.insets.bottom ?? 0,
};
