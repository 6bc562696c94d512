/*
 * Prepares a paid chat: the member picks a length, may write a first message, and starts with
 * whatever credits are missing. Settings, balance, intake form and birth line come from separate
 * queries, and the screen waits for the settings alone, so the others may still be undefined while
 * it is in use. Price and button text are derived on each render, and useStartChat carries out the
 * start. If the creator is away, the same text field serves for leaving a request instead.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CHAT_LENGTHS } from '@/contract/agreed/waits';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery } from '@/core/queries/consults';
import { intakeByOwnerQuery, myIntakeAnswerByIdQuery } from '@/core/queries/intake';
import { creditsQuery } from '@/core/queries/me';
import { useScreenPoll } from '@/core/realtime/polling';
import { readDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';

import { questionIn } from '../cards/answerWords';
import { firstName } from '../consultWords';
import { leaveRequest } from '../leaveRequest';
import { useBirthLine } from '../pieces/useBirthLine';
import { WordsCard } from '../pieces/WordsCard';
import { LengthChooser } from './LengthChooser';
import { memberWordsKey, openingOf } from './firstWords';
import { useConsultBack } from './useConsultBack';
import { creditsFor, isThere, useStartChat } from './useStartChat';

interface StartChatProps {
  communityId: string;
  /** The length that the address asks for. */
  minutes?: number;
}

/** How long, what about, and off it goes. */
export function StartChat({ communityId, minutes: asked }: StartChatProps) {
  const {
    convConsult,
    nicheA: { consult },
  } = useStrings();
  const words = convConsult.chat;
  const router = useRouter();
  const back = useConsultBack(communityId);
  // Whether the creator is there can change at any moment, so the settings are fetched anew on
  // mount and polled every 30 seconds while the screen poll allows it.
  const settings = useQuery({
    ...consultSettingsQuery(communityId),
    refetchOnMount: 'always',
    refetchInterval: useScreenPoll(30_000),
  });
  const balance = useQuery(creditsQuery()).data?.balance;
  const form = useQuery(intakeByOwnerQuery(communityId, 'consult', communityId)).data?.form;
  const born = useBirthLine(communityId, form?.id, form?.myAnswerId);
  // The empty id merely fills the query's argument; enabled keeps the request from going out until
  // the form has an answer.
  const answer = useQuery({
    ...myIntakeAnswerByIdQuery(communityId, form?.myAnswerId ?? ''),
    enabled: Boolean(form?.myAnswerId),
  }).data;
  // When the intake answer already contains a question, the field suggests a greeting rather than
  // asking for the question again.
  const hasAsked = answer && questionIn(answer.items);
  // A length from the address counts if it is one of CHAT_LENGTHS; a different number or none
  // falls back to the first entry. It sets the starting choice, and the chooser takes over from
  // there.
  const [minutes, setMinutes] = useState(CHAT_LENGTHS.find((length) => length === asked) ?? CHAT_LENGTHS[0]);
  const wordsKey = memberWordsKey(communityId);
  // readDraft gives what is at hand for the first render, and the hook below receives the setter
  // as well as the text. NotStarted writes to this same key, so words from a failed try turn up
  // here.
  const [opening, setOpening] = useState(() => readDraft(wordsKey));
  useTextDraft(wordsKey, opening, setOpening);
  const s = settings.data;
  // The callback empties the stored draft; when it is called is up to useStartChat.
  const { note, label, busy, start } = useStartChat(communityId, s, () => writeDraft(wordsKey, ''));
  // A member with a live session of their own, or in the middle of starting, does not count as
  // facing an absent creator. Without the busy check, a poll arriving during the start could swap
  // the start button for the request button.
  const isAway = s !== undefined && !isThere(s) && !s.myLiveSessionId && !busy;
  // The shortfall never goes below zero. If the length costs 100 credits and the balance is 30, 70
  // are missing, and at 100 paise per credit the button asks for 7000 paise in rupees. With an
  // unknown balance it is 0 too, so the button then names no price.
  const missing = s && balance !== undefined ? Math.max(0, creditsFor(s, minutes) - balance) : 0;
  const title = missing > 0 && s ? words.payAndStart(rupees(missing * s.paisePerCredit)) : words.start;
  // shownPaise tells apart a known price of 0 from a price that could not be shown yet, which is
  // undefined. The button for adding credits in the note runs this same function.
  const press = () =>
    start({
      minutes,
      shownPaise: s && balance !== undefined ? missing * s.paisePerCredit : undefined,
      opening: openingOf(born, opening),
      shareSign: born ? true : undefined,
    });

  // The field is emptied after leaveRequest has resolved, so a rejected request leaves the text in
  // place. The birth line is not added here, unlike in the opening of a chat.
  async function leave() {
    await leaveRequest(communityId, router, consult.requestLeft, opening.trim());
    setOpening('');
  }

  return (
    <ActionScreen
      top={<SubTop title={s ? words.startTitle(firstName(s.creator.name)) : ''} onBack={back} />}
      bar={
        isAway ? (
          <Button send title={consult.leaveRequest} onPress={() => void leave()} />
        ) : s ? (
          <Button send title={label ?? title} loading={busy} onPress={press} />
        ) : undefined
      }
      sum={s && balance !== undefined ? words.balance(balance) : undefined}
    >
      {s ? (
        <Stack style={styles.body}>
          {isAway ? <Note tone="gold" kitIcon="clock" text={words.away(firstName(s.creator.name))} /> : null}
          {isAway ? null : (
            <>
              <SectionLabel first text={words.howLong} />
              <LengthChooser
                s={s}
                value={minutes}
                onChange={(length) => setMinutes(length as typeof minutes)}
              />
              {note ? (
                <Note
                  tone="red"
                  text={note.text}
                  action={
                    note.credits ? (
                      <Button variant="mini" kitIcon="zap" title={consult.addCredits} onPress={press} />
                    ) : undefined
                  }
                />
              ) : null}
              <Note tone="meta" kitIcon="info" text={words.lengthNote} />
            </>
          )}
          <FormCard>
            <RowInput
              label={words.first}
              placeholder={hasAsked ? words.firstHello : words.firstPlaceholder}
              value={opening}
              onChangeText={setOpening}
              maxLength={4000}
              multiline
            />
          </FormCard>
          <Note tone="meta" kitIcon="lock" text={words.whoReads(firstName(s.creator.name))} />
          {born ? <WordsCard items={[[words.goesAlong, born]]} /> : null}
        </Stack>
      ) : (
        <PageLoad query={settings} communityId={communityId} />
      )}
    </ActionScreen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
