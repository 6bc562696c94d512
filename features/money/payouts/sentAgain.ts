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

/** Something has gone wrong that only its creator can put right, with another account than the one that it had. */
export function needsFix(payout: Payout, payouts: readonly Payout[], account?: PayoutAccount | null) {
  const { returnedAt } = payout;
  const isPutRight = returnedAt && account && account.status !== 'failed' && account.addedAt > returnedAt;
  return cameBack(payout) && sentAgainOn(payout, payouts) === null && !isPutRight;
}
