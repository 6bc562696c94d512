import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { pickFromLibrary } from '@/device/pickMedia';
import { isImageFile } from '@/media/uploads/looksLikeImage';
import { startUpload } from '@/media/uploads/startUpload';

type Kind = 'avatar' | 'cover';

const PICTURES = {
  avatar: { aspect: [1, 1], purpose: 'community' },
  cover: { aspect: [16, 9], purpose: 'cover' },
} as const;

/** The two pictures of a community: each is shown at once and uploaded meanwhile. */
export function usePicturePick(onStored: (kind: Kind, assetId: string) => void) {
  const { common, qaMisc } = useStrings();
  const [previews, setPreviews] = useState<Partial<Record<Kind, string>>>({});
  const [sending, setSending] = useState<Partial<Record<Kind, boolean>>>({});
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
    const earlier = previews[kind];
    setPreviews((now) => ({ ...now, [kind]: photo.uri }));
    setSending((now) => ({ ...now, [kind]: true }));
    setProblem(null);
    try {
      onStored(kind, await startUpload(photo, purpose).done);
    } catch (error) {
      // The picture that was chosen before, if any, is still the stored one.
      setPreviews((now) => ({ ...now, [kind]: earlier }));
      setProblem(error instanceof Error && error.message ? error.message : common.offline);
    } finally {
      setSending((now) => ({ ...now, [kind]: false }));
    }
  }

  return { previews, sending, problem, pick, busy: Boolean(sending.avatar || sending.cover) };
}
