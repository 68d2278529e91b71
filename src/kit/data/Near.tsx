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

/** Hears each time that the page around has moved. */
type Listener = () => void;

export function pageMoves() {
  const listeners = new Set<Listener>();
  return {
    tell: () => listeners.forEach((listener) => listener()),
    follow(listener: Listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Of the page that scrolls around; on any other everything is near. */
export const PageMoves = createContext<ReturnType<typeof pageMoves> | null>(null);

/**
 * A part of a long page that is drawn once it comes within a screen of what is seen. Until then a box
 * holds its place: `place` is about as large as the part will be.
 */
export function Near({ place, children }: { place: ViewStyle; children: ReactNode }) {
  const [near, setNear] = useState(use(PageMoves) === null);
  const box = useComing(near ? null : 'coming', () => setNear(true));
  return near ? children : <View ref={box} style={place} />;
}

interface NearRowsProps<Item> {
  items: readonly Item[];
  /** About how high each is, or how wide where they stand side by side. */
  height?: number;
  width?: number;
  children: (item: Item, at: number) => ReactElement;
}

/** The rows of a long page, however many: the next dozen is drawn once it comes near. */
export function NearRows<Item>({ items, height, width, children }: NearRowsProps<Item>) {
  const [near, setNear] = useState(use(PageMoves) ? DOZEN : Infinity);
  // Those that stand there already aren't drawn again for the next.
  const rows = useMemo(() => items.map(children), [items, children]);
  const rest = rows.length - near;
  const box = useComing(rest > 0 ? near : null, () => setNear(near + DOZEN));
  return (
    <>
      {rows.slice(0, near)}
      {rest > 0 ? (
        <Box
          ref={box}
          style={[NO_ANCHOR, { height: height && height * rest, width: width && width * rest }]}
        />
      ) : null}
    </>
  );
}

const DOZEN = 12;

/** While rows are drawn, a browser keeps what people see in its place: it mustn’t choose this box. */
const NO_ANCHOR = { overflowAnchor: 'none' } as object;

/** For the box of what isn't drawn yet: calls back once it is near. Looks anew for each other `part`. */
function useComing(part: unknown, onNear: () => void) {
  const moves = use(PageMoves);
  const box = useRef<View>(null);
  const draw = useEffectEvent(onNear);
  useEffect(() => {
    if (part === null || !moves) return;
    function look() {
      box.current?.measureInWindow((left, top, width, height) => {
        const window = Dimensions.get('window');
        const beside = left > 2 * window.width || left + width < -window.width;
        // What isn't shown has no height.
        if (!height || beside || top > 2 * window.height) return;
        startTransition(draw);
      });
    }
    look();
    return moves.follow(look);
  }, [moves, part]);
  return box;
}
