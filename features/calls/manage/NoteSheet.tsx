/*
 * Shows one booking in a sheet and lets the team edit its meeting link and the creator's note. The
 * fields start from the booking, and `opened` remembers which texts they were based on. Saving
 * first fetches the list anew and compares three sides: what stood at opening, what was typed and
 * what stands now. On a clash nothing is written; the other texts appear beside the fields and the
 * sheet stays open. A kept draft of the note can replace both the text and its base.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { CallBooking } from '@/contract/bookings';
import { useErrorText } from '@/core/api/useErrorText';
import { useUnkept } from '@/core/cache/useUnkept';
import { useTimely } from '@/core/clock/useTimely';
import { spacedPhone } from '@/core/format/spacedPhone';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery } from '@/core/queries/bookings';
import { bothChanged } from '@/core/writes/bothChanged';
import { useMutation } from '@/core/writes/useMutation';
import { lookUpPhone } from '@/features/consults/phoneConsent';
import { whenWords } from '@/features/events/calls/callWords';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { StandsNow } from '@/kit/forms/StandsNow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { normalizeLink } from '@/kit/richText/webLinks';
import { Sheet } from '@/kit/sheet/Sheet';

import { readBookingsAgain, saveNoteAndLink } from '../bookingCalls';
import { isPhoneCall, mayStillBeHeld } from '../bookingRules';
import { isBadLink } from '../setup/typeForm';
import { AboutMember } from './AboutMember';
import { useCallRights } from './useCallRights';

/**
 * `onCancel` does double duty: its presence also decides whether the link can be edited.
 */
interface NoteSheetProps {
  booking: CallBooking;
  onClose: () => void;
  /** There while the call is ahead, for those who may change it. */
  onCancel?: () => void;
}

/**
 * A missing text becomes an empty one, so that null on the server and an untouched field compare
 * as equal.
 */
const textsOf = ({ creatorNote, meetingUrl }: CallBooking) => ({
  text: creatorNote ?? '',
  url: meetingUrl ?? '',
});

/** One booking: its link, and the creator's own note. */
export function NoteSheet({ booking, onClose, onCancel }: NoteSheetProps) {
  const strings = useStrings();
  const { booking: words, form } = strings.callsManage;
  const client = useQueryClient();
  const { isCreator } = useCallRights(booking.communityId);
  // The creator can write the note even after the call, when `onCancel` is gone. Others of the
  // team get fields and a save button only while they may change the booking.
  const edits = isCreator || onCancel !== undefined;
  // A snapshot, not the live prop: if it followed refetches, a colleague's change would pass for
  // the text that the typing began from.
  const [opened, setOpened] = useState(booking);
  const [text, setText] = useState(booking.creatorNote ?? '');
  const [url, setUrl] = useState(booking.meetingUrl ?? '');
  /** What somebody else of the team has written meanwhile. */
  const [seen, setSeen] = useState<Partial<ReturnType<typeof textsOf>>>({});
  // Closing, cancelling and the member's links all go through this guard, as each would drop typed
  // text. A successful save closes directly.
  const guard = useLeaveGuard([text, url]);
  // Written during the call, while the phone shows another app.
  useKeptForm(`call-note.${booking.id}`, { text, over: opened.creatorNote }, (kept) => {
    setText(kept.text);
    setOpened({ ...booking, creatorNote: kept.over });
  });
  // Depends on the clock, so the number can disappear while the sheet is open. `SharedNumber` is
  // mounted only while this holds, and so is its lookup.
  const showsNumber = useTimely((now) => isCreator && isPhoneCall(booking) && mayStillBeHeld(booking, now));
  const save = useMutation({
    async mutationFn(typed: ReturnType<typeof textsOf>) {
      // A `staleTime` of 0 forces a real request; a cached list could hide what a colleague has
      // just saved.
      const all = await client.fetchQuery({ ...bookingListQuery(booking.communityId), staleTime: 0 });
      // Falls back to the snapshot when the booking is no longer in the list, in which case
      // nothing counts as changed by others.
      const now = all.find(({ id }) => id === booking.id) ?? opened;
      // Say the note was "A" at opening, "A1" is typed and the server now has "B": both sides have
      // moved on from "A". `seen` tells the comparison which foreign texts have already been shown
      // here.
      const others = bothChanged(textsOf(now), { opened: textsOf(opened), typed, seen });
      if (!others) await saveNoteAndLink({ booking: opened, ...typed });
      return others;
    },
    // A clash arrives here too, since `mutationFn` returns it instead of throwing. New texts are
    // merged over the earlier ones, so a link shown before stays when only the note clashes now.
    onSuccess(others) {
      if (!others) return onClose();
      setSeen({ ...seen, ...others });
      showToast(strings.forms.changedMeanwhile, { tone: 'care' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a save, a clash and a failure alike, so that the list behind the sheet catches up
    // in each case.
    onSettled: () => readBookingsAgain(client, booking.communityId),
  });
  return (
    <Sheet
      open
      onClose={() => guard.leave(onClose)}
      title={booking.with.name}
      subtitle={`${booking.type.title} · ${whenWords(booking.startsAt, strings)}`}
      footer={
        edits ? (
          <ButtonRow>
            {onCancel ? (
              <Button variant="quiet" title={words.cancel} onPress={() => guard.leave(onCancel)} />
            ) : null}
            <Button
              title={form.save}
              whyNot={isBadLink(url) && form.badLink}
              loading={save.isPending}
              onPress={() => save.mutate({ text: text.trim(), url: normalizeLink(url) })}
            />
          </ButtonRow>
        ) : undefined
      }
    >
      {showsNumber ? <SharedNumber booking={booking} /> : null}
      {edits ? (
        <FormCard>
          {onCancel ? (
            <FormRow optional label={form.link} hint={words.linkHint}>
              <LinkInput aria-label={form.link} value={url} onChangeText={setUrl} />
            </FormRow>
          ) : null}
          <StandsNow text={seen.url} />
          {isCreator ? (
            <FormRow optional label={words.note} hint={words.noteHint}>
              <FieldInput
                multiline
                grow
                aria-label={words.note}
                value={text}
                onChangeText={setText}
                maxLength={2000}
              />
            </FormRow>
          ) : null}
          <StandsNow text={seen.text} />
        </FormCard>
      ) : null}
      <AboutMember booking={booking} leave={guard.leave} onClose={onClose} />
    </Sheet>
  );
}

/**
 * Looks up the member's number for this booking when mounted. The row shows dots until the lookup
 * succeeds, and the "no number" words only after it has succeeded without one.
 */
function SharedNumber({ booking: { communityId, id } }: { booking: CallBooking }) {
  const { callsManage, convConsult } = useStrings();
  const words = callsManage.booking;
  const { copy, copied } = convConsult.chat;
  const errorText = useErrorText();
  const { data, error, isSuccess } = useUnkept(`call ${id}`, () =>
    lookUpPhone(communityId, { subjectType: 'booking', subjectId: id }),
  );
  // Copies the number as it came, not in the spaced form on screen, and confirms only if the
  // copying worked.
  async function copyNumber(phone: string) {
    if (await copyText(phone)) showToast(copied, { icon: 'check' });
  }
  return (
    <FormCard style={{ marginBottom: 12 }}>
      <FormRow
        label={words.number}
        labelAction={
          data ? <FieldAction icon="copy" title={copy} onPress={() => void copyNumber(data)} /> : undefined
        }
        value={data && spacedPhone(data)}
        placeholder={isSuccess ? words.noNumber : '…'}
        error={error && errorText(error)}
      />
    </FormCard>
  );
}
