import {
  Children,
  createContext,
  use,
  useEffect,
  useLayoutEffect,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import { View } from 'react-native';

/** How long parts wait for those above them, in milliseconds. */
const TIMEOUT_MS = 2500;

/**
 * Shows the parts of a page from top to bottom, so that none pushes away what the user is about to press.
 * All load at once, but those below one that is still loading stay hidden. Each child must be an element.
 */
export function InOrder({ children }: { children: ReactNode }) {
  // `toArray` gives each part a stable key, also when another one appears or disappears.
  const parts = Children.toArray(children) as ReactElement[];
  const [settled, setSettled] = useState<ReadonlySet<string | null>>(NONE);
  const [waits, setWaits] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setWaits(false), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const first = parts.findIndex(({ key }) => !settled.has(key));
  // After all parts were shown once, none is hidden again.
  if (waits && parts.length && first === -1) setWaits(false);
  const shown = waits && first !== -1 ? first + 1 : parts.length;
  return parts.map((part, at) => (
    <Part
      key={part.key}
      shown={at < shown}
      onSettled={() => setSettled((now) => (now.has(part.key) ? now : new Set(now).add(part.key)))}
    >
      {part}
    </Part>
  ));
}

/** While `loading`, keeps the parts below this one hidden, if an `InOrder` is around them. */
export function useHoldsBack(loading: boolean): void {
  const part = use(Around);
  useLayoutEffect(() => {
    if (loading) return part?.expect();
    // The effects of children run first, so whatever they load is counted already.
    return part?.check();
  }, [part, loading]);
}

const Around = createContext<ReturnType<typeof arrivals> | null>(null);

const NONE: ReadonlySet<null> = new Set();

interface PartProps {
  shown: boolean;
  onSettled: () => void;
  children: ReactNode;
}

function Part({ shown, onSettled, children }: PartProps) {
  const [awaited] = useState(() => arrivals(onSettled));
  // For parts that load nothing.
  useLayoutEffect(awaited.check, [awaited]);
  return (
    <Around value={awaited}>
      <View style={shown ? styles.shown : styles.waiting}>{children}</View>
    </Around>
  );
}

/** Counts the loads that a part waits for, and calls `onNone` when there are none. */
function arrivals(onNone: () => void) {
  let awaited = 0;
  return {
    expect() {
      awaited++;
      return () => void awaited--;
    },
    check() {
      if (!awaited) onNone();
    },
  };
}

const styles = {
  /** Without a box of its own, so that an empty part leaves no gap. */
  shown: { display: 'contents' },
  waiting: { display: 'none' },
} as const;
