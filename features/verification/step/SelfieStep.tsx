/*
 * Takes the selfie, on this device or for another one. Without a handoff the picture goes to the
 * draft and the creator moves on through Next; with a handoff code this is the phone's side, which
 * ends in a message that the picture was handed over. The draft is also where a picture from
 * PhoneCode turns up, so the step redraws by itself when the phone is done.
 */
import { useStrings } from '@/core/locale/useStrings';
import { hasKeyboard } from '@/device/window/hasKeyboard';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

import {
  ManageSafe12ActionBar as TakeSelfieBar,
  ManageSafe12Block4 as TakeSelfieTitle,
  ManageSafe12Card as SelfieAndTips,
  ManageSafe12Purpose as WhyASelfie,
} from '../designs/ManageSafe12';
import { useVerificationDraft } from '../useVerificationDraft';
import { PhoneCode } from './PhoneCode';
import { NextBar, StepFrame, type StepProps } from './StepFrame';
import { useSelfie } from './useSelfie';

interface SelfieStepProps extends StepProps {
  /**
   * The code from the scanned link; present on the phone, absent in the usual flow.
   */
  handoff?: string;
}

export function SelfieStep({ goOn, onBack, handoff }: SelfieStepProps) {
  const words = useStrings().verification.selfie;
  const { selfie } = useVerificationDraft((store) => store.draft);
  const { takeSelfie, error, busy, handedOver } = useSelfie(handoff);
  // One that was taken on the phone lies only on the platform.
  const { url } = useReadyAsset(selfie && !selfie.uri ? selfie.assetId : '');
  // Comes after all hooks, since an earlier return would change their order between renders. There
  // is no footer, because nothing is left to do on this device.
  if (handedOver)
    return (
      <StepFrame step="selfie" onBack={onBack}>
        <EmptyState kitIcon="check" tone="success" title={words.handedTitle} body={words.handedBody} />
      </StepFrame>
    );
  // With a handoff the bar keeps to taking the picture, even if this device's draft holds a
  // selfie: Next belongs to the device that showed the code.
  const footer =
    selfie && !handoff ? (
      <NextBar onNext={goOn}>
        <Button variant="secondary" title={words.again} loading={busy} onPress={takeSelfie} />
      </NextBar>
    ) : (
      <TakeSelfieBar onTakeSelfie={takeSelfie} buttons={{ onTakeSelfie: { loading: busy } }} />
    );
  // The QR card goes away as soon as there is a selfie. The picture uses || and not ??, because a
  // selfie from the phone has an empty uri, which has to give way to the loaded url.
  return (
    <StepFrame step="selfie" onBack={onBack} footer={footer}>
      <TakeSelfieTitle />
      <WhyASelfie flush />
      <Stack>
        {error ? <Note tone="red" kitIcon="alert" text={error} /> : null}
        {busy ? <Note kitIcon="upload" text={words.uploading} /> : null}
        {hasKeyboard() && !selfie && !handoff ? <PhoneCode /> : null}
        <SelfieAndTips imageAstroCreator={selfie?.uri || url} mItems={words.tips.map((i) => ({ i }))} />
      </Stack>
    </StepFrame>
  );
}
