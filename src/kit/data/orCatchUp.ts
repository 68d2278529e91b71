import { ApiError } from '@/core/api';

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
    if (failure instanceof ApiError && OUTDATED.includes(failure.status)) void reload();
    throw failure;
  }
}

/** The person may no longer do it, it is gone, or it stands otherwise. */
const OUTDATED = [403, 404, 409];
