import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface LNoteProps {
  children?: ReactNode;
  icon?: KitIconName;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Something good to know, beside its icon. */
export function LNote({ children, icon = 'info', iconColor, style }: LNoteProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.note, { backgroundColor: c.sheet }, style]}>
      <KitIcon name={icon} size={20} color={iconColor ?? c.meta} />
      <Text style={[styles.text, { color: c.meta }]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  text: { ...typeStyle('metaTight'), fontSize: 14, lineHeight: 20, flex: 1, minWidth: 0 },
});
