/*
 * Lays out create actions as a grid of low tiles, each an icon beside a one-line label. The window
 * width picks the column count, EvenRows receives the tiles with that count, and a press runs the
 * tile's own onPress. A tile's sub text is not drawn: it goes to spokenTile for the accessible
 * label.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { type ActionTile, spokenTile, useTileGround } from '../../../create/ActionTile';
import { ActionIcon } from './ActionIcon';
import { EvenRows } from '../../../create/EvenRows';

/** Small tiles of one word each. */
export function TileGrid({ tiles }: { tiles: readonly ActionTile[] }) {
  const { c } = useTheme();
  const ground = useTileGround();
  // The hook renders again when the window changes, so the count follows a rotation or resize: 359
  // wide gives 2 columns, 360 gives 3.
  const columns = useWindowDimensions().width < 360 ? 2 : 3;
  return (
    <View style={styles.grid}>
      <EvenRows columns={columns}>
        {tiles.map((tile) => (
          <Press
            key={tile.key}
            role="button"
            feel="wide"
            aria-label={spokenTile(tile.label, tile.sub)}
            onPress={tile.onPress}
            style={[styles.tile, { backgroundColor: ground }]}
          >
            <ActionIcon tile={tile} size={20} color={c.primaryStrong} />
            <Text numberOfLines={1} style={[styles.label, { color: c.ink }]}>
              {tile.label}
            </Text>
          </Press>
        ))}
      </EvenRows>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: 8 },
  tile: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  label: { ...typeStyle('chip'), fontFamily: font.rn.extrabold, flexShrink: 1 },
});
