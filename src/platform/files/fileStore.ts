interface StoredFile {
  /** Bytes only if the browser can't store blobs: reading a part of them loads the whole file. */
  body: Blob | ArrayBuffer;
  type?: string;
  modified: number;
}

const memory = new Map<string, StoredFile>();
const database = openDatabase();

/** Stores the browser version's files in IndexedDB, or in memory if the browser has none. */
export const fileStore = {
  async get(uri: string): Promise<{ body: Blob; modified: number } | undefined> {
    const db = await database;
    const file = db
      ? await resultOf<StoredFile | undefined>(table(db, 'readonly').get(uri))
      : memory.get(uri);
    if (!file) return undefined;
    const { body, type, modified } = file;
    return { body: body instanceof Blob ? body : new Blob([body], { type }), modified };
  },
  async put(uri: string, body: Blob): Promise<void> {
    const db = await database;
    const newFile = { body, type: body.type, modified: Date.now() };
    if (!db) return void memory.set(uri, newFile);
    const save = (file: StoredFile) => untilSaved(table(db, 'readwrite').put(file, uri));
    try {
      await save(newFile);
    } catch {
      // Safari's private windows store bytes, but no blobs.
      await save({ ...newFile, body: await body.arrayBuffer() });
    }
  },
  async delete(uri: string): Promise<void> {
    const db = await database;
    if (db) await resultOf(table(db, 'readwrite').delete(uri));
    else memory.delete(uri);
  },
  async uris(): Promise<string[]> {
    const db = await database;
    return db
      ? ((await resultOf(table(db, 'readonly').getAllKeys())) as string[])
      : [...memory.keys()];
  },
};

async function openDatabase(): Promise<IDBDatabase | null> {
  try {
    const opening = indexedDB.open('tavrio-files', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('files');
    const db = await resultOf(opening);
    // After quick reloads Safari's database opens but never answers. The files then stay in memory.
    const answer = resultOf(table(db, 'readonly').count());
    await Promise.race([answer, new Promise((_, reject) => setTimeout(reject, 2000))]);
    return db;
  } catch {
    return null;
  }
}

function table(db: IDBDatabase, mode: IDBTransactionMode): IDBObjectStore {
  return db.transaction('files', mode).objectStore('files');
}

/** Waits for the end of the transaction: the browser reads a blob only then, and that may fail. */
function untilSaved({ transaction }: IDBRequest): Promise<void> {
  return new Promise((resolve, reject) => {
    if (!transaction) return reject();
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
