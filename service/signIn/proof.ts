import type { RefusalCode } from '@/contract/refusals';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';
import { googleAccount } from './google';

const TRIES = 5;
const LOCKED_MS = 15 * 60_000;

const wrongOf = keptFor((_person: Person) => ({ count: 0, since: 0 }));

/**
 * Lets nobody but the account's owner do what would hurt them most: a stolen phone is signed in, but does not know
 * the password. `area` begins the codes of the refusals.
 */
export function mustProve(
  me: Person,
  { password, googleIdToken }: { password?: string; googleIdToken?: string },
  area: 'phone_change' | 'payout_account' = 'phone_change',
) {
  if (password === undefined) {
    if (!googleIdToken || googleAccount(googleIdToken).email !== me.google?.email)
      refuse(403, `${area}.proof_required`, 'Show first that it is you');
    return;
  }
  mustKnowPassword(me, password, `${area}.password_wrong`);
}

/** Wrong ones are counted: a thief would guess on. `code` is that of the refusal. */
export function mustKnowPassword(me: Person, password: string | undefined, code: RefusalCode) {
  const wrong = wrongOf(me);
  if (wrong.count >= TRIES && Date.now() - wrong.since < LOCKED_MS)
    refuse(429, 'auth.locked', 'Too many wrong passwords. Try again in 15 minutes.');
  if (!password) refuse(403, code, 'That password is wrong');
  if (me.password !== null && password === me.password) {
    wrong.count = 0;
    return;
  }
  Object.assign(wrong, { count: wrong.count >= TRIES ? 1 : wrong.count + 1, since: Date.now() });
  refuse(403, code, 'That password is wrong');
}
