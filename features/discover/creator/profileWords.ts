import type { CreatorPublicProfile } from '@/contract/creator';
import { paiseForMonth } from '@/core/format/plans';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

type Community = Pick<CreatorPublicProfile['communities'][number], 'price' | 'groups'>;

const HONORIFIC = /^(?:dr|mr|mrs|ms|prof|shri|smt|sri)\.?$/i;

/** How a page speaks of its creator: "Dr. Asha" for Dr. Asha Rao, and both names where two people work together. */
export function shortName(displayName: string) {
  if (/\s(?:&|and)\s/i.test(displayName)) return displayName;
  const [first, second] = displayName.trim().split(/\s+/);
  return (first && second && HONORIFIC.test(first) ? `${first} ${second}` : first) || displayName;
}

/** What a month in a community costs: its door, else the least that any of its paid groups asks. */
export function communityPrice(texts: Strings['creatorProfile'], { price, groups }: Community) {
  if (price) return texts.perMonth(rupees(paiseForMonth(price.pricePaise, price.interval)));
  const prices = groups.flatMap(({ type, pricePaise, interval }) =>
    type === 'premium' && pricePaise !== null ? [paiseForMonth(pricePaise, interval)] : [],
  );
  if (!prices.length || groups.some(({ type }) => type === 'public')) return texts.free;
  return texts.perMonth(rupees(Math.min(...prices)));
}

/** A star for each whole one, five at most. */
export const starsOf = (stars: number) => '★'.repeat(Math.min(5, Math.max(0, Math.floor(stars))));
