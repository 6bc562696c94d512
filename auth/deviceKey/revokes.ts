import { api } from '@/core/api/api';
import { storage } from '@/device/storage/storage';

export type DeviceKeyRevokeReason = 'member' | 'sign_out';

export interface Revoke {
  keyId: string;
  accountId: string;
  reason: DeviceKeyRevokeReason;
}

const KEY = 'zelmora.device-key.revokes';
/** Signing out waits for a revoke, but not for a dead network. */
const LONGEST_CALL_MS = 5000;

async function read() {
  try {
    return JSON.parse((await storage.get(KEY)) ?? '[]') as Revoke[];
  } catch {
    return [];
  }
}

let last = Promise.resolve();

/** Changes follow one another, so that none is lost. */
const change = (edit: (queue: Revoke[]) => Revoke[]) =>
  (last = last
    .then(async () => {
      const queue = edit(await read());
      await (queue.length ? storage.set(KEY, JSON.stringify(queue)) : storage.remove(KEY));
    })
    .catch(() => undefined));

const without = (keyId: string) => (queue: Revoke[]) => queue.filter((each) => each.keyId !== keyId);

/** Keeps a revoke until its account is signed in on this phone. */
export const queueRevoke = (revoke: Revoke) => change((queue) => [...without(revoke.keyId)(queue), revoke]);

async function send({ keyId, reason }: Revoke) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LONGEST_CALL_MS);
  const { response } = await api.DELETE('/v1/me/device-keys/{keyId}', {
    params: { path: { keyId }, query: { reason } },
    signal: limit.signal,
  });
  clearTimeout(timer);
  if (response.ok || response.status === 404) await change(without(keyId));
}

/** Sends what waits for the account that has just signed in. What fails waits for the next time. */
export async function flushPendingRevokes(accountId: string) {
  await last;
  const mine = (await read()).filter((revoke) => revoke.accountId === accountId);
  await Promise.all(mine.map(send));
}
