/*
 * Collects what a reader sends for a day of a challenge and gets it to the server, also when the
 * connection fails or the photo is slower than the words. The photo's state comes from a hook that
 * the page calls, while the sheet holds the note, the amount and the AI label. Sending marks the
 * day as done in the cache first. A failure that can wait turns into a kept check-in, and a photo
 * that wasn't ready follows as a check-in of its own.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Challenge, SentCheckin } from '@/contract/challenge';
import { isForLater } from '@/core/api/isForLater';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { platformTime } from '@/core/clock/platformTime';
import { typedNumber } from '@/core/format/typedNumber';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { fileOfUpload } from '@/features/chat/attach/heldFiles';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Img } from '@/kit/pictures/Img';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';

import { checkIn } from '../challengeCalls';
import { checkedIn, dayEnd, hasArrived } from '../challengeRules';
import { keepCheckin, sendWhenOnline } from '../waitingCheckins';

/** Lives on the page, so that a photo can be picked before the sheet is open. The last one picked counts. */
export function useCheckinPhoto() {
  // The name files holds the remaining functions of the hook, while now is taken out by itself
  // because the returned object has a now of its own that wraps it.
  const { done, pending, locals, busy, now, ...files } = useAttachments('message');
  const coming = pending.at(-1);
  const arrived = done.at(-1)?.assetId;
  // While a newer file is on its way, uri already shows it but key is undefined, so that an older
  // photo that has arrived isn't sent in its place.
  return {
    uri: coming?.uri ?? (arrived && locals[arrived]?.uri),
    key: coming ? undefined : arrived,
    busy,
    error: coming?.error,
    /** At the moment of the call: it has arrived, or this file has yet to. */
    now() {
      // Asks the attachments afresh instead of using pending and done from the render, which may
      // be out of date once a check-in has come back.
      const held = now();
      const late = held.pending.at(-1);
      return late ? { file: fileOfUpload(late.key) } : { assetId: held.done.at(-1)?.assetId };
    },
    pick: () => void files.pickPhotos(1),
    clear() {
      pending.forEach(({ key }) => files.dismiss(key));
      files.reset();
    },
  };
}

interface CheckinSheetProps {
  challenge: Challenge;
  photo: ReturnType<typeof useCheckinPhoto>;
  open: boolean;
  onClose: () => void;
}

/** Says that today is done, with a few words, a photo or an amount. */
export function CheckinSheet({ challenge, photo, open, onClose }: CheckinSheetProps) {
  const client = useQueryClient();
  const words = useStrings().growth.challenge;
  const niche = useCurrentNiche();
  const { communityId, id, groupName, measure, dailyTarget, todayTemplate } = challenge;
  // The day's template goes before the challenge's own setting. The result decides which row
  // stands first and which one isn't marked optional; submit doesn't look at it.
  const asked = todayTemplate?.checkin ?? challenge.checkin;
  const [note, setNote] = useState('');
  const [amount, setAmount] = useState('');
  // The template only gives the starting value; after that the toggle belongs to the reader.
  const [usesAi, setUsesAi] = useState(todayTemplate?.aiLabel ?? false);
  useLeaveGuard([note.trim(), amount.trim(), photo.uri]);
  // The key holds the day as well as the challenge, so words kept on day 3 aren't put back on day
  // 4. Only the note and the amount are kept, not the photo or the toggle.
  useKeptForm(`challenge-day.${id}.${challenge.today}`, { note, amount }, (kept) => {
    setNote(kept.note);
    setAmount(kept.amount);
  });
  const number = typedNumber(amount);
  // An empty field is fine, since the amount is optional. Text that typedNumber turns into an
  // empty string is wrong, and it holds back the button.
  const isAmountWrong = amount.trim() !== '' && number === '';
  const one = challengeQuery(communityId, id);
  const ids = { communityId, challengeId: id };
  const send = useOptimisticMutation({
    async mutationFn(body: SentCheckin) {
      // Made once, before the try, so that a check-in kept for later carries the same key as the
      // attempt that failed.
      const clientKey = tempMessageId();
      try {
        return await checkIn(ids, body, clientKey);
      } catch (error) {
        // Failures that waiting can't mend go on to onError, and nothing is kept.
        if (!isForLater(error)) throw error;
        // Asks the server once whether the check-in got through although its answer was lost. If
        // this read fails too, null leads on to keeping it.
        const now = await client.fetchQuery({ ...one, staleTime: 0, retry: false }).catch(() => null);
        // A check-in that has arrived counts as saved and isn't kept, or it would be sent a second
        // time.
        if (now && hasArrived(challenge, now.me, body.amount)) return now;
        // The phone's clock may be ahead.
        const dayEnds = Math.max(dayEnd(challenge), platformTime());
        keepCheckin(client, { ...ids, clientKey, sent: body, dayEnds });
        // Null makes this a success without an answer: onSuccess then says that it was kept, and
        // the form is cleared just as after a real one.
        return null;
      }
    },
    keys: [challengesKey(communityId)],
    // Works on the single challenge's entry, while the key above covers the challenges of the
    // whole community.
    apply: () => editAnswer(client, one.queryKey, checkedIn),
    // The amount is taken out because it went with the first check-in; sent again with a late
    // photo it could count twice.
    onSuccess(saved, { amount: _counted, ...sent }) {
      success();
      // The day doesn't wait for it.
      const { file, assetId } = photo.now();
      // The late photo gets a new key, because it goes as a separate check-in beside the one just
      // sent.
      const late = { ...ids, clientKey: tempMessageId(), dayEnds: dayEnd(challenge) };
      // Skipped when the body already carried its photo. Otherwise there is either a file still to
      // arrive or an asset that arrived after the button was pressed.
      if (!sent.assetId && (file || assetId))
        sendWhenOnline(client, { ...late, sent: { ...sent, assetId } }, file);
      if (saved) {
        client.setQueryData(one.queryKey, saved);
        void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      } else showToast(words.keptForLater);
      // The form is emptied only after photo.now() has been read above, since clearing drops the
      // very file that the late check-in needs.
      setNote('');
      setAmount('');
      photo.clear();
      onClose();
    },
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
  });
  const submit = () => {
    // What a failed check-in puts back counts as read today: yesterday's "done" must not be in it.
    if (dayEnd(challenge) > platformTime()) client.setQueryData(one.queryKey, challenge);
    // Empty parts are left out of the body altogether. The amount is compared with the empty
    // string and not tested for truth, so that a 0 still goes along.
    send.mutate({
      day: challenge.today,
      ...(note.trim() && { note: note.trim() }),
      ...(photo.key && { assetId: photo.key }),
      ...(number !== '' && { amount: number }),
      ...(usesAi && { aiLabelled: true }),
    });
  };
  // The keys let React follow this row and the photo row when asked changes their order, so the
  // input isn't built anew.
  const noteRow = (
    <FormRow key="note" optional={asked !== 'note'} label={words.noteField}>
      <RowInput multiline aria-label={words.noteField} value={note} onChangeText={setNote} maxLength={1000} />
    </FormRow>
  );
  const photoRow = (
    <FormRow
      key="photo"
      optional={asked !== 'photo'}
      label={words.photo}
      trailing={
        <Button
          variant="mini"
          kitIcon="camera"
          title={photo.uri ? words.removePhoto : words.addPhoto}
          loading={photo.busy && !photo.uri}
          onPress={photo.uri ? photo.clear : photo.pick}
        />
      }
    >
      {photo.uri ? <Img uri={photo.uri} h={160} style={styles.photo} /> : undefined}
    </FormRow>
  );
  return (
    <Sheet
      open={open}
      title={todayTemplate?.title ?? words.checkinTitle}
      subtitle={todayTemplate?.prompt ?? undefined}
      onClose={onClose}
      footer={
        <Button
          send
          title={words.checkin}
          loading={send.isPending}
          whyNot={photo.busy && !photo.uri ? words.photoOnItsWay : isAmountWrong && words.amountWrong}
          onPress={submit}
        />
      }
    >
      <View style={styles.fields}>
        <FormCard>
          {asked === 'photo' ? photoRow : noteRow}
          {measure ? (
            <FormRow
              optional
              label={words.amount(measure)}
              hint={dailyTarget ? words.aim(dailyTarget, measure) : undefined}
              error={isAmountWrong && words.amountWrong}
            >
              <RowInput
                aria-label={words.amount(measure)}
                keyboardType="decimal-pad"
                value={amount}
                onChangeText={setAmount}
                maxLength={9}
              />
            </FormRow>
          ) : null}
          {asked === 'photo' ? noteRow : photoRow}
          {niche === 'ai_tools' ? (
            <FormRow
              label={words.madeWithAi}
              trailing={
                <Toggle value={usesAi} onValueChange={setUsesAi} accessibilityLabel={words.madeWithAi} />
              }
            />
          ) : null}
        </FormCard>
        {photo.error ? <Note tone="red" kitIcon="alert" text={photo.error} /> : null}
        <Text variant="m" tone="meta">
          {words.whoSees(groupName)}
        </Text>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 12, paddingBottom: 12 },
  photo: { width: '100%', height: 160, borderRadius: 14 },
});
