/*
 * A pressable row with an icon, a label and an optional second line, used for one action in a
 * menu. The same row serves a full-size list and a compact menu, which differ in size and in the
 * role given to assistive technology.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface ActionRowProps {
  icon: KitIconName;
  label: string;
  meta?: string;
  /**
   * Colours both label and icon, and wins over ink.
   */
  danger?: boolean;
  /** In a menu beside the post: smaller, with a larger icon in a colour of its own. */
  compact?: boolean;
  /**
   * Colours the icon alone; without it the icon takes the theme's ink.
   */
  ink?: string;
  onPress: () => void;
}

/** One thing to do with a post. */
export function ActionRow({ icon, label, meta, danger, compact = false, ink, onPress }: ActionRowProps) {
  const { c } = useTheme();
  const words = danger ? c.danger : c.ink;
  return (
    <Press
      feel="row"
      role={compact ? 'menuitem' : 'button'}
      onPress={onPress}
      style={[styles.row, compact && styles.compact]}
    >
      <KitIcon name={icon} size={compact ? 24 : 22} color={danger ? c.danger : (ink ?? c.ink)} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('row'), { color: words }]}>
          {label}
        </Text>
        {meta ? (
          <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
            {meta}
          </Text>
        ) : null}
      </View>
    </Press>
  );
}

/**
 * compact is laid over row, so it lowers the height from 52 to 44 and the vertical padding from 10
 * to 8, while the gap and side padding stay.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
  compact: { minHeight: 44, paddingVertical: 8 },
  words: { flex: 1, gap: 2 },
});
