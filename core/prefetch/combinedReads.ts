import type { QueryClient } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';
import { communityKey, groupsKey, myCommunitiesKey } from '@/core/queries/keys';

import { pageLater } from './pageLater';

/** How long a group's warmed read keeps its answers. */
export const WARM_HOLD_MS = 60_000;

export function pageView(client: QueryClient, communityId: string) {
  const mine = client.getQueryData(myCommunitiesKey);
  return mine?.running?.some(({ id }) => id === communityId) ? 'creator' : 'member';
}

/** One call for all that a community's page reads; with `prime` it starts at once. */
export function armPageRead(client: QueryClient, communityId: string, prime = false) {
  const later = () => pageLater(client, communityId);
  const view = pageView(client, communityId);
  if (prime) screenReads.prime('page', communityId, view, { later });
  else screenReads.arm('page', communityId, view, { later });
}

function groupTarget(client: QueryClient, communityId: string, groupId: string) {
  const around = [communityKey(communityId), groupsKey(communityId), myCommunitiesKey];
  return { groupId, shell: around.some((key) => client.getQueryData(key) === undefined) };
}

export const armGroupRead = (client: QueryClient, communityId: string, groupId: string) =>
  screenReads.arm('group', communityId, 'member', groupTarget(client, communityId, groupId));

export const warmGroupRead = (client: QueryClient, communityId: string, groupId: string) =>
  screenReads.warm('group', communityId, 'member', groupTarget(client, communityId, groupId), WARM_HOLD_MS);
