import * as Crypto from 'expo-crypto';

/** Nobody can foresee these. */
export const randomBytes = (count: number): Uint8Array => Crypto.getRandomBytes(count);
export const randomId = (): string => Crypto.randomUUID();
