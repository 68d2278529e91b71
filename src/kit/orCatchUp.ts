import { ApiError } from '@/core/api';

/**
 * Does it. Where it is refused because the other side was quicker, the page also loads again: it
 * would go on offering what can't be done any more.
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
