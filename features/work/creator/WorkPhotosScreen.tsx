/*
 * Sends photos of a finished piece, with an optional note, to the member who asked for it. Uploads
 * gather in the attachments hook, and the finished ones are kept along with the note so that the
 * form can be filled again. When the step is taken, the leave guard is lifted and the form goes
 * back; otherwise it stays as it is.
 */
import { useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { PhotosRow } from '../pieces/PhotosRow';
import type { RequestPageProps } from '../request/RequestPageProps';
import { StepForm } from './StepForm';
import type { StepRoute } from './requestHref';
import { StepPage, useStepDone } from './StepPage';
import { whyFilesWait } from './whyFilesWait';

/** Shows a finished piece before it is posted. */
export const WorkPhotosScreen = (route: StepRoute) => (
  <StepPage {...route} can="sendProof" title={useStrings().work.handOver.photosTitle}>
    {(props) => <PhotosForm {...props} />}
  </StepPage>
);

function PhotosForm({ communityId, request: r, step }: RequestPageProps) {
  const { handOver: words, p21 } = useStrings().work;
  const photos = useAttachments('work_delivery', communityId);
  const [note, setNote] = useState('');
  // Counts uploads still on their way as well, so leaving in the middle of one is noticed.
  const guard = useLeaveGuard([note, photos.done, photos.pending.length]);
  // Many a phone ends the app while it takes a photo.
  useKeptForm(`finished-photos.${r.id}`, { note, photos: photos.done }, (kept) => {
    // Only finished uploads were kept. A photo that was still pending has to be added again.
    setNote(kept.note);
    photos.restore(kept.photos);
  });
  const done = useStepDone({ communityId, requestId: r.id });
  const first = firstName(r.requester.name);

  async function send() {
    // The ids go in the order of the finished uploads. A note of nothing but spaces is left out
    // altogether.
    const isSent = await step.act('finished-photos', {
      fileIds: photos.done.map(({ assetId }) => assetId),
      ...(note.trim() && { note: note.trim() }),
    });
    // On a refusal the photos and the note stay for another try, and StepForm shows the error.
    if (!isSent) return;
    // Has to come before `done`, which leaves the page.
    guard.release();
    done(words.photosSent);
  }

  return (
    <StepForm
      {...{ communityId, step }}
      title={words.photosTitle}
      purpose={words.photosPurpose(first)}
      action={words.sendPhotos}
      whyNot={whyFilesWait(photos, words, words.noPhotos)}
      onSend={send}
    >
      <FormCard>
        <PhotosRow needed label={p21.photos} photos={photos} />
        <AttachmentStrip
          done={photos.done}
          pending={photos.pending}
          onRemove={photos.remove}
          onDismiss={photos.dismiss}
        />
        <FormRow optional label={words.noteTo(first)}>
          <RowInput
            multiline
            aria-label={words.noteTo(first)}
            maxLength={2000}
            value={note}
            onChangeText={setNote}
          />
        </FormRow>
      </FormCard>
    </StepForm>
  );
}
