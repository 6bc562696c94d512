/*
 * Shows counters as pressable tiles in a grid that wraps after three. QueueTiles maps the data to
 * Tile, which picks colours from the theme, the optional tint and the gold flag. No state is kept,
 * so counts and selection come from the caller with each render.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { mix, rgba } from '@/kit/theme/colour';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export interface QueueTile {
  key: string;
  label: string;
  /**
   * Text is accepted as well as a number, and either is drawn as given. Zero is shown too.
   */
  count: number | string;
  sub: string;
  icon: IconName;
  /** The icon's colour, as "#" and six digits. */
  tint?: string;
  /**
   * Gold adds a gradient behind the words and recolours the count and the sub line. The icon keeps
   * following tint.
   */
  gold?: boolean;
  /**
   * Reaches assistive technology through aria-selected; the tile's colours don't depend on it.
   */
  on?: boolean;
  onPress: () => void;
}

/**
 * The light theme mixes the tint with black at 0.15. The dark theme leaves it alone, except for
 * the dark slate #334155, which is swapped for a lighter one that stands out on a dark sheet. The
 * match is on the exact string.
 */
function iconColour(tint: string, isDark: boolean) {
  if (!isDark) return mix(tint, '#000000', 0.15);
  return tint === '#334155' ? '#94A3B8' : tint;
}

function Tile({ tile }: { tile: QueueTile }) {
  const { label, count, sub, icon, tint, gold = false, on = false, onPress } = tile;
  const { c, isDark } = useTheme();
  // instantPress is spread first so that the props after it win. The label joins three texts with
  // commas, so a tile is announced as one phrase, such as "Reports, 3, new today".
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="button"
      aria-label={`${label}, ${count}, ${sub}`}
      aria-selected={on}
      onPress={() => onPress()}
      style={[styles.tile, { backgroundColor: c.sheet }]}
    >
      {gold ? (
        <Grad
          colors={isDark ? ['rgba(227,160,8,0.2)', rgba('#E3A008', 0)] : ['#FFF1C9', '#FFFBEE']}
          angle={149}
        />
      ) : null}
      <View style={styles.top}>
        <Icon name={icon} size={22} color={tint ? iconColour(tint, isDark) : c.ink2} />
        <Text style={[styles.count, { color: gold ? c.gold.ink : c.ink }]}>{count}</Text>
      </View>
      <Text variant="caption" weight="bold" numberOfLines={1}>
        {label}
      </Text>
      <Text numberOfLines={1} style={[styles.sub, { color: gold ? c.gold.ink : c.ink3 }]}>
        {sub}
      </Text>
    </Press>
  );
}

/** Counters, three in a row. */
export const QueueTiles = ({ tiles }: { tiles: readonly QueueTile[] }) => (
  <View style={styles.grid}>
    {tiles.map((tile) => (
      <Tile key={tile.key} tile={tile} />
    ))}
  </View>
);

/**
 * Three tiles at 31% take 93% of the width, which leaves 7% for two gaps of 8. That fits from
 * about 229 wide, since 16 / 0.07 is about 229, and a fourth tile wraps. flexGrow then fills the
 * line, so one or two tiles on the last line grow wider than those above. The hidden overflow
 * clips the gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    flexBasis: '31%',
    flexGrow: 1,
    minWidth: 0,
    padding: 12,
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  count: { ...typeStyle('section'), fontVariant: ['tabular-nums'] },
  sub: typeStyle('caption'),
});
