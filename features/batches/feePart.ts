import type { Batch, BatchFee } from '@/contract/batches';

/** Which instalment a fee is, among all of the member's fees; nothing for what is not paid in parts. */
export function feePart({ instalments }: Batch, fee: BatchFee, fees: readonly BatchFee[]) {
  if (!instalments || instalments < 2 || fee.forFirstClass) return undefined;
  const earlier = fees.filter(
    ({ placeId, period, forFirstClass }) => placeId === fee.placeId && period < fee.period && !forFirstClass,
  );
  return { n: earlier.length + 1, of: instalments };
}
