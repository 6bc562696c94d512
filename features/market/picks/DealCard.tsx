/*
 * Shows one deal with its time left, its prices and its two buttons. The deal gives the words and
 * figures, while the actions tell whether its alert is on or being switched, and carry out both
 * presses. Nothing is stored here: switching the alert goes through actions.switchAlert, and the
 * button changes when the list behind the actions does. Buying is open to whoever sees the card,
 * the alert only to those who can act.
 */
import { StyleSheet, View } from 'react-native';

import type { AffiliatePick } from '@/contract/picks';
import { countdown } from '@/core/format/countdown';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { IconTile } from '@/kit/icons/IconTile';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';

import { Centred } from '../kit/Centred';
import type { PickActions } from './usePickActions';

export function DealCard({ deal, actions }: { deal: AffiliatePick; actions: PickActions }) {
  const { market, uiKit } = useStrings();
  // One reading serves both the check for the end and the countdown, so the two can't disagree
  // within a draw.
  const now = useNow();
  const { id, title, merchant, pricePaise, mrpPaise, percentOff, dealEndsAt } = deal;
  const isOn = actions.hasAlert(id);

  // A deal without an end date counts as ending tonight. A deal ending at 10:00 shows a countdown
  // at 09:59 and has ended at 10:00 sharp, as the end must be later than now. A date that can't be
  // parsed gives NaN, which is never later, so it also reads as ended.
  function ends() {
    if (!dealEndsAt) return market.endsTonight;
    return Date.parse(dealEndsAt) > now ? market.endsAt(countdown(dealEndsAt, now)) : uiKit.ended;
  }

  // A price of 0 is shown and only null hides it, whereas an mrpPaise or percentOff of 0 is left
  // out like a missing one.
  return (
    <Card>
      <View style={styles.head}>
        <IconTile icon="zap" tone="coral" />
        <View style={styles.grows}>
          <Text variant="overline" tone="muted">
            {market.deal}
          </Text>
          <Text variant="note" tone="danger">
            {ends()}
          </Text>
        </View>
      </View>
      <View style={styles.words}>
        <Text variant="t17">{title}</Text>
        <View style={styles.line}>
          {pricePaise === null ? null : <Text variant="t20">{rupees(pricePaise)}</Text>}
          {mrpPaise ? (
            <Text variant="m" style={styles.struck}>
              {rupees(mrpPaise)}
            </Text>
          ) : null}
          {percentOff ? (
            <Centred>
              <Tag label={market.minus(percentOff)} tone="accent" />
            </Centred>
          ) : null}
          <Text variant="m">{`· ${merchant}`}</Text>
        </View>
      </View>
      <View style={styles.line}>
        {actions.canAct ? (
          <Button
            small
            full={false}
            kitIcon="bell"
            variant={isOn ? 'secondary' : 'ghost'}
            title={isOn ? market.alertOn : market.alertMeDrop}
            loading={actions.isBusy(id)}
            onPress={() => actions.switchAlert(id)}
          />
        ) : null}
        <Button small full={false} icon="shopping-bag" title={market.buy} onPress={() => actions.open(id)} />
      </View>
    </Card>
  );
}

/**
 * The line style serves both the prices and the buttons; it wraps, so a long merchant name moves
 * to the next line.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grows: { flex: 1 },
  words: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  struck: { textDecorationLine: 'line-through' },
});
