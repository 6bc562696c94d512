import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { PickChip } from '../composer/PickChip';
import { isPollReady, PollFields, SwitchField } from './PollFields';
import { EMPTY_POLL, type PollForm } from './pollMessage';
import { PollTitle } from './PollTitle';
import { unsentPolls, usePostPoll } from './usePostPoll';

/** A lunch break, a day, a weekend, a week. */
const CLOSING_HOURS = [1, 24, 72, 168];

interface NewPollViewProps {
  communityId: string;
  groupId: string;
  onDone: () => void;
}

/** Writes a poll and posts it. The page leaves at once; the chat shows what becomes of the poll. */
export function NewPollView({ communityId, groupId, onDone }: NewPollViewProps) {
  const words = useStrings().feed.poll;
  const post = usePostPoll(communityId, groupId);
  const [form, setForm] = useState<PollForm>(() => unsentPolls.get(groupId) ?? EMPTY_POLL);
  const [isChecked, setChecked] = useState(false);
  const { question, options, anonymous, multiple, quiz, closesAfterHours } = form;
  const set = (changes: Partial<PollForm>) => setForm({ ...form, ...changes });

  function send() {
    if (!isPollReady(form)) return setChecked(true);
    void post(form);
    return onDone();
  }
  const closing = (hours: number | undefined, label: string) => (
    <PickChip
      key={label}
      on="card"
      label={label}
      selected={hours === closesAfterHours}
      onPress={() => set({ closesAfterHours: hours })}
    />
  );
  return (
    <ActionScreen
      top={<PollTitle communityId={communityId} groupId={groupId} onBack={onDone} />}
      bar={<Button title={words.send} onPress={send} />}
    >
      <View style={styles.form}>
        <PollFields {...{ question, options, quiz, isChecked }} onChange={set} />
        <FormCard>
          <SwitchField
            label={words.anonymous}
            hint={words.anonymousHint}
            on={anonymous}
            onChange={(on) => set({ anonymous: on })}
          />
          <SwitchField
            label={words.quiz}
            hint={words.quizHint}
            on={quiz}
            onChange={(on) => set({ quiz: on, multiple: !on && multiple })}
          />
          {quiz ? null : (
            <SwitchField
              label={words.multiple}
              hint={words.multipleHint}
              on={multiple}
              onChange={(on) => set({ multiple: on })}
            />
          )}
          <FormRow label={words.closes}>
            <View style={styles.chips}>
              {closing(undefined, words.closesNever)}
              {CLOSING_HOURS.map((hours) => closing(hours, words.closesIn(hours)))}
            </View>
          </FormRow>
        </FormCard>
      </View>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 },
});
