/*
 * Draws a search field with a magnifier before it. The text belongs to the caller: it comes in as
 * `value` and goes out through `onChange`, and nothing is kept or filtered here.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { placeholderInk, ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { typeStyle } from '@/kit/text/typeScale';
import { pageX, radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface SearchBarProps {
  value: string;
  onChange: (text: string) => void;
  /**
   * Also serves as the field's accessible name, so it has to say what is searched.
   */
  placeholder: string;
  /**
   * On unless turned off, and on a phone focus brings up the keyboard as soon as the bar appears.
   */
  autoFocus?: boolean;
  /** Keeps the page's side margins itself. */
  inset?: boolean;
}

export function SearchBar({ value, onChange, placeholder, autoFocus = true, inset = true }: SearchBarProps) {
  const { c, mode } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: c.sheet }, inset && styles.inset]}>
      <Icon name="search" size={18} color={c.ink3} />
      <ScaledTextInput
        value={value}
        onChangeText={onChange}
        placeholder={placeholder}
        aria-label={placeholder}
        autoFocus={autoFocus}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        selectionColor={c.primary}
        placeholderTextColor={placeholderInk(mode)}
        style={[styles.field, { color: c.ink }]}
      />
    </View>
  );
}

/**
 * A least height, not a fixed one, lets the bar grow with enlarged text.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 46,
    paddingHorizontal: 14,
    borderRadius: radius.md,
  },
  inset: { marginHorizontal: pageX },
  field: { ...typeStyle('field'), flex: 1, minWidth: 0, alignSelf: 'stretch' },
});
