import type { Batch, BatchFee, PlaceStatus } from '../batches';

const SETTLED = new Set(['paid', 'waived', 'refunded']);

/**
 * Whose seat in a class can go to somebody else: a fee stays open for too long, or the last month that they paid went back
 * to them.
 */
export const canTakeOut = (
  { feeMode }: Pick<Batch, 'feeMode'>,
  { status, fees }: { status: PlaceStatus; fees: readonly Pick<BatchFee, 'status'>[] },
) =>
  status === 'paused' ||
  (status === 'active' &&
    feeMode === 'monthly' &&
    fees.findLast((fee) => SETTLED.has(fee.status))?.status === 'refunded');
