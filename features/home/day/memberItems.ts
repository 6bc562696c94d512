import { dayGap } from '@/contract/agreed/indiaDates';
import type { DayGroup, DayGroupKey, WhatsOnCard, WhatsOnPlanItem } from '@/contract/whatsOn';
import { momentThere } from '@/features/whatsOn/words/clock';

import type { DayItem, DayItemPill, DayWords } from './DayItem';
import { dayPill, daysAway, dayTime, minutesSince, timeOf } from './dayTimes';
import { donePill, livePill, metaLine } from './itemParts';

type LogoOf = (key: string | null) => string | null | undefined;

const SCARCE_SEATS = 10;

const communityOf = ({ id, name, theme, avatarKey }: WhatsOnPlanItem['community'], logo: LogoOf) => ({
  id,
  name,
  theme,
  logoUri: logo(avatarKey) ?? null,
});

function placeParts({ kind, where, durationMinutes }: WhatsOnPlanItem, days: number, words: DayWords) {
  const length = durationMinutes ? words.minutes(durationMinutes) : null;
  if (kind === 'booking') return [words.call, length];
  return [where.mode === 'online' ? words.online : where.venue || where.city, days <= 1 && length];
}

const WITHIN_A_WEEK = new Set<DayGroupKey>(['live', 'today', 'tomorrow', 'this_week']);

/** A seat for next month may be gone tomorrow, unless it is paid. */
export const forThisWeek = (groups: readonly DayGroup<WhatsOnPlanItem>[], now: number) =>
  groups.flatMap(({ key, items }) =>
    items.filter(({ note }) => WITHIN_A_WEEK.has(key) || (note && daysAway(note.dueOn, now) < 7)),
  );

/** By this phone's clock. */
const startOfDay = (now: number) => new Date(new Date(now).setHours(0, 0, 0, 0)).toISOString();

/** Something that I booked, or want to be reminded of. */
export function planItem(
  item: WhatsOnPlanItem,
  now: number,
  words: DayWords,
  logo: LogoOf,
  hindi = false,
): DayItem {
  const { status, link, note, allDay } = item;
  // A last day that is over would read as if it were too late to pay.
  const isLate = note !== null && Date.parse(note.dueOn) <= now;
  // A program's day is what there is to do now: in London, the one that has begun in India stood under tomorrow.
  const isForNow = allDay && dayGap(item.startsAt, now) === 0;
  const there = isForNow ? startOfDay(now) : momentThere(item.startsAt, item.where);
  const at = Date.parse(allDay ? there : item.startsAt);
  const end = item.endsAt ? Date.parse(item.endsAt) : null;
  const done = status === 'done' || (status === 'booked' && end !== null && end <= now);
  const told = done && !allDay ? item.startsAt : there;
  const days = daysAway(told, now);
  // What is not paid for is closed to them also while it is on.
  const urgent = status !== 'to_pay' && !done && at <= now && end !== null && end > now;
  const pills: Partial<Record<typeof status, DayItemPill>> = {
    reminder: { label: words.reminder, tone: 'amber' },
    to_pay: { label: words.toPay, tone: 'red' },
    waitlisted: { label: words.waitlisted, tone: 'amber' },
  };
  const ahead: DayItemPill = pills[isLate ? 'to_pay' : status] ?? {
    label: days === 0 ? words.today(allDay ? '' : timeOf(told, hindi)).trim() : words.booked,
    tone: 'blue',
  };
  return {
    key: item.key,
    community: communityOf(item.community, logo),
    who: item.creator?.name ?? null,
    pill: done ? donePill(words) : urgent ? livePill(words) : ahead,
    title: item.title,
    meta: urgent
      ? words.startedAgo(minutesSince(at, now))
      : metaLine(
          // A long line is cut at its end.
          note && !done && !isLate && words.payBy(dayTime(note.dueOn, now, words, hindi)),
          // Only the pill of what is booked has its hour.
          !allDay && (days !== 0 || done || isLate || status in pills) && dayTime(told, now, words, hindi),
          ...placeParts(item, days, words),
        ),
    urgent,
    href: link.app.startsWith('/(app)') ? link.app : `/(app)${link.app}`,
    at,
    told,
    today: daysAway(at, now) === 0 || urgent,
    done,
  };
}

/** Something that I could go to within a week; null for all else. */
export function comingUpItem(
  card: WhatsOnCard,
  now: number,
  words: DayWords,
  logo: LogoOf,
  money: (paise: number) => string,
  href: string,
  hindi = false,
): DayItem | null {
  const { startsAt, live, seats, price, access, community } = card;
  if (!startsAt) return null;
  const at = Date.parse(startsAt);
  const told = live ? startsAt : momentThere(startsAt, card.where);
  const days = daysAway(at, now);
  if (!live && (at < now || days > 6)) return null;
  const ahead: DayItemPill =
    seats?.unit === 'seats' && seats.left >= 1 && seats.left <= SCARCE_SEATS
      ? { label: words.seatsLeft(seats.left), tone: 'orange' }
      : { label: dayPill(told, now, words, hindi), tone: 'blue' };
  // What stands behind a paid door is not free, and its own price alone would not open it.
  const isBehindDoor =
    access.group?.joinMode === 'payment' || (!community.joined && community.price !== null);
  const cost = price.free ? words.free : price.pricePaise ? money(price.pricePaise) : null;
  return {
    key: card.key,
    community: communityOf(card.community, logo),
    who: card.creator.name,
    pill: live ? livePill(words) : ahead,
    title: card.title,
    meta: live
      ? words.startedAgo(minutesSince(at, now))
      : metaLine(dayTime(told, now, words, hindi), isBehindDoor ? null : cost),
    urgent: live,
    href,
    at,
    told,
    today: days === 0 || live,
    done: false,
  };
}
