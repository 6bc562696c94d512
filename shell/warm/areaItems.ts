import type { QueryClient } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';
import { ensureTab } from '@/core/api/tabReads';
import { topVisits } from '@/core/habits/visits';
import { codeItem } from '@/core/prefetch/codeItem';
import { warmGroupRead } from '@/core/prefetch/combinedReads';
import { routeFile } from '@/core/prefetch/homeChain';
import { prefetchFor } from '@/core/prefetch/prefetchFor';
import { myCommunitiesKey } from '@/core/queries/keys';
import type { WarmItem } from '@/core/warm/WarmItem';
import { dataItem } from '@/core/warm/warmQueue';

import { type AnyRead, prefetchRead } from './prefetchRead';
import { openGroups, warmFind, warmFirstFound, warmNext, warmTopGroup } from './warmJobs';
import { warmReads } from './warmReads';
import { warmLogos, warmUp } from './warmSteps';

export const COMMUNITY_FEEDS_WARMED = 3;
const MOST_PAGES = 3;
const MOST_CHATS = 3;
const RECENT_CHATS = 5;

const GROUP_CHAT = '(app)/community/[id]/groups/[groupId]/index';
const codeOf = (...paths: string[]) => paths.map((path) => codeItem(routeFile(path)));

/** Jobs whose feature is not there are left out. */
const jobOf = (
  client: QueryClient,
  name: string,
  href: string | undefined,
  job?: (client: QueryClient) => unknown,
) => (job ? [dataItem(name, href, () => job(client))] : []);

const pageItem = (client: QueryClient, name: string, href: string) =>
  dataItem(name, href, () => prefetchFor(client, href));

const feedItem = (client: QueryClient, communityId: string, groupId: string) =>
  pageItem(client, `feed:${groupId}`, `/community/${communityId}/groups/${groupId}`);

/** The communities that home leads to: the most visited, the one with an open studio, then all others. */
export function homePages(client: QueryClient, visited: readonly string[], studio?: string) {
  const { joined = [], running = [] } = client.getQueryData(myCommunitiesKey) ?? {};
  const all = [...visited, ...(studio ? [studio] : []), ...[...joined, ...running].map(({ id }) => id)];
  return [...new Set(all)].slice(0, MOST_PAGES);
}

/** What the other tabs read. */
export function tabItems(client: QueryClient, studio?: string): WarmItem[] {
  const list = (name: string, href: string, read?: () => AnyRead) =>
    jobOf(client, name, href, read && (() => prefetchRead(client, read(), { staleTime: 30_000 })));
  return [
    dataItem('tab:chats', '/messages', () => ensureTab(client, 'chats')),
    dataItem('tab:me', '/me', () => ensureTab(client, 'me')),
    ...list('tab:feed', '/feed', warmReads.feed),
    ...list('tab:reels', '/reels', warmReads.reels),
    ...(studio
      ? [dataItem(`studio:${studio}`, '/studio', () => screenReads.ensure('studio', studio, 'creator'))]
      : []),
  ];
}

function visitedItems(client: QueryClient, studio?: string): WarmItem[] {
  const { communities, chats } = topVisits();
  const pages = homePages(client, communities, studio);
  const topGroup = (id: string, at: number) =>
    dataItem(`top-group:${id}`, undefined, () =>
      warmTopGroup(client, id, id === studio, at === 0 ? MOST_CHATS : 1),
    );
  const chat = (key: string) => {
    const [communityId, groupId] = key.split('/');
    if (!communityId || !groupId) return [];
    const href = `/community/${communityId}/groups/${groupId}`;
    const job = () => {
      prefetchFor(client, href);
      warmGroupRead(client, communityId, groupId);
    };
    return [dataItem(`feed:${groupId}`, href, job)];
  };
  return [
    ...pages.map((id) => pageItem(client, `page:${id}`, `/community/${id}`)),
    ...(chats.length ? [] : pages.map(topGroup)),
    ...chats.slice(0, MOST_CHATS).flatMap(chat),
    ...pages.slice(0, 2).map((id) => dataItem(`next:${id}`, undefined, () => warmNext(client, id))),
  ];
}

/** What opens next from home. */
export const homeItems = (
  client: QueryClient,
  studio?: string,
  logos: readonly string[] = [],
): WarmItem[] => [
  ...codeOf('(app)/(tabs)/messages', '(app)/(tabs)/reels', '(app)/(tabs)/feed', '(app)/(tabs)/community'),
  ...(studio ? codeOf('(app)/(tabs)/studio') : []),
  ...codeOf(
    '(app)/(tabs)/me',
    '(app)/community/[id]/index',
    GROUP_CHAT,
    '(app)/whats-on/[itemKey]',
    '(app)/community/[id]/events/[eventId]/index',
    '(app)/community/[id]/events/book',
    '(app)/courses/[courseId]/index',
    '(app)/whats-on/plan',
    '(app)/community/[id]/consult/start',
    '(app)/settings',
  ),
  ...tabItems(client, studio),
  ...codeOf('(app)/discover/index'),
  ...jobOf(client, 'whats-on', '/discover', warmReads.whatsOn),
  ...jobOf(client, 'find', '/discover', warmFind),
  ...jobOf(client, 'whats-on-first', undefined, warmReads.whatsOnFirst),
  ...codeOf('(app)/discover/[handle]'),
  ...jobOf(client, 'find-first', undefined, warmFirstFound),
  ...visitedItems(client, studio),
  ...jobOf(client, 'my-courses', undefined, warmReads.myCourses),
  ...(logos.length
    ? [{ key: 'img:home-logos', kind: 'image' as const, run: () => warmLogos(logos, 12, 46) }]
    : []),
];

/** What opens next inside a community. */
export const communityItems = (client: QueryClient, communityId: string, all = false): WarmItem[] => [
  ...codeOf(GROUP_CHAT),
  ...openGroups(client, communityId, all, COMMUNITY_FEEDS_WARMED).map(({ id }) =>
    feedItem(client, communityId, id),
  ),
  ...codeOf('(app)/community/[id]/about', '(app)/community/[id]/dm'),
];

export const chatsItems = (
  client: QueryClient,
  recent: readonly { communityId: string; groupId: string }[],
): WarmItem[] => [
  ...codeOf(GROUP_CHAT, '(app)/community/[id]/dm'),
  ...recent.slice(0, RECENT_CHATS).map(({ communityId, groupId }) => feedItem(client, communityId, groupId)),
];

export const meItems = (client: QueryClient): WarmItem[] => [
  ...codeOf(
    '(app)/purchases',
    '(app)/saved',
    '(app)/credits',
    '(app)/subscriptions/index',
    '(app)/settings',
    '(app)/devices',
  ),
  dataItem('me', '/me', () => warmUp(client, 'me')),
  ...codeOf('(app)/notifications', '(app)/orders', '(app)/my-courses', '(app)/whats-on/plan'),
];

export const whatsOnItems = (): WarmItem[] => codeOf('(app)/whats-on/[itemKey]', '(app)/whats-on/plan');
