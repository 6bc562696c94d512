/*
 * Draws a card with a sparkle and a label in its head, the passed text below them and the caller's
 * children at the bottom. It keeps no state, so another draft appears as soon as another text is
 * passed, and the polite live region lets a screen reader announce it without interrupting.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** A text that AI wrote, with what can be done with it. */
export function AiDraftCard({
  label,
  text,
  children,
}: {
  label: string;
  text: string;
  children?: ReactNode;
}) {
  const { c } = useTheme();
  return (
    <Card>
      <View style={styles.head}>
        <KitIcon name="sparkle" size="xs" color={c.primary} />
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{label}</Text>
      </View>
      <Text aria-live="polite" style={[styles.text, { color: c.ink }]}>
        {text}
      </Text>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...typeStyle('body'), marginTop: 4 },
});
