import { useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pictures/pickMedia';

import { startUpload } from './startUpload';
import type { UploadPurpose } from './UploadPurpose';
import { useNewest } from './useNewest';
import { StalledError, withStall } from './withStall';

interface PictureWish {
  /** Width and height. */
  aspect?: [number, number];
  /** For a picture that has no name. */
  name?: string;
  purpose?: UploadPurpose;
}

interface Picture {
  /** What the form sends. */
  key: string | null;
  /** The picture just picked, as it lies on this device. */
  localUri: string | null;
}

const PATIENCE_MS = 20_000;

/** The one picture of a form: a photo, a logo, a cover. It is seen at once and goes up by itself. */
export function useAvatarPicker(initialKey: string | null = null, wish: PictureWish = {}) {
  const { aspect = [1, 1], name = 'avatar.jpg', purpose = 'avatar' } = wish;
  const { profile } = useStrings();
  const explain = useErrorText();
  const newest = useNewest();
  const [picture, setPicture] = useState<Picture>({ key: initialKey, localUri: null });
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);

  async function pick() {
    const [photo] = await pickFromLibrary({
      kinds: ['photo'],
      most: 1,
      aspect,
      quality: 0.85,
      namedAfter: name,
    });
    if (!photo) return;
    const signal = newest.begin();
    if (signal.aborted) return;
    const localUri = photo.uri;
    setPicture(({ key }) => ({ key, localUri }));
    setBusy(true);
    setError(null);
    const { done, abort } = startUpload(photo, purpose, () => guard.touch());
    const guard = withStall(done, PATIENCE_MS);
    signal.addEventListener('abort', abort);
    try {
      const key = await guard.promise;
      if (signal.aborted) return;
      setPicture({ key, localUri });
    } catch (failure) {
      if (signal.aborted) return;
      abort();
      setPicture(({ key }) => ({ key, localUri: null }));
      if (failure instanceof StalledError) setError(profile.pictureStalled);
      else setError(explain(failure as Error));
    }
    setBusy(false);
  }

  /** An upload that still runs was for the picture before. */
  function show(key: string | null) {
    newest.stop();
    setBusy(false);
    setPicture({ key, localUri: null });
  }

  return {
    ...picture,
    busy,
    error,
    pick,
    clear: () => show(null),
    restore: show,
    clearError: () => setError(null),
  };
}
