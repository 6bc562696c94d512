import { StyleSheet } from 'react-native';

import { tapSlop } from './tapSlop';
import { AnyIcon, type AnyIconName } from '../icons/AnyIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';

interface GlassButtonProps {
  icon: AnyIconName;
  /** What a screen reader says. */
  label: string;
  /** Beside the icon; it makes the disc a pill. */
  text?: string;
  onPress: () => void;
  /** White with dark marks. */
  solid?: boolean;
}

const SIDE = 40;

/** A button on a picture. It is dark enough to be seen on a bright sky. */
export function GlassButton({ icon, label, text, onPress, solid = false }: GlassButtonProps) {
  const color = solid ? '#0F1420' : '#FFFFFF';
  return (
    <Press
      feel="round"
      role="button"
      aria-label={label}
      hitSlop={tapSlop(SIDE)}
      onPress={() => onPress()}
      style={[styles.button, solid && styles.solid, text ? styles.pill : null]}
    >
      <AnyIcon name={icon} size={20} color={color} />
      {text ? (
        <Text numberOfLines={1} style={[typeStyle('mini'), { color }]}>
          {text}
        </Text>
      ) : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: 'rgba(15,20,32,0.45)',
  },
  solid: { backgroundColor: '#FFFFFF' },
  pill: { paddingHorizontal: 14 },
});
