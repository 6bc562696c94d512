import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InCardContext } from '@/kit/contexts';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface RequestCardProps {
  band: ReactNode;
  bandTint: string;
  children: ReactNode;
}

/** The frame of a request that a thread carries. */
export function RequestCard({ band, bandTint, children }: RequestCardProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }]}>
      <View style={[styles.band, { backgroundColor: bandTint }]}>{band}</View>
      <InCardContext value>
        <View style={styles.body}>{children}</View>
      </InCardContext>
    </View>
  );
}

export function Field({
  label,
  first = false,
  children,
}: {
  label: string;
  first?: boolean;
  children: ReactNode;
}) {
  const { c } = useTheme();
  return (
    <>
      {first ? null : <Hair />}
      <View style={styles.field}>
        <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{label}</Text>
        {children}
      </View>
    </>
  );
}

export function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.fact}>
      <Text variant="m">{label}</Text>
      <Text variant="body" weight="bold" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, borderCurve: 'continuous', overflow: 'hidden' },
  band: { paddingHorizontal: 16, paddingVertical: 12 },
  body: { padding: 16, paddingTop: 12, gap: 10 },
  field: { gap: 4 },
  fact: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, textAlign: 'right' },
});
