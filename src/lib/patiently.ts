const TRIES = 4;
const PAUSE_MS = 1000;

/** Reads what the phone's key store holds: after an update it may refuse for a moment. */
export async function patiently<T>(read: () => Promise<T>, tries = TRIES): Promise<T> {
  try {
    return await read();
  } catch (failure) {
    if (tries === 1) throw failure;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return patiently(read, tries - 1);
  }
}
