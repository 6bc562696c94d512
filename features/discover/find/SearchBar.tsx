import { useRef } from 'react';
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';

interface SearchBarProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  onBack: () => void;
  onSubmit: () => void;
}

export function SearchBar({ value, placeholder, onChange, onBack, onSubmit }: SearchBarProps) {
  const { c } = useTheme();
  const { common, discover, shell } = useStrings();
  const input = useRef<TextInputInstance>(null);
  const clear = () => {
    onChange('');
    input.current?.focus();
  };
  return (
    <View style={styles.bar}>
      <TopButton kitIcon="back" label={common.back} onPress={onBack} />
      <View style={[styles.field, styles.fill, surfaceOf(c, false)]}>
        <KitIcon name="search" size="s" color={c.ink} />
        <ScaledTextInput
          ref={input}
          autoFocus
          inputMode="search"
          aria-label={discover.title}
          placeholder={placeholder}
          value={value}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          // In a browser the cursor would leave the field with the first Enter.
          blurOnSubmit={false}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={[styles.words, styles.input]}
        />
        {value ? (
          <Press role="button" aria-label={shell.find.clear} hitSlop={8} onPress={clear}>
            <KitIcon name="x" size="s" color={c.ink3} />
          </Press>
        ) : null}
      </View>
    </View>
  );
}

/** Looks like the field that it opens. */
export function SearchSlot({ label, onPress }: { label: string; onPress: () => void }) {
  const { c, mode } = useTheme();
  return (
    <Press
      feel="wide"
      // In a browser "search" names a region of the page, which nobody would think of pressing.
      accessibilityRole={Platform.OS === 'web' ? 'button' : 'search'}
      aria-label={label}
      onPress={onPress}
      style={[styles.field, surfaceOf(c, false)]}
    >
      <KitIcon name="search" size={20} color={c.ink2} />
      <Text numberOfLines={1} style={[styles.words, { color: CHAT.placeholder[mode] }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 18,
  },
  words: { ...typeStyle('body'), flex: 1, minWidth: 0 },
  input: { minHeight: 48, paddingVertical: 0 },
});
