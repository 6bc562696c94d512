import type { CalendarEntry } from '@/contract/calendar';

import type { DayCommunity, DayItem, DayItemPill, DayWords } from './DayItem';
import { dayPill, daysAway, dayTime, timeOf } from './dayTimes';
import { donePill, livePill, metaLine } from './itemParts';

/** A post's text up to its hashtags, or to where it was cut. */
export function postTitle(text: string) {
  const [start = ''] = text.split(/\s#[\p{L}\p{N}_]|…/u, 1);
  return start.replace(/[\s.,;:–-]+$/, '').trim() || text;
}

const isPost = ({ kind }: CalendarEntry) => kind === 'post' || kind === 'social';

function stateOf(entry: CalendarEntry, now: number) {
  const { kind, allDay, endsAt } = entry;
  // Nobody tells us when a post has gone out on another network, and a whole day is neither live nor over.
  if (kind === 'social' || allDay || Date.parse(entry.at) > now) return 'ahead';
  return !isPost(entry) && endsAt && Date.parse(endsAt) > now ? 'live' : 'done';
}

function subLine(entry: CalendarEntry) {
  const line = (entry.subtitle ?? '').replace(/\s*·\s*scheduled\s*$/, '').trim();
  return isPost(entry) ? line.split(' · ', 1)[0] : line;
}

/** An entry of today or the six days after it; null for all else. */
export function calendarItem(
  entry: CalendarEntry,
  community: DayCommunity,
  href: string | null,
  now: number,
  words: DayWords,
  hindi = false,
): DayItem | null {
  const at = Date.parse(entry.at);
  const days = daysAway(at, now);
  if (days < 0 || days > 6) return null;
  const state = stateOf(entry, now);
  // What lasts all day has no clock.
  const today = entry.allDay ? words.today('').trim() : timeOf(at, hindi);
  const day = days === 0 ? today : dayPill(at, now, words, hindi);
  const ahead: DayItemPill = isPost(entry)
    ? { label: words.toDo, tone: 'amber' }
    : { label: day, tone: 'blue' };
  const when =
    entry.allDay && !isPost(entry) ? words.allDay : entry.allDay ? day : dayTime(at, now, words, hindi);
  return {
    key: `cal:${entry.kind}:${entry.id}`,
    community,
    who: null,
    pill: { ahead, live: livePill(words), done: donePill(words) }[state],
    title: isPost(entry) ? postTitle(entry.title) : entry.title,
    meta: metaLine(isPost(entry) && state !== 'done' ? words.due(when) : when, subLine(entry)),
    ...(entry.kind === 'social' && { bare: true }),
    urgent: state === 'live',
    href,
    at,
    today: days === 0,
    done: state === 'done',
  };
}
