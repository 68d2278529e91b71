import { ApiError, isFromProxy } from '@/core/api';

/**
 * Runs a task. Some refusals mean that things have changed on the server meanwhile: then the page also
 * loads again, or it would go on offering what can't be done any more.
 */
export async function orCatchUp<T>(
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
 * The person may no longer do it, it is gone, or it stands otherwise. A proxy's refusal tells nothing of
 * that, and a page that loads for it would take an unanswered payment for seen: pressed again, it would
 * be made twice.
 */
const isOutdated = (failure: unknown) =>
  failure instanceof ApiError && [403, 404, 409].includes(failure.status) && !isFromProxy(failure);
