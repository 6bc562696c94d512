import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';
import { MoneyArrow } from './MoneyArrow';

interface CreatorMoneyRowProps {
  dir: 'in' | 'out';
  title: string;
  sub?: string | null;
  /** Drawn by the caller: the signed amount, and what was held back of it. */
  right?: ReactNode;
  rightSub?: ReactNode;
  onPress?: () => void;
}

/** One movement in the creator's ledger. */
export function CreatorMoneyRow({ dir, title, sub, right, rightSub, onPress }: CreatorMoneyRowProps) {
  const { c } = useTheme();
  const body = (
    <>
      <MoneyArrow dir={dir} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.title, { color: c.ink }]}>
          {title}
        </Text>
        {sub ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {sub}
          </Text>
        ) : null}
      </View>
      {right || rightSub ? (
        <View style={styles.end}>
          {right}
          {rightSub}
        </View>
      ) : null}
      {onPress ? <Icon name="chevron-right" size={16} color={c.ink3} /> : null}
    </>
  );
  if (!onPress) return <View style={styles.row}>{body}</View>;
  return (
    <Press
      role="button"
      feel="none"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: c.inset }]}
    >
      {body}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0 },
  title: {
    fontFamily: font.rn.bold,
    fontSize: fs.body,
    lineHeight: lh.body,
    letterSpacing: 0,
    fontVariant: ['tabular-nums'],
  },
  end: { alignItems: 'flex-end', gap: 1, flexShrink: 0 },
});
