/*
 * Turns tiles into pressable rows with an icon, a label, an optional second line and a chevron.
 * The rows come back as a bare array, so the parent lays them out and an empty list shows nothing.
 * Colours follow the position of a row and the number of its list, not what the tile creates.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { kindColor } from '@/kit/theme/kindColors';
import { useTheme } from '@/kit/theme/useTheme';

import { type ActionTile, spokenTile } from '../../../create/ActionTile';
import { ActionIcon } from './ActionIcon';

/** Two lists below each other do not begin with the same colour. */
const INKS = [
  ['post', 'challenge', 'product', 'course'],
  ['reel', 'poll', 'giveaway', 'program'],
] as const;

/** Things to create, as a list. `n` counts the lists of a page. */
export function ActionRows({ tiles, n = 0 }: { tiles: readonly ActionTile[]; n?: number }) {
  // In the second list, n = 1, the sixth row has at = 5: 1 % 2 picks the second set and 5 % 4 its
  // second entry, poll. The colours repeat after four rows. Count n from 0 up, since a negative
  // odd number finds no set.
  const { c, mode } = useTheme();
  return tiles.map((tile, at) => (
    <Press
      key={tile.key}
      role="button"
      feel="wide"
      aria-label={spokenTile(tile.label, tile.sub)}
      onPress={tile.onPress}
      style={[styles.row, at > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: c.hairline }]}
    >
      <ActionIcon tile={tile} size={24} color={kindColor(INKS[n % 2]![at % 4]!, mode)} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {tile.label}
        </Text>
        {tile.sub ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {tile.sub}
          </Text>
        ) : null}
      </View>
      <KitIcon name="chev" size="s" color={c.ink3} />
    </Press>
  ));
}

/**
 * The words take the room that is left and may shrink below their natural width, so a long label
 * is cut and the chevron stays in the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 56, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0 },
});
