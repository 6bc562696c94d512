/*
 * Draws the coloured card at the top of a plan page: a kicker and a side text on the first line,
 * then a big figure, a line of words and whatever children are passed. Each part is optional and
 * leaves no text behind when it is missing or empty.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Kicker } from '@/kit/page/Kicker';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PlanCardProps {
  kicker?: string;
  right?: string;
  /**
   * Needed for the small text to show, as that is nested inside this one to share its line.
   */
  big?: string;
  /** Follows the big figure on its line. */
  small?: string;
  line?: string | null;
  children?: ReactNode;
}

/**
 * The words keep this colour in light and dark alike; only the gradient under them follows the
 * theme.
 */
const WHITE = '#FFFFFF';

/** The headline of the creator's plan. */
export function PlanCard({ kicker, right, big, small, line, children }: PlanCardProps) {
  // The dark stops 0, 1, 1 push the middle colour to the far end, while in light it sits at 55%.
  const { c, isDark } = useTheme();
  return (
    <View style={[styles.card, c.shadow.button !== 'none' && { boxShadow: c.shadow.button }]}>
      <Grad colors={c.money} locations={isDark ? [0, 1, 1] : [0, 0.55, 1]} radius={18} />
      <View style={styles.top}>
        <View style={styles.kicker}>{kicker ? <Kicker text={kicker} color={WHITE} /> : null}</View>
        {right ? <Text style={styles.right}>{right}</Text> : null}
      </View>
      {big ? (
        <Text style={styles.big}>
          {big}
          {small ? <Text style={styles.small}>{` ${small}`}</Text> : null}
        </Text>
      ) : null}
      {line ? <Text style={styles.line}>{line}</Text> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 18, gap: 6, borderRadius: 18, borderCurve: 'continuous' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  kicker: { flex: 1 },
  right: { ...typeStyle('type'), color: WHITE },
  big: { ...typeStyle('money'), color: WHITE },
  small: { ...typeStyle('itemStrong'), letterSpacing: 0, color: WHITE, opacity: 0.9 },
  line: { ...typeStyle('meta'), color: WHITE, opacity: 0.92 },
});
