import type { RecurringPrice, WhatsOnCard } from '@/contract/whatsOn';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { byCode } from '@/strings/byCode';

import { type Words } from './Words';

export interface PriceText {
  text: string;
  /** The text means that nothing is paid. */
  free: boolean;
}

const paid = (text: string): PriceText => ({ text, free: false });

export function intervalPrice(words: Words, paise: number, interval: RecurringPrice['interval']) {
  const wrap =
    interval && { month: words.perMonth, quarter: words.perQuarter, year: words.perYear }[interval];
  return wrap ? wrap(rupees(paise)) : rupees(paise);
}

export function ownPriceWords(words: Words, { price }: WhatsOnCard): PriceText | null {
  if (price.free) return { text: words.free, free: true };
  if (price.pricePaise === null) return null;
  if (price.unit === 'per_minute') return paid(words.perMin(rupees(price.pricePaise)));
  return paid(intervalPrice(words, price.pricePaise, price.unit === 'per_month' ? 'month' : null));
}

/** The item's own price, unless it is free. */
export function ownCost(words: Words, card: WhatsOnCard) {
  const own = ownPriceWords(words, card);
  return own && !own.free ? own.text : null;
}

/** What the group costs through which the item is offered, where it is joined by paying. */
export const groupCost = (words: Words, { access: { group } }: WhatsOnCard) =>
  group?.joinMode === 'payment' && group.pricePaise
    ? intervalPrice(words, group.pricePaise, group.interval)
    : null;

/** What somebody from outside pays to join the item's community. */
export const joinCost = (words: Words, { community: { joined, price } }: Pick<WhatsOnCard, 'community'>) =>
  !joined && price ? intervalPrice(words, price.pricePaise, price.interval) : null;

export const isIncluded = ({ access, price }: WhatsOnCard) =>
  access.covered && access.totalPaise === 0 && !price.free;

export function priceWords(words: Words, card: WhatsOnCard): PriceText | null {
  const { group, totalPaise, free } = card.access;
  if (group) {
    const [cost, own] = [groupCost(words, card), ownCost(words, card)];
    const extra = totalPaise - (group.pricePaise ?? 0);
    if (!cost) return paid(own ? words.membersOfPrice(group.name, own) : words.membersOf(group.name));
    return paid(
      extra > 0 ? words.plusGroup(rupees(extra), cost, group.name) : words.withGroup(cost, group.name),
    );
  }
  if (isIncluded(card)) return { text: words.includedForYou, free: true };
  const price = free ? { text: words.free, free: true } : ownPriceWords(words, card);
  // Nothing is free behind a door that takes a payment.
  const toJoin = joinCost(words, card);
  return price?.free && toJoin ? paid(words.toJoin(toJoin)) : price;
}

export function callMeta(words: Words, card: WhatsOnCard) {
  const price = ownPriceWords(words, card)?.text ?? '';
  return card.durationMinutes ? words.callMeta(card.durationMinutes, price) : price;
}

/** A call in one line. `more` is how many other calls its creator offers. */
export function callLine(words: Words, card: WhatsOnCard, more: number | null) {
  const mode = card.facts.callMode && byCode(words.callModes, card.facts.callMode);
  return dotted(mode, callMeta(words, card), more ? words.moreCalls(more) : null);
}
