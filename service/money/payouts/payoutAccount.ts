import type { AccountChangePause, PayoutAccount } from '@/contract/earnings';
import { keptFor } from '../../frame/keptFor';
import { moment } from '../../world/clock';
import { personId } from '../../world/people';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';

export const PAUSE_DAYS = 3;

const demoAccount = ({ id, displayName }: Person): PayoutAccount => ({
  kind: 'bank',
  maskedAccount: id === personId('vikram') ? '••••4321' : '••••4417',
  status: 'verified',
  holderName: displayName,
  ifsc: 'HDFC0000128',
  bankName: 'HDFC Bank',
  addedAt: moment('200d 12:00'),
});

interface PayoutTarget {
  account: PayoutAccount | null;
  changed: AccountChangePause | null;
}

/** Where a person's earnings go: whoever is verified in the demo world has named an account. */
export const payoutAccountOf = keptFor((person: Person): PayoutTarget => ({
  account: person.verified ? demoAccount(person) : null,
  changed: null,
}));

/** Whoever takes over somebody's account cannot have the money at once: its owner has some days to notice. */
export function pauseOf(person: Person): AccountChangePause | null {
  const { changed } = payoutAccountOf(person);
  return changed && changed.until > new Date().toISOString() ? changed : null;
}

const WEEK_MS = 7 * 86_400_000;

const firstRun = ({ startedAt }: World) => Date.parse(moment('+3d 11:00', startedAt));

/** Money goes out once a week, on the first such day after a pause. */
export function nextRunOf(world: World, person: Person): string {
  const from = Math.max(Date.now(), Date.parse(pauseOf(person)?.until ?? '') || 0);
  const weeks = Math.max(0, Math.ceil((from - firstRun(world)) / WEEK_MS));
  return new Date(firstRun(world) + weeks * WEEK_MS).toISOString();
}

/** The last run that has come; null before the first one. */
export function lastRun(world: World): string | null {
  const weeks = Math.floor((Date.now() - firstRun(world)) / WEEK_MS);
  return weeks < 0 ? null : new Date(firstRun(world) + weeks * WEEK_MS).toISOString();
}
