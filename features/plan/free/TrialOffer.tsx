/*
 * Shows the offer of a free trial with its length and a button to start it. The starting itself is
 * left to the caller.
 */
import { StyleSheet, View } from 'react-native';

import type { CreatorPlan } from '@/contract/plans';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Kicker } from '@/kit/page/Kicker';
import { Text } from '@/kit/text/Text';

export function TrialOffer({
  plan,
  busy,
  onStart,
}: {
  /**
   * Only the number of trial days is read here; PlanPage decides whether the offer may appear.
   */
  plan: CreatorPlan;
  /**
   * Changes the button's title and disables it, so a second press cannot start the trial again
   * meanwhile.
   */
  busy: boolean;
  onStart: () => void;
}) {
  const { proTrial } = useStrings();
  return (
    <Card style={styles.card}>
      <Kicker icon="sparkle" text={proTrial.kick} />
      <Text variant="subheading">{proTrial.offerTitle(plan.proTrialDays)}</Text>
      <Text variant="m">{proTrial.offerBody}</Text>
      <View style={styles.button}>
        <Button
          variant="secondary"
          small
          full={false}
          title={busy ? proTrial.starting : proTrial.start}
          disabled={busy}
          onPress={onStart}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 6 }, button: { flexDirection: 'row', marginTop: 6 } });
