/*
 * Gives a reel's buttons their handlers: like, save, share and its call to action. Likes and saves
 * change the cached reel through `patchReel` and are sent by optimistic mutations. A share goes
 * the other way round: the server answers first, then the count in the cache is updated and the
 * share sheet opens. The call to action sends nothing and only navigates.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Reel } from '@/contract/reels';
import { WEB_URL } from '@/core/api/webUrl';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelQuery } from '@/core/queries/reels';
import { useMutation } from '@/core/writes/useMutation';
import { openShare } from '@/features/share/openShare';
import { referralCode } from '@/features/share/referralCode';
import { showToast } from '@/kit/dialogs/showToast';

import {
  type ReelPress,
  reelShareTitle,
  reelShareUrl,
  sendReelLike,
  sendReelSave,
  sendReelShare,
  toggleReelLike,
  toggleReelSave,
} from './reelActions';

/**
 * The cached queries that a like or a save touches: the feed and the reel's own query. Both
 * mutations use it, so a reel reads the same in either place.
 */
const listsWith = ({ id }: ReelPress) => [['reels', 'feed'], reelQuery(id).queryKey];

/** What people do with a reel while they watch. */
export function useReelActs() {
  const client = useQueryClient();
  const router = useRouter();
  const { reels, shareNL } = useStrings();
  const like = useOptimisticMutation({
    // Quick presses arrive in their order.
    scope: { id: 'reel like' },
    keys: listsWith,
    mutationFn: sendReelLike,
    // The toggle runs on the cached reel, while `was` goes along for the request.
    apply: (_client, { id }) => patchReel(client, id, toggleReelLike),
  });
  const save = useOptimisticMutation({
    scope: { id: 'reel save' },
    keys: listsWith,
    mutationFn: sendReelSave,
    apply: (_client, { id }) => patchReel(client, id, toggleReelSave),
    invalidate: [typedKey('me', 'saves')],
  });
  const share = useMutation({
    async mutationFn(reel: Reel) {
      // Both run side by side, and both must succeed: if either rejects, `onSuccess` does not run,
      // so the count stays and no sheet opens.
      const [answer, ref] = await Promise.all([sendReelShare(reel), referralCode(client, reel.communityId)]);
      return { ...answer, ref };
    },
    // `shares` is for the cache alone. What remains of the answer, with `ref` added, goes into the
    // link.
    onSuccess: async ({ shares, ...link }, reel) => {
      patchReel(client, reel.id, (each) => ({ ...each, shares }));
      const { handle, name, creatorName } = reel.community;
      const outcome = await openShare({
        card: { handle, slug: 'reel', id: reel.id },
        kind: shareNL.kinds.reel,
        title: reelShareTitle(reel),
        message: shareNL.reelMessage(name),
        url: reelShareUrl(WEB_URL, reel, link),
        sub: creatorName ?? name,
      });
      if (outcome === 'copied') showToast(reels.feed.copied);
    },
  });
  return {
    // `was` is the state before the press, read from the reel that the caller passes in.
    onLike: ({ id, viewer }: Reel) => like.mutate({ id, was: viewer.liked }),
    onSave: ({ id, viewer }: Reel) => save.mutate({ id, was: viewer.saved }),
    onShare: (reel: Reel) => share.mutate(reel),
    // Does nothing for a reel without a call to action. A kind other than course or group is
    // opened as a product to buy.
    onCta({ cta, communityId }: Reel) {
      if (!cta) return;
      if (cta.kind === 'course')
        router.push({ pathname: '/(app)/courses/[courseId]', params: { courseId: cta.id } });
      else if (cta.kind === 'group')
        router.push({
          pathname: '/(app)/community/[id]/groups/[groupId]',
          params: { id: communityId, groupId: cta.id },
        });
      else router.push({ pathname: '/(app)/buy/[productId]', params: { productId: cta.id, communityId } });
    },
  };
}
