import { View } from 'react-native';

import { Chip, type ChipProps } from './Chip';
import type { ChoiceOption } from './ChoiceOption';
import { ChipRow } from './ChipRow';

interface ToolChipsProps<Key extends string> {
  options: readonly (ChoiceOption<Key> & Pick<ChipProps, 'tick' | 'locked'>)[];
  isOn: (key: Key) => boolean;
  onPick: (key: Key) => void;
  /** One line that scrolls sideways, instead of as many as it takes. */
  scroll?: boolean;
  variant?: ChipProps['variant'];
  /** What is chosen here, for a screen reader. */
  label?: string;
}

/** The choices of a creator's tool. */
export function ToolChips<Key extends string>(props: ToolChipsProps<Key>) {
  const { options, isOn, onPick, scroll = false, variant = 'choice', label } = props;
  const row = (
    <ChipRow wrap={!scroll}>
      {options.map(({ key, ...chip }) => (
        <Chip key={key} {...chip} variant={variant} selected={isOn(key)} onPress={() => onPick(key)} />
      ))}
    </ChipRow>
  );
  return label ? (
    <View role={variant === 'radio' ? 'radiogroup' : 'group'} aria-label={label}>
      {row}
    </View>
  ) : (
    row
  );
}
