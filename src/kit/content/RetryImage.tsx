import { useEffect, useState, type ComponentProps } from 'react';

import { appActivity } from '@/platform/appState';
import { ImageView } from '@/platform/image';

type ImageProps = ComponentProps<typeof ImageView>;

/** The delays before the second, third and fourth attempt, in milliseconds. */
const RETRY_DELAYS_MS = [2000, 6000, 15000];
const MIN_RETRY_PAUSE_MS = 10000;

interface Attempt {
  source: string;
  /** The number of attempts before this one. */
  failures: number;
  /** Each new value makes a new image view, which loads the source again. */
  mount: number;
  failed: boolean;
}

/**
 * An image that retries failed loads on a schedule. After the last attempt it waits until the app returns
 * to the foreground or another image has loaded.
 */
export function RetryImage({ onLoad, onError, ...props }: ImageProps) {
  const source = sourceKey(props.source);
  const [lastAttempt, setAttempt] = useState<Attempt>(() => firstAttempt(source, 0));
  const attempt =
    lastAttempt.source === source ? lastAttempt : firstAttempt(source, lastAttempt.mount);
  const { failures, mount, failed } = attempt;

  useEffect(() => {
    if (!failed || !source) return;
    const delay = RETRY_DELAYS_MS[failures];
    if (delay === undefined) return addStalled(() => setAttempt(firstAttempt(source, mount + 1)));
    const next = { source, failures: failures + 1, mount: mount + 1, failed: false };
    const timer = setTimeout(() => setAttempt(next), delay);
    return () => clearTimeout(timer);
  }, [failed, source, failures, mount]);

  return (
    <ImageView
      // Lists reuse rows: without this, the previous item's picture would stay until the new one has loaded.
      recyclingKey={source}
      {...props}
      key={mount}
      onLoad={(event) => {
        onLoad?.(event);
        retryStalled();
      }}
      onError={(event) => {
        onError?.(event);
        setAttempt({ ...attempt, failed: true });
      }}
    />
  );
}

const firstAttempt = (source: string, mount: number): Attempt => ({
  source,
  failures: 0,
  mount,
  failed: false,
});

const stalledImages = new Set<() => void>();
let stopWatching: (() => void) | undefined;
let lastRetry = 0;

function addStalled(tryAgain: () => void): () => void {
  stalledImages.add(tryAgain);
  stopWatching ??= appActivity.onActive(retryStalled);
  return () => {
    stalledImages.delete(tryAgain);
    if (stalledImages.size) return;
    stopWatching?.();
    stopWatching = undefined;
  };
}

/** Retries all images that gave up, at most every ten seconds. Called when the network may be back. */
function retryStalled(): void {
  if (!stalledImages.size || Date.now() - lastRetry < MIN_RETRY_PAUSE_MS) return;
  lastRetry = Date.now();
  [...stalledImages].forEach((tryAgain) => tryAgain());
}

function sourceKey(source: ImageProps['source']): string {
  if (source === null || source === undefined) return '';
  if (typeof source !== 'object') return String(source);
  return Array.isArray(source) ? source.map(addressOf).join('|') : addressOf(source);
}

function addressOf(source: unknown): string {
  if (typeof source === 'string') return source;
  const uri = (source as { uri?: unknown }).uri;
  return typeof uri === 'string' ? uri : '';
}
