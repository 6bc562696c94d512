/*
 * Draws one pressable row with an icon, a title, an optional second line and an optional chevron.
 * It holds no state: texts and press come from the caller. useDescribed returns two sets of props
 * for the second line, one spread on the press and one on the text, so they have to come from the
 * same call.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export interface LineRowProps {
  /**
   * A plain string names a kit icon, the object form an icon of the other set; typeof tells them
   * apart when drawing.
   */
  icon: KitIconName | { feather: IconName };
  title: string;
  /**
   * An empty string counts as none, as the row tests it for truth.
   */
  meta?: string;
  /** The icon in the app's colour. */
  accent?: boolean;
  /**
   * Raises the least height from 54 to 64; the row can still grow with its text.
   */
  tall?: boolean;
  chevron?: boolean;
  onPress?: () => void;
}

/** A row of the Me tab: an icon, what it leads to, and a line about it. */
export function LineRow(props: LineRowProps) {
  const { icon, title, meta, accent = false, tall = false, chevron = true, onPress } = props;
  const { c } = useTheme();
  const lines = useRowLines();
  const { control, words } = useDescribed(meta);
  // For the icon alone; the title, the second line and the chevron keep their inks whatever
  // `accent` says.
  const colour = accent ? c.primary : c.ink2;
  return (
    <Press
      {...control}
      feel="row"
      role="button"
      aria-label={title}
      onPress={onPress}
      style={[styles.row, tall && styles.tall]}
    >
      {typeof icon === 'string' ? (
        <KitIcon name={icon} size={22} color={colour} />
      ) : (
        <Icon name={icon.feather} size={22} color={colour} />
      )}
      <View style={styles.words}>
        <Text numberOfLines={lines} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
        {meta ? (
          <Text {...words} numberOfLines={lines} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {meta}
          </Text>
        ) : null}
      </View>
      {chevron ? <KitIcon name="chev" size="s" color={c.ink3} /> : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
  tall: { minHeight: 64 },
  words: { flex: 1, minWidth: 0 },
});
