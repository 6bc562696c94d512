import { useEffect, useEffectEvent, useState } from 'react';

import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import type { UploadFile } from '@/device/files/UploadFile';
import { lostShotFor, shootFor } from '@/media/camera/shootFor';
import { askToShoot } from '@/media/permissions/askPermission';
import { startUpload } from '@/media/uploads/startUpload';

import { failureText } from '../sendThen';
import { useVerificationDraft } from '../useVerificationDraft';

/** Takes the selfie and uploads it. `handoff` is the code of the computer that waits for it. */
export function useSelfie(handoff: string | undefined) {
  const { offline } = useStrings().common;
  const patch = useVerificationDraft((store) => store.patch);
  const [error, setError] = useState<string | null>(null);
  const [busy, setBusy] = useState(false);
  const [handedOver, setHandedOver] = useState(false);

  async function hand(shot: UploadFile) {
    // It goes on when the page is left, and must not end up with the next person on this phone.
    const isSamePerson = sameAccount();
    const name = handoff ? `verification-selfie-${handoff}.jpg` : shot.name || 'selfie.jpg';
    const assetId = await startUpload({ ...shot, name }, 'avatar').done;
    if (!isSamePerson()) return;
    patch({ selfie: { uri: shot.uri, assetId } });
    if (handoff) setHandedOver(true);
  }

  async function take(shot: UploadFile | null) {
    if (!shot) return;
    setBusy(true);
    await hand(shot).catch((failure: unknown) => setError(failureText(failure, offline)));
    setBusy(false);
  }
  const takeLost = useEffectEvent(take);
  const askedBy = `selfie.${handoff ?? ''}`;
  useEffect(() => void lostShotFor(askedBy).then(takeLost), [askedBy]);

  async function takeSelfie() {
    setError(null);
    if ((await askToShoot()) === 'granted')
      await take(await shootFor(askedBy, 'photo', { lens: 'front', quality: 0.8 }));
  }
  return { takeSelfie: () => void takeSelfie(), error, busy, handedOver };
}
