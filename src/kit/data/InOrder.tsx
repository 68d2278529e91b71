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

/** The longest time that a part stays hidden because a part above it is still loading. */
const TIMEOUT_MS = 2500;

/**
 * Shows its children from top to bottom. All load at once, but a child stays hidden while one above it is
 * loading, since that could still push it down. Each child must be a React element.
 */
export function InOrder({ children }: { children: ReactNode }) {
  // `toArray` gives each part a key that stays the same when other parts appear or disappear.
  const parts = Children.toArray(children) as ReactElement[];
  const [settled, setSettled] = useState<ReadonlySet<string | null>>(NONE);
  const [waits, setWaits] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setWaits(false), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const firstLoading = parts.findIndex(({ key }) => !settled.has(key));
  const allSettled = firstLoading === -1;
  // Once all parts have been shown, none is hidden again.
  if (waits && allSettled && parts.length > 0) setWaits(false);
  const shown = waits && !allSettled ? firstLoading + 1 : parts.length;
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

/** While `loading` is true, the `InOrder` around this component, if any, hides the parts below it. */
export function useHoldsBack(loading: boolean): void {
  const part = use(PartLoads);
  useLayoutEffect(() => {
    if (loading) return part?.expect();
    // The effects of child components run first, so their loads are already counted.
    return part?.check();
  }, [part, loading]);
}

const PartLoads = createContext<ReturnType<typeof loadCounter> | null>(null);

const NONE: ReadonlySet<null> = new Set();

interface PartProps {
  shown: boolean;
  onSettled: () => void;
  children: ReactNode;
}

function Part({ shown, onSettled, children }: PartProps) {
  const [awaited] = useState(() => loadCounter(onSettled));
  // Reports a part that loads nothing.
  useLayoutEffect(awaited.check, [awaited]);
  return (
    <PartLoads value={awaited}>
      <View style={shown ? styles.shown : styles.waiting}>{children}</View>
    </PartLoads>
  );
}

/** Counts the running loads of a part. `check` calls `onNone` if there are none. */
function loadCounter(onNone: () => void) {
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
  /** The part has no box of its own, so that an empty part leaves no gap. */
  shown: { display: 'contents' },
  waiting: { display: 'none' },
} as const;
