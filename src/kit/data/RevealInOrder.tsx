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
export function RevealInOrder({ children }: { children: ReactNode }) {
  // `toArray` gives each part a key that stays the same when other parts appear or disappear.
  const parts = Children.toArray(children) as ReactElement[];
  const [settledKeys, setSettledKeys] = useState<ReadonlySet<string | null>>(NO_KEYS);
  const [isWaiting, setIsWaiting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsWaiting(false), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const firstLoading = parts.findIndex(({ key }) => !settledKeys.has(key));
  const allSettled = firstLoading === -1;
  // Once all parts have been shown, none is hidden again.
  if (isWaiting && allSettled && parts.length > 0) setIsWaiting(false);
  const shownCount = isWaiting && !allSettled ? firstLoading + 1 : parts.length;
  return parts.map((part, index) => (
    <Part
      key={part.key}
      shown={index < shownCount}
      onSettled={() =>
        setSettledKeys((keys) => (keys.has(part.key) ? keys : new Set(keys).add(part.key)))
      }
    >
      {part}
    </Part>
  ));
}

/** While `loading` is true, the `RevealInOrder` around this component, if any, hides the parts below it. */
export function useHidePartsBelow(loading: boolean): void {
  const loads = use(PartLoadsContext);
  useLayoutEffect(() => {
    if (loading) return loads?.start();
    // The effects of child components run first, so their loads are already counted.
    return loads?.reportIfNone();
  }, [loads, loading]);
}

const PartLoadsContext = createContext<ReturnType<typeof loadCounter> | null>(null);

const NO_KEYS: ReadonlySet<null> = new Set();

interface PartProps {
  shown: boolean;
  onSettled: () => void;
  children: ReactNode;
}

function Part({ shown, onSettled, children }: PartProps) {
  const [loads] = useState(() => loadCounter(onSettled));
  // Reports a part that loads nothing.
  useLayoutEffect(loads.reportIfNone, [loads]);
  return (
    <PartLoadsContext value={loads}>
      <View style={shown ? styles.shown : styles.waiting}>{children}</View>
    </PartLoadsContext>
  );
}

/** Counts the running loads of a part. `reportIfNone` calls `onNone` if there are none. */
function loadCounter(onNone: () => void) {
  let count = 0;
  return {
    start() {
      count++;
      return () => void count--;
    },
    reportIfNone() {
      if (!count) onNone();
    },
  };
}

const styles = {
  /** The part has no box of its own, so that an empty part leaves no gap. */
  shown: { display: 'contents' },
  waiting: { display: 'none' },
} as const;
