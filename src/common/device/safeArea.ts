import { initialWindowMetrics } from 'react-native-safe-area-context';

/**
 * What status bar, notch and home bar take from the window. `Start` fills it in where the phone tells it late, before
 * anything that counts on it loads; then it never changes, since the app is upright only.
 */
export const safeArea = {
  top: initialWindowMetrics?.insets.top ?? 0,
  bottom: initialWindowMetrics?.insets.bottom ?? 0,
};
