import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';

const COVER = 112;

interface SummaryCardProps {
  cover?: string | null;
  tag: ReactNode;
  line?: string;
  title?: string;
  children?: ReactNode;
}

export const SummaryCard = ({ cover, tag, line, title, children }: SummaryCardProps) => (
  <Card kind="bare" style={styles.card}>
    {cover ? <Img uri={cover} w={600} h={COVER} style={styles.cover} /> : null}
    <View style={styles.body}>
      <View style={styles.top}>
        <View>{tag}</View>
        <Text variant="m" numberOfLines={1} style={styles.line}>
          {line}
        </Text>
      </View>
      <Text variant="heading">{title}</Text>
      {children}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  cover: { width: '100%', height: COVER },
  body: { padding: 16, gap: 8 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { flex: 1 },
});
