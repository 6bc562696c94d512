import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { useTheme } from '@/kit/theme/useTheme';

/** An icon at the start of a pane's row, in a holder that keeps all titles in line. */
export function PlainIcon({ icon }: { icon: KitIconName }) {
  const { c } = useTheme();
  return (
    <View style={styles.holder}>
      <KitIcon name={icon} size="i" color={c.ink2} />
    </View>
  );
}

const styles = StyleSheet.create({ holder: { width: 28, alignItems: 'center' } });
