import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';

interface CloseDotProps {
  label: string;
  /** Lies on the picture instead of over its edge. */
  inside?: boolean;
  onPress: () => void;
}

/** Takes away the tile at whose corner it sits. */
export const CloseDot = ({ label, inside = false, onPress }: CloseDotProps) => (
  <Press
    role="button"
    aria-label={label}
    hitSlop={8}
    onPress={onPress}
    style={[styles.dot, inside && styles.inside]}
  >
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
  inside: { top: 4, right: 4, width: 22, height: 22, borderRadius: 11, backgroundColor: 'rgba(0,0,0,0.55)' },
});
