/**
 * Opens one IndexedDB database and offers its tables as key-value stores with promises. Every read
 * and write goes through open(), which shares a single connection held in `opening`. When that
 * connection is lost or fails to open, it is forgotten, and the next call opens another.
 */
const DATABASE = 'zelmora';
const STORES = ['values', 'secrets', 'keys'] as const;

let opening: Promise<IDBDatabase> | undefined;

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error));
  });

const forget = () => {
  opening = undefined;
};

function open() {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.addEventListener('upgradeneeded', () => {
      // This runs only when the database is new or its version rises. Another table needs a higher
      // version, and an upgrade that leaves out the tables already there, since creating one twice
      // throws.
      for (const store of STORES) request.result.createObjectStore(store);
    });
    request.addEventListener('error', () => reject(request.error));
    request.addEventListener('success', () => {
      const database = request.result;
      database.addEventListener('close', forget);
      database.addEventListener('versionchange', () => {
        // Another tab's upgrade has to wait until this connection closes. Closing it by hand fires
        // no close event, so it must be forgotten here as well.
        database.close();
        forget();
      });
      resolve(database);
    });
  }).catch((error: unknown) => {
    forget();
    throw error;
  });
  return opening;
}

/** One table of the browser's database, as a key-value store. */
export function openStore<Value>(name: (typeof STORES)[number]) {
  const read = async <T>(ask: (store: IDBObjectStore) => IDBRequest<T>) =>
    answerOf(ask((await open()).transaction(name).objectStore(name)));

  /** A write counts only once its transaction is through: a full disk shows up there. */
  const write = async (change: (store: IDBObjectStore) => IDBRequest) => {
    // The request must follow at once, with no await between: a transaction left without requests
    // completes by itself.
    const transaction = (await open()).transaction(name, 'readwrite');
    change(transaction.objectStore(name));
    await new Promise<void>((resolve, reject) => {
      transaction.addEventListener('complete', () => resolve());
      transaction.addEventListener('abort', () => reject(transaction.error));
    });
  };

  return {
    get: (key: string): Promise<Value | undefined> => read((store) => store.get(key)),
    keys: async () => (await read((store) => store.getAllKeys())).map(String),
    set: (key: string, value: Value) => write((store) => store.put(value, key)),
    remove: (key: string) => write((store) => store.delete(key)),
  };
}
