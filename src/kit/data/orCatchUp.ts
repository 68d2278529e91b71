import { ApiError } from '@/core/api';

/**
 * Runs a task. A 409 means that things have changed on the server meanwhile: then the page also loads
 * again, or it would go on offering what can't be done any more.
 */
export async function orCatchUp<T>(
  task: () => T,
  reload: () => Promise<void>,
): Promise<Awaited<T>> {
  try {
    return await task();
  } catch (failure) {
    if (failure instanceof ApiError && failure.status === 409) void reload();
    throw failure;
  }
}
