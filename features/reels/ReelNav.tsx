/*
 * Draws two round buttons, one above the other, at a given distance from the right edge and
 * centred over the full height. A handler that is left out means that there is nowhere to go that
 * way: its button keeps its place, but is disabled and drawn at half opacity.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface ReelNavProps {
  right: number;
  onUp?: () => void;
  onDown?: () => void;
}

/** The way to the next reel where nobody swipes. */
export function ReelNav({ right, onUp, onDown }: ReelNavProps) {
  const words = useStrings().shell.reels;
  return (
    <View style={[styles.column, { right }]}>
      <ReelNavButton label={words.prevReel} turn="90deg" onPress={onUp} />
      <ReelNavButton label={words.nextReel} turn="-90deg" onPress={onDown} />
    </View>
  );
}

/**
 * One icon serves both ways: a quarter turn clockwise for the previous reel, a quarter turn back
 * for the next.
 */
function ReelNavButton({ label, turn, onPress }: { label: string; turn: string; onPress?: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={label}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.button, { backgroundColor: c.sheet, opacity: onPress ? 1 : 0.5 }]}
    >
      <KitIcon name="back" color={c.ink} style={{ transform: [{ rotate: turn }] }} />
    </Press>
  );
}

/**
 * The column spans the full height, so box-none lets touches around the buttons reach what lies
 * under it.
 */
const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    gap: 14,
    pointerEvents: 'box-none',
  },
  button: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
