import type { ConsultOffer } from './storedConsults';

/** The minutes that a chat of so many seconds costs: none while it is free, then at least the minimum. */
export function paidMinutes(
  { freeSeconds, minMinutes }: Pick<ConsultOffer, 'freeSeconds' | 'minMinutes'>,
  seconds: number,
) {
  const paidSeconds = seconds - freeSeconds;
  return paidSeconds > 0 ? Math.max(1, minMinutes, Math.ceil(paidSeconds / 60)) : 0;
}
