import type { RefusalCode } from '@/contract/refusals';
import type { CodeProof } from '@/contract/signIn';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { googleAccount } from './google';
import { checkCode } from './otp';
import { mustMayTry, noteWrong, triesOf } from './wrongTries';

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
  const tries = triesOf(me).inside;
  mustMayTry(tries);
  if (!password) refuse(403, code, 'That password is wrong');
  if (me.password === null || password !== me.password) {
    noteWrong(tries);
    refuse(403, code, 'That password is wrong');
  }
  tries.count = 0;
}

/** A code to their phone shows as much as signing in by one would. */
export function mustHoldPhone(world: World, me: Person, { challengeId, code }: CodeProof) {
  if (checkCode(world, challengeId, code) !== me.phone)
    refuse(410, 'otp.expired', 'This code is no longer good. Ask for a new one.');
}
