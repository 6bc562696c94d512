import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { isPollReady, PollFields } from './PollFields';
import { EMPTY_POLL, type PollForm } from './pollMessage';
import { PollSettings } from './PollSettings';
import { PollTitle } from './PollTitle';
import { unsentPolls, usePostPoll } from './usePostPoll';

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
  const { question, options, quiz } = form;
  const set = (changes: Partial<PollForm>) => setForm((now) => ({ ...now, ...changes }));
  const guard = useLeaveGuard(form);
  useKeptForm(`poll.${groupId}`, form, setForm);
  const posting = useMutation({
    mutationFn: post,
    onMutate() {
      guard.release();
      onDone();
    },
  });
  const send = () => (isPollReady(form) ? posting.mutate(form) : setChecked(true));

  return (
    <ActionScreen
      top={<PollTitle communityId={communityId} groupId={groupId} onBack={onDone} />}
      bar={<Button title={words.send} onPress={send} />}
    >
      <View style={styles.form}>
        <PollFields {...{ question, options, quiz, isChecked }} onChange={set} />
        <PollSettings form={form} onChange={set} />
      </View>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 16 },
});
