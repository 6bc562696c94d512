/*
 * Lays topics out as a wrapping grid of tiles, each coloured from its topic's hue. TopicTiles
 * works out which tiles are on from `picked` and sends every press to onToggle; it keeps no
 * selection itself. Tile turns the hue into shades for the current theme mode and uses them for
 * background, border, glyph and tick.
 */
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';

import { useLayer } from '../contexts';
import { tap } from '../feedback';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import { NICHE_ICON } from '../cards/nicheMaps';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { hues } from '../theme/hues';
import { NICHE_ORDER, nicheInfo, type NicheKey } from '../theme/niches';
import { accentShades } from '../theme/accentShades';
import { useTheme } from '../theme/useTheme';

/** The topics that people may be asked about. */
export const TOPIC_ORDER = NICHE_ORDER.filter((niche) => niche !== 'other');

/**
 * A last row holding one tile out of six lacks five, hence one filler fewer than this. Six columns
 * need 6 × 150 + 5 × 10 = 950 of width and a seventh fits from 1110, so a wider grid needs a
 * higher number.
 */
const MOST_COLUMNS = 6;

interface TopicTilesProps {
  kinds?: readonly NicheKey[];
  /**
   * Only membership counts: order and duplicates make no difference, and a key that is not among
   * `kinds` shows nowhere.
   */
  picked: readonly string[];
  /** One pick at a time. */
  single?: boolean;
  /**
   * Called for picking and unpicking alike. `single` changes just the announced roles, so dropping
   * the earlier pick is up to the caller.
   */
  onToggle: (kind: NicheKey) => void;
}

/** Topics to pick, each in its own colour. */
export function TopicTiles({ kinds = TOPIC_ORDER, picked, single = false, onToggle }: TopicTilesProps) {
  return (
    <View role={single ? 'radiogroup' : 'group'} style={styles.grid}>
      {kinds.map((kind) => (
        <Tile
          key={kind}
          kind={kind}
          on={picked.includes(kind)}
          single={single}
          onPress={() => onToggle(kind)}
        />
      ))}
      {/* The tiles of the last row are as wide as those above it. */}
      {Array.from({ length: MOST_COLUMNS - 1 }, (_, at) => (
        <View key={`rest-${at}`} style={styles.width} />
      ))}
    </View>
  );
}

interface TileProps {
  kind: NicheKey;
  on: boolean;
  single: boolean;
  onPress: () => void;
}

function Tile({ kind, on, single, onPress }: TileProps) {
  const { c, mode } = useTheme();
  const info = nicheInfo(kind);
  // The Hindi label is used for the locale 'hi' alone; every other locale gets info.label.
  const hindi = useLocale() === 'hi';
  // Depends on the theme mode as well as the hue, so a topic's shades are worked out at render and
  // not kept as constants.
  const shades = accentShades(hues[info.hue].primary, mode);
  const rest = useLayer() === 'page' ? c.sheet : c.inset;
  return (
    <Press
      role={single ? 'radio' : 'checkbox'}
      accessibilityState={{ checked: on }}
      onPress={() => {
        // Every press gives feedback, also one on a tile that is already on, since that may unpick
        // it.
        tap();
        onPress();
      }}
      style={[
        styles.width,
        styles.tile,
        { backgroundColor: on ? shades.soft : rest, borderColor: on ? shades.solid : 'transparent' },
      ]}
    >
      <View style={[styles.glyph, { backgroundColor: on ? shades.solid : shades.soft }]}>
        <Icon name={NICHE_ICON[kind]} size={22} color={on ? '#FFFFFF' : shades.deep} />
      </View>
      <Text style={[typeStyle('slot'), { color: c.ink }]} numberOfLines={2}>
        {hindi ? info.labelHi : info.label}
      </Text>
      {on ? (
        <View style={[styles.tick, { backgroundColor: shades.solid }]}>
          <KitIcon name="check" size={12} stroke={2.6} color="#FFFFFF" />
        </View>
      ) : null}
    </Press>
  );
}

/**
 * The border of 2 is there at rest too, only transparent, so picking a tile does not resize it.
 * `width` is shared with the fillers and must stay the same for both to keep the last row aligned.
 * The tick is placed absolutely and takes no room from the label.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  width: { flexGrow: 1, flexBasis: 150, maxWidth: 240 },
  tile: {
    minHeight: 108,
    justifyContent: 'space-between',
    gap: 12,
    padding: 14,
    borderRadius: 20,
    borderCurve: 'continuous',
    borderWidth: 2,
  },
  glyph: { width: 40, height: 40, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  tick: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
