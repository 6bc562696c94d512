import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';

/** Takes away the tile at whose corner it sits. */
export const CloseDot = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press role="button" aria-label={label} hitSlop={8} onPress={onPress} style={styles.dot}>
    <KitIcon name="x" size="xs" color="#FFFFFF" />
  </Press>
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0D111C',
  },
});
