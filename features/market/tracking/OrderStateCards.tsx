import { StyleSheet, View } from 'react-native';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';

import { HeadCard } from './HeadCard';
import { OrderItems } from './OrderItems';
import type { OrderState } from './orderStateOf';
import { returnSteps } from './returnSteps';

interface OrderStateCardsProps {
  order: MarketOrder;
  state: OrderState;
  /** The creator's first name. */
  creator: string;
  creatorFull: string;
  creatorPhoto?: string | null;
  communityName?: string | null;
}

export function OrderStateCards(props: OrderStateCardsProps) {
  const { order, state, creator, creatorFull, creatorPhoto, communityName } = props;
  const texts = useStrings().community.orders.state;
  const back = order.return;

  if (!back || state === 'closed' || state === 'cancelled') {
    const closedLine = order.status === 'failed' ? texts.failedLine : texts.lapsedLine;
    const cancelledLine =
      order.refundedPaise > 0 ? texts.moneyBack(rupees(order.refundedPaise)) : texts.neverPaid;
    return (
      <>
        {state === 'closed' ? (
          <HeadCard icon="clock" tone="gold" title={texts.closedTitle} line={closedLine} />
        ) : (
          <HeadCard
            icon="x"
            tone="red"
            title={texts.cancelledTitle}
            line={order.paidAt && !order.refundedPaise ? texts.refundComing : cancelledLine}
          />
        )}
        <OrderItems order={order} />
      </>
    );
  }

  const { head, steps, isRefunded } = returnSteps(order, back, creator, texts);
  const wrong = back.receivedAt ? texts.otherLine : texts.lostLine;
  return (
    <>
      {state === 'declined' ? (
        <HeadCard
          icon="x"
          tone="red"
          title={texts.declinedTitle}
          line={back.returnAddress ? wrong(creator) : texts.declinedLine}
        />
      ) : (
        <HeadCard icon={isRefunded ? 'check' : 'repeat'} tone={isRefunded ? 'green' : undefined} {...head} />
      )}
      <Card>
        <View style={styles.said}>
          <Text variant="note" tone="muted">
            {texts.yourReason}
          </Text>
          <Text>{back.reason}</Text>
        </View>
        {back.decisionNote ? (
          <>
            <Hair />
            <View style={styles.answer}>
              <PersonPhoto name={creatorFull} uri={creatorPhoto} />
              <View style={[styles.said, styles.grows]}>
                <Text variant="note" tone="muted" numberOfLines={1}>
                  {[creatorFull, communityName].filter(Boolean).join(' · ')}
                </Text>
                <Text>{back.decisionNote}</Text>
              </View>
            </View>
          </>
        ) : null}
      </Card>
      {state === 'return' ? (
        <Card>
          <StepLine big flushEnd steps={steps} />
        </Card>
      ) : null}
      <OrderItems order={order} named />
    </>
  );
}

const styles = StyleSheet.create({
  said: { gap: 2 },
  answer: { flexDirection: 'row', gap: 12 },
  grows: { flex: 1 },
});
