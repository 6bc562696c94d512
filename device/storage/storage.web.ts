import { openStore } from './browserDatabase';

/** Local storage would be full after one large cache, so the values live in the browser's database. */
const { get, set, remove, keys } = openStore<string>('values');

export const storage = {
  get: async (key: string): Promise<string | null> => (await get(key)) ?? null,
  set,
  remove,
  keys,
};
