import { ScrollView } from 'react-native';

import { Chip } from '../choices/Chip';
import type { ChoiceOption } from '../choices/ChoiceOption';

interface CreatorFilterChipsProps<Key extends string> {
  options: readonly ChoiceOption<Key>[];
  value: string;
  /** Also called for the chip that is chosen already. */
  onChange: (key: Key) => void;
}

/** What a tool's list shows: one strip of chips to the window's edges. */
export const CreatorFilterChips = <Key extends string>({
  options,
  value,
  onChange,
}: CreatorFilterChipsProps<Key>) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={{ marginHorizontal: -16, flexGrow: 0 }}
    contentContainerStyle={{ paddingHorizontal: 16, gap: 8 }}
  >
    {options.map(({ key, label, count }) => (
      <Chip
        key={key}
        variant="filter"
        label={label}
        count={count || undefined}
        selected={key === value}
        onPress={() => onChange(key)}
      />
    ))}
  </ScrollView>
);
