import { View } from 'react-native';

import { Chip } from '../choices/Chip';
import type { ChoiceOption } from '../choices/ChoiceOption';
import { Segmented } from '../choices/Segmented';

interface PickChipsProps<Key extends string> {
  options: readonly ChoiceOption<Key>[];
  value?: Key | null;
  /** Also called for the choice that stands already. */
  onChange: (key: Key) => void;
  /** Equal parts of one bar instead of chips. */
  equal?: boolean;
}

/** One of a few choices of a form. */
export function PickChips<Key extends string>({
  options,
  value,
  onChange,
  equal = false,
}: PickChipsProps<Key>) {
  if (equal) {
    return (
      <View style={{ paddingTop: 4 }}>
        <Segmented
          kind="value"
          options={options.map(({ key, label }) => ({ key, label }))}
          value={value ?? ''}
          onChange={onChange}
        />
      </View>
    );
  }
  return (
    <View role="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 }}>
      {options.map(({ key, label }) => (
        <Chip
          key={key}
          variant="radio"
          label={label}
          selected={key === value}
          onPress={() => onChange(key)}
        />
      ))}
    </View>
  );
}
