import { monthAfter, thisMonth } from './months';
import type { StoredBatch, StoredFee, StoredPlace } from './storedBatches';

/** Many a fee that was let off was paid in cash. */
export const isSettled = ({ status }: StoredFee) => status === 'paid' || status === 'waived';

/**
 * Whoever left and comes back keeps what was paid: this month and later ones, or the whole of what is paid once, with
 * the parts that are still to come. It is found by the child's name. Who was there `lately` had a fee for this month or
 * the last one, under any name.
 */
export function paidBefore(
  { places, feeMode }: StoredBatch,
  { personId, participantName }: Pick<StoredPlace, 'personId' | 'participantName'>,
): { before?: StoredPlace; kept: StoredFee[]; lately: boolean } {
  const left = places.filter(
    (each) =>
      each.status === 'left' &&
      each.personId === personId &&
      !each.paysOnce === (feeMode === 'monthly') &&
      each.fees.some(isSettled),
  );
  const lately = left.some(({ fees }) =>
    fees.some(({ period }) => [period, monthAfter(period)].includes(thisMonth())),
  );
  const before = left.findLast((each) => each.participantName === participantName);
  const isKept = (fee: StoredFee) => before?.paysOnce || (isSettled(fee) && fee.period >= thisMonth());
  return { before, kept: before?.fees.filter(isKept) ?? [], lately };
}
