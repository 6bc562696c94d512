import { storage } from './storage';

const KEY = 'zelmora.way-in';

let kept: string | null = null;

/** What somebody who signs in has given so far. Phones end the app while its person reads an SMS. */
export const wayInStorage = {
  /** Resolves once what an earlier run has kept can be taken up. */
  read: async () => void (kept ??= await storage.get(KEY).catch(() => null)),
  get: () => kept,
  set(text: string | null) {
    kept = text;
    (text === null ? storage.remove(KEY) : storage.set(KEY, text)).catch(() => undefined);
  },
};
