import type { QueryClient } from '@tanstack/react-query';

import { communityQuery } from '@/core/queries/community';
import { creatorProfileQuery } from '@/core/queries/creators';
import { dmQuery } from '@/core/queries/directChats';
import { eventQuery } from '@/core/queries/events';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { groupsQuery } from '@/core/queries/groups';
import { communityKey, groupsKey } from '@/core/queries/keys';
import { postThreadQuery } from '@/core/queries/posts';

import { armGroupRead, armPageRead } from './combinedReads';
import { featureReads } from './featureReads';
import { decoded, pathOf, type RouteTarget } from './pathOf';
import { loadRouteCode } from './routeCode';

const FRESH_MS = 60_000;
const fresh = { staleTime: FRESH_MS };

function isFresh(client: QueryClient, communityId: string) {
  const since = Date.now() - FRESH_MS;
  return [communityKey(communityId), groupsKey(communityId)].every(
    (key) => (client.getQueryState(key)?.dataUpdatedAt ?? 0) > since,
  );
}

/** What lies under a community's page: the rest of the path after its id. */
function prefetchInside(client: QueryClient, communityId: string, rest: string[], warm: boolean) {
  const [area, id, part, inner] = rest;
  const isPage = rest.length === 0;
  const isGroup = area === 'groups' && id !== undefined && rest.length === 2;

  void client.prefetchQuery({ ...communityQuery(communityId), ...fresh });
  if (isPage && warm) armPageRead(client, communityId, !isFresh(client, communityId));
  if (isPage || isGroup) void client.prefetchQuery({ ...groupsQuery(communityId), ...fresh });
  if (isGroup) {
    if (warm) armGroupRead(client, communityId, decoded(id));
    void client.prefetchInfiniteQuery({ ...groupFeedQuery(communityId, id), ...fresh });
  }
  if (area === 'events' && id && rest.length === 2 && id !== 'book' && id !== 'manage') {
    void client.prefetchQuery({ ...eventQuery(communityId, decoded(id)), ...fresh });
  }
  if (area === 'groups' && id && part === 'post' && inner && rest.length === 4) {
    void client.prefetchQuery({ ...postThreadQuery(communityId, decoded(id), decoded(inner)), ...fresh });
  }
  if (area === 'dm' && rest.length === 1) void client.prefetchQuery({ ...dmQuery(communityId), ...fresh });
}

/** Fetches what the screen behind a path reads first. With `warm` also its code and its combined read. */
export function prefetchFor(client: QueryClient, target: RouteTarget, warm = false) {
  const path = pathOf(target);
  if (warm) void loadRouteCode(path);
  const parts = path.split('/').slice(1);
  const [root, id, third, fourth] = parts;

  if (root === 'discover' && id === 'creator' && third && parts.length === 3) {
    void client.prefetchQuery({ ...creatorProfileQuery(decoded(third)), ...fresh });
  } else if (root === 'whats-on' && id && parts.length === 2) {
    const key = decoded(id);
    if (key.includes(':')) featureReads.whatsOnItem(client, key);
  } else {
    const inCommunity = root === 'community' && Boolean(id);
    const courseId =
      root === 'courses' && parts.length === 2
        ? id
        : inCommunity && third === 'courses' && parts.length === 4 && fourth;
    if (courseId && courseId !== 'manage' && courseId !== 'new')
      featureReads.course(client, decoded(courseId));
    if (inCommunity && id) prefetchInside(client, decoded(id), parts.slice(2), warm);
  }
}
