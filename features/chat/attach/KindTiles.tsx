import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { useTheme } from '@/kit/theme/useTheme';
import { tintGrid, TintTile } from '@/kit/cards/TintTile';

import { attachInk } from './attachInks';

export interface KindTile {
  key: string;
  label: string;
  onPress: () => void;
  kit?: KitIconName;
  /** Drawn where the kit has no icon for it. */
  icon?: IconName;
}

/** What can be added to a message, each in its own colour. */
export function KindTiles({ tiles }: { tiles: readonly KindTile[] }) {
  const { mode } = useTheme();
  return (
    <View style={tintGrid}>
      {tiles.map(({ key, label, onPress, kit, icon }) => {
        const ink = attachInk(key, mode);
        const drawn = kit ? (
          <KitIcon name={kit} size="s" color={ink} />
        ) : icon ? (
          <Icon name={icon} size={20} color={ink} />
        ) : null;
        return <TintTile key={key} ink={ink} icon={drawn} label={label} onPress={onPress} />;
      })}
      {/* The last tile of an odd number keeps its size. */}
      {tiles.length % 2 ? <View style={styles.gap} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ gap: { flexGrow: 1, flexBasis: '47%' } });
