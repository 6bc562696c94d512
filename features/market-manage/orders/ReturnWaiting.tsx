/*
 * Shows the seller a return that waits for its parcel: the items, the reason, the steps so far and
 * the ways to end it. The footer closes the return as received, another button declines it because
 * something else came, and a third, shown only once the return has expired, declines it as lost.
 * These three each make their own useOrderCall and send either 'received' or a 'decision'. The
 * step line and the footer both take their sum from duePaise, so they name the same amount.
 */
import { useState } from 'react';

import type { OrderReturn } from '@/contract/marketOrders';
import { errorText } from '@/core/api/errorText';
import { useTimely } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { OrderItems } from '@/features/market/tracking/OrderItems';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { TextField } from '@/kit/fields/TextField';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { ReasonCard } from './OrderCards';
import { OrderFrame } from './OrderFrame';
import { type OrderProps, useOrderCall } from './useOrderCall';

type ReturnProps = OrderProps & { back: OrderReturn };

/**
 * What closing the return still pays back, in paise. Only an approved return owes anything, so one
 * that is already refunded gives 0. A refundDuePaise of 0 is kept, because ?? steps in only for
 * null or undefined: then a total of 100000 with 40000 refunded leaves 60000.
 */
const duePaise = ({ order, back }: ReturnProps) =>
  back.status === 'approved' ? (back.refundDuePaise ?? order.totalPaise - order.refundedPaise) : 0;

/** Closes a return whose parcel has come, and asks first where that sends money. */
export function ReceivedBar(props: ReturnProps) {
  const { common, community } = useStrings();
  const texts = community.sell.returns;
  const call = useOrderCall(props);
  const due = duePaise(props);
  const send = () => call.mutate({ kind: 'received' });
  // Names the sum first; the call goes out only from onConfirm, so cancelling sends nothing.
  const ask = () =>
    confirmAction({
      title: texts.refundAsk(rupees(due)),
      message: texts.refundAskBody,
      confirmLabel: texts.refund,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm: send,
    });
  // With 0 due there is no sum to agree to, so the press sends at once and the title names no
  // amount.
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
      // Declines without a note. The answer has no refundPaise, so useOrderCall does not read the
      // order again to compare what was refunded.
      onConfirm: () => call.mutate({ kind: 'decision', answer: { approve: false } }),
    });
  return <Button variant="secondary" title={texts.lost} loading={call.isPending} onPress={ask} />;
}

/** For a parcel with another thing in it, or with nothing. */
function OtherButton(props: ReturnProps) {
  const strings = useStrings();
  const texts = strings.community.sell.returns;
  // With inPlace a failure is neither toasted nor passed to the pane; the text field in the dialog
  // shows it instead.
  const call = useOrderCall(props, { inPlace: true });
  const [isOpen, setOpen] = useState(false);
  const [note, setNote] = useState('');
  const close = () => setOpen(false);
  // The answer takes this page away, and the question with it.
  const answer = { approve: false, otherCame: true, note: note.trim() } as const;
  // The note in the answer is trimmed, and whyNot tests the same trimmed text, so a note of spaces
  // counts as none.
  const decline = () => call.mutate({ kind: 'decision', answer });
  return (
    <>
      <Button variant="secondary" title={texts.other} onPress={() => setOpen(true)} />
      <ModalDialog
        open={isOpen}
        onClose={close}
        title={texts.lostAsk}
        body={texts.otherBody(props.order.buyer.name)}
      >
        <TextField
          multiline
          autoFocus
          label={texts.whatCame}
          value={note}
          onChangeText={setNote}
          error={call.error && errorText(call.error, strings)}
          maxLength={500}
        />
        <ButtonStack style={{ marginTop: 12 }}>
          <Button
            variant="danger"
            title={texts.declineIt}
            loading={call.isPending}
            whyNot={!note.trim() && texts.needsWhatCame}
            onPress={decline}
          />
          <Button title={strings.common.cancel} variant="quiet" onPress={close} />
        </ButtonStack>
      </ModalDialog>
    </>
  );
}

export function ReturnWaiting(props: ReturnProps) {
  const { communityId, order, back } = props;
  const { returns: texts, order: orderTexts } = useStrings().community.sell;
  // False without an expiresAt; a return that expires at this very moment already counts as
  // overdue.
  const isOverdue = useTimely((now) => !!back.expiresAt && Date.parse(back.expiresAt) <= now);
  // Either entry may be missing. The step drops the empty ones before joining, so a lone address
  // gets no blank line above it.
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
        <OtherButton {...props} />
        {isOverdue ? <LostButton {...props} /> : null}
      </Stack>
    </OrderFrame>
  );
}
