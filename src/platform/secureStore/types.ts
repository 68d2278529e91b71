export interface SecureStoreOptions {
  /** An iOS keychain class, such as `afterFirstUnlock`. */
  keychainAccessible?: number;
}

/** Stores small texts on this device. Some phones refuse texts of more than about 2 KB. */
export interface SecureStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string, options?: SecureStoreOptions): Promise<void>;
  delete(key: string): Promise<void>;
  /** Returns the value at once. Only the theme needs that, before the first screen is drawn. */
  getNow(key: string): string | null;
  setNow(key: string, value: string): void;
  /** The value for `keychainAccessible`; undefined where the store has no such classes. */
  readonly afterFirstUnlock: number | undefined;
}
