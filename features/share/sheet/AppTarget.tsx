/*
 * Draws one round button with a sign inside and a name below, and reports presses to its owner.
 * The dot is filled either with a plain colour or with a gradient laid under the sign.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface AppTargetProps {
  label: string;
  bg: string;
  /** In place of the plain colour. */
  gradient?: boolean;
  onPress: () => void;
  /** The app's sign. */
  children: ReactNode;
}

/**
 * Three colours, one for each of the stops 0, 0.55 and 1 given to Grad below; the two lists must
 * stay equally long.
 */
const SUNSET = ['#F9A13B', '#D62D77', '#6A3FD0'];

/** One app that a link can go to. */
export function AppTarget({ label, bg, gradient = false, onPress, children }: AppTargetProps) {
  const { c } = useTheme();
  return (
    <Press role="button" aria-label={label} onPress={onPress} style={styles.target}>
      <View style={[styles.dot, !gradient && { backgroundColor: bg }]}>
        {gradient ? <Grad colors={SUNSET} locations={[0, 0.55, 1]} angle={45} radius={28} /> : null}
        {children}
      </View>
      <Text numberOfLines={1} style={[typeStyle('caption'), { color: c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * A radius of 28 is more than half of 52, so the dot is a full circle. The gradient uses the same
 * radius.
 */
const styles = StyleSheet.create({
  target: { alignItems: 'center', gap: 6, minWidth: 60 },
  dot: { width: 52, height: 52, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
});
