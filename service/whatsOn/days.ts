import { dayGap } from '@/contract/agreed/indiaDates';
import type { Tournament } from '@/contract/tournaments';
import type { DayGroup, DayGroupKey, WhatsOnCard } from '@/contract/whatsOn';

const ORDER: DayGroupKey[] = ['live', 'today', 'tomorrow', 'this_week', 'next_week', 'later', 'anytime'];

type Dated = Partial<Pick<WhatsOnCard, 'live' | 'closesAt'>> & Pick<WhatsOnCard, 'key' | 'startsAt'>;

export const timeOf = ({ startsAt, closesAt }: Dated) => startsAt ?? closesAt ?? null;

/** Their squad plays in it, today or later, or is playing. */
export const playsIn = ({ status, startsAt, mySquad }: Pick<Tournament, 'status' | 'startsAt' | 'mySquad'>) =>
  mySquad?.status === 'registered' &&
  (status === 'live' || ((status === 'open' || status === 'closed') && dayGap(startsAt) >= 0));

/** Weeks count from today, as the words of the rows do. What has begun and still runs belongs to today. */
export function groupOf(item: Dated): DayGroupKey {
  const time = timeOf(item);
  if (item.live) return 'live';
  if (!time) return 'anytime';
  const ahead = dayGap(time);
  if (ahead <= 1) return ahead === 1 ? 'tomorrow' : 'today';
  return ahead < 7 ? 'this_week' : ahead < 14 ? 'next_week' : 'later';
}

export const inOrder = <Each extends Dated>(items: Each[]) =>
  items
    .map((item) => ({ item, place: `${ORDER.indexOf(groupOf(item))} ${timeOf(item) ?? ''} ${item.key}` }))
    .toSorted((a, b) => (a.place < b.place ? -1 : 1))
    .map(({ item }) => item);

/** One page of a sorted list, day by day; the totals count the whole list. */
export function byDay<Each extends Dated>(page: Each[], all = page): DayGroup<Each>[] {
  const days = Map.groupBy(all, groupOf);
  return [...Map.groupBy(page, groupOf)].map(([key, items]) => ({
    key,
    items,
    total: days.get(key)?.length ?? 0,
  }));
}
