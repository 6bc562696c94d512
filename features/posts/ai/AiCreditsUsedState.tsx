/*
 * Turns the loosely typed detail of a refusal into a notice: a headline and reset time on top,
 * then a card with the used figure, a bar and the reset time again. The values arrive as unknown,
 * so each one is converted or defaulted before it reaches the wording. The same two counts feed
 * the text, the bar and the bar's spoken label, which keeps the three in agreement.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { momentNow } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { usedShare } from './usedShare';

/** Nothing is left this month to make clips with. `detail` is that of the refusal. */
export function AiCreditsUsedState({ detail }: { detail: Record<string, unknown> }) {
  const { c } = useTheme();
  const { states, help } = useStrings().aiA0;
  // The initialiser runs on the first render alone, so the fallback time does not move when the
  // component renders again.
  const [now] = useState(() => momentNow());
  // A missing or null count becomes 0. With both missing, usedShare(0, 0) gives 1 and the bar is
  // drawn full.
  const used = Number(detail.used ?? 0);
  const allowance = Number(detail.allowance ?? 0);
  const resetsAt = typeof detail.resetsAt === 'string' ? detail.resetsAt : now;
  return (
    <View style={styles.state}>
      <EmptyState
        icon="clock"
        kitIcon="timer"
        title={states.clipsLimitTitle(allowance)}
        body={states.clipsLimitBody(resetsAt)}
      />
      <Text style={[typeStyle('micro'), styles.kick, { color: c.ink3 }]}>{help.thisMonth}</Text>
      <Card>
        <View style={styles.row}>
          <Text style={[typeStyle('row'), styles.label, { color: c.ink }]}>{states.clipsUsed}</Text>
          <Text style={[typeStyle('value'), { color: c.ink }]}>{help.usedOf(used, allowance)}</Text>
        </View>
        <ProgressBar
          tone="scarce"
          value={usedShare(used, allowance)}
          accessibilityLabel={`${states.clipsUsed}: ${help.usedOf(used, allowance)}`}
        />
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{states.clipsResets(resetsAt)}</Text>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 12 },
  kick: { marginTop: 8, marginLeft: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flex: 1 },
});
