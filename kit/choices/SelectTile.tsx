/*
 * Draws a wide radio row with an optional icon, a title with an optional subtitle, optional
 * trailing text, and a tick or an empty ring at the end. The caller owns the selection: `selected`
 * drives the colours and the mark, and a press only calls onPress. Whether the row can be pressed
 * depends on onPress being given, while `off` changes nothing but the look.
 */
import { StyleSheet, View } from 'react-native';

import { useLayer } from '../contexts';
import { tap } from '../feedback';
import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { radius, space } from '../theme/sizes';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface SelectTileProps {
  selected: boolean;
  title: string;
  subtitle?: string | null;
  icon?: IconName;
  /** On the right: a price, or the word for free. */
  trailing?: string | null;
  /** It is gone, and fades; the subtitle, which says why, does not. */
  off?: boolean;
  /**
   * Leaving this out disables the row and announces it as disabled. A tile that is `off` still
   * reacts to presses as long as this is passed.
   */
  onPress?: () => void;
}

const white = '#FFFFFF';

/** One of a few things to choose from. */
export function SelectTile({ selected, title, subtitle, icon, trailing, off, onPress }: SelectTileProps) {
  const { c, isDark } = useTheme();
  // Matters only at rest, where it picks c.sheet or c.inset; a selected row takes c.primarySolid
  // on any layer.
  const onPage = useLayer() === 'page';
  const ink = selected ? white : c.ink;
  // The subtitle's colour. It is never combined with styles.off, so the reason stays readable
  // while the title and the trailing text drop to half opacity.
  const quiet = selected ? 'rgba(255,255,255,0.85)' : c.meta;
  return (
    <Press
      feel="wide"
      role="radio"
      accessibilityState={{ checked: selected, disabled: !onPress }}
      disabled={!onPress}
      onPress={
        onPress &&
        (() => {
          // Choosing the selected row again gives no feedback, but onPress still runs.
          if (!selected) tap();
          onPress();
        })
      }
      style={[styles.row, { backgroundColor: selected ? c.primarySolid : onPage ? c.sheet : c.inset }]}
    >
      {icon ? <Icon name={icon} color={selected ? white : c.primary} /> : null}
      <View style={styles.text}>
        <Text style={[styles.title, { color: ink }, off && styles.off]}>{title}</Text>
        {subtitle ? <Text style={[styles.sub, { color: quiet }]}>{subtitle}</Text> : null}
      </View>
      {trailing ? <Text style={[styles.trailing, { color: ink }, off && styles.off]}>{trailing}</Text> : null}
      {selected ? (
        <View style={styles.tick}>
          <KitIcon name="check" size={13} stroke={2.8} color={c.primarySolid} />
        </View>
      ) : (
        <View
          style={[
            styles.empty,
            { borderColor: isDark ? 'rgba(255,255,255,0.28)' : '#C3C9D6' },
            off && styles.off,
          ]}
        />
      )}
    </Press>
  );
}

/**
 * The tick and the empty ring are both 20 by 20, so selecting a row does not shift its text. The
 * text column takes the free width, and minWidth 0 lets it shrink beside the trailing text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
    borderCurve: 'continuous',
  },
  text: { flex: 1, minWidth: 0, gap: space[1] },
  title: { fontFamily: font.rn.semibold, fontSize: fs.body, lineHeight: lh.body, letterSpacing: 0 },
  sub: { fontFamily: font.rn.medium, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
  trailing: { fontFamily: font.rn.bold, fontSize: fs.body, letterSpacing: 0, fontVariant: ['tabular-nums'] },
  tick: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: { width: 20, height: 20, borderRadius: 10, borderWidth: 2 },
  off: { opacity: 0.5 },
});
