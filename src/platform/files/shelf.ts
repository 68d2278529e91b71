/** A file as the browser keeps it. */
interface Kept {
  body: Blob;
  modified: number;
}

const memory = new Map<string, Kept>();
const database = openDatabase();

/** The preview's files, in IndexedDB; where the browser has none, in memory until the page closes. */
export const shelf = {
  async get(uri: string): Promise<Kept | undefined> {
    const db = await database;
    return db ? finished<Kept | undefined>(table(db, 'readonly').get(uri)) : memory.get(uri);
  },
  async put(uri: string, body: Blob): Promise<void> {
    const db = await database;
    const kept = { body, modified: Date.now() };
    if (db) await finished(table(db, 'readwrite').put(kept, uri));
    else memory.set(uri, kept);
  },
  async delete(uri: string): Promise<void> {
    const db = await database;
    if (db) await finished(table(db, 'readwrite').delete(uri));
    else memory.delete(uri);
  },
  async uris(): Promise<string[]> {
    const db = await database;
    return db
      ? ((await finished(table(db, 'readonly').getAllKeys())) as string[])
      : [...memory.keys()];
  },
};

function openDatabase(): Promise<IDBDatabase | null> {
  return new Promise((resolve) => {
    try {
      const opening = indexedDB.open('tavrio-files', 1);
      opening.onupgradeneeded = () => opening.result.createObjectStore('files');
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => resolve(null);
    } catch {
      resolve(null);
    }
  });
}

function table(db: IDBDatabase, mode: IDBTransactionMode): IDBObjectStore {
  return db.transaction('files', mode).objectStore('files');
}

function finished<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
