/*
 * Keeps one photo for each slot and uploads it as soon as it is picked. `photos` is what the form
 * shows, while `running` holds the latest upload of each slot and so decides whose result still
 * counts. An entry starts with a bare `uri` and gains either an `id` or a `failed` file. `toSend`
 * tries the failed ones again and returns the set that goes with the check-in.
 */
import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { holdFile } from '@/media/storage/holdFile';
import { startUpload, type UploadHandle } from '@/media/uploads/startUpload';

import { PHOTO_SLOTS, type PhotoSlot, type SlotUpload } from './checkinForm';

const PURPOSE = 'private_progress_photos';

/** Private photos, each on its way by itself. A second pick for a place takes the first one's. */
export function usePhotoSlots() {
  const words = useStrings().programs;
  const [photos, setPhotos] = useState<Partial<Record<PhotoSlot, SlotUpload>>>({});
  // Held in state without a setter: the map stays the same one between renders, and changing it
  // draws nothing anew.
  const [running] = useState(() => new Map<PhotoSlot, UploadHandle>());
  useEffect(() => () => running.forEach(({ abort }) => abort()), [running]);
  useEffect(() => {
    const releases = Object.values(photos).map(({ uri }) => holdFile(uri));
    return () => releases.forEach((release) => release());
  }, [photos]);
  // A failed photo does not count as busy, since nothing is under way for it until `toSend`.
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
    // An `id` is written only while the slot still shows this `uri`; a new pick or a failure has
    // no `id` and is written at once.
    const put = (upload: SlotUpload) =>
      setPhotos((now) =>
        now[slot]?.uri === uri || upload.id === undefined ? { ...now, [slot]: upload } : now,
      );
    put({ uri });
    const handle = startUpload(photo, PURPOSE);
    running.set(slot, handle);
    // An aborted upload may still settle. Without this check, the failure of a replaced photo
    // would overwrite the new one and raise an alert.
    const isMine = () => running.get(slot) === handle;
    try {
      const id = await handle.done;
      if (isMine()) put({ uri, id });
    } catch {
      if (!isMine()) return;
      put({ uri, failed: photo });
      showAlert(words.photoFailed, null, [{ text: words.ok }]);
    }
  }

  /** As they go out with the check-in: one that found no network is sent again first. */
  async function toSend() {
    // A copy to fill in, because `photos` in this call does not change when the state is set
    // below. A retry that fails again becomes null, so it neither stops the others nor changes its
    // slot.
    const all = { ...photos };
    const again = PHOTO_SLOTS.map(async (slot) => {
      const { uri, failed } = photos[slot] ?? {};
      const id = uri && failed && (await startUpload(failed, PURPOSE).done.catch(() => null));
      if (!id) return;
      all[slot] = { uri, id };
      // Should the check-in itself fail, its photo is there.
      setPhotos((now) => (now[slot]?.uri === uri ? { ...now, [slot]: { uri, id } } : now));
    });
    await Promise.all(again);
    return all;
  }
  return { photos, busy, pick, toSend };
}
