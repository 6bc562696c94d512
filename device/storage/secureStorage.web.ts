/*
 * Keeps secrets in the browser's database, encrypted with AES-GCM under one key for them all. The
 * key is made at first use and kept in a table of its own, and theKey() remembers it as a promise
 * for get() and set(). Each secret is stored together with the iv it was encrypted with, as
 * decrypting needs both.
 */
import { openStore } from './browserDatabase';
import { exclusively } from '../exclusively';
import { passBiometrics } from '../pretendBiometrics';
import type { SecureOptions } from './secureStorage';

interface Secret {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const secrets = openStore<Secret>('secrets');
const keys = openStore<CryptoKey>('keys');
const AES = { name: 'AES-GCM', length: 256 };
const KEY = 'secrets';

let key: Promise<CryptoKey> | undefined;

/** The browser keeps the key and lends it to this app, but never hands it out. */
async function findKey() {
  const kept = await keys.get(KEY);
  if (kept) return kept;
  const made = await crypto.subtle.generateKey(AES, false, ['encrypt', 'decrypt']);
  await keys.set(KEY, made);
  return made;
}

/**
 * findKey must not run twice side by side: the second key would replace the first, and what the
 * first had encrypted could not be read again. A failure is forgotten, so the next call tries
 * anew.
 */
const theKey = () =>
  (key ??= exclusively('zelmora.secrets', findKey).catch((error: unknown) => {
    key = undefined;
    throw error;
  }));

/** Storage for secrets. The browser has none of its own, so values are encrypted before they are kept. */
export const secureStorage = {
  async get(name: string, options?: SecureOptions): Promise<string | null> {
    if (options?.prompt !== undefined) passBiometrics(options.prompt);
    const secret = await secrets.get(name);
    if (!secret) return null;
    // GCM checks the data too: with another key or changed bytes this rejects and gives no wrong
    // text.
    const data = await crypto.subtle.decrypt({ name: AES.name, iv: secret.iv }, await theKey(), secret.data);
    return new TextDecoder().decode(data);
  },
  async set(name: string, value: string, options?: SecureOptions): Promise<void> {
    if (options?.prompt !== undefined) passBiometrics(options.prompt);
    // GCM needs a new iv for every encryption with the same key, also when a value is overwritten.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: AES.name, iv },
      await theKey(),
      new TextEncoder().encode(value),
    );
    await secrets.set(name, { iv, data });
  },
  remove: (name: string): Promise<void> => secrets.remove(name),
};
