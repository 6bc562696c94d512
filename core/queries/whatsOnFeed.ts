import { infiniteQueryOptions, type QueryClient, queryOptions } from '@tanstack/react-query';

import type {
  DayGroup,
  DayGroupKey,
  DayJump,
  FeedParameters,
  WhatsOnFeedPage,
  WhatsOnFilters,
  WhatsOnType,
} from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { whatsOnKey } from './whatsOn';

export const PAGE = 20;

export const NO_WHATS_ON_FILTERS: WhatsOnFilters = {
  when: 'all',
  time: 'any',
  type: 'all',
  topics: [],
  where: null,
  price: 'any',
  q: '',
};

export const TILE_ORDER: readonly WhatsOnType[] = [
  'events',
  'classes',
  'talk',
  'jobs',
  'deals',
  'contests',
  'trips',
];

export const DAY_JUMPS: readonly DayJump[] = ['today', 'tomorrow', 'this_week', 'next_week', 'later'];

export interface WhatsOnOverview {
  /** The feed of each type, talks first. */
  kinds: (WhatsOnFeedPage | null)[];
  /** Talks are not counted. */
  dayTotal: Partial<Record<DayGroupKey, number>>;
}

/** How many filters of the filters sheet are on. */
export const sheetFiltersOn = ({ time, when, where, price }: WhatsOnFilters) =>
  [time !== 'any' || when === 'weekend', where !== null, price !== 'any'].filter(Boolean).length;

export const isUnfiltered = (filters: WhatsOnFilters) =>
  filters.when === 'all' &&
  filters.type === 'all' &&
  !filters.topics.length &&
  !filters.q &&
  !sheetFiltersOn(filters);

export function feedQuery(filters: WhatsOnFilters, cursor: string | null): FeedParameters {
  const { when, time, type, topics, where, price } = filters;
  const q = filters.q.trim();
  return {
    when,
    ...(time !== 'any' && { time }),
    type,
    ...(topics.length > 0 && { topic: topics.join(',') }),
    where: where === null ? 'anywhere' : where === 'online' ? where : `city:${where.city}`,
    price,
    ...(q && { q }),
    ...(cursor && { cursor }),
    limit: PAGE,
  };
}

export const whatsOnFeedQuery = (filters: WhatsOnFilters) =>
  infiniteQueryOptions({
    queryKey: [...whatsOnKey, 'feed', filters],
    queryFn: ({ pageParam }) =>
      answerOf(api.GET('/v1/whats-on', { params: { query: feedQuery(filters, pageParam) } })),
    initialPageParam: null as string | null,
    getNextPageParam: ({ nextCursor }) => nextCursor,
    staleTime: 45_000,
    // The overview alone reads seventeen feeds, which would push everything else out of the saved cache.
    meta: { persist: isUnfiltered(filters) },
  });

/** All loaded pages as one. A day that goes on over a page's end is one group again. */
export function mergePages(data: { pages: readonly WhatsOnFeedPage[] } | undefined): WhatsOnFeedPage | null {
  const first = data?.pages[0];
  if (!data || !first) return null;
  const groups: DayGroup[] = [];
  for (const group of data.pages.flatMap((page) => page.groups)) {
    const last = groups.at(-1);
    if (last?.key === group.key) last.items.push(...group.items);
    else groups.push({ ...group, items: [...group.items] });
  }
  return { ...first, groups, nextCursor: data.pages.at(-1)?.nextCursor ?? null };
}

/** Its reads stay in the cache as feeds, so that the day or type which is opened next is there at once. */
export function overviewQuery(client: QueryClient, filters: WhatsOnFilters) {
  const feed = async (changes: Partial<WhatsOnFilters>) =>
    mergePages(await client.fetchInfiniteQuery(whatsOnFeedQuery({ ...filters, ...changes })));
  const dayCount = async (when: DayJump) => {
    const [all, talk] = await Promise.all([feed({ when }), feed({ when, type: 'talk' })]);
    return [when, (all?.total ?? 0) - (talk?.total ?? 0)] as const;
  };
  return queryOptions({
    queryKey: [...whatsOnKey, 'overview', filters],
    queryFn: async (): Promise<WhatsOnOverview> => {
      const types = ['talk' as const, ...TILE_ORDER.filter((type) => type !== 'talk')];
      const [kinds, days] = await Promise.all([
        Promise.all(types.map((type) => feed({ type }))),
        Promise.all(DAY_JUMPS.map(dayCount)),
      ]);
      return { kinds, dayTotal: Object.fromEntries(days) };
    },
    staleTime: 45_000,
    retry: false,
    meta: { persist: false },
  });
}
