/**
 * Checks the heights that the device helper gives for phones and tablets. Each case loads the
 * helper afresh with a faked platform, window height and insets, then compares header, content and
 * tab bar option.
 */
type Helper = typeof import('../src/common/device/IphoneXHelper');

/** The helper as it loads on a device. */
function helperOn(device: { OS: string; isPad?: boolean }, height: number): Helper {
  let helper: Helper;
  // A registry of its own keeps a helper loaded for one device from being reused for the next.
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({
      Platform: device,
      Dimensions: { get: () => ({ width: 390, height }) },
    }));
    jest.doMock('react-native-safe-area-context', () => ({
      initialWindowMetrics: { insets: { top: 40, bottom: 20 } },
    }));
    // Must come after both doMock calls, which work only on modules required later.
    helper = require('../src/common/device/IphoneXHelper');
  });
  // isolateModules runs its callback at once, so the helper is set by now, though the compiler
  // can't tell.
  return helper!;
}

test.each([
  ['an iPhone X-class phone', { OS: 'ios' }, 844, 75, 844 - 160, 'a'],
  ['another iPhone', { OS: 'ios' }, 667, 50, 667 - 60 - 110, 'b'],
  ['an iPad of that height', { OS: 'ios', isPad: true }, 896, 50, 896 - 60 - 110, 'b'],
  ['an Android phone of that height', { OS: 'android' }, 812, 50, 812 - 60 - 116, 'c'],
])('%s', (_, device, height, header, content, option) => {
  const helper = helperOn(device, height);
  expect(helper.ifIphoneXHeaderHeight()).toBe(header);
  expect(helper.ifIphoneXContentViewHeight()).toBe(content);
  expect(helper.ifIphoneXContentViewDynamicHeight(30)).toBe(content - 30);
  expect(helper.ifIphoneXTabBarOptionHeight('a', 'b', 'c')).toBe(option);
  // Without a third option, Android falls back to the second.
  expect(helper.ifIphoneXTabBarOptionHeight('a', 'b')).toBe(option === 'c' ? 'b' : option);
});
