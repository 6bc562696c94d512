import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';

const TRIES = 5;
const LOCKED_MS = 15 * 60_000;

/** Wrong passwords, since the last right one. */
export const newTries = () => ({ count: 0, since: 0 });

export type WrongTries = ReturnType<typeof newTries>;

/** Whoever guesses at the sign-in keeps nobody from their own settings. */
export const triesOf = keptFor((_person: Person) => ({ atSignIn: newTries(), inside: newTries() }));

/** After the wait there are as many tries as before: one slip must not cost a second wait. */
export function mustMayTry(tries: WrongTries) {
  if (tries.count < TRIES) return;
  if (Date.now() - tries.since < LOCKED_MS)
    refuse(429, 'auth.locked', 'Too many wrong passwords. Try again in 15 minutes.');
  tries.count = 0;
}

/** Answers how many are left. */
export function noteWrong(tries: WrongTries) {
  tries.count += 1;
  tries.since = Date.now();
  return TRIES - tries.count;
}

/** Who has another password now has guessed none of them. */
export const forgetWrong = (person: Person) =>
  Object.assign(triesOf(person), { atSignIn: newTries(), inside: newTries() });
