/** A file as the browser keeps it. */
interface Kept {
  /** Bytes only where the browser stores no blobs: those are read whole for every piece of them. */
  body: Blob | ArrayBuffer;
  type?: string;
  modified: number;
}

const memory = new Map<string, Kept>();
const database = openDatabase();

/** The preview's files, in IndexedDB; where the browser has none, in memory until the page closes. */
export const shelf = {
  async get(uri: string): Promise<{ body: Blob; modified: number } | undefined> {
    const db = await database;
    const kept = db
      ? await finished<Kept | undefined>(table(db, 'readonly').get(uri))
      : memory.get(uri);
    if (!kept) return undefined;
    const { body, type, modified } = kept;
    return { body: body instanceof Blob ? body : new Blob([body], { type }), modified };
  },
  async put(uri: string, body: Blob): Promise<void> {
    const db = await database;
    const kept = { body, type: body.type, modified: Date.now() };
    if (!db) return void memory.set(uri, kept);
    const store = (file: Kept) => written(table(db, 'readwrite').put(file, uri));
    try {
      await store(kept);
    } catch {
      // Safari's private windows keep bytes, but no blobs.
      await store({ ...kept, body: await body.arrayBuffer() });
    }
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

async function openDatabase(): Promise<IDBDatabase | null> {
  try {
    const opening = indexedDB.open('tavrio-files', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('files');
    const db = await finished(opening);
    // After quick changes of page Safari's opens and then never answers: this page does without it.
    const answer = finished(table(db, 'readonly').count());
    await Promise.race([answer, new Promise((_, reject) => setTimeout(reject, 2000))]);
    return db;
  } catch {
    return null;
  }
}

function table(db: IDBDatabase, mode: IDBTransactionMode): IDBObjectStore {
  return db.transaction('files', mode).objectStore('files');
}

/** A blob is only read once all else is done: it may be gone by then. */
function written({ transaction }: IDBRequest): Promise<void> {
  return new Promise((resolve, reject) => {
    if (!transaction) return reject();
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

function finished<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
