/*
 * Takes in what a creator sends to be verified and turns the decision on it into the right to
 * sell. The POST checks the fields, keeps them as the person's last submission and hands a paper
 * to the review, whose callback is settle. The decision comes later, by hand through decide or by
 * the timer of the papers, and settle writes it into the submission and the person. Every answer
 * is derived afresh by verificationOf from those two.
 */
import type { CheckResult, CreatorVerification, VerificationSubmission } from '@/contract/verification';
import { checkOneOf, checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { freeHeld } from '../money/freeHeld';
import { payoutAccountOf } from '../money/payouts/payoutAccount';
import { notify } from '../people/notifications';
import { type StoredAsset, uploadsOf } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { bankOf } from '../creators/bankOf';
import { decidePapersOf, sendForReview } from './papers';

const CHECKS = ['digilocker', 'pan', 'liveness', 'bank_penny_drop', 'social_ownership'];
/** These answer by themselves. */
const AT_ONCE = ['digilocker', 'pan'];

interface StoredSubmission extends VerificationSubmission {
  status: 'pending' | 'needs_resubmission' | 'verified';
  checks: Record<string, CheckResult>;
}

/**
 * Holds the latest submission alone: a new one replaces the one that was turned down, and null
 * means that nothing was sent yet.
 */
const sentBy = keptFor((_person: Person): { last: StoredSubmission | null } => ({ last: null }));

export function verificationOf(me: Person): CreatorVerification {
  const { last } = sentBy(me);
  // Derived from the id, so it is the same at every request and the POST can compare against it
  // without storing it.
  const socialProofCode = `zm-${me.id.slice(0, 6)}`;
  const legalName = last?.legalName ?? (me.verified ? me.displayName : '');
  // Somebody verified without a submission gets a fixed ending here. With neither, panLast4 is
  // left out of the answer altogether.
  const panLast4 = last?.pan.slice(-4) ?? (me.verified ? '234F' : undefined);
  const told = { canSell: me.verified, socialProofCode, legalName, ...(panLast4 && { panLast4 }) };
  if (me.verified) return { ...told, status: 'verified', submission: { status: 'verified' } };
  // If the verified flag was taken away after a submission had passed, the answer carries no
  // status, as for somebody who has sent nothing.
  if (!last || last.status === 'verified') return told;
  const { status, checks } = last;
  return { ...told, status: status === 'pending' ? 'pending' : 'rejected', submission: { status, checks } };
}

/** A selfie goes up like any picture of a person, and those are for everybody. */
const makePrivate = (selfie: StoredAsset) => void (selfie.purpose = 'private_selfie');

function settle(world: World, person: Person, failed: readonly string[]) {
  const { last } = sentBy(person);
  // Every check gets a result, also those that passed on arrival. The spread keeps the detail of
  // social_ownership. Without a submission there is nothing to mark, but the person is still
  // settled.
  for (const check of last ? CHECKS : [])
    last!.checks[check] = { ...last!.checks[check], status: failed.includes(check) ? 'failed' : 'pass' };
  const passed = failed.length === 0;
  if (last) last.status = passed ? 'verified' : 'needs_resubmission';
  if (passed) {
    // A missing account counts as failed. Only in those two cases does the one from the submission
    // take its place.
    const payout = payoutAccountOf(person);
    // One that was typed before, with a slip in it, would keep the first money back.
    if (last && (payout.account?.status ?? 'failed') === 'failed') payout.account = accountIn(last);
    person.verified = true;
    freeHeld(world, person.id);
  }
  notify(world, person.id, {
    type: `verification.${passed ? 'verified' : 'rejected'}`,
    title: asWritten('zelmora'),
    body: passed ? 'You are verified' : 'We could not confirm some of your details',
    communityId: null,
    link: '/verification',
  });
}

/**
 * Only the last four digits go into the payout account: 123456789012 becomes ••••9012.
 */
const accountIn = ({ bank: { accountNumber, accountHolder, ifsc } }: StoredSubmission) =>
  ({
    kind: 'bank',
    maskedAccount: `••••${accountNumber.slice(-4)}`,
    status: 'verified',
    holderName: accountHolder,
    ifsc,
    bankName: bankOf(ifsc),
    addedAt: new Date().toISOString(),
  }) as const;

/** What the platform's people do: decide on all that this person has sent. */
export function decide(world: World, person: Person, failed: readonly string[] = []) {
  // Has to be read before the papers are decided, because settle runs in there and ends the
  // pending state. Read afterwards, a rejection would be settled and notified a second time.
  const hasSent = sentBy(person).last?.status === 'pending';
  decidePapersOf(world, person.id, failed);
  if (!hasSent && !person.verified) settle(world, person, failed);
}

on('GET /v1/me/verification', ({ me }) => verificationOf(me));

on('POST /v1/me/verification', ({ world, me, body }) => {
  const sent = sentBy(me);
  if (me.verified) refuse(409, 'verification.passed', 'You are verified already');
  if (sent.last?.status === 'pending')
    refuse(409, 'verification.pending', 'We are still checking what you sent');

  const pan = checkText(body, 'pan').toUpperCase();
  if (!/^[A-Z]{5}\d{4}[A-Z]$/.test(pan)) refuse(422, 'verification.pan', 'A PAN looks like this: ABCDE1234F');
  const dateOfBirth = checkText(body, 'dateOfBirth');
  // Written as a negation so that an unreadable date is refused as well: it parses to NaN, and
  // every comparison with NaN is false. Dates to come fail in the same way.
  if (!(Date.parse(dateOfBirth) < Date.now()))
    refuse(422, 'verification.birth', 'The date of birth is not right');
  const accountNumber = checkText(body.bank, 'accountNumber').replaceAll(/\s/g, '');
  if (!/^\d{9,18}$/.test(accountNumber))
    refuse(422, 'verification.account', 'An account number has 9 to 18 digits');
  const ifsc = checkText(body.bank, 'ifsc').toUpperCase();
  if (!/^[A-Z]{4}0[A-Z0-9]{6}$/.test(ifsc)) refuse(422, 'ifsc.not_found', 'No bank has this code');
  const selfie = uploadsOf(world).get(checkText(body, 'selfieAssetId'));
  // An unknown id gives undefined, which equals no owner, so it gets the same answer as somebody
  // else's picture.
  if (selfie?.ownerId !== me.id || !selfie.mimeType.startsWith('image/'))
    return refuse(422, 'verification.selfie', 'Your selfie did not arrive. Take it again');
  const { socialProofCode } = verificationOf(me);
  if (body.socialProof?.code !== socialProofCode)
    refuse(422, 'verification.code', 'This is not your code any more');
  const platform = checkOneOf(body.socialProof, 'platform', ['instagram', 'youtube'] as const);
  const handle = checkText(body.socialProof, 'handle');

  makePrivate(selfie);
  const detail = `${platform}:@${handle.replace(/^@/, '')}`;
  // The body is spread first, so the tidied values below replace what was typed. All of it is
  // evaluated before the assignment, and a refusal in between leaves the earlier submission in
  // place.
  sent.last = {
    ...body,
    legalName: checkText(body, 'legalName', { min: 2, max: 120 }),
    pan,
    dateOfBirth,
    bank: { accountNumber, ifsc, accountHolder: checkText(body.bank, 'accountHolder') },
    status: 'pending',
    checks: Object.fromEntries(
      CHECKS.map((check) => [
        check,
        {
          status: AT_ONCE.includes(check) ? 'pass' : 'pending',
          ...(check === 'social_ownership' && { detail }),
        },
      ]),
    ),
  };
  // If nobody decides by hand, the timer calls this with an empty list after a minute, which is a
  // pass.
  sendForReview(world, { personId: me.id, decide: (failed) => settle(world, me, failed) });
  return verificationOf(me);
});

on('GET /v1/me/verification/handoff/{code}', ({ world, me, path }) => {
  // Uploads come in the order they were added, so of two selfies under one code the later is
  // taken. The purpose is not compared, so it is found again after it was made private.
  const selfie = [...uploadsOf(world).values()].findLast(
    ({ ownerId, filename }) => ownerId === me.id && filename === `verification-selfie-${path.code}.jpg`,
  );
  if (selfie) makePrivate(selfie);
  return { assetId: selfie?.id ?? null };
});
