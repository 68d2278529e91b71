export interface SecureStoreOptions {
  /** The class that keeps an item readable from the first unlock after a restart. */
  keychainAccessible?: number;
}

/** Small texts that belong to this device: about 2 KB each is what every phone takes. */
export interface SecureStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string, options?: SecureStoreOptions): Promise<void>;
  delete(key: string): Promise<void>;
  /** Read before the first screen is drawn; only the appearance needs it. */
  getNow(key: string): string | null;
  setNow(key: string, value: string): void;
  /** The value for `keychainAccessible`, where the store knows such classes. */
  readonly afterFirstUnlock: number | undefined;
}
