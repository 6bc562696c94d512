import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { startUpload, type UploadHandle } from '@/media/uploads/startUpload';

import type { PhotoSlot, SlotUpload } from './checkinForm';

/** Private photos, each on its way by itself. A second pick for a place takes the first one's. */
export function usePhotoSlots() {
  const words = useStrings().programs;
  const [photos, setPhotos] = useState<Partial<Record<PhotoSlot, SlotUpload>>>({});
  const [running] = useState(() => new Map<PhotoSlot, UploadHandle>());
  useEffect(() => () => running.forEach(({ abort }) => abort()), [running]);
  const busy = Object.values(photos).some(({ id, failed }) => !id && !failed);

  async function pick(slot: PhotoSlot) {
    const [photo] = await pickFromLibrary({
      kinds: ['photo'],
      most: 1,
      quality: 0.8,
      namedAfter: `${slot}.jpg`,
    });
    if (!photo) return;
    running.get(slot)?.abort();
    const { uri } = photo;
    const put = (upload: SlotUpload) =>
      setPhotos((now) =>
        now[slot]?.uri === uri || upload.id === undefined ? { ...now, [slot]: upload } : now,
      );
    put({ uri });
    const handle = startUpload(photo, 'private_progress_photos');
    running.set(slot, handle);
    const isMine = () => running.get(slot) === handle;
    try {
      const id = await handle.done;
      if (isMine()) put({ uri, id });
    } catch {
      if (!isMine()) return;
      put({ uri, failed: true });
      showAlert(words.photoFailed, null, [{ text: words.ok }]);
    }
  }
  return { photos, busy, pick };
}
