/*
 * Edits the caption of a reel and, if it is scheduled, its time. submit first turns down a time
 * that has passed; the mutation then reads the reels afresh, sets the caption against what others
 * may have written, and sends only the fields that changed. Success releases the leave guard
 * before closing.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { creatorReelsQuery } from '@/core/queries/reels';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { dateToField, fieldToDate } from '@/kit/dates/fieldDate';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { changeReel, showReel } from './reelCalls';

/** The words of a reel, and the time of a planned one, to put right. All else about it stays as it is. */
export function ReelTextSheet({ reel, onClose }: { reel: Reel; onClose: () => void }) {
  const client = useQueryClient();
  const { reels, reelPost, forms } = useStrings();
  const [caption, setCaption] = useState(reel.caption ?? '');
  // Holds the time itself or a falsy value, so it serves both as the test for the time field and
  // as its source.
  const planned = reel.status === 'scheduled' && reel.scheduledAt;
  // Put in the field's own format, so that an untouched time can be told by comparing strings.
  const before = planned ? dateToField(new Date(planned), 'datetime') : '';
  const [start, setStart] = useState(before);
  const [isLate, setLate] = useState(false);
  // Fixed at the first render, so the earliest date on offer doesn't shift while the sheet is
  // open.
  const [today] = useState(() => new Date());
  // Null stands for "no new time to send", and an unchanged field gives just that.
  const moved = start === before ? null : fieldToDate(start, 'datetime');
  const guard = useLeaveGuard([caption, start]);
  // One instance for as long as the sheet is open, so a second attempt to save goes through the
  // same one as the first.
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useMutation({
    async mutationFn() {
      // An unchanged caption is left out of the body. A changed one is trimmed, and one of only
      // spaces is sent as null: " Hi " becomes "Hi", "  " becomes null.
      const isNewText = caption !== (reel.caption ?? '');
      const body = { ...(isNewText && { caption: caption.trim() || null }) };
      // With staleTime 0 the cached list never counts as fresh, so the comparison below uses what
      // the platform holds now.
      const { reels: all } = await client.fetchQuery({
        ...creatorReelsQuery(reel.communityId),
        staleTime: 0,
      });
      const now = all.find(({ id }) => id === reel.id);
      // The result isn't used, so only an error thrown here keeps the change from being sent. A
      // reel that is no longer in the list skips the comparison.
      if (now)
        othersFirst({ caption: now.caption }, { opened: { caption: reel.caption }, typed: { caption } });
      if (!moved) return changeReel(reel, body);
      // It may have gone out meanwhile: a new time would take it back.
      const isPlanned = now?.status === 'scheduled';
      // The time goes along only if the reel is still scheduled in the fresh list. If it was
      // published while the sheet was open, just the caption is sent.
      return changeReel(reel, { ...body, ...(isPlanned && { scheduledAt: moved.toISOString() }) });
    },
    onSuccess(next) {
      showReel(client, next);
      // A moved reel can come back as published already, and then the team is told that it is out.
      if (moved && next.status === 'published') showToast(reelPost.posted, { icon: 'check', tone: 'done' });
      guard.release();
      onClose();
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  function submit() {
    // Measured against platformTime() rather than the phone's own clock, and a time equal to now
    // is late too. An unchanged time isn't checked, so the caption can still be saved when the
    // planned moment has just passed.
    const late = moved !== null && moved.getTime() <= platformTime();
    setLate(late);
    if (!late) save.mutate();
  }
  return (
    <Sheet
      open
      title={planned ? reels.editPlan : reels.editText}
      onClose={() => guard.leave(onClose)}
      footer={<Button title={reels.captions.save} loading={save.isPending} onPress={submit} />}
    >
      <View style={styles.fields}>
        <FormRow label={reelPost.caption}>
          <RowInput
            multiline
            aria-label={reelPost.caption}
            placeholder={reelPost.captionPh}
            value={caption}
            onChangeText={setCaption}
            maxLength={2000}
          />
        </FormRow>
        {planned ? (
          <FormRow label={reelPost.when} error={isLate ? reelPost.needTime : null}>
            <DateTimeField
              bare
              label={reelPost.when}
              value={start}
              onChange={(picked) => {
                setLate(false);
                setStart(picked);
              }}
              minimumDate={today}
            />
          </FormRow>
        ) : null}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 18 },
});
