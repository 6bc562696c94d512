import { StyleSheet } from 'react-native';

import { tap } from '../feedback';
import { AnyIcon, type AnyIconName } from '../icons/AnyIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { tapSlop } from './tapSlop';

interface GlassButtonProps {
  icon: AnyIconName;
  /** What a screen reader says. */
  label: string;
  /** In the icon's place; it makes the disc a pill. */
  text?: string;
  onPress: () => void;
  /** White with dark marks. */
  solid?: boolean;
}

const SIDE = 40;

/** A button on a picture: dark enough to be seen on a bright sky, with a rim that is seen on a dark one. */
export function GlassButton({ icon, label, text, onPress, solid = false }: GlassButtonProps) {
  const color = solid ? '#0F1420' : '#FFFFFF';
  return (
    <Press
      feel="round"
      role="button"
      aria-label={label}
      hitSlop={tapSlop(SIDE)}
      onPress={() => {
        tap();
        onPress();
      }}
      style={[styles.button, solid && styles.solid, text ? styles.pill : null]}
    >
      {text ? (
        <Text numberOfLines={1} style={[typeStyle('mini'), { color }]}>
          {text}
        </Text>
      ) : (
        <AnyIcon name={icon} size={20} color={color} />
      )}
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
    boxShadow: 'inset 0 0 0 1px rgba(255,255,255,0.3)',
  },
  solid: { backgroundColor: '#FFFFFF' },
  pill: { paddingHorizontal: 12, borderRadius: 14 },
});
