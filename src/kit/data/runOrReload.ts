import { ApiError, isFromProxy } from '@/core/api';

/**
 * Runs a task. If the server refuses it because something has changed, the page loads again: otherwise it
 * would keep offering an action that is no longer possible.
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
 * Whether a refusal means that the page is outdated: the action is no longer allowed, or its object has
 * changed or no longer exists. An error from a proxy doesn't mean that. A reload would then forget the
 * idempotency keys of unanswered requests, and a payment could be made twice.
 */
const isOutdated = (failure: unknown) =>
  failure instanceof ApiError && [403, 404, 409].includes(failure.status) && !isFromProxy(failure);
