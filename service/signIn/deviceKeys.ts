/*
 * Lets a phone sign in with an Ed25519 key instead of a password. A signed-in person first
 * registers the public key. Later the phone fetches a challenge, signs it and sends the signature
 * back with both ids, and `enter` then opens the session. Keys stay in a list until their owner
 * removes them; a challenge lasts for one attempt.
 */
import { createPublicKey, randomBytes, verify } from 'node:crypto';
import { enter } from './enter';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { isFresh } from '../frame/signedIn';
import { mustKnowPassword } from './proof';
import { keysOf, type StoredKey } from './storedKeys';
import { personBy } from '../world/access';
import type { World } from '../world/World';

/** Open challenges, each for one key and one use. */
const challengesOf = keptFor((_world: World) => new Map<string, { keyId: string; challenge: string }>());

const keyBy = (world: World, keyId: string | undefined): StoredKey =>
  keysOf(world).list.find((key) => key.keyId === keyId) ??
  refuse(403, 'device_key.revoked', 'This phone can no longer sign in by itself');

function publicKeyOf(x: string) {
  try {
    // `x` is the raw public key in base64url, as a JWK has it. Node throws if it does not fit the
    // curve, and that becomes an error on the field.
    return createPublicKey({ key: { kty: 'OKP', crv: 'Ed25519', x }, format: 'jwk' });
  } catch {
    return refuseFields({ path: ['publicKey'], code: 'invalid_format', message: 'Not an Ed25519 key' });
  }
}

on('GET /v1/auth/device-keys', ({ world, me }) => ({
  keys: keysOf(world)
    .list.filter(({ personId }) => personId === me.id)
    .map(({ keyId, name, createdAt, usedAt }) => ({ keyId, name, createdAt, usedAt })),
}));

on('POST /v1/auth/device-keys', ({ world, me, session, body }) => {
  // A password that is sent must be right, even if the session is fresh. Only without one does a
  // fresh session serve as proof.
  if (body.password !== undefined) mustKnowPassword(me, body.password, 'password.current_wrong');
  else if (!isFresh(session)) refuse(403, 'device_key.proof_required', 'Show first that it is you');
  // Called for its refusal alone: a key that cannot be read must not get into the list, where it
  // would fail at each sign-in.
  publicKeyOf(body.publicKey);
  const key: StoredKey = {
    keyId: nextId(),
    personId: me.id,
    publicKey: body.publicKey,
    name: body.device?.model ?? null,
    fingerprint: body.device?.fingerprint,
    createdAt: new Date().toISOString(),
    usedAt: null,
  };
  keysOf(world).list.push(key);
  return { keyId: key.keyId };
});

onOpen('GET /v1/auth/device-keys/challenge', ({ world, query }) => {
  const { keyId } = keyBy(world, query.keyId);
  const challengeId = nextId();
  const challenge = randomBytes(32).toString('base64url');
  challengesOf(world).set(challengeId, { keyId, challenge });
  return { challengeId, challenge };
});

onOpen('POST /v1/auth/device-keys/sign-in', ({ world, body }) => {
  const key = keyBy(world, body.keyId);
  const open = challengesOf(world).get(body.challengeId);
  // Removed before the signature is checked, so a failed attempt uses the challenge up too and the
  // phone has to fetch another.
  challengesOf(world).delete(body.challengeId);
  // The challenge must have been given out for this very key; an unknown one fails here as well.
  // The phone signs the challenge as text, not the bytes it encodes. The algorithm is null because
  // Ed25519 brings its own hash.
  const signed =
    open?.keyId === key.keyId &&
    verify(
      null,
      Buffer.from(open.challenge),
      publicKeyOf(key.publicKey),
      Buffer.from(String(body.signature), 'base64url'),
    );
  if (!signed) refuse(401, 'device_key.bad_signature', 'This phone could not show that it is yours');
  key.usedAt = new Date().toISOString();
  return enter(world, personBy(world, key.personId), body.device, { proven: false });
});

on('DELETE /v1/me/device-keys/{keyId}', ({ world, me, path }) => {
  const keys = keysOf(world);
  // Somebody else's key gets the same 404 as one that does not exist.
  const mine = keys.list.find((key) => key.keyId === path.keyId && key.personId === me.id);
  if (!mine) refuse(404, 'device_key.not_found', 'This phone was removed already');
  keys.list = keys.list.filter((key) => key !== mine);
  return { ok: true };
});
