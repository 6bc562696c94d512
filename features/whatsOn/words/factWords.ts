/*
 * Picks at most two short facts for a card. candidates lists what could be said of its sub-kind,
 * and factWords drops the empty ones and repeats, then keeps the first two. The order within each
 * list is therefore its ranking, and a third entry shows only when an earlier one falls away.
 */
import type { WhatsOnCard } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { percentOff } from '@/core/format/money';
import { byCode } from '@/strings/byCode';

import { dayMonth } from './clock';
import { dayOf, scheduleWords, whenShort } from './whenWords';
import type { Words } from './Words';

/**
 * The falsy members let a candidate be written as "value && words"; factWords filters them out, so
 * a count of 0 is never printed.
 */
type Fact = string | null | undefined | false | 0;

/**
 * Whole hours are told in hours, and so is everything from 90 minutes, rounded: 75 stays 75
 * minutes, 120 becomes 2 hours, and 100 becomes 2 hours too.
 */
const duration = (words: Words, minutes: number) =>
  minutes % 60 !== 0 && minutes < 90 ? words.mins(minutes) : words.hrs(Math.round(minutes / 60));

function candidates(words: Words, card: WhatsOnCard, hi: boolean): Fact[] {
  const { days, startsAt, closesAt, durationMinutes: minutes, facts, seats } = card;
  const { pricePaise, mrpPaise } = card.price;
  // An unknown price counts as no discount, so nothing is compared with the mrp.
  const off = pricePaise === null ? 0 : percentOff(pricePaise, mrpPaise);
  const starts = startsAt && words.startsOnDate(dayMonth(startsAt, hi));
  const closes = closesAt && words.closesOn(whenShort(words, closesAt, hi));
  switch (card.subKind) {
    case 'challenge': {
      const task = facts.dailyTask || (facts.checkin && byCode(words.checkinHint, facts.checkin));
      // Before its first day a challenge tells when it starts. From that day on, or without a
      // start, it tells the daily task, or else the hint for its check-in.
      return [days && words.daysN(days), startsAt && dayCount(startsAt, words.asOf) > 0 ? starts : task];
    }
    case 'program':
      return [days && words.daysN(days)];
    case 'course':
      return [
        facts.lessons && words.lessonsN(facts.lessons),
        facts.totalMinutes && duration(words, facts.totalMinutes),
      ];
    case 'batch':
    case 'cohort':
      // A batch gives its schedule alone; a cohort adds its start date.
      return [scheduleWords(words, card, hi), card.subKind === 'cohort' && starts];
    case 'trip':
    case 'camp':
      // Nights are one fewer than days: 3 days give 2 nights, and a single day gives none.
      return [
        days && days > 1 && words.nightsN(days - 1),
        card.where.city && words.fromPlace(card.where.city),
      ];
    case 'job_alert':
      return [];
    case 'deal':
    case 'product':
    case 'drop':
      return [
        off > 0 && words.offPct(off),
        seats?.unit === 'stock' && seats.left > 0 && words.stockN(seats.left),
      ];
    case 'made_to_order':
      return [days && words.readyIn(days)];
    case 'tournament':
      // The deadline is counted in days from words.asOf, so it is worded from the same today as
      // the other texts.
      return [
        card.subtitle,
        card.bookBy && words.regCloses(dayOf(card.bookBy, dayCount(card.bookBy, words.asOf), hi)),
      ];
    case 'giveaway':
      return [closes];
    case 'mock_test':
    case 'quiz':
      return [minutes && words.mins(minutes), closes];
    case 'slot':
      return [card.slots[0] && words.nextFree(whenShort(words, card.slots[0], hi))];
    // Kinds without a case tell their length from an hour upwards; 45 minutes go unsaid.
    default:
      return [minutes && minutes >= 60 && duration(words, minutes)];
  }
}

/** The two facts that say most about an item of its kind. */
export const factWords = (words: Words, card: WhatsOnCard, hi = false) =>
  [...new Set(candidates(words, card, hi).flatMap((fact) => fact || []))].slice(0, 2);
