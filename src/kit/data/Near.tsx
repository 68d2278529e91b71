import {
  createContext,
  startTransition,
  use,
  useEffect,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { Dimensions, View, type ViewStyle } from 'react-native';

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
  const moves = use(PageMoves);
  const box = useRef<View>(null);
  const [near, setNear] = useState(!moves);
  useEffect(() => {
    if (near || !moves) return;
    function look() {
      box.current?.measureInWindow((_x, top, _width, height) => {
        // What isn't shown has no height.
        if (!height || top > 2 * Dimensions.get('window').height) return;
        startTransition(() => setNear(true));
      });
    }
    look();
    return moves.follow(look);
  }, [moves, near]);
  return near ? children : <View ref={box} style={place} />;
}
