/*
 * Shows the intake questions in the gallery, both as loose presets and behind the gate that opens
 * after a payment, along with private photos. The presets keep their answers in local state, while
 * the after-paying samples and the pictures are drawn from the communities of the person who
 * looks. With no communities a note is shown, no after-paying sample appears and the photo grids
 * get an empty list of ids.
 */
import { useState } from 'react';

import type { IntakeField } from '@/contract/intake';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { Text } from '@/kit/text/Text';
import { PhotoGrid } from '@/media/private/PhotoGrid';
import { assetContentPath } from '@/media/private/PrivatePhoto';
import { PrivatePhotos } from '@/media/private/PrivatePhotos';

import { type IntakeDraft, missingKeys } from '../../intake/answers';
import { AnswerFields } from '../../intake/fields/AnswerFields';
import { IntakePrompt } from '../../intake/IntakePrompt';
import { addPreset, type IntakePresetKind } from '../../intake/presets';
import { useIntakeGate } from '../../intake/useIntakeGate';

/** A course of the local platform that asks its questions after paying. */
const ASKS_AFTER = '7d4d64b7-734f-55c8-aa8a-19f99cfa96a3';

/**
 * The draft starts empty and belongs to one instance, so two Presets never share answers. With
 * tried set, the missing keys are worked out again on each render, so the marks follow the draft.
 */
function Presets({ kinds, tried }: { kinds: IntakePresetKind[]; tried?: boolean }) {
  const { presets } = useStrings().intake;
  const [draft, setDraft] = useState<IntakeDraft>({});
  // Each step hands the fields gathered so far to addPreset, so for birth and goals the second
  // call receives what the first one returned.
  const fields = kinds.reduce<IntakeField[]>((before, kind) => addPreset(before, kind, presets), []);
  return (
    <AnswerFields
      fields={fields}
      draft={draft}
      invalid={tried ? missingKeys(fields, draft) : []}
      onChange={(key, value) => setDraft((now) => ({ ...now, [key]: value }))}
    />
  );
}

/**
 * The gate and the prompt get the same owners, so both concern one product. Without askAfter from
 * the gate the whole sample, label included, is left out.
 */
function AfterPaying({ communityId }: { communityId: string }) {
  const owners = [{ ownerType: 'product', ownerId: ASKS_AFTER } as const];
  const { askAfter, afterPay } = useIntakeGate(communityId, owners);
  if (!askAfter) return null;
  return (
    <Sample label="After paying">
      <IntakePrompt communityId={communityId} owners={owners} />
      <Button variant="secondary" title="As if just paid" onPress={() => afterPay(`/buy/${ASKS_AFTER}`)} />
    </Sample>
  );
}

function Samples() {
  const { photoSlots } = useStrings().programs;
  const { all } = useMyCommunities();
  // A community without a cover adds nothing, so positions in this list count covers and not
  // communities.
  const pictures = all.flatMap(({ coverKey }) => coverKey ?? []);
  // Only the first two slots can get a picture: with a single cover, slot 0 gets its path and the
  // others get null.
  const photos = Object.keys(photoSlots).map((slot, at) => ({
    uploadId: slot,
    slot,
    url: at < 2 && pictures[at] ? assetContentPath(pictures[at]) : null,
  }));
  return (
    <>
      {all.length === 0 ? <Text tone="muted">Sign in to see the note and the photos.</Text> : null}
      {all.map(({ id }) => (
        <AfterPaying key={id} communityId={id} />
      ))}
      <Sample label="Birth details and a question">
        <Presets kinds={['birth', 'goals']} />
      </Sample>
      <Sample label="Skin, sent too early">
        <Presets kinds={['skin']} tried />
      </Sample>
      <Sample label="Private photos">
        <PrivatePhotos photos={photos} />
        <PhotoGrid ids={pictures} label={photoSlots.front} logged />
        <PhotoGrid ids={pictures} label={photoSlots.front} size="strip" />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Questions', Samples };
