const TRIES = 4;
const PAUSE_MS = 1000;

/** Retries a read of the phone's key store, which may fail for a moment after an update. */
export async function withRetries<T>(read: () => Promise<T>, tries = TRIES): Promise<T> {
  try {
    return await read();
  } catch (failure) {
    if (tries === 1) throw failure;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return withRetries(read, tries - 1);
  }
}
