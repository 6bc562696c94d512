import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInCard, useOnPopup } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { useWideKind } from '../layout/windowKind';
import { surfaceOf } from './surfaceOf';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface BannerProps {
  text: ReactNode;
  icon?: KitIconName;
  iconColor?: string;
  right?: ReactNode;
  tone?: 'green';
}

/** A line that a page must not hide. */
export function Banner({ text, icon = 'info', iconColor, right, tone }: BannerProps) {
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  const sunk = useWideKind() === 'web' && (inCard || onPopup);
  const green = tone === 'green';
  return (
    <View style={[styles.banner, green ? { backgroundColor: c.mint.tint } : surfaceOf(c, sunk)]}>
      <KitIcon name={icon} size="s" color={iconColor ?? (green ? c.mint.ink : c.primary)} />
      <Text style={[typeStyle('banner'), styles.grow, { color: c.ink }]}>{text}</Text>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderCurve: 'continuous',
  },
  grow: { flex: 1, minWidth: 0 },
});
