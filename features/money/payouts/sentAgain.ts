import type { Payout, PayoutAccount } from '@/contract/earnings';

const cameBack = ({ status }: Payout) => status === 'failed' || status === 'reversed';

/** When the money of a payout that came back went out once more; null while it still waits. */
export function sentAgainOn(payout: Payout, payouts: readonly Payout[]): string | null {
  const { returnedAt } = payout;
  if (!cameBack(payout) || !returnedAt) return null;
  const later = payouts.flatMap((other) =>
    other.sentAt && other.sentAt > returnedAt && !cameBack(other) ? other.sentAt : [],
  );
  return later.toSorted()[0] ?? null;
}

/**
 * Something has gone wrong that only its creator can put right, with another account than the one that it had. Whose old
 * account closes may have given the new one while the money was still on its way.
 */
export function needsFix(payout: Payout, payouts: readonly Payout[], account?: PayoutAccount | null) {
  const { sentAt, scheduledFor } = payout;
  const isPutRight = account && account.status !== 'failed' && account.addedAt > (sentAt ?? scheduledFor);
  return cameBack(payout) && sentAgainOn(payout, payouts) === null && !isPutRight;
}
