import { useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, View, type RefreshControlProps } from 'react-native';

const FAR_ENOUGH = 50;

/** React Native's RefreshControl for the browser: it lies around the list and watches for a pull at the list's top. */
export default function RefreshControl({
  refreshing,
  onRefresh,
  style,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const list = element.lastElementChild!;
    let from: number | undefined;
    let far = 0;
    const start = (event: PointerEvent) => {
      from = list.scrollTop <= 0 ? event.clientY : undefined;
    };
    const move = (event: PointerEvent) => {
      if (from === undefined || !event.buttons) return;
      far = list.scrollTop <= 0 ? Math.min(90, Math.max(0, (event.clientY - from) / 2)) : 0;
      setPulled(far);
    };
    const end = () => {
      // A mouse that selects text pulls nothing.
      if (far > FAR_ENOUGH && !String(getSelection())) onRefresh?.();
      from = undefined;
      far = 0;
      setPulled(0);
    };
    // The browser would take the finger's move as its own scrolling and end the pull.
    const keep = (event: TouchEvent) => far > 5 && event.cancelable && event.preventDefault();
    const gone = new AbortController();
    const { signal } = gone;
    element.addEventListener('pointerdown', start, { signal });
    element.addEventListener('pointermove', move, { signal });
    element.addEventListener('pointerup', end, { signal });
    element.addEventListener('pointercancel', end, { signal });
    element.addEventListener('touchmove', keep, { signal, passive: false });
    return () => gone.abort();
  }, [onRefresh]);

  const height = refreshing ? FAR_ENOUGH : pulled;
  return (
    <View ref={box} style={style}>
      {height > 0 && (
        <ActivityIndicator animating={refreshing || pulled > FAR_ENOUGH} hidesWhenStopped={false} style={{ height }} />
      )}
      {children}
    </View>
  );
}
