import { tabStorage } from './tabStorage';

const KEY = 'zelmora.way-in';

/** What somebody who signs in has given so far. Phones reload a page while its person reads an SMS. */
export const wayInStorage = {
  read: async () => undefined,
  get: () => tabStorage.get(KEY),
  set: (text: string | null) => tabStorage.set(KEY, text),
};
