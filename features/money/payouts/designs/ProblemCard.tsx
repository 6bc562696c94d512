import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { PlainMark } from '@/kit/money/PlainMark';
import { StatusWord } from '@/kit/money/StatusWord';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';

import { MetaLine } from '../MetaLine';

interface ProblemCardProps {
  icon: KitIconName;
  title: string;
  meta: string;
  status: string;
}

/** A payout that did not arrive, in a line. */
export function ProblemCard({ icon, title, meta, status }: ProblemCardProps) {
  const { mode } = useTheme();
  return (
    <Card style={styles.card}>
      <PlainMark icon={icon} color={CHAT.urgent[mode]} />
      <View style={styles.words}>
        <Text style={typeStyle('heading')}>{title}</Text>
        <MetaLine text={meta} />
      </View>
      <StatusWord tone="urgent" text={status} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
