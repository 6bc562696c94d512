/*
 * Turns a card and its detail into the sentences and short facts that a reader sees: when it takes
 * place, refund terms, what is included, a fallback summary and the reason for a price. The
 * functions are pure: they take the strings and a `hindi` flag and give back text, or null where
 * there is nothing to say. Times pass through `momentThere` with the card's place before they are
 * worded, and in-person hours also pass through `inIndia`. The calendar link is the exception, as
 * it works on the raw instants.
 */
import type { WhatsOnCard, WhatsOnDetail, WhatsOnWhere } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { byCode } from '@/strings/byCode';
import type { Strings } from '@/strings/Strings';

import { clock, clockSpan, dayMonth, momentThere, weekday } from '../words/clock';
import { factWords } from '../words/factWords';
import { callLine, groupCost, intervalPrice, joinCost, ownPriceWords } from '../words/priceWords';
import { lengthWords } from '../words/whenWords';
import { type Words } from '../words/Words';

/** A clock or a date never breaks across lines. */
const unbroken = (text: string) =>
  text
    .replace(/(\d) (?=am|pm|बजे|[A-Z][a-z]{2}\b)/g, '$1\u00A0')
    .replace(/(सुबह|दोपहर|शाम) (?=\d)/g, '$1\u00A0');

/**
 * Weekday first, then day and month; expects a moment already passed through `momentThere` if the
 * place matters.
 */
export const dayWords = (iso: string, hindi: boolean) => `${weekday(iso, hindi)} ${dayMonth(iso, hindi)}`;

/** From start to end; only the start where the end is on another day. */
function rangeWords(words: Words, start: string, end: string | null, hindi: boolean) {
  // The null test comes first, so `dayCount` is not called without an end. A session from 10 pm to
  // 1 am ends on another day and therefore shows just its start.
  const isSameDay = end !== null && dayCount(end) === dayCount(start);
  return unbroken(isSameDay ? clockSpan(words.timeRange, start, end, hindi) : clock(start, hindi));
}

/** Hours beside a place are those that it has there. */
const hoursThere = (hours: string, { mode }: WhatsOnWhere, strings: Strings) =>
  mode === 'in_person' ? inIndia(hours, strings) : hours;

/**
 * Start and end are both moved to the place before they are compared, so "same day" is judged by
 * the day there. A missing end passes through as null and leaves only the start; a missing start
 * gives null for the whole result.
 */
export function whenThere(strings: Strings, { startsAt, endsAt, where }: WhatsOnCard, hindi: boolean) {
  if (!startsAt) return null;
  const start = momentThere(startsAt, where);
  const hours = rangeWords(strings.whatsOn, start, endsAt && momentThere(endsAt, where), hindi);
  return { day: dayWords(start, hindi), hours: hoursThere(hours, where, strings) };
}

/**
 * A deadline wins over a number of hours when both are set. The `typeof` test keeps 0 hours as a
 * real value, which a test for truth would drop. Without either, the result is null.
 */
export function refundWords(
  strings: Strings,
  { where }: WhatsOnCard,
  refund: WhatsOnDetail['refund'],
  hindi: boolean,
) {
  const words = strings.whatsOn;
  if (refund?.until) {
    const until = momentThere(refund.until, where);
    const last = words.refundBefore(`${dayWords(until, hindi)} ${clock(until, hindi)}`);
    return hoursThere(last, where, strings);
  }
  return typeof refund?.hours === 'number' ? words.refundHours(refund.hours) : null;
}

/**
 * Order decides what survives: the included items come first, then the prize, then facts derived
 * from the card, and the cut at the end takes from the back. It also works before `detail` has
 * arrived, using the card alone.
 */
export function whatYouGet(
  words: Words,
  card: WhatsOnCard,
  detail: WhatsOnDetail | undefined,
  hindi: boolean,
) {
  const { startsAt, prize, type } = card;
  const days = card.days ?? 1;
  const length = lengthWords(words, card);
  const texts = [...(detail?.includes ?? []), ...(prize ? [prize] : [])];
  // Length is listed here just for cards without a start. Three days give `getNights(2)` for a
  // trip and `getDays(3)` for other types.
  if (!startsAt && days > 1) texts.push(type === 'trips' ? words.getNights(days - 1) : words.getDays(days));
  if (!startsAt && length && days <= 1 && type !== 'contests') texts.push(words.getSession(length));
  // With a start set, the dates already tell the length, so these wordings are kept out of the
  // list below. The match is on the exact string: a three-day card blocks what `daysN(3)` and
  // `nightsN(2)` return.
  const toldByDates = startsAt ? [length, words.daysN(card.days ?? 0), words.nightsN(days - 1)] : [];
  // Compares without case or trailing dots and in both directions, so "Live class…" counts as said
  // by "live class with notes", and the reverse. It reads `texts` as it grows, so a fact is also
  // checked against those added before it.
  const isSaid = (fact: string) => {
    const bare = fact.toLowerCase().replace(/[.…]+$/, '');
    return texts.some((text) => text.toLowerCase().includes(bare) || bare.includes(text.toLowerCase()));
  };
  for (const fact of card.kind === 'slot' || (startsAt && type === 'events')
    ? []
    : factWords(words, card, hindi))
    if (!toldByDates.includes(fact) && !isSaid(fact)) texts.push(fact);
  // The set drops exact repeats and keeps the first of each, so order holds; cutting to eight
  // comes after, so repeats use up no places.
  return [...new Set(texts)].slice(0, 8);
}

/** Stands in for a description that the creator did not write. */
export function autoSummary(strings: Strings, card: WhatsOnCard, hindi: boolean) {
  // A slot has its own one-line wording and leaves early. Other cards get up to three sentences:
  // what and by whom, when, and where.
  const words = strings.whatsOn;
  if (card.kind === 'slot') return callLine(words, card, null);
  const { where } = card;
  const when = whenThere(strings, card, hindi);
  const place = where.venue ?? where.city;
  // Parts that came out null or empty vanish in `flatMap`. The rest get a full stop unless they
  // already end in one, in "!" or "?", or in the Hindi "।", so translations may carry their own
  // ending.
  return [
    words.summaryLead(byCode(words.kindWord, card.subKind)?.toLowerCase() ?? '', card.community.name),
    when && words.summaryWhen(dotted(unbroken(when.day), when.hours)),
    where.mode === 'online' ? words.summaryOnline : place && words.summaryAt(place),
  ]
    .flatMap((sentence) => (sentence ? [/[.!?।]$/.test(sentence) ? sentence : `${sentence}.`] : []))
    .join(' ');
}

/**
 * The order of the tests is the order of precedence: group, existing cover, joining, plan, free.
 * Moving one changes which reason is shown when several apply.
 */
export function priceWhy(words: Words, card: WhatsOnCard) {
  const { group, plan, covered, free, totalPaise } = card.access;
  const [cost, toJoin] = [groupCost(words, card), joinCost(words, card)];
  // A total above the group's price means the item costs something itself. With a group at 49900
  // paise, a total of 59900 names both prices, while 49900 names the group's alone. A missing
  // group price counts as 0.
  if (group && cost)
    return totalPaise > (group.pricePaise ?? 0)
      ? words.priceWhyGroupOwn(group.name, cost, ownPriceWords(words, card)?.text ?? '')
      : words.priceWhyGroup(group.name, cost);
  if (group) return words.priceWhyAsk(group.name);
  if (covered) return words.priceWhyCovered(words.yourAccess);
  if (toJoin) return words.priceWhyJoin(card.community.name, toJoin);
  if (plan) return words.orWithPlan(plan.name, intervalPrice(words, plan.pricePaise, plan.interval));
  return free && !card.community.joined ? words.priceWhyFree(card.community.name) : null;
}

/**
 * Venue and community name are flat strings here, so the caller takes them out of the card first.
 */
interface Entry extends Pick<WhatsOnCard, 'title' | 'startsAt' | 'endsAt' | 'durationMinutes'> {
  venue: string | null;
  communityName: string;
}

export function calendarLink({ title, startsAt, endsAt, durationMinutes, venue, communityName }: Entry) {
  if (!startsAt) return null;
  // Without an end, the start plus the duration is used, or 60 minutes if that is missing too: 90
  // minutes add 5,400,000 ms. The result is then a number, which is why `stamp` accepts both
  // kinds.
  const end = endsAt ?? Date.parse(startsAt) + (durationMinutes ?? 60) * 60_000;
  // Strips dashes, colons and milliseconds from the ISO form, so "10:30:00.000Z" becomes
  // "103000Z". The Z stays and marks the time as UTC. An unreadable time makes `toISOString`
  // throw.
  const stamp = (time: string | number) => new Date(time).toISOString().replace(/[-:]|\.\d{3}/g, '');
  const query = new URLSearchParams({
    action: 'TEMPLATE',
    text: title,
    dates: `${stamp(startsAt)}/${stamp(end)}`,
    details: `${communityName} on zelmora`,
    ...(venue && { location: venue }),
  });
  return `https://calendar.google.com/calendar/render?${query.toString()}`;
}
