import { View } from 'react-native';

import { chipFrame, chipWords } from '../choices/Chip';
import type { ChoiceOption } from '../choices/ChoiceOption';
import { useInCard } from '../contexts';
import { tap } from '../feedback';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { useTheme } from '../theme/useTheme';

interface PillsProps<Key extends string> {
  options: readonly ChoiceOption<Key>[];
  /** The chosen key, or a list of them. */
  value: string | null | readonly string[];
  /** Called for every press: the caller sets, adds or clears the key. */
  onChange: (key: Key) => void;
  multi?: boolean;
  columns?: number;
  /** Keys that are dealt with already. */
  done?: readonly string[];
}

/** Choices as pills, in lines or in columns. */
export function Pills<Key extends string>({
  options,
  value,
  onChange,
  multi = false,
  columns,
  done,
}: PillsProps<Key>) {
  const { c } = useTheme();
  const rest = useInCard() ? c.inset : c.sheet;
  const share = columns
    ? { flexGrow: 1, flexBasis: `${Math.floor(100 / columns) - 4}%` as const, paddingHorizontal: 4 }
    : null;
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }} role={multi ? 'group' : 'radiogroup'}>
      {options.map(({ key, label }) => {
        const on = Array.isArray(value) ? value.includes(key) : value === key;
        return (
          <Press
            key={key}
            feel="wide"
            role={multi ? 'checkbox' : 'radio'}
            accessibilityState={{ selected: on, checked: on }}
            onPress={() => {
              tap();
              onChange(key);
            }}
            style={[
              chipFrame,
              { maxWidth: '100%', justifyContent: 'center', backgroundColor: on ? c.primarySolid : rest },
              share,
            ]}
          >
            <Text
              numberOfLines={1}
              style={[chipWords, { color: on ? '#FFFFFF' : done?.includes(key) ? c.primary : c.ink }]}
            >
              {label}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}
