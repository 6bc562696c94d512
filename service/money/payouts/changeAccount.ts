/*
 * Takes a new payout account and has a demo bank check it a little later. The request builds a
 * pending account, demands proof from its owner, starts a pause where an account is being
 * replaced, and queues a check for the world. A recurring task settles the checks that are due and
 * notifies the person where needed. Both work on the same account object, so the status that the
 * task sets shows wherever that object is held.
 */
import type { PayoutAccount } from '@/contract/earnings';
import { audit } from '../../communities/audit';
import { bankOf } from '../../creators/bankOf';
import { checkOneOf, checkText } from '../../frame/checkField';
import { everySecond } from '../../frame/everySecond';
import { keep, keptFor } from '../../frame/keptFor';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { asWritten } from '../../frame/words';
import { dayWords } from '../../frame/timeWords';
import { notify } from '../../people/notifications';
import { mustProve } from '../../signIn/proof';
import { moment } from '../../world/clock';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import { nextRunOf, PAUSE_DAYS, payoutAccountOf } from './payoutAccount';

const CHECK_MS = 20_000;

/** Accounts that the bank is asked about. */
const checksOf = keptFor((_world: World): { person: Person; account: PayoutAccount; due: number }[] => []);

const maskOf = (number: string) => `••••${number.slice(-4)}`;

function accountFrom(body: object): PayoutAccount {
  const kind = checkOneOf(body, 'kind', ['bank', 'upi']);
  const holderName = checkText(body, 'holderName', { max: 120 });
  const account = { kind, holderName, status: 'pending' as const, addedAt: new Date().toISOString() };
  if (kind === 'upi') {
    const upiId = checkText(body, 'upiId', { max: 100 });
    if (!/^[\w.-]{2,}@[a-z][a-z\d]+$/i.test(upiId)) refuse(422, 'payout_account.upi', 'This is not a UPI ID');
    return { ...account, maskedAccount: upiId, ifsc: null, bankName: null };
  }
  // Spaces go before the digits are counted: "50100 12345 7788" passes as 14 digits.
  const number = checkText(body, 'accountNumber', { max: 40 }).replace(/\s/g, '');
  if (!/^\d{9,18}$/.test(number))
    refuse(422, 'payout_account.number', 'An account number has 9 to 18 digits');
  const ifsc = checkText(body, 'ifsc').toUpperCase();
  if (!/^[A-Z]{4}0[A-Z\d]{6}$/.test(ifsc)) refuse(422, 'payout_account.ifsc', 'This is not an IFSC');
  return { ...account, maskedAccount: maskOf(number), ifsc, bankName: bankOf(ifsc) };
}

on('POST /v1/me/payout-account', ({ world, me, body }) => {
  // Fields come first, then proof; nothing is stored until both have passed.
  const account = accountFrom(body);
  mustProve(me, body, 'payout_account');
  const target = payoutAccountOf(me);
  // Must run before the account is replaced, as it asks whether there was one. A first account
  // brings no pause. The shared changedAt lets the bank check tell later that this account
  // replaced another.
  if (target.account)
    target.changed = { changedAt: account.addedAt, until: moment(`+${PAUSE_DAYS}d`), days: PAUSE_DAYS };
  target.account = account;
  for (const community of world.communities)
    if (community.creatorId === me.id) audit(community, { by: me, action: 'payout.account_changed' });
  keep(checksOf(world), { person: me, account, due: Date.now() + CHECK_MS });
  const { addedAt: createdAt, ...rest } = account;
  return { ...rest, createdAt };
});

/** The demo bank knows every account but those that end in four zeros. */
everySecond((world) => {
  const checks = checksOf(world);
  // The filter makes a new array, so taking checks out of the queue does not upset the loop.
  for (const check of checks.filter(({ due }) => due <= Date.now())) {
    checks.splice(checks.indexOf(check), 1);
    const { person, account } = check;
    // The account was replaced again while it waited. The newer one has its own check, so this one
    // is dropped.
    if (payoutAccountOf(person).account !== account) continue;
    // A bank account is tested by its mask: ••••7788 is verified, ••••0000 fails. The second
    // pattern can match a UPI ID only, since a bank mask starts with dots.
    account.status = /0000$|^0000/.test(account.maskedAccount) ? 'failed' : 'verified';
    const isAnother = payoutAccountOf(person).changed?.changedAt === account.addedAt;
    const isKnown = account.status === 'verified';
    // A first account that is verified passes without a word; a replacement or a failure is told.
    if (isKnown && !isAnother) continue;
    const { en, hi } = dayWords(nextRunOf(world, person));
    const changed = {
      en: `Your payout account was changed. Payouts go out again on ${en}. Not you? Change your password, then enter your own account again.`,
      hi: `आपका पेआउट अकाउंट बदल गया है। अगला पेआउट ${hi} को जाएगा। आपने नहीं बदला? अपना पासवर्ड बदलें, फिर अपना अकाउंट दोबारा डालें।`,
    };
    const community = world.communities.find(({ creatorId }) => creatorId === person.id);
    notify(world, person.id, {
      type: 'payout.account_checked',
      title: asWritten(account.bankName ?? 'UPI', account.maskedAccount),
      body: isKnown ? changed : { en: 'The bank does not know this account', hi: 'बैंक को यह अकाउंट नहीं मिला' },
      communityId: null,
      link: community && `/community/${community.id}/earnings/account`,
    });
  }
});
