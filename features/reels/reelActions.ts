import type { Reel } from '@/contract/reels';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Takes the reel as it was before the press. */
export async function sendReelLike({ id: reelId, viewer }: Reel) {
  const params = { path: { reelId } };
  const path = '/v1/reels/{reelId}/like';
  return {
    ...(await answerOf(viewer.liked ? api.DELETE(path, { params }) : api.POST(path, { params }))),
    reelId,
  };
}

/** Takes the reel as it was before the press. */
export async function sendReelSave({ id, viewer }: Reel) {
  const { saved } = await answerOf(
    viewer.saved
      ? api.DELETE('/v1/me/saves/{kind}/{id}', { params: { path: { kind: 'reel', id } } })
      : api.POST('/v1/me/saves', { body: { kind: 'reel', id } }),
  );
  return { reelId: id, saved };
}

export const toggleReelLike = (reel: Reel): Reel => ({
  ...reel,
  likes: reel.viewer.liked ? Math.max(0, reel.likes - 1) : reel.likes + 1,
  viewer: { ...reel.viewer, liked: !reel.viewer.liked },
});

export const toggleReelSave = (reel: Reel): Reel => ({
  ...reel,
  viewer: { ...reel.viewer, saved: !reel.viewer.saved },
});
