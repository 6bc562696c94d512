/*
 * Shows tiles in a grid under an optional title. Each tile takes its colour and icon from its kind
 * where it has one, and falls back to the primary colour and its own icon where it has not.
 */
import { StyleSheet, View } from 'react-native';

import { tintGrid, TintTile } from '@/kit/cards/TintTile';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { ActionTile } from '../../../create/ActionTile';
import { ActionIcon } from './ActionIcon';
import { KIND_ICONS } from '../../../create/createKinds';
import { useKindColor } from '../../../create/useKindColor';

/** Things to create, each in the colour of its kind. */
export function KindTiles({ title, tiles }: { title?: string; tiles: readonly ActionTile[] }) {
  const { c } = useTheme();
  // Without tiles the title goes too, so no heading stands over an empty grid.
  if (!tiles.length) return null;
  return (
    <View>
      {title ? (
        <Text role="heading" style={[styles.title, { color: c.ink }]}>
          {title}
        </Text>
      ) : null}
      <View style={styles.grid}>
        {tiles.map((tile) => (
          <KindTile key={tile.key} tile={tile} />
        ))}
      </View>
    </View>
  );
}

function KindTile({ tile }: { tile: ActionTile }) {
  const { c } = useTheme();
  // Covers both a tile without a kind and a kind for which no colour is found.
  const ink = useKindColor(tile.kind)?.ink ?? c.primaryStrong;
  // The icon of the kind replaces the tile's own kit icon. It is set on a copy, and ActionIcon
  // looks at kit first, so the tile's other icon shows only when this is empty.
  const kit = tile.kind ? KIND_ICONS[tile.kind] : tile.kit;
  const icon = <ActionIcon tile={{ ...tile, kit }} size={20} color={ink} />;
  // A blank second line keeps all tiles tall.
  return <TintTile ink={ink} icon={icon} label={tile.label} sub={tile.sub || ' '} onPress={tile.onPress} />;
}

/**
 * The gap comes after the spread, so it holds here whatever the shared grid sets.
 */
const styles = StyleSheet.create({
  title: { ...typeStyle('itemStrong'), marginBottom: 10, marginHorizontal: 4 },
  grid: { ...tintGrid, gap: 12 },
});
