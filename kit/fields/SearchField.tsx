/*
 * Draws a search icon and a text input in one rounded box, and picks the box's surface from where
 * it lies: on a popup, in a card or on the page. What the caller passes is spread after the search
 * defaults and so can replace them, while its style is laid over the base styles instead of taking
 * their place.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, type TextInputProps, View, type ViewProps } from 'react-native';

import { useInCard, useOnPopup } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import { useWideKind } from '../layout/windowKind';
import { surfaceOf } from '../cards/surfaceOf';
import { ScaledTextInput } from '../text/ScaledTextInput';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/**
 * React Native for web turns this into a `data-field` attribute. The cast is needed because the
 * native View types do not know `dataSet`.
 */
const ringed = { dataSet: { field: '' } } as ViewProps;

/** A field that searches the list under it. */
export function SearchField({ placeholder, ...rest }: TextInputProps & { ref?: Ref<TextInputInstance> }) {
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  // On a popup the surface flag is set at any width, but in a card only when the window is not of
  // the phone kind.
  const wide = useWideKind() !== 'phone';
  return (
    <View {...ringed} style={[styles.box, surfaceOf(c, onPopup || (inCard && wide))]}>
      <KitIcon name="search" size="s" color={c.ink3} />
      <ScaledTextInput
        aria-label={placeholder}
        placeholder={placeholder}
        inputMode="search"
        returnKeyType="search"
        {...rest}
        style={[typeStyle('body'), styles.input, rest.style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  input: { flex: 1, minWidth: 0, minHeight: 48, paddingVertical: 0 },
});
