/** The base class of Expo's native modules and objects. */
export class EventEmitter {
  readonly #listeners = new Set<{ event: string; hear: (detail: object) => void }>();

  /**
   * Every call makes a new entry, so a function added twice hears each event twice, and `remove`
   * drops just its own entry.
   */
  addListener(event: string, hear: (detail: object) => void) {
    const listener = { event, hear };
    this.#listeners.add(listener);
    return { remove: () => void this.#listeners.delete(listener) };
  }
  removeListener() {}
  removeAllListeners() {}
  emit(event: string, detail: object) {
    // Listeners run synchronously. One that an earlier listener removes is skipped.
    for (const listener of this.#listeners) if (listener.event === event) listener.hear(detail);
  }
  listenerCount() {
    return 0;
  }
}

export class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}
