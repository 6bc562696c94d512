import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { storage } from '@/device/storage/storage';

/** What the person lets the app load ahead. */
export interface DataPrefs {
  saver: boolean;
  wifiOnly: boolean;
}

export const DATA_PREFS_KEY = 'zelmora.growth.dataPrefs';
const DEFAULTS: DataPrefs = { saver: false, wifiOnly: true };

async function readDataPrefs(): Promise<DataPrefs> {
  try {
    return (JSON.parse((await storage.get(DATA_PREFS_KEY)) ?? 'null') as DataPrefs | null) ?? DEFAULTS;
  } catch {
    return DEFAULTS;
  }
}

/** While it is on, nothing is fetched that nobody has asked for. */
export const readDataSaver = async () => (await readDataPrefs()).saver === true;

export const dataPrefsQuery = () =>
  queryOptions({
    queryKey: ['growth', 'dataPrefs'],
    queryFn: readDataPrefs,
    staleTime: Infinity,
    meta: { persist: false },
  });

let lastWrite = Promise.resolve();

/** A choice shows everywhere at once; writes reach the phone in the order of the taps. */
export function useDataPrefs() {
  const client = useQueryClient();
  const { data } = useQuery(dataPrefsQuery());
  const set = (prefs: DataPrefs) => {
    client.setQueryData(dataPrefsQuery().queryKey, prefs);
    lastWrite = lastWrite
      .then(() => storage.set(DATA_PREFS_KEY, JSON.stringify(prefs)))
      .catch(() => undefined);
  };
  return { prefs: data ?? DEFAULTS, set };
}
