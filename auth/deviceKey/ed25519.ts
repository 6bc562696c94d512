import { getPublicKey, hashes, sign } from '@noble/ed25519';
import { sha512 } from '@noble/hashes/sha2.js';

import { toB64url, utf8 } from './bytes';

hashes.sha512 = sha512;

/** The key pair of a 32-byte seed. Only the public key may leave this device. */
export const keyFromSeed = (seed: Uint8Array) => ({ seed, publicKey: toB64url(getPublicKey(seed)) });

export const signChallenge = (seed: Uint8Array, challenge: string) => toB64url(sign(utf8(challenge), seed));
