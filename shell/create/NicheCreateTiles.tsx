/*
 * Draws the grid from which creators pick something typical of their niche: a kicker, then two
 * blocks of two columns, full tiles first and compact ones below. Names, icons, hints and press
 * handlers arrive ready from useNicheCreateItems, so a tile adds only colours and its spoken
 * label.
 */
import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { Icon } from '@/kit/icons/Icon';
import { Kicker } from '@/kit/page/Kicker';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { spokenTile, useTileGround } from './ActionTile';
import { EvenRows } from './EvenRows';
import { type NicheCreateItem, useNicheCreateItems } from './useNicheCreateItems';

interface NicheCreateTilesProps {
  communityId: string;
  niche: NicheKey | null | undefined;
  onClose: () => void;
}

/** What the creators of a niche make most, to press. */
export function NicheCreateTiles({ communityId, niche, onClose }: NicheCreateTilesProps) {
  const { kicker, items, compact } = useNicheCreateItems(communityId, niche, onClose);
  // Looking at `items` is enough: both lists are slices of one, and `items` takes the front, so
  // `compact` can't hold anything while `items` is empty.
  if (!items.length) return null;
  // EvenRows keys its cells by position, so this key is what makes a cell mount a fresh tile when
  // another kind moves into its place.
  const draw = (item: NicheCreateItem) => <Tile key={item.kind} {...item} />;
  return (
    <View style={styles.menu}>
      <Kicker text={kicker} />
      <EvenRows columns={2}>{items.map(draw)}</EvenRows>
      <EvenRows columns={2}>{compact.map(draw)}</EvenRows>
    </View>
  );
}

function Tile({ icon, name, hint, onPress }: NicheCreateItem) {
  const { c } = useTheme();
  const ground = useTileGround();
  return (
    <Press
      role="button"
      feel="wide"
      aria-label={spokenTile(name, hint)}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: ground }]}
    >
      <Icon name={icon} size={20} color={c.primaryStrong} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('itemStrong'), { color: c.ink }]}>
          {name}
        </Text>
        {hint ? <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{hint}</Text> : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  menu: { gap: 8 },
  tile: {
    flexGrow: 1,
    flexDirection: 'row',
    gap: 10,
    padding: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
