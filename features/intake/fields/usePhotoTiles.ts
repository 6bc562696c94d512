import { useEffect, useEffectEvent, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { showToast } from '@/kit/dialogs/showToast';
import { askPermission } from '@/media/permissions/askPermission';
import { startUpload } from '@/media/uploads/startUpload';

import { PHOTOS_MAX } from '../questions';

export interface PhotoTile {
  key: string;
  /** The picture on this device; none for a photo that the answer held already. */
  uri?: string;
  assetId?: string;
  failed?: boolean;
  abort?: () => void;
}

export const isUploading = ({ assetId, failed }: PhotoTile) => !assetId && !failed;

const idsOf = (tiles: readonly PhotoTile[]) => tiles.flatMap(({ assetId }) => assetId ?? []);

/** The photos of one answer, with those that are still on their way. */
export function usePhotoTiles(
  heldIds: readonly string[],
  onChange: (ids: string[]) => void,
  onBusy: (busy: boolean) => void,
) {
  const { forms } = useStrings();
  // Until somebody adds or removes one, the answer itself tells them: it may come back after the form has opened.
  const [changed, setChanged] = useState<PhotoTile[] | null>(null);
  const tiles = changed ?? heldIds.map((assetId): PhotoTile => ({ key: assetId, assetId }));
  const setTiles = (change: (now: PhotoTile[]) => PhotoTile[]) => setChanged((now) => change(now ?? tiles));
  const free = PHOTOS_MAX - tiles.filter(({ failed }) => !failed).length;

  const report = useEffectEvent((now: PhotoTile[]) => {
    onChange(idsOf(now));
    // Also for one that failed, which may lie far above the button: the answers would go out without it.
    onBusy(now.some(({ assetId }) => !assetId));
  });
  useEffect(() => {
    if (changed) report(changed);
  }, [changed]);

  // Uploads end in any order, and tiles come and go meanwhile: each end changes the list as it is then.
  const settle = (key: string, end: Partial<PhotoTile>) =>
    setTiles((now) => now.map((tile) => (tile.key === key ? { ...tile, ...end } : tile)));

  async function add() {
    if ((await askPermission('photos')) !== 'granted') return;
    const files = await pickFromLibrary({ kinds: ['photo'], most: free, quality: 0.8, namedAfter: 'photo' });
    if (files.length === 0) return;
    // A browser lets one pick any number.
    if (files.length > free) showToast(forms.photos.tooMany(PHOTOS_MAX, files.length - free));
    const added = files.slice(0, free).map((file) => {
      const { storeId: key, done, abort } = startUpload(file, 'private_photo');
      done.then(
        (assetId) => settle(key, { assetId }),
        () => settle(key, { failed: true }),
      );
      return { key, uri: file.uri, abort };
    });
    setTiles((now) => [...now.filter(({ failed }) => !failed), ...added]);
  }

  function remove(gone: PhotoTile) {
    if (isUploading(gone)) gone.abort?.();
    setTiles((now) => now.filter(({ key }) => key !== gone.key));
  }

  return { tiles, held: idsOf(tiles).length, free, add, remove };
}
