import { storage } from '@/device/storage/storage';

/**
 * A store's list that outlives the app's run. Changes show at once; those made before the stored list has been
 * read are made again on top of it.
 */
export function storedList<Entry>(
  key: string,
  isEntry: (value: Partial<Entry>) => boolean,
  show: (list: Entry[], hydrated: boolean) => void,
) {
  type Change = (list: Entry[]) => Entry[];
  let list: Entry[] = [];
  let early: Change[] | null = [];
  const write = () => void storage.set(key, JSON.stringify(list)).catch(() => undefined);

  async function read(): Promise<Entry[]> {
    const stored: unknown = JSON.parse((await storage.get(key)) ?? '[]');
    return Array.isArray(stored) ? stored.filter((value) => value && isEntry(value)) : [];
  }

  return {
    change: (change: Change) => {
      list = change(list);
      if (early) early.push(change);
      else write();
      show(list, !early);
    },
    hydrate: async () => {
      const stored = await read().catch(() => null);
      if (!early) return;
      if (stored) list = early.reduce((before, change) => change(before), stored);
      if (early.length > 0) write();
      early = null;
      show(list, true);
    },
  };
}
