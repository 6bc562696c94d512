import type { OrderReturn } from '@/contract/marketOrders';
import { useTimely } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { OrderItems } from '@/features/market/tracking/OrderItems';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { ReasonCard } from './OrderCards';
import { OrderFrame } from './OrderFrame';
import { type OrderProps, useOrderCall } from './useOrderCall';

type ReturnProps = OrderProps & { back: OrderReturn };

const duePaise = ({ order, back }: ReturnProps) =>
  back.status === 'approved' ? (back.refundDuePaise ?? order.totalPaise - order.refundedPaise) : 0;

/** Closes a return whose parcel has come, and asks first where that sends money. */
export function ReceivedBar(props: ReturnProps) {
  const { common, community } = useStrings();
  const texts = community.sell.returns;
  const call = useOrderCall(props);
  const due = duePaise(props);
  const send = () => call.mutate({ kind: 'received' });
  const ask = () =>
    confirmAction({
      title: texts.refundAsk(rupees(due)),
      message: texts.refundAskBody,
      confirmLabel: texts.refund,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm: send,
    });
  return (
    <ActionBar>
      <Button
        title={due > 0 ? texts.receivedRefund(rupees(due)) : texts.received}
        loading={call.isPending}
        onPress={due > 0 ? ask : send}
      />
    </ActionBar>
  );
}

/** For a parcel that should have come long ago. */
function LostButton(props: ReturnProps) {
  const { common, community } = useStrings();
  const texts = community.sell.returns;
  const call = useOrderCall(props);
  const ask = () =>
    confirmAction({
      title: texts.lostAsk,
      message: texts.lostAskBody(props.order.buyer.name),
      confirmLabel: texts.declineIt,
      cancelLabel: common.cancel,
      onConfirm: () => call.mutate({ kind: 'decision', answer: { approve: false } }),
    });
  return <Button variant="secondary" title={texts.lost} loading={call.isPending} onPress={ask} />;
}

export function ReturnWaiting(props: ReturnProps) {
  const { communityId, order, back } = props;
  const { returns: texts, order: orderTexts } = useStrings().community.sell;
  const isOverdue = useTimely((now) => !!back.expiresAt && Date.parse(back.expiresAt) <= now);
  const where = [back.postBy && texts.postBy(shortDate(back.postBy)), back.returnAddress];
  return (
    <OrderFrame
      pane={props.pane}
      title={texts.title(order.buyer.name)}
      communityId={communityId}
      section={orderTexts.crumb}
      footer={<ReceivedBar {...props} />}
    >
      <Stack>
        <OrderItems order={order} named />
        <ReasonCard back={back} />
        <Card>
          <StepLine
            big
            flushEnd
            steps={[
              { title: texts.stepApproved, meta: back.decidedAt && shortDate(back.decidedAt), state: 'done' },
              { title: texts.stepPost, meta: where.filter(Boolean).join('\n'), state: 'now' },
              { title: texts.stepRefund(rupees(duePaise(props))), state: 'next' },
            ]}
          />
        </Card>
        {isOverdue ? <LostButton {...props} /> : null}
      </Stack>
    </OrderFrame>
  );
}
