/*
 * Lays out one payment on Row: a direction mark, the title with up to two lines below, and a
 * figure at the end. Figure and rightSub share that end, which is left out when both are empty.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hair } from './Hair';
import type { KitIconName } from '../icons/kitIcons';
import { IoMark } from '../marks/IoMark';
import { Row } from './Row';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface MoneyRowProps {
  /**
   * Plain text takes Row's title style; an element is placed as it is.
   */
  title: ReactNode;
  meta?: ReactNode;
  /** A second line under `meta`. */
  sub?: string | null;
  amount?: string | null;
  /** Words in the amount's place. */
  right?: string | null;
  rightSub?: string | null;
  /**
   * Picks the mark and the colour of the amount; left out, it counts as "in".
   */
  dir?: 'in' | 'out';
  icon?: KitIconName;
  /** False draws a line to the next row. */
  last?: boolean;
  /** Lets the words take as many lines as they need. */
  wrap?: boolean;
  onPress?: () => void;
}

/** One movement of money: where it came from or went, and how much. */
export function MoneyRow(props: MoneyRowProps) {
  const { title, meta, sub, amount, right, rightSub, dir = 'in', icon, last = true } = props;
  const { wrap, onPress } = props;
  const { c } = useTheme();
  // Only null or undefined lets `right` step in; an empty amount still wins and shows no figure.
  const figure = amount ?? right;
  // With a sub, both lines become one element that Row places untouched, so each stays on one line
  // even with `wrap`. Without it, meta goes to Row, which wraps a plain text itself.
  const lines = sub ? (
    <View>
      {meta ? (
        <Text variant="rowSub" tone="meta" numberOfLines={1}>
          {meta}
        </Text>
      ) : null}
      <Text variant="rowSub" tone="meta" numberOfLines={1}>
        {sub}
      </Text>
    </View>
  ) : (
    meta
  );
  // Green is kept for an incoming amount; words from `right` stay in the normal ink whatever the
  // direction.
  const end = (
    <View style={styles.end}>
      {figure ? (
        <Text
          numberOfLines={1}
          style={[styles.amount, { color: amount && dir === 'in' ? c.mint.ink : c.ink }]}
        >
          {figure}
        </Text>
      ) : null}
      {rightSub ? (
        <Text variant="rowSub" tone="meta" numberOfLines={1}>
          {rightSub}
        </Text>
      ) : null}
    </View>
  );
  return (
    <>
      <Row
        wrap={wrap}
        leading={<IoMark dir={dir} icon={icon} />}
        title={title}
        meta={lines}
        right={figure || rightSub ? end : null}
        chevron={!!onPress}
        onPress={onPress}
      />
      {last ? null : <Hair inset={66} />}
    </>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', flexShrink: 0 },
  amount: { ...typeStyle('value'), fontVariant: ['tabular-nums'] },
});
