import type { CreatorPlan } from '@/contract/plans';
import { grouped } from '@/strings/grouped';

/** What the creator keeps of a price. Multiplied first, so that half a paisa is exactly half and rounds up. */
export const takeHomePaise = (pricePaise: number, feeBps: number) =>
  Math.round((pricePaise * (10_000 - feeBps)) / 10_000);

export function saleExample(pricePaise: number, feeBps: number) {
  const net = takeHomePaise(pricePaise, feeBps);
  return { fee: pricePaise - net, net };
}

/** Whole rupees that never promise more than there is. */
export const rupeesDown = (paise: number) => `₹${grouped(Math.floor(Math.max(0, paise) / 100))}`;

/** The platform's share of a kind of sale; null while it is not known. */
export function feeBpsFor(plan: Pick<CreatorPlan, 'plan' | 'fees'> | null | undefined, kind: string) {
  const fee = plan?.fees.find((each) => each.kind === kind);
  return fee ? fee[plan?.plan === 'free' ? 'freeBps' : 'proBps'] : null;
}
