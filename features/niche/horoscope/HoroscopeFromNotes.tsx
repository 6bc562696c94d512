/*
 * Turns a creator's notes into drafts for the twelve signs and posts them as one horoscope, either
 * now or at the next 6 am. Two records drive the page: `texts` is what is shown and edited,
 * `written` is what the AI last returned, and their difference marks the signs changed by hand and
 * decides whether a rewrite asks first. While `texts` is null the footer offers to write; once it
 * is set, by a result or by a kept draft, the drafts, the group field and the posting buttons
 * appear. SignDrafts edits one sign and hands the whole record back up.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Sign } from '@/contract/nichePosts';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { SIGNS } from '@/features/cards/niche/signs';
import { AiFailCard } from '@/features/posts/ai/AiFailCard';
import { aiHoroscope } from '@/features/posts/ai/aiTexts';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { AiNeedsPro } from '@/features/studio/details/AiNeedsPro';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap } from '@/kit/theme/sizes';

import { PostGroupField } from '../posts/PostGroupField';
import { usePostAndShow } from '../posts/usePostAndShow';
import { usePostGroup } from '../posts/usePostGroup';
import { SIGN_TEXT_MAX, type SignTexts, variantsOf, writtenSigns } from './horoscopeForm';
import { nextSixAm } from './nextSixAm';
import { SignCard } from './SignCard';
import { SignRow } from './SignRow';

/** AI turns the notes of a day into twelve signs, which the creator reads and changes before they go out. */
export function HoroscopeFromNotes({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const { aiWriters: words, horoscopeForm, common } = useStrings();
  const choice = usePostGroup(communityId, groupId);
  const sending = usePostAndShow(communityId, choice);
  const [notes, setNotes] = useState('');
  // Null means that nothing has been written yet, which is different from a record whose texts are
  // all blank.
  const [texts, setTexts] = useState<SignTexts | null>(null);
  const [written, setWritten] = useState<SignTexts>({});
  // Worked out on every render, so it cannot fall out of step with the texts. If `written.leo` is
  // "Rest." and `texts.leo` is "Rest today.", leo is in the set; typing it back to "Rest." takes
  // it out again.
  const changed = new Set(texts ? SIGNS.filter((sign) => texts[sign] !== written[sign]) : []);
  // Remembers which of the two posting buttons was pressed, because both share one `sending` and
  // just the pressed one should show the spinner.
  const [when, setWhen] = useState<'six' | 'now' | null>(null);
  const guard = useLeaveGuard({ notes, texts });
  // `written` is kept along with `texts`: without it, each restored text would differ from an
  // empty record and count as changed by hand.
  const typed = { notes, texts, written, wanted: choice.wanted ?? null };
  // The key holds the group, or the community when there is no group, so drafts for different
  // groups do not overwrite each other.
  useKeptForm(`horoscope-notes.${groupId ?? communityId}`, typed, (kept) => {
    setNotes(kept.notes);
    setTexts(kept.texts);
    setWritten(kept.written);
    choice.pick(kept.wanted);
  });
  const ai = useMutation({
    // The argument is not sent to the AI. It carries the texts as they stood at the press, so that
    // `onSuccess` can tell what was typed since.
    mutationFn: (_before: SignTexts | null) => aiHoroscope(communityId, notes.trim()),
    onSuccess({ signs }, before) {
      // A sign that did not come back has no key here; its card then shows the "nothing today"
      // words, and `variantsOf` turns it into an empty string.
      const fresh: SignTexts = Object.fromEntries(signs.map(({ sign, text }) => [sign, text]));
      // Set to the pure AI result, not to the merged one, so that text typed during the wait still
      // counts as changed.
      setWritten(fresh);
      // What was typed while the new texts were on their way stays.
      setTexts((now) => (now && before ? onTopOf(fresh, { opened: before, typed: now }) : fresh));
    },
  });
  // Passes null on the first run, and then the fresh texts are taken as they are.
  const write = () => ai.mutate(texts);
  const askToRewrite = () =>
    confirmAction({
      title: words.againAsk,
      message: words.againBody,
      confirmLabel: words.again,
      cancelLabel: common.cancel,
      onConfirm: write,
    });
  // Shared by the first writing button, the refresh button and the retry of the failure card, so
  // all three need the same consent before hand-made changes are replaced.
  const writing = {
    loading: ai.isPending,
    whyNot: !notes.trim() && words.notesFirst,
    onPress: changed.size ? askToRewrite : write,
  };

  // Builds the props of one posting button. One written sign is enough to post; with none, the
  // reason to write one comes before any reason from `sending`.
  const posting = (chosen: 'six' | 'now', drafts: SignTexts) => ({
    loading: sending.busy && when === chosen,
    whyNot: writtenSigns(drafts).length ? sending.whyNot : horoscopeForm.writeOne,
    onPress: () => {
      // Worked out at the press and not at render: a page left open past six then gets the next
      // morning. The planned day is also the date of the reading, so a post planned this evening
      // is dated tomorrow.
      const six = chosen === 'six' ? nextSixAm() : null;
      setWhen(chosen);
      sending.post(
        {
          post: {
            type: 'horoscope',
            date: six?.day ?? indiaDate(platformTime()),
            variants: variantsOf(drafts),
          },
          scheduledAt: six?.at,
        },
        six ? horoscopeForm.planned : horoscopeForm.posted,
        guard.release,
      );
    },
  });
  return (
    <ManagePage
      title={words.horoTitle}
      purpose={words.horoPurpose}
      communityId={communityId}
      footer={
        <ActionBar>
          {texts ? (
            <ButtonRow>
              <Button variant="secondary" title={words.postAt6} {...posting('six', texts)} />
              <Button title={words.postNow} {...posting('now', texts)} />
            </ButtonRow>
          ) : (
            <Button kitIcon="sparkle" title={words.writeSigns} {...writing} />
          )}
        </ActionBar>
      }
    >
      <View style={{ gap: gap.block }}>
        <FormCard>
          <FormRow label={words.yourNotes}>
            <FieldInput
              multiline
              grow
              maxLength={2000}
              placeholder={words.notesPh}
              value={notes}
              onChangeText={setNotes}
            />
          </FormRow>
          {texts ? (
            <Button variant="mini" full={false} kitIcon="refresh" title={words.again} {...writing} />
          ) : null}
        </FormCard>
        {ai.error ? <NotWritten {...{ communityId }} error={ai.error} onRetry={writing.onPress} /> : null}
        {texts ? (
          <>
            <SectionLabel parentGap={gap.block} text={words.draft12} />
            <SignDrafts texts={texts} changed={changed} onChange={setTexts} />
            <PostGroupField choice={choice} />
          </>
        ) : null}
        <Note tone="meta" kitIcon="info" text={words.horoNote} />
      </View>
    </ManagePage>
  );
}

interface NotWrittenProps {
  communityId: string;
  error: Error;
  onRetry: () => void;
}

/**
 * Chooses what follows a failed writing. A plan without the AI leads to the upgrade card, which
 * has no retry here, as a second try would meet the same refusal; other errors are explained and
 * can be tried again.
 */
function NotWritten({ communityId, error, onRetry }: NotWrittenProps) {
  const explain = useErrorText();
  const needsPro = error instanceof ApiError && error.code === 'plan.pro_required';
  return needsPro ? (
    <AiNeedsPro communityId={communityId} />
  ) : (
    <AiFailCard body={explain(error)} onRetry={onRetry} />
  );
}

interface SignDraftsProps {
  texts: SignTexts;
  changed: ReadonlySet<Sign>;
  /**
   * Gets the full record with one sign replaced, at each keystroke. The button below the field
   * therefore saves nothing itself; it just switches between the field and the card.
   */
  onChange: (texts: SignTexts) => void;
}

/** One sign at a time; a dot marks those that were changed by hand. */
function SignDrafts({ texts, changed, onChange }: SignDraftsProps) {
  const { aiWriters: words, lightKinds } = useStrings();
  const [sign, setSign] = useState<Sign>('aries');
  // Belongs to the whole block and not to a sign: picking another sign while editing keeps the
  // field open, now with that sign's text.
  const [editing, setEditing] = useState(false);
  const name = lightKinds.horoscope.signs[sign];
  return (
    <>
      <SignRow value={sign} onPick={setSign} done={changed} />
      {editing ? (
        <FormCard>
          <FormRow label={`${words.reading} · ${name}`}>
            <FieldInput
              multiline
              grow
              autoFocus
              maxLength={SIGN_TEXT_MAX}
              value={texts[sign] ?? ''}
              onChangeText={(text) => onChange({ ...texts, [sign]: text })}
            />
          </FormRow>
        </FormCard>
      ) : (
        <SignCard compact sign={sign} text={texts[sign]} />
      )}
      <Button
        variant="secondary"
        title={editing ? words.saveSign : words.editSign(name)}
        onPress={() => setEditing(!editing)}
      />
    </>
  );
}
