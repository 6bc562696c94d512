/*
 * Draws a small line of text with an optional icon before it.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../../../icons/KitIcon';
import type { KitIconName } from '../../../icons/kitIcons';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

/** The small line above a card's title. */
export function LKicker({ text, icon, grey = false }: { text: string; icon?: KitIconName; grey?: boolean }) {
  const { c } = useTheme();
  // One value for icon and text, so `grey` recolours both together.
  const ink = grey ? c.meta : c.primary;
  return (
    <View style={styles.row}>
      {icon ? <KitIcon name={icon} size={14} color={ink} /> : null}
      <Text numberOfLines={1} style={[typeStyle('pill'), styles.text, { color: ink }]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `flexShrink` lets a long text give way and be cut; without it the text could run out of the row
 * beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
