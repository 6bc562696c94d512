import { grouped } from '@/strings/grouped';

const LAKH = 100_000;

/** Typed rupees as paise, read from the digits: 19.99 × 100 is not 1999. Null when the text is no amount. */
export function toPaise(text: string): number | null {
  const bare = text
    .trim()
    .replace(/^(₹|rs\.?|inr)/i, '')
    .replace(/[\s,]/g, '');
  const [, whole, decimals = ''] = bare.match(/^(\d+)(?:\.(\d{1,2}))?$/) ?? [];
  if (whole === undefined) return null;
  const paise = Number(whole + decimals.padEnd(2, '0'));
  return Number.isSafeInteger(paise) ? paise : null;
}

/** The same while somebody is typing: "499." and ".5" are amounts by then. */
export const typedPaise = (text: string) =>
  /\d/.test(text) ? toPaise(text.trim().replace(/^\./, '0.').replace(/\.$/, '')) : null;

/** How much less than before something costs, in whole per cent; 0 where it is not less. */
export const percentOff = (pricePaise: number, wasPaise: number | null | undefined) =>
  wasPaise && wasPaise > pricePaise ? Math.round(((wasPaise - pricePaise) * 100) / wasPaise) : 0;

/** The text that a form shows for an amount, and reads back with `toPaise`. */
export const fromPaise = (paise: number | null | undefined) => (paise == null ? '' : String(paise / 100));

function inRupees(paise: number, write: (rupees: number) => string) {
  const rupees = Math.round(paise / 100);
  return `${rupees < 0 ? '−' : ''}₹${write(Math.abs(rupees))}`;
}

export const wholeRupees = (paise: number) => inRupees(paise, grouped);

/** ₹999, ₹1.5k, ₹12.35L. */
export const shortRupees = (paise: number) =>
  inRupees(paise, (rupees) => {
    if (rupees >= LAKH) return `${Math.round(rupees / 1000) / 100}L`;
    return rupees < 1000 ? String(rupees) : `${Math.round(rupees / 100) / 10}k`;
  });

/** The same under the name that tiles use. */
export const rupeesShort = shortRupees;

/** Per cent with one decimal; null where there is no such share. */
export const feeShare = (partPaise: number, wholePaise: number) =>
  wholePaise > 0 && partPaise >= 0 ? Math.round((partPaise / wholePaise) * 1000) / 10 : null;

/** What waits until the creator is verified. */
export function heldForVerification(
  holds: readonly { reason: string; count?: number; amountPaise?: number }[],
) {
  const held = holds.find(({ reason }) => reason === 'unverified');
  return { count: held?.count ?? 0, amountPaise: held?.amountPaise ?? 0 };
}

export const keptPaise = (sums: { collectedPaise: number; refundedPaise: number }) =>
  Math.max(0, sums.collectedPaise - sums.refundedPaise);
