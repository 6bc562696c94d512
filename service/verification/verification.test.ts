/** @jest-environment node */
import type { Credential } from '@/contract/credentials';
import { callerAs } from '@/scripts/lib/callerAs';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { payoutAccountOf } from '../money/payouts/payoutAccount';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { isPublic, uploadsOf } from '../uploads/storedAssets';
import { personBy } from '../world/access';
import { personId } from '../world/people';
import { decidePapersOf } from './papers';
import { addCredential, checkedCredentialsOf, credentialsOf } from './storedCredentials';
import { decide } from './verification';

let platform: RunningService;
/**
 * These are functions because platform is assigned in beforeAll: read while the module loads, it
 * would still be undefined.
 */
const world = () => platform.service.world;
const vikram = () => personBy(world(), personId('vikram'));

beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());
// One service runs for all the tests, and they change shared people, uploads and credentials, so
// each starts from a reset.
beforeEach(() => platform.service.reset());

/** As if the file had gone up a moment ago. */
function upload(purpose: string, filename: string, mimeType: string, owner = vikram()) {
  // The same purpose and filename give the same id, here 'avatar-selfie.jpg' for the first selfie,
  // and would replace the earlier upload. Tests that need two uploads use two filenames.
  const id = `${purpose}-${filename}`;
  const bytes = () => new Uint8Array();
  const rest = { communityId: null, sizeBytes: 9, bytes, createdAt: new Date().toISOString() };
  uploadsOf(world()).set(id, { id, ownerId: owner.id, purpose, filename, mimeType, ...rest });
  return id;
}

test('a creator sends everything, is sent back, and sells once everything is right', async () => {
  // The POST refuses a verified person before it reads any field, so the flag has to be off first.
  vikram().verified = false;
  const ask = await callerAs(platform.url, 'creator2');
  const { canSell, socialProofCode: code } = await ask('GET /v1/me/verification');
  expect(canSell).toBe(false);
  const selfieAssetId = upload('avatar', 'selfie.jpg', 'image/jpeg');
  // The PAN and the bank code are in small letters and the account number has spaces on purpose.
  // The handler stores ABCDE1234F and 123456789012, which is where 234F and 9012 come from further
  // down.
  const everything = {
    legalName: 'Vikram Shah',
    pan: 'abcde1234f',
    dateOfBirth: '1988-04-02',
    selfieAssetId,
    bank: { accountNumber: '1234 5678 9012', ifsc: 'yesb0000123', accountHolder: 'Vikram Shah' },
    socialProof: { platform: 'youtube', handle: 'ledger', url: 'https://youtube.com/@ledger', code },
  };
  // Each of these spoils one field of a request that is otherwise right: a PAN without its digits,
  // a selfie that belongs to somebody else, a code that is not this person's.
  const refusals = [
    { pan: 'ABCDE' },
    { selfieAssetId: upload('avatar', 'other.jpg', 'image/jpeg', personBy(world(), personId('arjun'))) },
    { socialProof: { ...everything.socialProof, code: 'zm-other' } },
  ];
  // They can run side by side because a refusal comes before the submission is stored. If one of
  // them left a pending submission behind, the next request would be answered with
  // 'verification.pending'.
  const answers = refusals.map((wrong) => ask('POST /v1/me/verification', { ...everything, ...wrong }));
  expect((await Promise.all(answers)).map((answer) => answer.code)).toEqual([
    'verification.pan',
    'verification.selfie',
    'verification.code',
  ]);

  // The PAN check passes on arrival, while the other details wait for a decision. The handle was
  // sent without its @, and the handler puts one in front.
  expect(await ask('POST /v1/me/verification', everything)).toMatchObject({
    status: 'pending',
    panLast4: '234F',
    submission: { checks: { pan: { status: 'pass' }, social_ownership: { detail: 'youtube:@ledger' } } },
  });
  // It went up with the purpose 'avatar'; sending it in for verification changed that to a private
  // one.
  expect(isPublic(uploadsOf(world()).get(selfieAssetId)!)).toBe(false);
  expect(await ask('POST /v1/me/verification', everything)).toMatchObject({ code: 'verification.pending' });

  // One failed check is enough to turn the whole submission down, though the other checks are
  // marked as passed. It is stored as 'needs_resubmission' and reported as 'rejected'.
  decide(world(), vikram(), ['bank_penny_drop']);
  expect(await ask('GET /v1/me/verification')).toMatchObject({
    status: 'rejected',
    canSell: false,
    submission: { status: 'needs_resubmission', checks: { bank_penny_drop: { status: 'failed' } } },
  });
  // Only a pending submission blocks a new one, so after the rejection the same details can go in
  // again.
  await ask('POST /v1/me/verification', everything);
  // The bank did not know the account that was named for payouts.
  const payout = payoutAccountOf(vikram());
  // The account is copied by the spread, so the one it is taken from keeps its own status. A
  // failed account is one that a passed verification replaces; one already verified would stay.
  payout.account = { ...payoutAccountOf(personBy(world(), personId('meera'))).account!, status: 'failed' };
  decide(world(), vikram());
  expect(await ask('GET /v1/me/verification')).toMatchObject({ status: 'verified', canSell: true });
  expect(payout.account).toMatchObject({ status: 'verified', maskedAccount: '••••9012' });
});

test('a selfie taken on the phone reaches its owner’s computer alone', async () => {
  const path = '/v1/me/verification/handoff/abcdefgh2345';
  const [mine, others] = await Promise.all([
    callerAs(platform.url, 'creator2'),
    callerAs(platform.url, 'member'),
  ]);
  expect(await mine(`GET ${path}`)).toEqual({ assetId: null });
  // The filename carries the code at the end of the path, and the handler finds the selfie by that
  // and by its owner.
  const id = upload('avatar', 'verification-selfie-abcdefgh2345.jpg', 'image/jpeg');
  // Asked with the right code and after the upload, so the null can only come from the owner being
  // somebody else.
  expect(await others(`GET ${path}`)).toEqual({ assetId: null });
  expect(await mine(`GET ${path}`)).toEqual({ assetId: id });
  // Asking for it was enough to make it private; no submission has been sent yet.
  expect(isPublic(uploadsOf(world()).get(id)!)).toBe(false);
});

test('a paper is seen by members once it was checked', async () => {
  const ask = await callerAs(platform.url, 'creator2');
  const badges = `GET /v1/communities/${demoId('community ledger')}/credentials`;
  const sent = { type: 'therapist', number: 'RCI 1234', holderName: 'Vikram Shah' };
  expect(await ask('POST /v1/me/credentials', { ...sent, uploadId: 'nothing' })).toMatchObject({
    code: 'credential.no_document',
  });
  const uploadId = upload('credential', 'paper.pdf', 'application/pdf');
  expect(await ask('POST /v1/me/credentials', { ...sent, uploadId })).toMatchObject({ status: 'pending' });
  expect((await ask(badges)).badges).toEqual([{ type: 'sebi_ra' }]);
  // With no list of failures everything passes, including the credential that waits here.
  decide(world(), vikram());
  expect((await ask(badges)).badges).toEqual([{ type: 'sebi_ra' }, { type: 'therapist' }]);

  // A degree beside the registration: both stand on the profile, under one badge.
  const degree = {
    ...sent,
    number: 'MU 2012',
    uploadId: upload('credential', 'degree.pdf', 'application/pdf'),
  };
  await ask('POST /v1/me/credentials', degree);
  decide(world(), vikram());
  expect((await ask(badges)).badges).toEqual([{ type: 'sebi_ra' }, { type: 'therapist' }]);
  // Both papers are of the type therapist, which is a qualification, so the later one does not
  // push out the earlier. The demo numbers are in the list too, so only the presence of these two
  // is asked for.
  const numbers = checkedCredentialsOf(vikram()).map(({ number }) => number);
  expect(numbers).toEqual(expect.arrayContaining(['RCI 1234', 'MU 2012']));
});

test('a creator hears once, two weeks before, that a licence ends, unless a newer one was sent', () => {
  // Puts a licence straight into the store, without a document or a decision. Type and date
  // together keep the ids apart, as there are two for the therapist.
  const licence = (type: Credential['type'], validUntil: string, status: Credential['status'] = 'verified') =>
    addCredential(vikram(), {
      id: `${type} ${validUntil}`,
      type,
      number: '1',
      holderName: 'Vikram Shah',
      givenBy: null,
      issuedYear: null,
      validUntil,
      status,
    });
  // Day 14 still counts and day 15 is one too early. The therapist's has three days left and would
  // be due, but for the newer one behind it, which counts even while it is pending.
  licence('fssai', inDays(14));
  licence('dietitian', inDays(15));
  licence('therapist', inDays(3));
  licence('therapist', inDays(400), 'pending');
  // The second run would add a second title to the list below if the notice were not remembered.
  for (let look = 0; look < 2; look++) runTasks(world());
  const told = notificationsOf(world()).get(vikram().id)!;
  expect(told.flatMap(({ type, title }) => (type === 'credential.ends' ? title : []))).toEqual([
    'FSSAI food licence',
  ]);
});

test('whoever sent the wrong document takes it back until it is checked, and it is deleted', async () => {
  const ask = await callerAs(platform.url, 'creator2');
  const send = (uploadId: string) =>
    ask('POST /v1/me/credentials', {
      type: 'sebi_ra',
      number: 'INH000099999',
      holderName: 'Vikram',
      uploadId,
    });
  // The list as it stood before, against which it is compared after each thing sent has been taken
  // back.
  const before = (await ask('GET /v1/me/credentials')).credentials;
  const wrong = upload('credential', 'my-blood-test.pdf', 'application/pdf');
  const { id } = await send(wrong);
  expect(await ask(`DELETE /v1/me/credentials/${id}`)).toEqual({ ok: true });
  expect(uploadsOf(world()).has(wrong)).toBe(false);
  // A waiting paper goes away only by being decided, so the one sent above is still decided here.
  // That must not bring the credential back.
  decidePapersOf(world(), vikram().id, []);
  expect((await ask('GET /v1/me/credentials')).credentials).toEqual(before);

  // So does a document that was turned down, or has run out.
  for (const status of ['rejected', 'expired']) {
    const paper = upload('credential', `${status}.pdf`, 'application/pdf');
    const { id: oldId } = await send(paper);
    decidePapersOf(world(), vikram().id, status === 'rejected' ? ['credential'] : []);
    // This writes into the store, since credentialsOf returns the stored object while it has not
    // run out. The next read then reports it as expired, though its stored status is still
    // 'verified'.
    if (status === 'expired')
      credentialsOf(vikram()).find((each) => each.id === oldId)!.validUntil = '2020-01-01';
    expect(await ask(`DELETE /v1/me/credentials/${oldId}`)).toEqual({ ok: true });
    expect(uploadsOf(world()).has(paper)).toBe(false);
  }
  expect((await ask('GET /v1/me/credentials')).credentials).toEqual(before);

  const { id: rightId } = await send(upload('credential', 'licence.pdf', 'application/pdf'));
  decidePapersOf(world(), vikram().id, []);
  // Once it has passed and still holds, it can't be taken back any more.
  expect(await ask(`DELETE /v1/me/credentials/${rightId}`)).toMatchObject({ code: 'credential.checked' });
  // Its number stands on notes from now on, in place of the old one.
  const numbers = checkedCredentialsOf(vikram()).flatMap(({ type, number }) =>
    type === 'sebi_ra' ? number : [],
  );
  // Of a registration only the last verified one of its type is shown, and new ones go to the end,
  // so INH000012345 from the demo entries is gone from here.
  expect(numbers).toEqual(['INH000099999']);
});
