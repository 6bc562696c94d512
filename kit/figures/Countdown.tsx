/*
 * Shows how long it is until a moment, as a row of numbers with their units' names below. A
 * ticking clock renders it again and again; each render compares the end with the current time and
 * either splits what is left among the units or, once the end is reached, shows a single closing
 * word.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { Text } from '../text/Text';
import { font } from '../theme/font';
import type { Palette } from '../theme/palette';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';
import { useNow } from '../useNow';
import { splitLeft, type TimeUnit } from './splitLeft';

/**
 * Functions, not colours: the palette depends on the theme and is known only while rendering.
 */
const inks = {
  accent: (c: Palette) => c.primaryStrong,
  gold: (c: Palette) => c.gold.ink,
  red: (c: Palette) => c.red.ink,
  ink: (c: Palette) => c.ink,
};

interface CountdownProps {
  to: string;
  /** The largest first. */
  units?: readonly TimeUnit[];
  tone?: keyof typeof inks;
}

const DAYS_TO_MINUTES: readonly TimeUnit[] = ['d', 'h', 'm'];

/** The time left until something ends. */
export function Countdown({ to, units = DAYS_TO_MINUTES, tone = 'accent' }: CountdownProps) {
  const { c } = useTheme();
  const words = useStrings().uiKit;
  // Only shown seconds need a tick each second. Without them one every 30 seconds will do, and a
  // minute may then change up to that much late.
  const now = useNow(units.includes('s') ? 1000 : 30_000);
  const end = new Date(to).getTime();
  // The negated comparison also catches an unreadable `to`, whose time is NaN. `end <= now` would
  // be false for it and let NaN through to the split.
  if (!(end > now)) return <Text style={[styles.ended, { color: c.meta }]}>{words.ended}</Text>;
  const left = splitLeft(end, now, units);
  // Days stand as they are, smaller units get two digits: 3 days, 4 hours and 9 minutes read 3, 04
  // and 09.
  return (
    <View accessible role="timer" style={styles.row}>
      {units.map((unit) => (
        <View key={unit} style={{ alignItems: 'flex-start' }}>
          <Text style={[styles.number, { color: inks[tone](c) }]}>
            {unit === 'd' ? left.d : String(left[unit]).padStart(2, '0')}
          </Text>
          <Text style={[styles.unit, { color: c.meta }]}>{words.units[unit]}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Digits of equal width keep the numbers from shifting sideways as they tick.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 18 },
  number: {
    fontFamily: font.rn.extrabold,
    fontSize: fs.titleLg,
    lineHeight: lh.titleLg,
    letterSpacing: -0.4,
    fontVariant: ['tabular-nums'],
  },
  unit: { fontFamily: font.rn.semibold, fontSize: fs.caption, lineHeight: lh.caption, letterSpacing: 0 },
  ended: { fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
});
