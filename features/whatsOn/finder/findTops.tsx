/*
 * Holds the top-of-page pieces for finding things: a wide title bar, a search button, the search
 * field and a row of chips. The search field is controlled, so its text lives with the caller, and
 * typing and clearing both go through onChange. The wide variants share one pair of styles, which
 * keeps the title bar and the search bar on the same column.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { ChipRow } from '@/kit/choices/ChipRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useStatusInset } from '@/kit/layout/statusInset';
import type { WideKind } from '@/kit/layout/windowKind';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { typeStyle } from '@/kit/text/typeScale';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { barTop, TabTop } from '@/kit/top/TabTop';

/**
 * Any window kind other than phone counts as wide.
 */
export const findIsWide = (kind: WideKind) => kind !== 'phone';

export function FindWideTop({ title, right }: { title: string; right: ReactNode }) {
  return (
    <View style={[styles.wide, styles.wideTop]}>
      <TabTop title={title} right={right} inTab={false} />
    </View>
  );
}

/**
 * The label falls back to the general word for search when the caller gives none.
 */
export function SearchButton({ onPress, label }: { onPress: () => void; label?: string }) {
  const { search } = useStrings().final1121WhatsOn;
  return <TopButton kitIcon="search" label={label ?? search} onPress={onPress} />;
}

/**
 * The fields that FindSearchTop doesn't take out by name (placeholder, onFocus, onBlur) are spread
 * onto the text input, so a field added here reaches the input as well unless it is named there.
 */
interface FindSearchTopProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  onClose: () => void;
  onSubmit: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  wide?: boolean;
}

export function FindSearchTop({
  value,
  onChange,
  onClose,
  onSubmit,
  wide = false,
  ...field
}: FindSearchTopProps) {
  const { c } = useTheme();
  const { final1121WhatsOn, whatsOn } = useStrings();
  const input = useRef<TextInputInstance>(null);
  // Pressing the cross can take the focus from the input, so it is given back and typing can go on
  // at once.
  const clear = () => {
    onChange('');
    input.current?.focus();
  };
  const status = useStatusInset();
  // In the wide layout the later styles win: pageX replaces the bar's side padding of 14, and a
  // fixed top margin of 12 replaces the one worked out from the status inset. The spread of field
  // stands before the fixed props, so it can't override value or the handlers. The placeholder
  // doubles as the accessible name.
  return (
    <View style={[styles.bar, wide ? [styles.wide, styles.wideTop] : { marginTop: barTop(status, 6) }]}>
      <TopButton kitIcon="back" label={final1121WhatsOn.closeSearch} onPress={onClose} />
      <View style={[styles.field, surfaceOf(c, false)]}>
        <KitIcon name="search" size="s" color={value ? c.ink : c.ink3} />
        <ScaledTextInput
          ref={input}
          {...field}
          autoFocus
          aria-label={field.placeholder}
          value={value}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={styles.input}
        />
        {value ? (
          <Press role="button" accessibilityLabel={whatsOn.aClearSearch} hitSlop={8} onPress={clear}>
            <KitIcon name="x" size="s" color={c.ink3} />
          </Press>
        ) : null}
      </View>
    </View>
  );
}

/** A row of chips. With `fade` it stays within the page's column, under a band at its end. */
export function FadeRow({ fade, children }: { fade: boolean; children: ReactNode }) {
  // The band runs from the canvas colour with no opacity to the full colour. Appending "00" works
  // for six-digit hex colours: "#ffffff" becomes "#ffffff00".
  const { c } = useTheme();
  if (!fade) return <ChipRow>{children}</ChipRow>;
  return (
    <View>
      <ChipRow bleed={0}>{children}</ChipRow>
      <View style={styles.band}>
        <Grad colors={[`${c.canvas}00`, c.canvas]} angle={90} />
      </View>
    </View>
  );
}

/**
 * The band lies over the chips, and without pointerEvents "none" it would swallow presses on those
 * beneath it. In input, minWidth 0 lets a long text shrink the field instead of pushing the cross
 * out.
 */
const styles = StyleSheet.create({
  wide: { width: '100%', maxWidth: 1164, alignSelf: 'center' },
  wideTop: { paddingHorizontal: pageX, marginTop: 12 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    marginBottom: 4,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  input: { ...typeStyle('body'), flex: 1, minWidth: 0, minHeight: 44, paddingVertical: 0 },
  band: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 48, pointerEvents: 'none' },
});
