/*
 * Shows the translated start title through ScreenTitle, in one of two sizes, and lets it wrap.
 */
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ScreenTitle } from '@/kit/top/ScreenTitle';

/** What the app is, in one breath. */
export function StartTitle({ size = 'start' }: { size?: 'start' | 'brand' }) {
  const { startTitle, startAccent } = useStrings().newLookMe;
  return (
    <ScreenTitle
      text={startTitle}
      accent={startAccent || undefined}
      oneLine={false}
      size={size === 'brand' ? 58 : 38}
      style={size === 'brand' ? styles.brand : styles.start}
    />
  );
}

/**
 * Each line height belongs to a font size above, 46 to 38 and 68 to 58, so change them in pairs.
 */
const styles = StyleSheet.create({
  start: { lineHeight: 46 },
  brand: { lineHeight: 68, letterSpacing: -1.2 },
});
