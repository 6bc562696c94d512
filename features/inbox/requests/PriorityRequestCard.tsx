import { StyleSheet, View } from 'react-native';

import { countdown } from '@/core/format/countdown';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { RequestCard } from './RequestCard';

interface PriorityRequestCardProps {
  credits: number;
  body?: string | null;
  windowEndsAt?: string | null;
  onRefund: () => void;
}

export function PriorityRequestCard({ credits, body, windowEndsAt, onRefund }: PriorityRequestCardProps) {
  const { gold } = useTheme().c;
  const { inbox } = useStrings();
  const now = useNow();
  const band = (
    <View style={styles.line}>
      <KitIcon name="zap" size={16} color={gold.ink} />
      <Text variant="m" weight="bold" style={{ color: gold.ink }}>
        {inbox.priorityQuestion(credits)}
      </Text>
    </View>
  );
  return (
    <RequestCard band={band} bandTint={gold.tint}>
      {body ? <Text variant="body">{body}</Text> : null}
      <Hair />
      <View style={styles.line}>
        <KitIcon name="clock" size={16} color={gold.ink} />
        <Text variant="m" style={styles.due}>
          {windowEndsAt ? inbox.priorityDue(countdown(windowEndsAt, now)) : inbox.priorityLabel}
        </Text>
        <Button variant="mini" full={false} icon="rotate-ccw" title={inbox.refundShort} onPress={onRefund} />
      </View>
    </RequestCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  due: { flex: 1 },
});
