/** @jest-environment node */
import 'fake-indexeddb/auto';

import { type RunningService, startService } from '@/service/startService';

import { fromB64url, toB64url, utf8 } from './bytes';
import { useQuickSignIn } from './useQuickSignIn';

/** A phone whose secrets stand behind a finger, which the person gives or not. */
const mockSecrets = new Map<string, string>();
/**
 * The wording matters: readSeed lowercases the message and matches it against LOST_SEED. The
 * permanent one matches and ends the key as 'changed', the cancelled one does not and leaves the
 * key in place.
 */
let mockFinger: 'given' | 'User canceled' | 'Key PERMANENTLY invalidated' = 'given';
jest.mock('@/device/biometrics', () => ({ canUseBiometrics: () => true }));
jest.mock('@/device/storage/secureStorage', () => {
  const check = (options?: { prompt?: string }) => {
    // Only calls that pass a prompt need the finger. The device fingerprint is stored without one,
    // so it works in every state, and so does removing a secret.
    if (options?.prompt && mockFinger !== 'given') throw new Error(mockFinger);
  };
  const secureStorage = {
    get: async (key: string, options?: object) => (check(options), mockSecrets.get(key) ?? null),
    set: async (key: string, value: string, options?: object) => {
      check(options);
      mockSecrets.set(key, value);
    },
    remove: async (key: string) => void mockSecrets.delete(key),
  };
  return { secureStorage };
});

const seed = () => mockSecrets.get('zelmora.device-key.seed');
const card = () => useQuickSignIn.getState().card;
/**
 * The logged path includes the query string, so the revoke reason can be checked as well.
 */
const deletions = () =>
  platform.service.log.filter(({ method }) => method === 'DELETE').map(({ path, status }) => [path, status]);

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
  // The address is set before the session and api modules are imported, which is why those imports
  // stand inside functions and not at the top.
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  await useAuth.getState().hydrate();
});
afterAll(() => platform.stop());

/**
 * Signs in by password, the ordinary way, and makes that account the current one. The card of
 * quick sign-in can therefore belong to somebody else.
 */
async function signIn(phone: string, password: string) {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { data } = await api.POST('/v1/auth/login', { body: { phone, password } });
  await useAuth.getState().setSession(data!);
  return data!.account;
}

test('a phone that was trusted once signs its owner in until that changes', async () => {
  const { enableQuickSignIn, quickSignIn } = await import('./quickSignIn');
  const { flushPendingRevokes } = await import('./revokes');
  const meera = await signIn('+919810000001', 'demo-creator');

  mockFinger = 'User canceled';
  expect(await enableQuickSignIn(meera, 'Turn on')).toBe('cancelled');
  // The prompt comes before the registration, so a refusal ends the attempt before a key is
  // registered. The card is still undefined, not null, because nothing has loaded or set it yet.
  expect([seed(), card()]).toEqual([undefined, undefined]);
  mockFinger = 'given';
  expect(await enableQuickSignIn(meera, 'Turn on')).toBe('on');
  expect(fromB64url(seed()!)).toHaveLength(32);
  const { useSignUpDraft } = await import('../password/useSignUpDraft');
  // Somebody else began to sign up on her phone.
  useSignUpDraft.getState().set('Joy', 'marigold 22');
  expect((await quickSignIn('Sign in')).account.id).toBe(meera.id);
  // A successful quick sign-in clears the other person's draft through forgetSignUp.
  expect(useSignUpDraft.getState()).toMatchObject({ name: '', password: '' });

  mockFinger = 'User canceled';
  await expect(quickSignIn('Sign in')).rejects.toMatchObject({ reason: 'cancelled' });
  // Cancelling is no reason to forget the key: the card stays for the next try.
  expect(card()?.accountId).toBe(meera.id);
  mockFinger = 'given';
  // A different seed signs the challenge with a key that does not fit the registered one. The
  // service answers with a bad signature, which becomes 'failed' and leaves the card alone, so
  // putting the good seed back is enough to go on.
  const good = seed()!;
  mockSecrets.set('zelmora.device-key.seed', toB64url(new Uint8Array(32)));
  await expect(quickSignIn('Sign in')).rejects.toMatchObject({ reason: 'failed' });
  mockSecrets.set('zelmora.device-key.seed', good);

  // Another person takes the phone over: the first one's key is revoked once they are back.
  const first = card()!.keyId;
  const arjun = await signIn('+919810000002', 'demo-member');
  // The card still names the first owner here, so her key is queued for revoking before the new
  // card replaces it.
  expect(await enableQuickSignIn(arjun, 'Turn on')).toBe('on');
  await flushPendingRevokes(arjun.id);
  // The queue is filtered by account, so a flush for the second person sends nothing of the first
  // one's.
  expect(deletions()).toEqual([]);
  await signIn('+919810000001', 'demo-creator');
  await flushPendingRevokes(meera.id);
  expect(deletions()).toEqual([[`/v1/me/device-keys/${first}?reason=member`, 200]]);

  // New fingers on the phone lock the secret for good.
  mockFinger = 'Key PERMANENTLY invalidated';
  await expect(quickSignIn('Sign in')).rejects.toMatchObject({ reason: 'changed' });
  // Here the card is null, not undefined: it is known that this phone holds no key.
  expect([seed(), card()]).toEqual([undefined, null]);
});

test('a refused registration leaves no secret behind, and a revoked key none either', async () => {
  const { enableQuickSignIn, quickSignIn } = await import('./quickSignIn');
  mockFinger = 'given';
  const meera = await signIn('+919810000001', 'demo-creator');
  await enableQuickSignIn(meera, 'Turn on');
  const refused = { path: '/v1/auth/device-keys', status: 403, times: 1 };
  // The rule answers just the next registration, so the one before it went through and left a
  // card.
  platform.service.rules.push({ ...refused, body: { code: 'device_key.proof_required' } });
  await expect(enableQuickSignIn(meera, 'Turn on')).rejects.toMatchObject({
    code: 'device_key.proof_required',
  });
  // The new seed is stored before the request and removed when that fails. The card is written
  // only after an answer, so the earlier one is still there.
  expect([seed(), card()?.accountId]).toEqual([undefined, meera.id]);

  // The challenge is fetched before the seed is read. That is why the result is 'revoked',
  // although the seed is already gone at this point.
  platform.service.rules.push({ ...refused, path: '*/challenge', body: { code: 'device_key.revoked' } });
  await expect(quickSignIn('Sign in')).rejects.toMatchObject({ reason: 'revoked' });
  expect(card()).toBeNull();
});

test('a key that was ended elsewhere is forgotten once the list of phones lacks it', async () => {
  const { api } = await import('@/core/api/api');
  const { enableQuickSignIn } = await import('./quickSignIn');
  const { deviceKeysQuery } = await import('./deviceKeys');
  // Calls the query function directly, without a query client or its cache. The cast drops the
  // context argument, which the function does not use.
  const readKeys = deviceKeysQuery().queryFn as unknown as () => Promise<unknown>;
  await enableQuickSignIn(await signIn('+919810000002', 'demo-member'), 'Turn on');
  const keyId = card()!.keyId;
  await readKeys();
  // The list of another person says nothing of it.
  await signIn('+919810000001', 'demo-creator');
  await readKeys();
  // ownKeyId gives undefined when the card's account is not the signed-in one, so a list that
  // lacks the key proves nothing.
  expect(card()?.keyId).toBe(keyId);

  await signIn('+919810000002', 'demo-member');
  const params = { path: { keyId }, query: { reason: 'member' as const } };
  // Goes to the api directly, as another device would. removeDeviceKey would forget the card
  // itself and leave the list nothing to find out.
  await api.DELETE('/v1/me/device-keys/{keyId}', { params });
  await readKeys();
  expect([seed(), card()]).toEqual([undefined, null]);
});

// The rows cover one to four UTF-8 bytes a character and groups that are not full. For 'a', byte
// 97 gives two letters: 97 >> 2 is 24, 'Y', and its last two bits moved up by four are 16, 'Q'.
// The last row is half a surrogate pair, which is encoded as the three bytes ED A0 BC.
test.each([
  ['', ''],
  ['a', 'YQ'],
  ['ab', 'YWI'],
  ['abc', 'YWJj'],
  ['कि', '4KSV4KS_'],
  ['🏃', '8J-Pgw'],
  ['\ud83c', '7aC8'],
])('%j is %s in base64url', (text, encoded) => {
  expect(toB64url(utf8(text))).toBe(encoded);
  // The line break and the padding are put in to show that decoding skips them.
  expect([...fromB64url(`${encoded.slice(0, 2)}\n${encoded.slice(2)}==`)]).toEqual([...utf8(text)]);
});
