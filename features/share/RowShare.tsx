/*
 * Renders a small icon button at the end of a row and leaves the sharing itself to onPress. The
 * label is not drawn but only read out after the translated word for sharing, so that a screen
 * reader can tell the buttons of one list apart.
 */
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface RowShareProps {
  onPress: () => void;
  /** What the row is about. */
  label?: string;
}

/** The share button at the end of a list's row. */
export function RowShare({ onPress, label }: RowShareProps) {
  const { c } = useTheme();
  const { share } = useStrings().shareItem;
  return (
    <Press
      role="button"
      aria-label={label ? `${share} · ${label}` : share}
      hitSlop={6}
      onPress={onPress}
      style={styles.box}
    >
      <KitIcon name="send" size="s" color={c.primaryStrong} />
    </Press>
  );
}

const styles = StyleSheet.create({
  box: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
