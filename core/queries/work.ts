/*
 * Describes the reads of made-to-order work as query options: what a community offers, the
 * requests it has received and the account's own requests. The community reads all put their keys
 * under the prefix that workKey gives, so refreshWork can mark them stale without knowing them one
 * by one. Most pass a single GET through answerOf; the inbox may need a second, larger one.
 */
import { type QueryClient, queryOptions } from '@tanstack/react-query';
import type { WorkLane } from '@/contract/workRequests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const at = (communityId: string) => ({ params: { path: { communityId } } });

export const LANES: readonly WorkLane[] = ['new', 'quoted', 'in_progress', 'delivered', 'done'];

export const workKey = (communityId: string) => typedKey('communities', communityId, 'work');

/**
 * Lies outside the prefix of every workKey, as its read names no community, so it has to be
 * invalidated on its own.
 */
export const myWorkKey = typedKey('me', 'work-requests');

export const madeToOrderQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'store'],
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/made-to-order', at(communityId))),
  });

export const workStylesQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'styles'],
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/work-styles', at(communityId))),
  });

export const styleDetailQuery = (communityId: string, styleId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'style', styleId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/work-styles/{styleId}', {
          params: { path: { communityId, styleId } },
        }),
      ),
  });

export const workMenuQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'menu'],
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/work-menu', at(communityId))),
  });

export const workSettingsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'settings'],
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/work-settings', at(communityId))),
  });

/** So many of a lane are read first; of done work the others are there when they are asked for. */
export const LANE_MOST = 50;
const WHOLE = 1000;

/** Somebody waits for all that is still open: however much that is, it is read to its end. */
export const workInboxQuery = (communityId: string, lane: WorkLane, limit = LANE_MOST) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'inbox', lane, ...(limit > LANE_MOST ? [limit] : [])],
    queryFn: async () => {
      const read = (most: number) =>
        answerOf(
          api.GET('/v1/communities/{communityId}/work-requests', {
            params: { path: { communityId }, query: { lane, limit: most } },
          }),
        );
      const first = await read(limit);
      // A full answer cannot tell whether more rows follow, so an open lane is then read again
      // with the larger limit, and that answer replaces the first instead of being joined to it.
      // With a limit of 50, 49 rows are returned as they are, while exactly 50 cause a second
      // read. The done lane stops after the first read however full it is.
      return lane === 'done' || first.requests.length < limit ? first : read(WHOLE);
    },
  });

export const workRequestQuery = (communityId: string, requestId: string) =>
  queryOptions({
    queryKey: [...workKey(communityId), 'request', requestId],
    // Its parcel's address and number are not stored on the creator's phone.
    meta: { persist: false },
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/work-requests/{requestId}', {
          params: { path: { communityId, requestId } },
        }),
      ),
  });

export const myWorkQuery = () =>
  queryOptions({
    queryKey: myWorkKey,
    queryFn: () => answerOf(api.GET('/v1/me/work-requests')),
  });

/**
 * Invalidating by prefix reaches the lanes, styles and single requests of the community together.
 * The promise waits for the refetches of active queries, and by default it does not reject when
 * one of them fails.
 */
export async function refreshWork(client: QueryClient, communityId: string) {
  await Promise.all(
    [workKey(communityId), myWorkKey].map((queryKey) => client.invalidateQueries({ queryKey })),
  );
}
