import { VirtualizedList } from 'react-native';
import { configure } from '@testing-library/react-native';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => ({
  WebView: (props: object) => require('react').createElement('WebView', props),
}));
// One film of a minute and a half, which a test winds by hand.
jest.mock('expo-video', () => {
  const player = { currentTime: 0, duration: 90, play: jest.fn(), seekBy: (by: number) => (player.currentTime += by) };
  return { useVideoPlayer: () => player, VideoView: () => null };
});
// The service's PDFs need Node's own TextDecoder, which Expo replaces here.
jest.mock('pdfkit', () => process.getBuiltinModule('module').createRequire(__filename)('pdfkit'));
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));
jest.mock('expo-application', () => ({ getIosIdForVendorAsync: async () => 'phone-1' }));

configure({ asyncUtilTimeout: 10_000 });

// Replies and timers change the screen whenever they come, as on a phone.
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

// Nothing is measured here, so a list would never get beyond its first rows.
const allRows = ({ data, getItemCount }: { data: unknown; getItemCount: (data: unknown) => number }) => ({
  first: 0,
  last: getItemCount(data) - 1,
});
Object.assign(VirtualizedList, { _initialRenderRegion: allRows });

// Forms get their list's refresh function as a route parameter, on purpose.
const warn = console.warn;
console.warn = (...args) => void (String(args[0]).startsWith('Non-serializable values') || warn(...args));
