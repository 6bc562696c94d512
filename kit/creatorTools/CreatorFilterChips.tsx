import { Chip } from '../choices/Chip';
import type { ChoiceOption } from '../choices/ChoiceOption';
import { Strip } from '../layout/Strip';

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
  <Strip role="tablist" keyboardShouldPersistTaps="handled">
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
  </Strip>
);
