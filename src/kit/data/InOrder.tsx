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

/** How long what is below waits for what is above, in milliseconds. */
const PATIENCE = 2500;

/**
 * Shows parts of a page from top to bottom, so that none appears above another that somebody is about
 * to touch. All parts load at once; whatever stands below the first one still loading stays hidden
 * until that has come. Each child must be an element.
 */
export function InOrder({ children }: { children: ReactNode }) {
  // The keys tell the parts apart, also where one between them comes and goes.
  const parts = Children.toArray(children) as ReactElement[];
  const [settled, setSettled] = useState<ReadonlySet<string | null>>(NONE);
  const [waits, setWaits] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setWaits(false), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const first = parts.findIndex(({ key }) => !settled.has(key));
  // Once all have been in sight, none goes again.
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

/** Tells the `InOrder` around, if any, whether something is still loading: what is below waits for it. */
export function useHoldsBack(loading: boolean): void {
  const part = use(Around);
  useLayoutEffect(() => {
    if (loading) return part?.expect();
    // The children's effects ran first: what they load in their turn has been counted by now.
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
  // Also for a part without anything to wait for.
  useLayoutEffect(awaited.check, [awaited]);
  return (
    <Around value={awaited}>
      <View style={shown ? styles.shown : styles.waiting}>{children}</View>
    </Around>
  );
}

/** Counts what a part waits for, and tells when that is nothing. */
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
  /** As if the part stood there without a box of its own: an empty one leaves no gap. */
  shown: { display: 'contents' },
  waiting: { display: 'none' },
} as const;
