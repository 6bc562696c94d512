/*
 * Picks the avatar or the cover from the library, shows it at once and uploads it in the
 * background. `pick` runs the whole way for one kind, and the asset id goes to `onStored` when the
 * upload is done. The two kinds are tracked apart, so both can be under way together, but they
 * share one `problem`.
 */
import { useRef, useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { isImageFile } from '@/media/uploads/looksLikeImage';
import { startUpload } from '@/media/uploads/startUpload';
import { StalledError, withStall } from '@/media/uploads/withStall';

type Kind = 'avatar' | 'cover';

const PICTURES = {
  avatar: { aspect: [1, 1], purpose: 'community' },
  cover: { aspect: [16, 9], purpose: 'cover' },
} as const;

const PATIENCE_MS = 20_000;

/** The two pictures of a community: each is shown at once and uploaded meanwhile. */
export function usePicturePick(onStored: (kind: Kind, assetId: string) => void) {
  const { common, profile, qaMisc } = useStrings();
  const explain = useErrorText();
  const [previews, setPreviews] = useState<Partial<Record<Kind, string>>>({});
  const [sending, setSending] = useState<Partial<Record<Kind, boolean>>>({});
  // A picture that was replaced while it was sent is forgotten.
  const latest = useRef<Partial<Record<Kind, string>>>({});
  // The last picture of each kind that was uploaded. A failed replacement puts its preview back,
  // or clears the preview if there was none.
  const stored = useRef<Partial<Record<Kind, string>>>({});
  const [problem, setProblem] = useState<string | null>(null);

  async function pick(kind: Kind) {
    const { aspect, purpose } = PICTURES[kind];
    const [photo] = await pickFromLibrary({
      kinds: ['photo'],
      most: 1,
      aspect: [...aspect],
      quality: 0.85,
      namedAfter: `${kind}.jpg`,
    });
    if (!photo) return;
    if (!(await isImageFile(photo))) return setProblem(qaMisc.notAPicture);
    latest.current[kind] = photo.uri;
    // If B is picked while A is still being sent, A's end changes nothing: no id is handed on, no
    // error is shown, and `sending` stays true until B is through.
    const isLatest = () => latest.current[kind] === photo.uri;
    setPreviews((now) => ({ ...now, [kind]: photo.uri }));
    setSending((now) => ({ ...now, [kind]: true }));
    setProblem(null);
    // `guard` is declared one line further down, so the callback may run only after `startUpload`
    // has returned.
    const { done, abort } = startUpload(photo, purpose, () => guard.touch());
    const guard = withStall(done, PATIENCE_MS);
    try {
      const assetId = await guard.promise;
      if (!isLatest()) return;
      stored.current[kind] = photo.uri;
      onStored(kind, assetId);
    } catch (error) {
      // A stalled upload would otherwise go on after its promise was given up.
      abort();
      if (!isLatest()) return;
      setPreviews((now) => ({ ...now, [kind]: stored.current[kind] }));
      if (error instanceof StalledError) setProblem(profile.pictureStalled);
      else setProblem(error instanceof Error ? explain(error) : common.offline);
    }
    if (isLatest()) setSending((now) => ({ ...now, [kind]: false }));
  }

  return { previews, sending, problem, pick, busy: Boolean(sending.avatar || sending.cover) };
}
