import { ApiError, isFromProxy } from '@/core/api';

/**
 * Runs a task. If the server refuses it because something has changed there, the page also loads again:
 * otherwise it would keep offering what no longer works.
 */
export async function runOrReload<T>(
  task: () => T,
  reload: () => Promise<void>,
): Promise<Awaited<T>> {
  try {
    return await task();
  } catch (failure) {
    if (isOutdated(failure)) void reload();
    throw failure;
  }
}

/**
 * Whether a refusal means that the page is outdated: the action is no longer allowed, or its object is gone
 * or has changed. A proxy's error doesn't mean that, and a reload would forget the keys of unanswered
 * requests: pressed again, a payment would be made twice.
 */
const isOutdated = (failure: unknown) =>
  failure instanceof ApiError && [403, 404, 409].includes(failure.status) && !isFromProxy(failure);
