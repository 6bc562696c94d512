import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Subscription } from '@/contract/subscriptions';
import { useErrorText } from '@/core/api/useErrorText';
import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import type { CheckoutOutcome } from '@/features/payments/Checkout';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { useOpenPayment } from '@/features/payments/open/useOpenPayment';
import type { FramedFlow } from '@/features/payments/overlayFlows';
import { useGroupEnd } from '@/features/payments/useGroupEnd';
import { useRefusalText } from '@/features/payments/useRefusalText';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';

import { SellerMark } from '../SellerMark';
import { payPlanAgain } from './planRequests';
import { accessEndOf, duePaise, nameOfPlan, planHasFailed, priceTextOf } from './planRules';

interface PaymentFailedViewProps {
  /** Without it, the first plan whose payment has failed. */
  subscriptionId?: string;
  /** It stands in a window over another page. */
  framed?: boolean;
  onClose: () => void;
}

/** `refused` says why it cannot be paid now. */
function Owed({ plan, refused }: { plan: Subscription; refused: string | null }) {
  const strings = useStrings();
  const { growth, subs } = strings;
  const texts = growth.paymentFailed;
  const community = useCommunityLookup()(plan.communityId);
  const endsAt = accessEndOf(plan);
  const isOut = useIsOutsider(plan.communityId);
  const isStillIn = Date.parse(endsAt) > useNow() && !isOut;
  const groupEnd = useGroupEnd(plan.communityId, plan.group?.id);
  const isInAnyway = plan.refusal?.code === 'subscription.already_active';
  return (
    <>
      <EmptyState bare kitIcon="alert" tone="danger" title={texts.title} body={refused ?? texts.body} />
      <Card kind="list">
        <Row
          leading={<SellerMark community={community} icon="rupee" />}
          title={nameOfPlan(plan)}
          meta={priceTextOf(plan.product, subs)}
          big
        />
      </Card>
      {refused && (!isStillIn || isInAnyway) ? null : (
        <Note
          tone="meta"
          kitIcon={isStillIn ? 'clock' : 'lock'}
          text={isStillIn ? texts.accessUntil(shortDateTimeInIndia(endsAt, strings)) : texts.closed}
        />
      )}
      {groupEnd && !refused ? <Note tone="meta" kitIcon="info" text={groupEnd} /> : null}
    </>
  );
}

/** Asks for the renewal that did not go through. */
export function PaymentFailedView({ subscriptionId, framed = false, onClose }: PaymentFailedViewProps) {
  const { growth, common, uiKit } = useStrings();
  const texts = growth.paymentFailed;
  const explain = useErrorText();
  const [isPaid, setPaid] = useState(false);
  const end = (outcome: CheckoutOutcome) => outcome === 'paid' && setPaid(true);
  const retry = useMutation({
    mutationFn: (id: string) => payPlanAgain(id, texts.title),
    onSuccess: end,
  });
  const query = useQuery(subscriptionsQuery());
  const plan = query.data?.find((each) =>
    subscriptionId ? each.id === subscriptionId : planHasFailed(each),
  );
  const owed = !isPaid && plan && planHasFailed(plan) ? plan : null;
  const { earlier } = useOpenPayment(owed ? [owed.id] : [], retry.isPending, end);
  const explainRefusal = useRefusalText();
  const refused = earlier === 'awaited' ? null : explainRefusal(owed?.refusal);

  const bar =
    owed && !refused ? (
      <ButtonRow>
        <Button variant="secondary" title={texts.later} onPress={onClose} />
        <Button
          variant={earlier === 'awaited' ? 'secondary' : 'primary'}
          title={texts.payAgain(rupees(duePaise(owed)))}
          loading={retry.isPending}
          disabled={query.isFetching && !query.isFetchedAfterMount}
          onPress={() => retry.mutate(owed.id)}
        />
      </ButtonRow>
    ) : (
      <Button title={refused ? uiKit.close : common.done} onPress={onClose} />
    );
  return (
    <ActionScreen
      top={framed ? null : <SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={onClose} />}
      bar={bar}
      style={styles.body}
    >
      {owed ? <Owed plan={owed} refused={refused} /> : null}
      {earlier && !refused ? <CheckingNote earlier={earlier} /> : null}
      {owed && retry.error ? <Note tone="red" kitIcon="alert" text={explain(retry.error)} /> : null}
      {isPaid ? <EmptyState kitIcon="check" tone="success" title={texts.paidTitle} /> : null}
      {owed || isPaid ? null : (
        <ListState
          // People come because a payment has failed: only a new list can say that none has.
          query={query.isFetching ? { ...query, data: undefined } : query}
          empty={<EmptyState kitIcon="check" title={texts.noneTitle} body={texts.noneBody} />}
        />
      )}
    </ActionScreen>
  );
}

export const FramedPaymentFailed = ({ content, onClose }: FramedFlow<'payment-failed'>) => (
  <PaymentFailedView framed subscriptionId={content.subscriptionId} onClose={onClose} />
);

const styles = StyleSheet.create({ body: { gap: 12, paddingTop: 16 } });
