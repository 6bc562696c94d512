/*
 * Uploads one film at a time for a reel and holds the state a screen shows meanwhile: percent,
 * problem and the film that failed. `send` takes a signal from `newest`, and every later step
 * checks it, so an aborted upload can't overwrite the state of the one that replaced it. A failed
 * film moves into `unsent`, from where the screen can pass it to `send` again.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import type { UploadFile } from '@/device/files/UploadFile';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { useHeldFile } from '@/media/storage/useHeldFile';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';
import { useNewest } from '@/media/uploads/useNewest';

/** The longest film that becomes a reel. */
export const LONGEST_SECONDS = 180;

/** Sends a film. One that did not arrive is kept, to be sent again. */
export function useFilmUpload(communityId: string, onDone: (assetId: string) => void) {
  const words = useStrings().reels.camera;
  const newest = useNewest();
  const [percent, setPercent] = useState<number | null>(null);
  const [storeId, setStoreId] = useState<string | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const [unsent, setUnsent] = useState<UploadFile | null>(null);
  // Only a film that failed is held; the hold moves on when `unsent` is cleared for a new try.
  useHeldFile(unsent?.uri);
  // A film of the camera is nowhere else.
  const guard = useLeaveGuard(null, { unsaved: percent !== null || unsent !== null });

  async function send(film: UploadFile) {
    // A film of unknown length counts as 0 and passes; exactly 180 seconds passes too. The check
    // comes before `begin`, so a film that is too long leaves a running upload alone.
    if ((film.durationSeconds ?? 0) > LONGEST_SECONDS) return setProblem(words.tooLong);
    const signal = newest.begin();
    if (signal.aborted) return undefined;
    setProblem(null);
    setUnsent(null);
    setPercent(0);
    const upload = startUpload(
      film,
      'reel',
      (sent, total) => {
        // A total of 0 gives 0 and not a division by zero; 50 of 200 gives 25.
        if (!signal.aborted) setPercent(total ? Math.min(100, Math.round((sent / total) * 100)) : 0);
      },
      { communityId },
    );
    setStoreId(upload.storeId);
    signal.addEventListener('abort', upload.abort);
    try {
      const assetId = await upload.done;
      if (signal.aborted) return undefined;
      // `percent` is still set at this point, so the guard would see unsaved work if `onDone`
      // leaves the page. It has to be released first.
      guard.release();
      onDone(assetId);
    } catch (failure) {
      if (signal.aborted) return undefined;
      setPercent(null);
      setUnsent(film);
      setProblem(failedUploadText(failure, words.failed));
    }
    return undefined;
  }

  return { percent, storeId, problem, setProblem, unsent, send };
}
