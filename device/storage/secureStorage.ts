import * as SecureStore from 'expo-secure-store';

import { freeBytes } from '../files/cacheFiles';

/** With `prompt`, the person must pass the phone's biometric check before the value is read or written. */
export interface SecureOptions {
  prompt?: string;
}

const optionsOf = ({ prompt }: SecureOptions = {}) =>
  prompt === undefined ? undefined : { requireAuthentication: true, authenticationPrompt: prompt };

const BUSY_MS = 300;

/** Some phones' key store now and then refuses once: without another try, that signs its person out. */
const steadily = <Result>(options: SecureOptions | undefined, work: () => Promise<Result>) =>
  options?.prompt === undefined
    ? work().catch(() => new Promise((goOn) => setTimeout(goOn, BUSY_MS)).then(work))
    : work();

const LITTLE_BYTES = 5_000_000;

/** What was shown before can be loaded again. */
async function makeRoom() {
  const { clearPictureCaches, clearVideoCache } = await import('../pictures/mediaCaches');
  await Promise.allSettled([clearPictureCaches(), clearVideoCache()]);
}

/** Storage for secrets, encrypted by the phone. Every call may fail. */
export const secureStorage = {
  get: (key: string, options?: SecureOptions): Promise<string | null> =>
    steadily(options, () => SecureStore.getItemAsync(key, optionsOf(options))),
  set(key: string, value: string, options?: SecureOptions): Promise<void> {
    const write = () => steadily(options, () => SecureStore.setItemAsync(key, value, optionsOf(options)));
    // A full phone keeps the old value, and nobody hears of it: the next start would find a session that has ended.
    return (freeBytes() ?? LITTLE_BYTES) < LITTLE_BYTES ? makeRoom().then(write) : write();
  },
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
