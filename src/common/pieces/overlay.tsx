import { useEffect, useLayoutEffect, useRef, useSyncExternalStore, type ReactNode } from 'react';
import {
  BackHandler,
  Image,
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { coverApp } from '../device/coverApp';

// One layer above the navigator holds all that plain functions open: wheels, viewers, the browser's alerts, toasts.

interface Sheet {
  key: number;
  content: ReactNode;
  /** Answers the back key, or Escape in a browser; a sheet without it is only looked at. */
  onBack?: () => void;
}

export interface ToastOptions {
  data: string;
  textColor: string;
  backgroundColor: string;
  duration: number;
  position: 'center' | 'bottom';
  icon?: { source: ImageSourcePropType; size: number };
}

const LONG = 2500;
const SHORT = 2000;

let sheets: Sheet[] = [];
let toasts: { [Position in ToastOptions['position']]?: ToastOptions & { timer: ReturnType<typeof setTimeout> } } = {};
let shown = { sheets, toasts };
let lastKey = 0;
const watchers = new Set<() => void>();

function redraw() {
  shown = { sheets, toasts };
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/** Lays `content` over everything but toasts and returns the function that takes it away. */
export function openSheet(content: ReactNode, onBack?: () => void) {
  const key = ++lastKey;
  putSheet({ key, content, onBack });
  return () => removeSheet(key);
}

function putSheet(sheet: Sheet) {
  const isOpen = sheets.some(({ key }) => key === sheet.key);
  if (!isOpen && sheet.onBack) Keyboard.dismiss(); // it would hide a wheel
  sheets = isOpen ? sheets.map((other) => (other.key === sheet.key ? sheet : other)) : [...sheets, sheet];
  redraw();
}

function removeSheet(key: number) {
  sheets = sheets.filter((sheet) => sheet.key !== key);
  redraw();
}

/**
 * Lays its children over everything but toasts for as long as it is drawn. They are drawn a step late: a text input
 * among them takes its `value` from a component inside, else input methods lose what they compose.
 */
export function Overlay({ children, onBack }: { children: ReactNode; onBack: () => void }) {
  const key = useRef(0);
  useLayoutEffect(() => {
    key.current ||= ++lastKey;
    putSheet({ key: key.current, content: children, onBack });
  }, [children, onBack]);
  useLayoutEffect(() => () => removeSheet(key.current), []);
  return null;
}

const plain = (data: string): ToastOptions => ({
  data,
  textColor: '#ffffff',
  backgroundColor: '#444444',
  duration: SHORT,
  position: 'bottom',
});

/** The look of a completed save or change. */
export const getSuccessToastOpts = (text: string): ToastOptions => ({
  ...plain(text),
  duration: LONG,
  position: 'center',
  icon: { source: require('../../assets/icon/success.png'), size: 32 },
});

/** The look of a check that failed on the phone. */
export const getFailToastOpts = (text: string): ToastOptions => ({
  ...plain(text),
  duration: LONG,
  position: 'center',
  icon: { source: require('../../assets/icon/error.png'), size: 20 },
});

/** A newer toast takes the place of the one before it. */
export function showToast(toast: string | ToastOptions | null | undefined) {
  if (!toast) return; // a server may refuse without a word
  const options = typeof toast === 'string' ? plain(toast) : toast;
  const { position, duration } = options;
  hideToast(position);
  toasts = { ...toasts, [position]: { ...options, timer: setTimeout(() => hideToast(position), duration) } };
  redraw();
}

/** Whether a plain toast can still be read. */
export const isToastShown = () => !!toasts.bottom;

function hideToast(position: ToastOptions['position']) {
  clearTimeout(toasts[position]?.timer);
  toasts = { ...toasts, [position]: undefined };
  redraw();
}

/** Closes what lies on top, as the back key does; false when nothing was open. */
export function closeTopSheet() {
  const top = sheets.findLast((sheet) => sheet.onBack);
  top?.onBack?.();
  return top !== undefined;
}

function useBackKey(active: boolean) {
  useEffect(() => {
    if (!active) return;
    if (Platform.OS === 'web') {
      const escape = (event: KeyboardEvent) => event.key === 'Escape' && closeTopSheet();
      window.addEventListener('keydown', escape);
      return () => window.removeEventListener('keydown', escape);
    }
    const handler = BackHandler.addEventListener('hardwareBackPress', closeTopSheet);
    return () => handler.remove();
  }, [active]);
}

function clear() {
  sheets = [];
  hideToast('center');
  hideToast('bottom');
}

const Toast = ({ data, icon, textColor, backgroundColor }: ToastOptions) => (
  <View role="alert" style={[styles.toast, { backgroundColor }]}>
    {icon && <Image source={icon.source} style={{ width: icon.size, height: icon.size }} resizeMode="contain" />}
    <Text style={[styles.text, { color: textColor }]}>{data}</Text>
  </View>
);

export function OverlayHost() {
  const open = useSyncExternalStore(watch, () => shown);
  const isCovered = open.sheets.length > 0;
  useBackKey(isCovered);
  useEffect(() => coverApp(isCovered), [isCovered]);
  useEffect(() => clear, []);
  const { center, bottom } = open.toasts;
  return (
    <>
      {open.sheets.map(({ key, content, onBack }) => (
        <KeyboardAvoidingView
          key={key}
          behavior="padding"
          collapsable={false} // without a view of its own it would let touches through
          style={[StyleSheet.absoluteFill, !onBack && styles.seen]}
        >
          {content}
        </KeyboardAvoidingView>
      ))}
      <View style={[StyleSheet.absoluteFill, styles.seen, styles.center, isCovered && styles.aside]}>
        {center && <Toast {...center} />}
      </View>
      <KeyboardAvoidingView behavior="padding" style={[StyleSheet.absoluteFill, styles.seen]}>
        <View style={[styles.bottom, isCovered && styles.below]}>{bottom && <Toast {...bottom} />}</View>
      </KeyboardAvoidingView>
    </>
  );
}

const styles = StyleSheet.create({
  seen: { pointerEvents: 'none' },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 100 },
  // Beside an alert or a wheel, not over it.
  below: { paddingBottom: 20 },
  aside: { justifyContent: 'flex-start', paddingTop: 100 },
  toast: {
    maxWidth: '80%',
    alignItems: 'center',
    gap: 6,
    borderRadius: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  text: { maxWidth: '100%', fontSize: 15, lineHeight: 21 },
});
