/*
 * Lets the team decide on a photo and shows the result before the server answers. useActOnPhoto
 * sends the request, while afterAction works out the new wall for the cached list. A rejection
 * offers an undo in a toast, which runs the same mutation again as "restore".
 */
import type { WallPhoto, WallPhotoList } from '@/contract/photoWall';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { todayInsightsKey } from '@/core/queries/keys';
import { photoWallKey } from '@/core/queries/photoWall';
import { showToast } from '@/kit/dialogs/showToast';

/** "restore": it was rejected by a slip. */
export type PhotoAction = 'approve' | 'reject' | 'restore' | 'pick' | 'unpick';

/** The wall after the team did something to one of its photos. */
export function afterAction(wall: WallPhotoList, id: string, action: PhotoAction): WallPhotoList {
  const { photos, pendingCount } = wall;
  // Held at 0, because the cached count may already be 0 when the decision is made.
  const fewer = Math.max(0, pendingCount - 1);
  const changed = (change: Partial<WallPhoto>) =>
    photos.map((photo) => (photo.id === id ? { ...photo, ...change } : photo));
  if (action === 'approve') return { photos: changed({ approved: true }), pendingCount: fewer };
  // The rejected photo has left the cached wall, so there is nothing here to put back; the refetch
  // that follows a restore brings it in.
  if (action === 'restore') return wall;
  if (action !== 'reject') return { photos: changed({ pick: action === 'pick' }), pendingCount };
  // An id that is not on this wall leaves the same object in place: rejecting "elsewhere" with 1
  // waiting still gives 1.
  return photos.some((photo) => photo.id === id)
    ? { photos: photos.filter((photo) => photo.id !== id), pendingCount: fewer }
    : wall;
}

const PHOTO = '/v1/communities/{communityId}/groups/{groupId}/photos/{messageId}';

interface Act {
  id: string;
  action: PhotoAction;
}

export function useActOnPhoto(communityId: string, groupId: string) {
  const key = photoWallKey(communityId, groupId);
  const { modq } = useStrings();
  const act = useOptimisticMutation({
    mutationFn({ id, action }: Act) {
      const params = { path: { communityId, groupId, messageId: id } };
      // Approve and restore share one endpoint; only the body tells them apart, with "instead" set
      // for a restore and an empty object for a plain approval.
      if (action === 'approve' || action === 'restore')
        return answerOf(
          api.POST(`${PHOTO}/approve`, { params, body: action === 'restore' ? { instead: 'remove' } : {} }),
        );
      if (action === 'reject') return answerOf(api.POST(`${PHOTO}/reject`, { params }));
      return answerOf(api.PUT(`${PHOTO}/pick`, { params, body: { pick: action === 'pick' } }));
    },
    keys: [key],
    apply: (client, { id, action }) => editAnswer(client, key, (wall) => afterAction(wall, id, action)),
    // A decision there empties the place in the moderation queue, too.
    invalidate: ({ action }) => [
      typedKey('communities', communityId, 'moderation'),
      todayInsightsKey(communityId),
      ...(action === 'restore' ? [key] : []),
    ],
    // Only a rejection gets a toast here. The undo closes over the id, so it restores the right
    // photo even if others were acted on since.
    onSuccess(_, { id, action }) {
      if (action !== 'reject') return;
      const restore = () => act.mutate({ id, action: 'restore' });
      showToast(modq.reviewed.remove, { action: { label: modq.approve, run: restore } });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return act;
}
