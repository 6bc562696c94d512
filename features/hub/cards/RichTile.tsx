import { StyleSheet, View } from 'react-native';

import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

import { IconSquare } from './IconSquare';
import { HUB_HUE, type MarkedPlace, placeIcon } from './placeLooks';

interface RichTileProps {
  kind: MarkedPlace;
  size?: number;
  muted?: boolean;
}

/** A place's mark, in its hue. */
export function RichTile({ kind, size = 40, muted = false }: RichTileProps) {
  const { isDark } = useTheme();
  const hue = HUB_HUE[kind];
  return (
    <View style={muted && styles.muted}>
      <IconSquare
        icon={placeIcon(kind)}
        size={size}
        tint={rgba(hue, isDark ? 0.22 : 0.14)}
        ink={isDark ? '#FFFFFF' : hue}
      />
    </View>
  );
}

const styles = StyleSheet.create({ muted: { opacity: 0.5 } });
