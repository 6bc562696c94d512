/*
 * Puts dated items into day groups, sorts them and splits a page by group. Sort with inOrder
 * before cutting the page, since byDay keeps the order it is given.
 */
import { dayJump } from '@/contract/agreed/dayJump';
import { dayGap } from '@/contract/agreed/indiaDates';
import type { Tournament } from '@/contract/tournaments';
import type { DayGroup, DayGroupKey, WhatsOnCard } from '@/contract/whatsOn';

/**
 * The position leads the text that inOrder compares, so it must stay one digit: "10" would sort
 * before "2".
 */
const ORDER: DayGroupKey[] = ['live', 'today', 'tomorrow', 'this_week', 'next_week', 'later', 'anytime'];

type Dated = Partial<Pick<WhatsOnCard, 'live' | 'closesAt'>> & Pick<WhatsOnCard, 'key' | 'startsAt'>;

export const timeOf = ({ startsAt, closesAt }: Dated) => startsAt ?? closesAt ?? null;

/** Their squad plays in it, today or later, or is playing. */
export const playsIn = ({ status, startsAt, mySquad }: Pick<Tournament, 'status' | 'startsAt' | 'mySquad'>) =>
  mySquad?.status === 'registered' &&
  (status === 'live' || ((status === 'open' || status === 'closed') && dayGap(startsAt) >= 0));

export function groupOf(item: Dated): DayGroupKey {
  const time = timeOf(item);
  // Live wins over any date, so something that began yesterday still comes first.
  if (item.live) return 'live';
  return time ? dayJump(dayGap(time)) : 'anytime';
}

export const inOrder = <Each extends Dated>(items: Each[]) =>
  items
    .map((item) => ({ item, place: `${ORDER.indexOf(groupOf(item))} ${timeOf(item) ?? ''} ${item.key}` }))
    .toSorted((a, b) => (a.place < b.place ? -1 : 1))
    .map(({ item }) => item);

/** One page of a sorted list, day by day; the totals count the whole list. */
export function byDay<Each extends Dated>(page: Each[], all = page): DayGroup<Each>[] {
  // With five items today and two on this page, the group holds two and its total says 5.
  const days = Map.groupBy(all, groupOf);
  return [...Map.groupBy(page, groupOf)].map(([key, items]) => ({
    key,
    items,
    total: days.get(key)?.length ?? 0,
  }));
}
