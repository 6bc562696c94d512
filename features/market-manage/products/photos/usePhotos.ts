import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { showToast } from '@/kit/dialogs/showToast';

export const PHOTO_MAX = 8;

/** A product's photos in their order: the first is the cover. */
export function usePhotos(communityId: string, saved: readonly string[]) {
  const words = useStrings().forms.photos;
  const files = useAttachments('product_photo', communityId);
  const [placed, setPlaced] = useState(saved);
  const arrived = files.done.map(({ assetId }) => assetId);
  const keys = [...new Set([...placed, ...arrived])].slice(0, PHOTO_MAX);
  const room = PHOTO_MAX - keys.length - files.pending.length;
  return {
    keys,
    uploads: files.pending,
    busy: files.busy,
    add: () => void files.pickPhotos(room, (extra) => showToast(words.tooMany(PHOTO_MAX, extra))),
    remove(key: string) {
      setPlaced(keys.filter((each) => each !== key));
      files.remove(key);
    },
    /** Goes on with photos that were uploaded earlier. */
    restore: setPlaced,
    makeCover: (key: string) => setPlaced([key, ...keys.filter((each) => each !== key)]),
    retry: (upload: string) => void files.retry(upload),
    dismiss: files.dismiss,
  };
}

export type Photos = ReturnType<typeof usePhotos>;
