import type { AccountChangePause, PayoutAccount } from '@/contract/earnings';
import { keptFor } from '../../frame/keptFor';
import { moment } from '../../world/clock';
import { personId } from '../../world/people';
import type { Person } from '../../world/Person';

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

/** Money goes out once a week, on the first such day after a pause. */
export function nextRunOf(person: Person): string {
  const until = pauseOf(person)?.until ?? '';
  const runs = [3, 10].map((days) => moment(`+${days}d 11:00`));
  return runs.find((run) => run >= until) ?? runs[1]!;
}
