import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { Sheet } from '@/kit/sheet/Sheet';

import { isPollReady, PollFields } from '../poll/PollFields';
import type { PollDraft } from './MessageOptions';

interface PollSheetProps {
  open: boolean;
  onClose: () => void;
  poll?: PollDraft;
  onPoll: (poll: PollDraft) => void;
}

const EMPTY: PollDraft = { question: '', options: ['', ''], anonymous: false };

/** Writes a poll for the next message. */
export const PollSheet = ({ open, onClose, poll, onPoll }: PollSheetProps) => (
  <Sheet open={open} onClose={onClose} title={useStrings().feed.pollTitle} tall>
    {open ? <PollForm start={poll ?? EMPTY} onPoll={onPoll} /> : null}
  </Sheet>
);

function PollForm({ start, onPoll }: { start: PollDraft; onPoll: (poll: PollDraft) => void }) {
  const { feed, common } = useStrings();
  const [poll, setPoll] = useState(start);
  const [isChecked, setChecked] = useState(false);
  const { question, options, anonymous } = poll;
  const set = (changes: Partial<PollDraft>) => setPoll((now) => ({ ...now, ...changes }));
  return (
    <View style={{ gap: 12 }}>
      <PollFields {...{ question, options, isChecked }} onChange={set} />
      <FormCard>
        <SwitchFormRow
          label={feed.poll.anonymous}
          value={feed.poll.anonymousHint}
          on={anonymous}
          onToggle={(on) => set({ anonymous: on })}
        />
      </FormCard>
      <Button title={common.done} onPress={() => (isPollReady(poll) ? onPoll(poll) : setChecked(true))} />
    </View>
  );
}
