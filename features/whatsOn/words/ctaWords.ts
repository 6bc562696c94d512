/*
 * Chooses the words on an item's button, in a full form, a form for the detail page and a short
 * one. The card's cta names the deed, while access, price and membership decide how it is told.
 * ctaWords is the common base: it splits into joinedCta for members and outsideCta for the rest,
 * and the other two fall back on it. In all of them the order of the checks is the rule, as the
 * first match wins.
 */
import type { WhatsOnCard, WhatsOnSubKind } from '@/contract/whatsOn';

import { groupCost, isIncluded, ownCost, priceWords } from './priceWords';
import type { Words } from './Words';

/**
 * Partial, so that looking up a cta without an entry is typed as possibly undefined and needs a
 * fallback.
 */
type Labels = Partial<Record<string, string>>;

/**
 * For members: what is already covered is called so before any price is looked at. Otherwise the
 * item's own price goes into the label, where there is one.
 */
export function joinedCta(words: Words, card: WhatsOnCard) {
  const { cta } = words;
  if (isIncluded(card)) return cta.included;
  const price = ownCost(words, card);
  const labels: Labels = {
    book: price ? cta.bookPrice(price) : cta.bookFree,
    buy: price ? cta.buyPrice(price) : cta.getFree,
    order: price ? cta.orderPrice(price) : cta.order,
    register: price ? cta.registerPrice(price) : cta.register,
    apply: cta.apply,
    view: card.type === 'deals' ? cta.getDeal : cta.viewIt,
    join: price ? cta.takePartPrice(price) : cta.takePart,
  };
  return labels[card.cta] ?? cta.viewIt;
}

/**
 * For those outside, each label also speaks of joining. An unknown cta gives null here, where
 * joinedCta would still say cta.viewIt.
 */
function outsideCta({ cta }: Words, card: WhatsOnCard) {
  const join = card.community.price ? cta.join : cta.joinFree;
  const labels: Labels = {
    book: cta.joinBook,
    apply: cta.joinApply,
    buy: cta.joinBuy,
    register: cta.joinRegister,
    order: cta.joinOrder,
    view: card.type === 'deals' ? cta.joinGet : join,
    join,
  };
  return labels[card.cta] ?? null;
}

/**
 * A lock outranks a ticket, and a ticket outranks a group: whoever holds a ticket reads that they
 * are going, even if the item is offered through a group.
 */
export function ctaWords(words: Words, card: WhatsOnCard) {
  const { group, ticketId } = card.access;
  if (card.locked) return card.community.price ? words.cta.joinSee : words.cta.joinFreeSee;
  if (ticketId) return words.cta.going;
  if (group) {
    // A group that isn't joined by paying has to be asked. A paying one names its cost, or just
    // itself when no price is known.
    if (group.joinMode !== 'payment') return words.askToJoin(group.name);
    const cost = groupCost(words, card);
    return cost ? words.paidGroupCta(group.name, cost) : words.paidGroupShort(group.name);
  }
  if (card.cta === 'chat') return words.cta.chatNow(priceWords(words, card)?.text ?? '');
  if (card.type === 'talk') {
    const price = ownCost(words, card);
    return price ? words.bookSlotPrice(price) : words.cta.bookSlot;
  }
  return card.community.joined ? joinedCta(words, card) : outsideCta(words, card);
}

/**
 * Here the group comes before lock and ticket. The joint label of joining and booking is left to
 * unlocked bookings, other than talks, in a community that the reader hasn't joined.
 */
export function detailCta(words: Words, card: WhatsOnCard) {
  const { access, community } = card;
  if (access.group) {
    const cost = groupCost(words, card);
    return cost ? words.paidGroupCta(access.group.name, cost) : words.askToJoin(access.group.name);
  }
  if (community.joined || card.type === 'talk' || card.locked || card.cta !== 'book')
    return ctaWords(words, card);
  // When the community costs something and the item adds no price of its own, joining is the whole
  // payment, so booking isn't mentioned.
  if (community.price && !ownCost(words, card)) return words.cta.join;
  const price = priceWords(words, card);
  return price && !price.free
    ? words.joinAndBook(community.name, price.text)
    : words.joinAndBookFree(community.name);
}

const TAKEN_PART_IN = new Set<WhatsOnSubKind>(['giveaway', 'quiz', 'mock_test', 'challenge']);

/**
 * Live comes before the kind, so a running tournament says joinNow rather than register. A live
 * chat is passed over here and ends at the labels below, as shortCta.join.
 */
export function shortCtaWords(words: Words, card: WhatsOnCard) {
  const { shortCta } = words;
  if (card.access.group) return ctaWords(words, card);
  if (card.live && card.cta !== 'chat') return shortCta.joinNow;
  if (card.subKind === 'tournament') return shortCta.register;
  if (TAKEN_PART_IN.has(card.subKind)) return words.cta.takePart;
  if (card.cta === 'book' && card.type === 'events' && !card.price.free) return shortCta.ticket;
  const labels: Labels = { ...shortCta, chat: shortCta.join };
  return labels[card.cta] ?? null;
}
