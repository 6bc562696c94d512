import type { QueryClient } from '@tanstack/react-query';

import type { MyCommunitiesPayload } from '@/contract/community';
import type { ScreenView } from '@/contract/screens';

import { myCommunitiesKey } from '../queries/keys';
import { screenReads } from './screenReads';

export type Tab = 'me' | 'chats' | 'home';

const MOST_JOINED = 6;

const pathsOf = (communityId: string, tails: string[]) =>
  tails.map((tail) => `/v1/communities/${communityId}${tail}`);

const HOME_TAILS = ['', '/groups', '/programs', '/insights/today'];
const HOME_TAILS_OF_NICHE: Partial<Record<string, string[]>> = {
  fitness: ['/checkins?state=awaiting', '/market/manage/orders?tab=to_ship&limit=50'],
  cooking: ['/market/manage/orders?tab=new&limit=50'],
};

function joinedElsewhere({ running = [], joined = [], staffing = [] }: MyCommunitiesPayload) {
  const own = new Set(running.map(({ id }) => id));
  const member = joined.filter(
    ({ id, status }) => !own.has(id) && (status === 'active' || status === 'muted'),
  );
  const known = new Set([...own, ...member.map(({ id }) => id)]);
  return [...member, ...staffing.filter(({ id }) => !known.has(id))];
}

/** What a tab reads about each of the person's communities, as far as they are known. */
export function tabExtras(client: QueryClient, tab: Tab, view: ScreenView = 'member'): string[] {
  const mine = client.getQueryData(myCommunitiesKey);
  if (!mine) return [];
  const { running = [], staffing = [] } = mine;
  const answered = staffing.filter(({ staffPermissions }) => staffPermissions?.includes('inbox.manage'));
  if (tab === 'chats')
    return [...running, ...answered].flatMap(({ id }) => pathsOf(id, ['/inbox?limit=50', '/inbox/storage']));
  if (tab !== 'home') return [];
  if (view === 'member') {
    return joinedElsewhere(mine)
      .slice(0, MOST_JOINED)
      .flatMap(({ id }) => pathsOf(id, ['/programs']));
  }
  return running.flatMap(({ id, niche }) =>
    pathsOf(id, [...HOME_TAILS, ...(HOME_TAILS_OF_NICHE[niche ?? ''] ?? [])]),
  );
}

const targetOf = (client: QueryClient, tab: Tab, view?: ScreenView) => ({
  extra: tabExtras(client, tab, view),
  later: () => tabExtras(client, tab, view),
});

export const armTab = (client: QueryClient, tab: Tab, view?: ScreenView) =>
  screenReads.arm(tab, '', view, targetOf(client, tab, view));

export const primeTab = (client: QueryClient, tab: Tab, view?: ScreenView) => {
  screenReads.prime(tab, '', view, targetOf(client, tab, view));
};

export const primeTabRead = (client: QueryClient, tab: Tab, view?: ScreenView) =>
  screenReads.primeRead(tab, '', view, targetOf(client, tab, view));

export const ensureTab = (client: QueryClient, tab: Tab, view?: ScreenView) =>
  screenReads.ensure(tab, '', view, targetOf(client, tab, view));
