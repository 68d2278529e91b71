import {
  createContext,
  startTransition,
  use,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import { Dimensions, View, type ViewStyle } from 'react-native';

import { Box } from '../look/primitives';

/** Called whenever the page has scrolled or its length has changed. */
type Listener = () => void;

export function createScrollListeners() {
  const listeners = new Set<Listener>();
  return {
    notify: () => listeners.forEach((listener) => listener()),
    subscribe(listener: Listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Provided by pages that scroll. Without it `LazyPart` and `LazyRows` draw everything at once. */
export const ScrollListenersContext = createContext<ReturnType<
  typeof createScrollListeners
> | null>(null);

/**
 * Draws a part of a long page once it is less than a screen away from the visible area. Until then an empty
 * box with the style `placeholderStyle` keeps its space.
 */
export function LazyPart({
  placeholderStyle,
  children,
}: {
  placeholderStyle: ViewStyle;
  children: ReactNode;
}) {
  const [isNear, setIsNear] = useState(use(ScrollListenersContext) === null);
  const box = useNearRef(isNear ? null : 'coming', () => setIsNear(true));
  return isNear ? children : <View ref={box} style={placeholderStyle} />;
}

interface LazyRowsProps<Item> {
  items: readonly Item[];
  /** The approximate height of a row. Items that are side by side have an `itemWidth` instead. */
  rowHeight?: number;
  itemWidth?: number;
  children: (item: Item, index: number) => ReactElement;
}

/** Draws the rows of a long page twelve at a time, when the user scrolls near them. */
export function LazyRows<Item>({ items, rowHeight, itemWidth, children }: LazyRowsProps<Item>) {
  const [drawnCount, setDrawnCount] = useState(
    use(ScrollListenersContext) ? ROWS_AT_ONCE : Infinity,
  );
  // Rows that are already drawn don't render again when more are added.
  const rows = useMemo(() => items.map(children), [items, children]);
  const remaining = rows.length - drawnCount;
  const box = useNearRef(remaining > 0 ? drawnCount : null, () =>
    setDrawnCount(drawnCount + ROWS_AT_ONCE),
  );
  return (
    <>
      {rows.slice(0, drawnCount)}
      {remaining > 0 ? (
        <Box
          ref={box}
          style={[
            NO_ANCHOR,
            {
              height: rowHeight && rowHeight * remaining,
              width: itemWidth && itemWidth * remaining,
            },
          ]}
        />
      ) : null}
    </>
  );
}

const ROWS_AT_ONCE = 12;

/** Keeps a browser from choosing this box as its scroll anchor: the page would jump when rows are added. */
const NO_ANCHOR = { overflowAnchor: 'none' } as object;

/**
 * Returns the ref for a placeholder, and calls `onNear` when the placeholder is near the visible area.
 * `placeholderKey` identifies the placeholder, and is null when there is none.
 */
function useNearRef(placeholderKey: unknown, onNear: () => void) {
  const scrollListeners = use(ScrollListenersContext);
  const box = useRef<View>(null);
  const reportNear = useEffectEvent(onNear);
  useEffect(() => {
    if (placeholderKey === null || !scrollListeners) return;
    function check() {
      box.current?.measureInWindow((left, top, width, height) => {
        const window = Dimensions.get('window');
        const isBeside = left > 2 * window.width || left + width < -window.width;
        // A hidden box has no height.
        if (!height || isBeside || top > 2 * window.height) return;
        startTransition(reportNear);
      });
    }
    check();
    return scrollListeners.subscribe(check);
  }, [scrollListeners, placeholderKey]);
  return box;
}
