/*
 * Sends what a viewer does to a reel, and works out the links, titles and toggled copies that go
 * with it. Likes and saves are told the state before the press, which picks between adding and
 * removing. The toggles make no request: they return a changed copy of the reel, so a caller can
 * show the press apart from sending it.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { Reel, ReelComment } from '@/contract/reels';
import { answerOf } from '@/core/api/answerOf';
import { sendOnce } from '@/core/writes/sendOnce';
import { api } from '@/core/api/api';
import { reelCommentsQuery } from '@/core/queries/reels';

export interface ReelPress {
  /**
   * Must be read before the reel is toggled; the new value would send the opposite request.
   */
  id: string;
  /** Liked, or saved, before the press. */
  was: boolean;
}

/**
 * The answer is returned with `reelId` added last, so the caller knows which reel it belongs to
 * even when several presses are under way.
 */
export async function sendReelLike({ id: reelId, was }: ReelPress) {
  const params = { path: { reelId } };
  const path = '/v1/reels/{reelId}/like';
  return {
    ...(await answerOf(was ? api.DELETE(path, { params }) : api.POST(path, { params }))),
    reelId,
  };
}

export async function sendReelSave({ id, was }: ReelPress) {
  const { saved } = await answerOf(
    was
      ? api.DELETE('/v1/me/saves/{kind}/{id}', { params: { path: { kind: 'reel', id } } })
      : api.POST('/v1/me/saves', { body: { kind: 'reel', id } }),
  );
  return { reelId: id, saved };
}

export function sendReelComment(
  client: QueryClient,
  reelId: string,
  body: { body: string; clientKey: string },
): Promise<ReelComment> {
  // The third argument reads the comments anew: a `staleTime` of 0 passes over the cached list,
  // and without retries a failed read is reported at once. The client key goes both to `sendOnce`
  // and into the request body.
  return sendOnce(
    body.clientKey,
    () => answerOf(api.POST('/v1/reels/{reelId}/comments', { params: { path: { reelId } }, body })),
    () => client.fetchQuery({ ...reelCommentsQuery(reelId), staleTime: 0, retry: false }),
  );
}

export const deleteReelComment = (reelId: string, commentId: string) =>
  answerOf(
    api.DELETE('/v1/reels/{reelId}/comments/{commentId}', { params: { path: { reelId, commentId } } }),
  );

export const sendReelShare = ({ id: reelId }: Reel) =>
  answerOf(api.POST('/v1/reels/{reelId}/share', { params: { path: { reelId } } }));

interface Shared {
  joinCode?: string;
  /** The invite code of the member who shares it. */
  ref?: string | null;
}

/** The invite brings the friend in; without one, the community's link leads to the reel. */
export function reelShareUrl(webUrl: string, { id, community }: Reel, { joinCode, ref }: Shared = {}) {
  const base = webUrl.replace(/\/+$/, '');
  // A join code wins outright: the link then names neither the reel nor `ref`.
  if (joinCode) return `${base}/j/${joinCode}`;
  return `${base}/${community.handle}?reel=${id}${ref ? `&ref=${encodeURIComponent(ref)}` : ''}`;
}

/**
 * Only the first line counts, trimmed and then cut to 120 characters. If nothing is left, as with
 * a blank first line, the community's name stands in.
 */
export const reelShareTitle = ({ caption = '', community }: Reel) =>
  caption.split('\n', 1).join('').trim().slice(0, 120) || community.name;

/**
 * Returns new objects for the reel and its viewer, so a cached reel is not altered in place. The
 * count goes by the flag: 3 likes become 2 if it was liked and 4 if not, and never less than 0.
 */
export const toggleReelLike = (reel: Reel): Reel => ({
  ...reel,
  likes: reel.viewer.liked ? Math.max(0, reel.likes - 1) : reel.likes + 1,
  viewer: { ...reel.viewer, liked: !reel.viewer.liked },
});

export const toggleReelSave = (reel: Reel): Reel => ({
  ...reel,
  viewer: { ...reel.viewer, saved: !reel.viewer.saved },
});
