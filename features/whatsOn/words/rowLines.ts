/*
 * Composes the two lines under a row's title from small toned parts. rowMeta collects the live
 * mark, name, watchers, time and price in reading order; rowLines then splits them by tone, moving
 * the price to the third line and adding progress or places left. A part without text vanishes at
 * once, so the helpers may return null or false freely. Days are counted from words.asOf unless
 * the caller gives rowLines another now, which reaches the progress alone.
 */
import type { WhatsOnCard } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { keepLastWords } from '@/kit/text/keepWords';
import { capitalised } from '@/strings/capitalised';

import { joinCost, priceWords } from './priceWords';
import { placesOf } from './seatsWords';
import { type DayShown, isMultiDay, rowWhen, whenShort } from './whenWords';
import { shownName, type Words } from './Words';

/**
 * The tone is more than a colour: rowLines sorts parts into lines by it, so a part toned price
 * leaves the first line.
 */
export interface RowPart {
  text: string;
  tone: 'live' | 'meta' | 'price' | 'scarce';
}

/**
 * The last count that is still scarce: 10 left is scarce, 11 is meta.
 */
const FEW = 10;

/**
 * Returns a list of one or none, so that callers can spread it without testing for empty text.
 */
const part = (text: string | null | undefined | false, tone: RowPart['tone']): RowPart[] =>
  text ? [{ text, tone }] : [];

function whenPart(words: Words, card: WhatsOnCard, hi: boolean, dayShown: DayShown) {
  const { closesAt, startsAt } = card;
  const end = closesAt && whenShort(words, closesAt, hi);
  const closing = end && (card.type === 'deals' ? capitalised(words.endsOn(end)) : words.closesOn(end));
  // Something that began on an earlier day and isn't multi-day is better told by its end. Without
  // a closing moment it falls through to rowWhen.
  const beganEarlier = startsAt !== null && !isMultiDay(card) && dayCount(startsAt, words.asOf) < 0;
  return (beganEarlier && closing) || rowWhen(words, card, hi, dayShown) || closing;
}

/**
 * Free live items and free jobs carry no price, unless joining the community costs something. That
 * check precedes the ticket, so a free live item stays silent even for a ticket holder.
 */
function pricePart(words: Words, card: WhatsOnCard) {
  const isPlainlyFree = card.price.free && (card.live || card.type === 'jobs');
  if (isPlainlyFree && !joinCost(words, card)) return null;
  if (card.access.ticketId) return words.rowGoing;
  const text = priceWords(words, card)?.text;
  // Had joining a cost, priceWords would have given that instead of plain free. So an outsider who
  // meets the word free can also join for nothing, and is told so.
  return text === words.free && !card.community.joined ? words.joinFreeBtn : text;
}

export function rowMeta(words: Words, card: WhatsOnCard, hi = false, dayShown: DayShown = null) {
  const { live, count } = card;
  return [
    ...part(live && words.days.live, 'live'),
    ...part(shownName(card), 'meta'),
    ...part(live && count?.label === 'watching' && count.n > 0 && words.watching(count.n), 'meta'),
    ...part(!live && whenPart(words, card, hi, dayShown), 'meta'),
    ...part(pricePart(words, card), 'price'),
  ];
}

/** The day that a running item has reached, or the places that are left. */
function progressPart(words: Words, card: WhatsOnCard, now?: number) {
  const { live, startsAt, days } = card;
  if (live) return [];
  // The first day is day 1: a start two days ago has a dayCount of -2, hence 1 + 2 = day 3. With 5
  // days this reads day 3 of 5. On day 1, before the start or after the last day, the places are
  // told instead.
  const day = startsAt ? 1 - dayCount(startsAt, now) : 0;
  if (days && day > 1 && day <= days) return part(words.rowDayOf(day, days), 'meta');
  const places = placesOf(card);
  if (!places) return [];
  if (places.left === 0) return part(words.rowFull, 'scarce');
  return part(words.rowLeft(places.left, places.unit), places.left <= FEW ? 'scarce' : 'meta');
}

/** The two lines under a row's title. */
export function rowLines(
  words: Words,
  card: WhatsOnCard,
  hi = false,
  dayShown: DayShown = null,
  now = words.asOf,
) {
  const parts = rowMeta(words, card, hi, dayShown);
  return {
    who: parts.filter(({ tone }) => tone !== 'price'),
    line3: [...parts.filter(({ tone }) => tone === 'price'), ...progressPart(words, card, now)],
  };
}

/** Classes and contests say all in a row; events and trips get a card with their picture. */
export const isRichType = ({ type, locked }: WhatsOnCard) =>
  !locked && (type === 'classes' || type === 'contests');

export const noOrphan = (title: string) => keepLastWords(title);
