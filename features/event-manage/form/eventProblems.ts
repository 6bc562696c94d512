/*
 * Checks the values of an event form and words what is wrong with them. eventProblems gives an
 * entry for each checked field, with null where nothing is wrong, and SECTION_OF says where on the
 * page that field stands. seatsHint is advice beside the seats field and stops nothing. Neither
 * changes a value; seatsHint also depends on the platform's clock, because a sale that has ended
 * counts differently.
 */
import type { Event } from '@/contract/event';
import { platformTime } from '@/core/clock/platformTime';
import { indiaFieldTime } from '@/core/format/indiaField';
import { meetingLinkProblem } from '@/kit/richText/webLinks';
import type { Strings } from '@/strings/Strings';

import { paiseOf, wholeOf } from '../fields/typedNumbers';
import { lowestPaise, type TierDraft } from '../tiers/tierDrafts';
import { tiersProblem } from '../tiers/tiersProblem';
import { staysUnlimited } from './eventBody';
import type { EventValues } from './eventValues';

/** Each field that is checked, and the section of the page that it stands in. */
export const SECTION_OF = {
  title: 'basics',
  starts: 'basics',
  ends: 'basics',
  meeting: 'basics',
  cover: 'cover',
  seats: 'seats',
  tiers: 'tiers',
  deposit: 'options',
  instalments: 'options',
} as const;

export type Checked = keyof typeof SECTION_OF;
export type SectionName = (typeof SECTION_OF)[Checked];
/**
 * Keyed by SECTION_OF, so a field that is added there won't compile until eventProblems has an
 * answer for it.
 */
export type Problems = Record<Checked, string | null>;

export const soldOf = (tiers: readonly { sold: number }[]) => tiers.reduce((sum, { sold }) => sum + sold, 0);

/** What a host should know about the number of seats that they type. */
export function seatsHint({ seats, tiers }: Pick<EventValues, 'seats' | 'tiers'>, strings: Strings) {
  const total = wholeOf(seats);
  const sold = soldOf(tiers);
  // An empty field counts as 0 and passes by this warning. With 8 sold, typing 5 names the 8.
  if (total >= 1 && total < sold) return strings.eventForm.seatsSold(sold);
  // A ticket without an end gives Date.parse an empty text, hence NaN, and no comparison with NaN
  // is true: it stays on sale.
  const isOver = ({ end }: TierDraft) => Date.parse(indiaFieldTime(end) ?? '') <= platformTime();
  // After its sale a ticket can fill no more than it sold. One still on sale can fill its own
  // seats, or any number when it has no limit of its own.
  const most = (tier: TierDraft) => (isOver(tier) ? tier.sold : wholeOf(tier.seats) || Infinity);
  const bookable = tiers.reduce((sum, tier) => sum + most(tier), 0);
  // For 50 seats, an ended ticket with 8 sold and an open one with 20 seats fill 28 at most, so
  // the hint says 28. An open ticket without a limit makes the sum infinite and the hint never
  // shows. When every sale is over, nothing more can be booked and it is skipped.
  if (!tiers.every(isOver) && bookable < total) return strings.eventForm.ticketsEnd(bookable);
  return tiers.length > 1 ? strings.events.tiers.seatEach : null;
}

export function eventProblems(
  values: EventValues,
  { opened, uploading }: { opened: Event | null; uploading: boolean },
  strings: Strings,
): Problems {
  const { forms, eventForm } = strings;
  const words = eventForm.problems;
  // These are ISO texts in UTC, all of one shape, so comparing them as text further down compares
  // the moments. An end equal to the start is refused as well.
  const start = indiaFieldTime(values.starts);
  const end = indiaFieldTime(values.ends);
  const link = values.kind === 'online' && values.delivery === 'link' && meetingLinkProblem(values.meeting);
  const seats = wholeOf(values.seats);
  const inParts = values.deposit && !values.free;
  const part = paiseOf(values.depositAmount);
  // A free pass is never paid in parts.
  const lowest = lowestPaise(values.tiers.filter(({ price }) => paiseOf(price) > 0));
  // The deposit must be at least 100 paise and less than the cheapest ticket that costs something.
  // Against a ticket of 300, 100 passes, 300 is too much and 0.99 makes 99 paise, too little.
  // Seats are fine when empty if the event stays unlimited, and otherwise need at least 1.
  return {
    title: values.title.trim() ? null : forms.needName,
    starts: start ? null : words.start,
    ends: !end ? words.end : start && end <= start ? words.endOrder : null,
    meeting: link
      ? { empty: forms.meetingNeeded, bad: forms.notALink, http: forms.meetingHttps }[link]
      : null,
    cover: uploading ? words.uploading : null,
    seats: staysUnlimited(values, opened) || seats >= 1 ? null : words.seats,
    tiers: tiersProblem(values.tiers, seats, strings),
    deposit: inParts && (part < 100 || part >= lowest) ? words.deposit : null,
    instalments: inParts && values.instalments.length === 0 ? words.instalments : null,
  };
}
