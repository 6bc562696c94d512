/*
 * Lets a reader say ahead that one of their places will stay empty in a class, and take that back.
 * The places come from the batch and the absences from the reader's own attendance; the two are
 * matched by placeId. Each place has its own state and its own request, so a parent with two
 * children can report one of them. After each change the batch reads are refreshed, and the
 * refreshed absences decide what is shown.
 */
import { useState } from 'react';

import type { BatchDetail, BatchPlace, BatchSession } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Sheet } from '@/kit/sheet/Sheet';

import { useMyAttendance } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { useTeacher } from '../useTeacher';

interface MissClassProps {
  ids: BatchIds;
  batch: BatchDetail;
  /** One that is still to come. */
  session: BatchSession;
}

/** Tells the teacher ahead which of the reader's places stay empty. */
export function MissClass({ ids, batch, session }: MissClassProps) {
  // Places that are not active have no class to miss. Without an active one nothing is drawn.
  const places = batch.myPlaces.filter(({ status }) => status === 'active');
  const attendance = useMyAttendance(ids.communityId, ids.batchId, places.length > 0).data;
  return places.map((place) => {
    const mine = attendance?.find(({ placeId }) => placeId === place.placeId);
    const isTold = mine?.absences.some(({ sessionId }) => sessionId === session.id);
    // A place is not drawn until its attendance is known. Otherwise the button to report would
    // show for a moment even where an absence was already told.
    return mine && <Place key={place.placeId} ids={ids} session={session} place={place} isTold={!!isTold} />;
  });
}

/**
 * The batch is left out, as the single place already carries what is needed from it.
 */
interface PlaceProps extends Omit<MissClassProps, 'batch'> {
  place: BatchPlace;
  isTold: boolean;
}

function Place({ ids, session, place, isTold }: PlaceProps) {
  const { batches } = useStrings();
  const words = batches.miss;
  const teacher = useTeacher();
  const explain = useErrorText();
  const invalidate = useInvalidateBatches(ids.communityId);
  const [isAsking, setAsking] = useState(false);
  const [reason, setReason] = useState('');
  // Empty when the place has no participant's name; the wordings then get an empty text in place
  // of a name.
  const child = place.participantName ?? '';
  // One request serves both ways: misses true reports the absence with its trimmed reason, misses
  // false takes it back and sends no reason key.
  const tell = useMutation({
    mutationFn: (misses: boolean) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/absence', {
          params: { path: { ...ids, sessionId: session.id } },
          body: { placeId: place.placeId, misses, ...(misses && { reason: reason.trim() }) },
        }),
      ),
    // The reads are awaited before the sheet closes, so its button keeps loading until then and
    // the note can follow without the old button showing in between.
    async onSuccess() {
      await invalidate();
      setAsking(false);
    },
    // After a failure isAsking is unchanged, so the sheet stays open with the reason still typed
    // in.
    onError: (error) => showAlert(words.say(child), explain(error), [{ text: batches.ok }]),
  });
  // While the sheet is open it wins over the note, even if the absence is already known; otherwise
  // the sheet would vanish as soon as the refreshed data came in.
  if (isTold && !isAsking)
    return (
      <Note
        kitIcon="cal"
        tone="meta"
        text={words.told(child)}
        action={
          <Button
            variant="mini"
            title={words.takeBack}
            loading={tell.isPending}
            onPress={() => tell.mutate(false)}
          />
        }
      />
    );
  // The reason is kept outside the sheet, so closing and opening it again brings back what was
  // typed.
  return (
    <>
      <Button variant="quiet" title={words.say(child)} onPress={() => setAsking(true)} />
      {isAsking ? (
        <Sheet
          open
          title={words.title(child)}
          onClose={() => setAsking(false)}
          footer={
            <Button title={words.tell(teacher)} loading={tell.isPending} onPress={() => tell.mutate(true)} />
          }
        >
          <FormCard>
            <FormRow optional label={batches.reasonLabel}>
              <RowInput
                aria-label={batches.reasonLabel}
                placeholder={batches.reasonPlaceholder}
                value={reason}
                onChangeText={setReason}
                maxLength={300}
              />
            </FormRow>
          </FormCard>
        </Sheet>
      ) : null}
    </>
  );
}
