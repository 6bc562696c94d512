import { monthAfter, thisMonth } from './months';
import type { StoredBatch, StoredFee, StoredPlace } from './storedBatches';

/** Many a fee that was let off was paid in cash. */
export const isSettled = ({ status }: StoredFee) => status === 'paid' || status === 'waived';

/**
 * Whoever left and comes back keeps what was paid: this month and later ones, or the whole of what is paid once, with
 * the parts that are still to come. Who was there `lately` had a fee for this month or the last one.
 */
export function paidBefore(
  { places, feeMode }: StoredBatch,
  { personId, participantName }: Pick<StoredPlace, 'personId' | 'participantName'>,
): { before?: StoredPlace; kept: StoredFee[]; lately: boolean } {
  const before = places.findLast(
    (each) =>
      each.status === 'left' &&
      each.personId === personId &&
      each.participantName === participantName &&
      each.fees.some(isSettled),
  );
  if (!before || !before.paysOnce !== (feeMode === 'monthly')) return { kept: [], lately: false };
  const isKept = (fee: StoredFee) => before.paysOnce || (isSettled(fee) && fee.period >= thisMonth());
  const lately = before.fees.some(({ period }) => [period, monthAfter(period)].includes(thisMonth()));
  return { before, kept: before.fees.filter(isKept), lately };
}
