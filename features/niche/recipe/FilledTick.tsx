import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { useTheme } from '@/kit/theme/useTheme';

export function FilledTick({ on }: { on: boolean }) {
  const { c } = useTheme();
  return (
    <View style={[styles.dot, { backgroundColor: on ? c.primarySolid : c.track }]}>
      {on ? <KitIcon name="check" size="xs" color="#FFFFFF" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
