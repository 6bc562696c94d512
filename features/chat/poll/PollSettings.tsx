import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';

import { PickChip } from '../composer/PickChip';
import type { PollForm } from './pollMessage';

/** A lunch break, a day, a weekend, a week. */
const CLOSING_HOURS = [1, 24, 72, 168];

interface PollSettingsProps {
  form: PollForm;
  onChange: (changes: Partial<PollForm>) => void;
  /** Further rows. */
  children?: ReactNode;
}

/** How people vote in a poll, and for how long. */
export function PollSettings({ form, onChange: set, children }: PollSettingsProps) {
  const words = useStrings().feed.poll;
  const { anonymous, multiple, quiz, closesAfterHours } = form;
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
    <FormCard>
      <SwitchFormRow
        label={words.anonymous}
        value={words.anonymousHint}
        on={anonymous}
        onToggle={(on) => set({ anonymous: on })}
      />
      <SwitchFormRow
        label={words.quiz}
        value={words.quizHint}
        on={quiz}
        onToggle={(on) => set({ quiz: on, multiple: !on && multiple })}
      />
      {quiz ? null : (
        <SwitchFormRow
          label={words.multiple}
          value={words.multipleHint}
          on={multiple}
          onToggle={(on) => set({ multiple: on })}
        />
      )}
      <FormRow label={words.closes}>
        <View style={styles.chips}>
          {closing(undefined, words.closesNever)}
          {CLOSING_HOURS.map((hours) => closing(hours, words.closesIn(hours)))}
        </View>
      </FormRow>
      {children}
    </FormCard>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 },
});
