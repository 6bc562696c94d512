/** @jest-environment node */
import { generateKeyPairSync, sign } from 'node:crypto';

import type { SignedInDevice } from '@/contract/devices';
import { type RunningService, startService } from '../startService';
import { demoId } from '../frame/ids';
import { ordersOf } from '../money/storedOrders';
import { communityBy, personBy } from '../world/access';
import { deletionOf } from './enter';
import { googleProof } from './google';

/**
 * One service runs for the whole of these tests, in the same process, so a test can also reach
 * into `platform.service.world`. The tests share phone numbers and use up tries, so reset comes
 * before each of them.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
beforeEach(() => platform.service.reset());

// oxlint-disable-next-line typescript/no-explicit-any -- answers of every shape
async function ask(line: string, body?: object, token?: string, headers = {}): Promise<any> {
  // The line is a method and a path with one space between them, so a query must not hold another
  // space.
  const [method, path] = line.split(' ');
  const answer = await fetch(platform.url + path, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
      ...headers,
    },
    body: body && JSON.stringify(body),
  });
  // Refusals are returned like any other answer, for the tests to read their `code`. The body is
  // spread last, so a `status` of its own hides the HTTP one: polling a QR code gives 'waiting',
  // not 200.
  return { status: answer.status, ...(await answer.json()) };
}

/**
 * The fingerprint is what tells installations apart. Sign-ins that leave this default count as the
 * same phone, so a test that needs a second one has to give another fingerprint.
 */
const device = { platform: 'android', fingerprint: 'android-1', model: 'A cheap phone' };

/**
 * Opens an account if the number has none, and otherwise signs in to the one it has. Each call is
 * a new sign-in with tokens of its own, even from the same device.
 */
async function byCode(phone: string, from = device) {
  const { challengeId } = await ask('POST /v1/auth/otp/send', { phone });
  return ask('POST /v1/auth/otp/verify', { challengeId, code: '123456', device: from });
}

test('a code lets a new person in once, and wrong codes run out', async () => {
  // Both codes go to one challenge: the wrong one costs a try and leaves 4 of 5, the right one
  // uses the challenge up, and the same right code is then refused.
  const { challengeId } = await ask('POST /v1/auth/otp/send', { phone: '+919900000001' });
  const verify = (code: string) => ask('POST /v1/auth/otp/verify', { challengeId, code, device });
  expect(await verify('000000')).toMatchObject({ code: 'otp.invalid', triesLeft: 4 });
  expect(await verify('123456')).toMatchObject({ isNewAccount: true, account: { phone: '+919900000001' } });
  expect(await verify('123456')).toMatchObject({ code: 'otp.expired' });
  // Still a new account, although the number is known by now: what counts is whether the person
  // has a display name. Once the PATCH has given one, the next sign-in is no longer new.
  const again = await byCode('+919900000001');
  expect(again).toMatchObject({ isNewAccount: true });
  await ask('PATCH /v1/me', { displayName: 'Tara Menon' }, again.accessToken);
  expect(await byCode('+919900000001')).toMatchObject({ isNewAccount: false });

  const next = await ask('POST /v1/auth/otp/send', { phone: '+919900000002' });
  // Five wrong codes use up the challenge, so that even the right one is refused after them.
  // `next` is sent whole, as the answer to the first request, because it carries the challengeId.
  for (let i = 0; i < 5; i += 1) await ask('POST /v1/auth/otp/verify', { ...next, code: '1', device });
  const last = await ask('POST /v1/auth/otp/verify', { ...next, code: '123456', device });
  expect(last).toMatchObject({ status: 429, code: 'otp.too_many_attempts' });
  expect(await ask('POST /v1/auth/otp/resend', next)).toMatchObject({ code: 'otp.too_soon' });
});

test('an account is made in the language of the page that asked for it', async () => {
  const { challengeId } = await ask('POST /v1/auth/otp/send', { phone: '+919900000003' });
  const body = { challengeId, code: '123456', device };
  // The header goes with the verifying request, not with the sending one, because the account is
  // made when the code is checked.
  const { account } = await ask('POST /v1/auth/otp/verify', body, undefined, { 'accept-language': 'hi' });
  expect(account.locale).toBe('hi');
});

test('a device key signs in with a fresh signature of its own, until it is removed', async () => {
  const { accessToken } = await byCode('+919810000007');
  const { publicKey, privateKey } = generateKeyPairSync('ed25519');
  // In the JWK form of an Ed25519 key, `x` is the public key itself in base64url, which is what
  // the service is given to store.
  const { x } = publicKey.export({ format: 'jwk' });
  const { keyId } = await ask(
    'POST /v1/auth/device-keys',
    { publicKey: x, kind: 'fingerprint', device },
    accessToken,
  );

  const challenge = () => ask(`GET /v1/auth/device-keys/challenge?keyId=${keyId}`);
  // Ed25519 takes no separate digest, hence the null. `key` can be swapped to sign a good
  // challenge with the wrong key.
  const answer = (challengeId: string, signed: string, key = privateKey) =>
    ask('POST /v1/auth/device-keys/sign-in', {
      keyId,
      challengeId,
      signature: sign(null, Buffer.from(signed), key).toString('base64url'),
      device,
    });

  // The first answer is accepted. The very same one is refused when it comes again, so a signature
  // that was overheard is of no use.
  const first = await challenge();
  expect(await answer(first.challengeId, first.challenge)).toMatchObject({
    account: { displayName: 'Ramesh Yadav' },
  });
  expect(await answer(first.challengeId, first.challenge)).toMatchObject({
    code: 'device_key.bad_signature',
  });
  // A fresh challenge, so that the stranger's key is the one thing wrong here. With the first
  // challenge the refusal would prove nothing about the key.
  const second = await challenge();
  const stranger = generateKeyPairSync('ed25519').privateKey;
  expect(await answer(second.challengeId, second.challenge, stranger)).toMatchObject({
    code: 'device_key.bad_signature',
  });

  // After the removal not even a challenge is given out, so no signature is needed to see that the
  // key is gone.
  await ask(`DELETE /v1/me/device-keys/${keyId}?reason=member`, undefined, accessToken);
  expect(await challenge()).toMatchObject({ code: 'device_key.revoked' });
});

test('a phone that is signed out from elsewhere lets nobody back in by its key', async () => {
  const lent = { ...device, fingerprint: 'android-2', model: 'Her mother’s phone' };
  const me = await byCode('+919810000007');
  const { x: publicKey } = generateKeyPairSync('ed25519').publicKey.export({ format: 'jwk' });
  // Signs in on the given device first and then stores the key with that session. Both devices
  // send the same public key, so the tests below tell the stored keys apart by keyId alone.
  const keyOn = async (from: typeof device) => {
    const { accessToken } = await byCode('+919810000007', from);
    return (await ask('POST /v1/auth/device-keys', { publicKey, device: from }, accessToken)).keyId;
  };
  // This signs in once more on the phone that `me` already uses, which puts a second session with
  // the same model in the list. `old` below is that one.
  const own = await keyOn(device);
  const isGood = async (keyId: string) =>
    (await ask(`GET /v1/auth/device-keys/challenge?keyId=${keyId}`)).status === 200;

  const first = await keyOn(lent);
  // Read once, before anything is signed out, and used again further down to find the second entry
  // of the own phone.
  const { devices } = await ask('GET /v1/me/devices', undefined, me.accessToken);
  const { id } = devices.find(({ model }: typeof device) => model === lent.model);
  await ask(`DELETE /v1/me/devices/${id}`, undefined, me.accessToken);
  expect([await isGood(first), await isGood(own)]).toEqual([false, true]);

  // Signed out without a network, the phone in hand is in the list twice.
  const old = devices.find(({ model, current }: SignedInDevice) => model === device.model && !current);
  // The session that ends has the fingerprint of the phone in hand, which is still signed in. Its
  // key must therefore stay, unlike that of the lent phone above.
  await ask(`DELETE /v1/me/devices/${old.id}`, undefined, me.accessToken);
  expect(await isGood(own)).toBe(true);

  // The lent phone's first key is gone by now, so each further way of signing it out needs a newly
  // stored one.
  const second = await keyOn(lent);
  await ask('POST /v1/auth/logout', { everywhere: true, keepCurrent: true }, me.accessToken);
  expect([await isGood(second), await isGood(own)]).toEqual([false, true]);

  // Another person's finger would cancel it.
  const third = await keyOn(lent);
  // Giving up the account is the third way to sign the other phone out: its key goes, while the
  // one on the phone that asked stays and can still bring its owner back.
  expect(await ask('DELETE /v1/me', undefined, me.accessToken)).toMatchObject({ status: 200 });
  expect([await isGood(third), await isGood(own)]).toEqual([false, true]);
});

test('a waiting device gets the session of the one that approves it, once and with its own key', async () => {
  const { id, pollKey } = await ask('POST /v1/auth/qr');
  // The id is in the path, where the approving phone needs it, too. The key travels in a header
  // and belongs to the waiting device.
  const poll = (key: string) => ask(`GET /v1/auth/qr/${id}`, undefined, undefined, { 'x-qr-key': key });
  expect(await poll(pollKey)).toMatchObject({ status: 'waiting' });
  await ask(`POST /v1/auth/qr/${id}/approve`, {}, (await byCode('+919810000002')).accessToken);
  // Asked after the approval, when there is a session to be had. The wrong key must neither get it
  // nor use it up, which the next poll shows.
  expect(await poll('guess')).toMatchObject({ code: 'qr.wrong_key' });
  expect(await poll(pollKey)).toMatchObject({
    status: 'approved',
    session: { account: { displayName: 'Arjun Patel' } },
  });
  expect(await poll(pollKey)).toMatchObject({ status: 'used' });
});

test('another password signs out all other devices, and a thief cannot guess the old one', async () => {
  const thief = await byCode('+919810000002');
  // Makes the open sessions look as if nobody had proven themselves in them, so the thief is asked
  // for the current password. The owner signs in after this line and can therefore set another one
  // without it.
  for (const session of platform.service.world.sessions.values()) session.provenAt = null;
  const guess = () =>
    ask('PUT /v1/me/password', { password: 'a thief’s own', current: 'guess' }, thief.accessToken);
  // The app asks without one first, to learn whether it is needed.
  await ask('PUT /v1/me/password', { password: 'a thief’s own' }, thief.accessToken);
  // The request without a password cost no try. Had it counted, the fifth guess here would already
  // be locked; as it is, five are answered as wrong and the sixth is locked.
  for (let i = 0; i < 5; i += 1) expect(await guess()).toMatchObject({ code: 'password.current_wrong' });
  expect(await guess()).toMatchObject({ code: 'auth.locked' });

  // The same fingerprint as the thief's, but a session of its own: sessions are ended one by one,
  // not by device, so the thief's goes and this one stays.
  const owner = await byCode('+919810000002');
  expect(await ask('PUT /v1/me/password', { password: 'marigold 22' }, owner.accessToken)).toMatchObject({
    status: 200,
  });
  expect(await ask('GET /v1/me', undefined, thief.accessToken)).toMatchObject({
    code: 'auth.session_revoked',
  });
  const { devices } = await ask('GET /v1/me/devices', undefined, owner.accessToken);
  expect(devices).toMatchObject([{ current: true }]);
});

test('after five wrong passwords the right one has to wait, too, and people read how long', async () => {
  const logIn = (password: string) =>
    ask('POST /v1/auth/login', { phone: '+919810000002', password, device }, undefined, {
      'accept-language': 'en',
    });
  // Five wrong ones count down 4, 3, 2, 1, 0. The lock shows only at the next request, which is
  // refused before its password is compared.
  for (let i = 0; i < 5; i += 1) expect(await logIn('guess')).toMatchObject({ triesLeft: 4 - i });
  expect(await logIn('demo-member')).toMatchObject({
    code: 'auth.locked',
    message: 'Too many wrong passwords. Try again in 15 minutes.',
  });
});

test('whoever has asked support for another look reads no day on which the account goes', async () => {
  const logIn = () => ask('POST /v1/auth/login', { phone: '+919810000008', password: 'demo-closed', device });
  // Signing in to this closed account gives a token for contesting and the day on which the
  // account goes.
  const { contestToken, purgeAfter } = await logIn();
  expect(purgeAfter).toEqual(expect.any(String));
  await ask('POST /v1/account-deletion/contest', { contestToken });
  const again = await logIn();
  expect(again).toMatchObject({ status: 403, code: 'account.deletion_by_support' });
  // Once support has been asked, neither the day nor another token may appear, since the deletion
  // is no longer settled.
  expect(again).not.toHaveProperty('purgeAfter');
  expect(again).not.toHaveProperty('contestToken');
});

// The columns are the name, the refusal when people type it themselves, and what is kept of it
// when it comes from Google. A typed name is refused; one from Google is cut down to its first
// allowed word that has a letter, or to nothing. In the last row the forbidden letters follow each
// other only across the space, and the name passes.
test.each([
  ['zelmora Support', 'name.platform', 'Support'],
  ['Z E L M O R A, help desk', 'name.platform', 'Z'],
  ['zelmora.', 'name.platform', ''],
  ['98100 00002 Arjun', 'name.contact', 'Arjun'],
  ['Asha www.win.example', 'name.contact', 'Asha'],
  ['Dr. Asha Rao', undefined, 'Dr. Asha Rao'],
  ['Hazel Moraes', undefined, 'Hazel Moraes'],
])('%s as the name of a person', async (name, code, displayName) => {
  const { accessToken } = await byCode('+919810000002');
  // An accepted change has no `code`, which is why the allowed names expect undefined.
  expect((await ask('PATCH /v1/me', { displayName: name }, accessToken)).code).toBe(code);
  // Nobody may have this email yet. For a known account the name from Google is not used, and the
  // row would test nothing.
  const idToken = googleProof({ email: 'new@example.com', name });
  expect(await ask('POST /v1/auth/google', { idToken, device })).toMatchObject({
    account: { displayName },
  });
});

test('a first password signs nobody out', async () => {
  // Two sessions of one account that has no password yet. With an older password to replace, the
  // first of them would be signed out.
  const [first, second] = [await byCode('+919900000004'), await byCode('+919900000004')];
  await ask('PUT /v1/me/password', { password: 'marigold 22' }, second.accessToken);
  expect(await ask('GET /v1/me', undefined, first.accessToken)).toMatchObject({ status: 200 });
});

test('people hear of a device that is new to them, once, and not of their only one', async () => {
  // Gives the texts of the sign-in notices alone, so other notifications do not disturb the
  // counts.
  const told = async ({ accessToken }: { accessToken: string }) =>
    (await ask('GET /v1/me/notifications', undefined, accessToken)).notifications
      .filter(({ title }: { title: string }) => title === 'New sign-in')
      .map(({ body }: { body: string }) => body);
  const me = await byCode('+919900000005');
  // The first sign-in tells nobody, because there is no other session to tell. The second comes
  // from a fingerprint that is already known.
  await byCode('+919900000005');
  expect(await told(me)).toEqual([]);
  const computer = { platform: 'web', fingerprint: 'web-1', model: 'Chrome', osVersion: 'Linux' };
  // The device is named when the code is opened, but the session is made by the poll, so without
  // that last request there would be nothing to tell of. The second round finds the earlier
  // session and stays silent.
  for (let i = 0; i < 2; i += 1) {
    const { id, pollKey } = await ask('POST /v1/auth/qr', { device: computer });
    await ask(`POST /v1/auth/qr/${id}/approve`, {}, me.accessToken);
    await ask(`GET /v1/auth/qr/${id}`, undefined, undefined, { 'x-qr-key': pollKey });
  }
  expect(await told(me)).toEqual(['Chrome on Linux']);

  const { devices } = await ask('GET /v1/me/devices', undefined, me.accessToken);
  // Signing the computer out makes it a stranger again. Of the two sign-ins that follow, the first
  // is told and the second is not, since the latest session of that computer is then a good one: 1
  // + 1 = 2.
  for (const { id, model } of devices)
    if (model === 'Chrome') await ask(`DELETE /v1/me/devices/${id}`, undefined, me.accessToken);
  for (let i = 0; i < 2; i += 1) await byCode('+919900000005', computer);
  expect(await told(me)).toHaveLength(2);
});

test('an account that a code to an old number opened by mistake gives the number back', async () => {
  const phone = '+919900000006';
  const stray = await byCode(phone);
  const me = await byCode('+919810000002');
  // Gives the code of the refusal if the change cannot start, and otherwise the answer to
  // confirming it. The same call can thus be repeated until nothing holds the number any more.
  const move = async () => {
    const started = await ask(
      'POST /v1/me/phone-change/start',
      { phone, password: 'demo-member' },
      me.accessToken,
    );
    return started.code ?? ask('POST /v1/me/phone-change/confirm', { code: '123456' }, me.accessToken);
  };
  // The name alone does not hold the number, as the last move shows; being a member or helping in
  // a team does.
  await ask('PATCH /v1/me', { displayName: 'Arjun' }, stray.accessToken);
  const invite = { acceptRules: true, sourceChannel: 'link' };
  await ask('POST /v1/join/RUN6AM', invite, stray.accessToken);
  expect(await move()).toBe('phone.taken');
  // Taken out of the world directly, so that membership is the one thing that changes between two
  // moves.
  for (const community of platform.service.world.communities)
    community.members = community.members.filter(({ personId }) => personId !== stray.account.id);
  // Who helps in a community need not be a member.
  const { team } = platform.service.world.communities[0]!;
  // A copy of an existing entry, so it has all that a helper's entry needs. It is popped again
  // before the move that must succeed.
  team.push({ ...team[0]!, personId: stray.account.id });
  expect(await move()).toBe('phone.taken');
  team.pop();
  expect(await move()).toMatchObject({ phone });
  // The number now opens the account that took it over, not the stray one, whose name was
  // different.
  expect(await byCode(phone)).toMatchObject({ account: { displayName: 'Arjun Patel' } });
});

test.each([
  ['its owner gave up gives its number to their other one', false, 200],
  ['support has closed keeps its number', true, 409],
])('an account that %s', async (_, bySupport, status) => {
  const phone = '+919900000007';
  const second = await byCode(phone);
  // Membership would hold the number by itself, as the test above shows. That the first row still
  // gets it is therefore due to the deletion.
  await ask('POST /v1/join/RUN6AM', { acceptRules: true, sourceChannel: 'link' }, second.accessToken);
  await ask('DELETE /v1/me', undefined, second.accessToken);
  // Both rows give the account up in the same way; this flag alone makes it one that support has
  // closed.
  deletionOf(personBy(platform.service.world, second.account.id)).bySupport = bySupport;
  const me = await byCode('+919810000002');
  const wish = { phone, password: 'demo-member' };
  expect(await ask('POST /v1/me/phone-change/start', wish, me.accessToken)).toMatchObject({ status });
  if (bySupport) return;
  await ask('POST /v1/me/phone-change/confirm', { code: '123456' }, me.accessToken);
  // Signing in with the number must not wake the account that was given up: it opens the other
  // one, and no deletion is cancelled by it.
  expect(await byCode(phone)).toMatchObject({ account: { id: me.account.id }, deletionCancelled: false });
});

test('couriers ring the new number of a buyer, and nobody else’s; who has nothing more to send reads none', async () => {
  const { accessToken, account } = await byCode('+919810000002');
  const { world } = platform.service;
  const parcels = ordersOf(world).filter(({ buyerId, parcel }) => buyerId === account.id && parcel);
  // Takes the first order of that status and counts on the demo data having one with a parcel for
  // each status asked for below.
  const numberOf = (wanted: string) =>
    parcels.find(({ status }) => status === wanted)!.parcel!.shippingAddress!.phone;
  // Has to happen before the change: this parcel goes to somebody else's number, which is how the
  // service must see that it is not the buyer's to replace.
  const forSister = parcels.find(({ status }) => status === 'packed')!.parcel!;
  forSister.shippingAddress = { ...forSister.shippingAddress!, phone: '+919900000099' };
  const wish = { phone: '+919900000008', password: 'demo-member' };
  await ask('POST /v1/me/phone-change/start', wish, accessToken);
  await ask('POST /v1/me/phone-change/confirm', { code: '123456' }, accessToken);
  const read = ['pending', 'paid', 'packed', 'shipped', 'return_requested', 'delivered', 'refunded'].map(
    numberOf,
  );
  const [theirs, sister] = ['+919900000008', '+919900000099'];
  // In the order of the statuses above: parcels with something still to send carry the new number,
  // the packed one keeps the sister's, and delivered and refunded ones show none.
  expect(read).toEqual([theirs, theirs, sister, theirs, theirs, undefined, undefined]);
});

const firstSteps = demoId('group riverside first-5k');

// The last column is the number of communities the person is active in afterwards. An invite that
// needs approval or payment must leave it at 0.
test.each([
  ['RUN6AM', { outcome: 'joined' }, 1],
  ['FIRST5K', { outcome: 'joined', groupId: firstSteps }, 1],
  ['TADKA1', { outcome: 'pending_approval' }, 0],
  ['SQUAD1', { outcome: 'payment_required', productId: demoId('product respawn entry') }, 0],
  ['SQUAD2', { outcome: 'payment_required' }, 0],
])('the invite %s ends as it should', async (code, expected, communities) => {
  const { accessToken } = await byCode('+919810000006');
  const joined = await ask(
    `POST /v1/join/${code}`,
    { acceptRules: true, sourceChannel: 'link' },
    accessToken,
  );
  // Compares the whole answer, so an invite whose row names no group or product must not send one
  // either. The HTTP status is 200 even where nobody has joined yet.
  expect(joined).toEqual({ status: 200, communityId: expect.any(String), ...expected });
  const mine = await ask('GET /v1/me/communities', undefined, accessToken);
  expect(mine.joined.filter(({ status }: { status: string }) => status === 'active')).toHaveLength(
    communities,
  );
});

test('an invite that has ended still says whose it was, and where anybody finds that', async () => {
  const ended = () => ask('GET /v1/join/OLD123');
  expect(await ended()).toMatchObject({
    code: 'invite.ended',
    community: { name: 'Ledger', handle: 'ledger' },
  });
  const ledger = communityBy(platform.service.world, demoId('community ledger'));
  // Out of the search, the community must not be found through an old invite either: the exact
  // comparison below fails if the handle is still there.
  ledger.listedInSearch = false;
  expect((await ended()).community).toEqual({ name: 'Ledger', avatarKey: ledger.avatarKey });
});

test('a forgotten password is replaced by a code without signing out, and what was guessed before counts no more', async () => {
  const [phone, other] = ['+919810000002', '+919810000004'];
  const { accessToken } = await ask('POST /v1/auth/login', { phone, password: 'demo-member', device });
  const save = (proof: object) =>
    ask('PUT /v1/me/password', { password: 'marigold 22', byCode: proof }, accessToken);
  // Starting a phone change is used here as a place that asks for the password inside the account,
  // where wrong ones are counted apart from those at sign-in.
  const prove = (password: string) =>
    ask('POST /v1/me/phone-change/start', { phone: '+919900000005', password }, accessToken);
  // Fills both counts to five, inside and at sign-in, so that the end of the test can show that
  // the new password clears both.
  for (let i = 0; i < 5; i += 1) {
    await prove('guess');
    await ask('POST /v1/auth/login', { phone, password: 'guess' });
  }
  expect(await prove('demo-member')).toMatchObject({ code: 'auth.locked' });

  const { challengeId: foreign } = await ask('POST /v1/auth/otp/send', { phone: other });
  // The code is right, but it was sent to another person's number, so it proves nothing about this
  // account and is answered like one that has expired.
  expect(await save({ challengeId: foreign, code: '123456' })).toMatchObject({ code: 'otp.expired' });
  const { challengeId } = await ask('POST /v1/auth/otp/send', { phone });
  expect(await save({ challengeId, code: '000000' })).toMatchObject({ code: 'otp.invalid' });
  expect(await save({ challengeId, code: '123456' })).toMatchObject({ status: 200 });
  // The old access token still works, and the new password is accepted without the wait, first
  // inside and then at sign-in.
  expect(await prove('marigold 22')).toMatchObject({ status: 200 });
  expect(await ask('POST /v1/auth/login', { phone, password: 'marigold 22' })).toMatchObject({ status: 200 });
});

test('after a quarter of an hour there are five tries again', async () => {
  const login = () => ask('POST /v1/auth/login', { phone: '+919810000002', password: 'guess' });
  for (let i = 0; i < 5; i += 1) await login();
  expect(await login()).toMatchObject({ code: 'auth.locked' });
  const now = Date.now();
  // The service reads the same clock because it runs in this process. 16 minutes are just past the
  // lock of 15.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 16 * 60_000);
  // The count starts again from 0, so this wrong one is the first and leaves 4. Without that it
  // would be the sixth and lock at once.
  expect(await login()).toMatchObject({ code: 'auth.invalid_credentials', triesLeft: 4 });
  clock.mockRestore();
});
