/*
 * Shows an order's steps and sends the seller's next one. The status, tracking and undo buttons
 * share one call from useOrderCall, and so its pending state. Unsent tracking is kept apart from
 * the order, tied to the number that stood when it was typed, and is set aside once that number
 * changes. A press on the next move goes through `ask`, which confirms a delivery marked on the
 * day of shipping, and then through `move`. The footer holds the next move, the saving of a
 * changed number, or the receipt of a return.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lastStep } from '@/contract/agreed/lastStep';
import { dayGap, indiaDate } from '@/contract/agreed/indiaDates';
import type { Fulfilled, NewTracking, SellerOrder } from '@/contract/marketOrders';
import { platformTime } from '@/core/clock/platformTime';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { OrderItems } from '@/features/market/tracking/OrderItems';
import { orderNumber } from '@/features/market/tracking/orderNumber';
import { isOwnOrder } from '@/features/money/orders/refund';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { TextField } from '@/kit/fields/TextField';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { BuyerCard, OrderMoney, ReasonCard, SendTo } from './OrderCards';
import { OrderFrame } from './OrderFrame';
import { OrderAnswers } from './OrderAnswers';
import { isInTransit, reachedAt } from './orderList';
import { ReceivedBar } from './ReturnWaiting';
import { nextMove, sellerSteps } from './sellerSteps';
import { ShipmentButton } from './ShipmentButton';
import { TrackingBox } from './TrackingBox';
import { type OrderProps, useOrderCall } from './useOrderCall';

/** An order on its way from the payment to the door, with the seller's next move. */
export function OrderSteps(props: OrderProps) {
  const { communityId, order } = props;
  const { market, community, common } = useStrings();
  const texts = community.sell.order;
  const call = useOrderCall(props);
  // With `||` an empty first name falls back to the general word, too, and not just a missing one.
  const creator = firstName(useMine(communityId)?.creatorName) || market.theCreator;
  const stands = order.tracking?.number;
  // `over` is the number that stood there then: one that a colleague has sent since is read first.
  const [begun, setBegun] = useState<(NewTracking & { over: typeof stands }) | null>(null);
  // Typing counts while the order still has the number it was typed over. If it began with no
  // number and a colleague then sends "AB1", `over` is undefined and `stands` is "AB1", so `typed`
  // is null and the fields show the colleague's entry.
  const typed = begun && begun.over === stands ? begun : null;
  // Null ends the typing; anything else is tied to the number that stands now.
  const setTyped = (now: NewTracking | null) => setBegun(now && { ...now, over: stands });
  // The field for it is shown in the pane alone. On the phone it stays empty, and `move` sends no
  // note.
  const [note, setNote] = useState('');
  const next = nextMove(order);
  // What was typed comes first, then what the order has, then empty strings, so the fields have a
  // value from the start.
  const shown = typed ?? { courier: order.tracking?.courier ?? '', number: order.tracking?.number ?? '' };
  // Trimmed for the checks and for sending, while `shown` keeps the spaces, so that a space
  // between two words can be typed. A courier of two spaces counts as empty.
  const tracking = { courier: shown.courier.trim(), number: shown.number.trim() };
  const isWhole = tracking.courier !== '' && tracking.number !== '';
  // An untouched form counts as well: the change button hands `shown` to `setTyped`, which makes
  // `typed` an object before a key is pressed.
  const isMending = order.status === 'shipped' && typed !== null;
  // What is typed during a call is still to be sent.
  const dropSent = (saved: SellerOrder) =>
    setBegun((now) => (now === begun ? null : now && { ...now, over: saved.tracking?.number }));
  // Typing that went on during the call is tied to the saved number by `dropSent`. With its old
  // `over` it would be set aside as soon as the order shows the new number.
  const sendTracking = () => call.mutate({ kind: 'tracking', tracking }, { onSuccess: dropSent });

  function move() {
    if (!next) return;
    // Tracking goes along when both fields are filled; otherwise the status is sent without it.
    const isTracked = next === 'shipped' && isWhole;
    // The tracking call ships, too, but cannot carry the pane's note.
    if (isTracked && !props.pane) return sendTracking();
    // `note` is the text as it was at the press. If "Fragile" was sent and has grown to "Fragile,
    // glass" since, the two differ and the longer text stays.
    const onSuccess = (saved: SellerOrder) => {
      dropSent(saved);
      setNote((now) => (now === note ? '' : now));
    };
    // A note of nothing but spaces is sent as undefined. Tracking is set here for the pane alone,
    // as without a pane a filled pair has already left through `sendTracking`.
    call.mutate(
      {
        kind: 'status',
        status: next,
        note: note.trim() || undefined,
        tracking: isTracked ? tracking : undefined,
      },
      { onSuccess },
    );
  }

  /** Right after "shipped" it is a press too many. */
  function ask() {
    // A gap of 0 means shipped and delivered on the same day, and that is asked about. An order
    // shipped yesterday, or one without a shipping time, goes straight to `move`.
    const shippedAt = reachedAt(order, 'shipped');
    if (next !== 'delivered' || !shippedAt || dayGap(shippedAt, platformTime()) !== 0) return move();
    confirmAction({
      title: texts.arrivedAsk,
      message: texts.arrivedAskBody,
      confirmLabel: texts.mark.delivered,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm: move,
    });
  }

  // The step that can be taken back, if there is one. It hangs on the current time as well as on
  // the order, so it can change while the order stays the same.
  const last = lastStep(order, platformTime());
  // The question for "packed" goes without a message; the other steps have a text that explains
  // more.
  function askToTakeBack(status: Fulfilled) {
    confirmAction({
      title: texts.notYet[status],
      message: status === 'packed' ? null : texts.notYetBody[status],
      confirmLabel: texts.undo,
      cancelLabel: common.cancel,
      destructive: false,
      // Clears the typing whatever it is by now, unlike `dropSent`, which keeps what was added
      // during the call.
      onConfirm: () => call.mutate({ kind: 'takeBack', status }, { onSuccess: () => setBegun(null) }),
    });
  }
  // Left out while a number is being changed, where the footer has a cancel button of its own.
  const undo = last && !isMending && (
    <Button variant="mini" title={texts.undo} loading={call.isPending} onPress={() => askToTakeBack(last)} />
  );

  // What stands under the shipped step: the two fields while the order is about to ship or its
  // number is being changed, otherwise the box. The box can open the fields just while the status
  // is "shipped", and they then start with the present values.
  const shipping =
    next === 'shipped' || isMending ? (
      <View style={{ gap: 10, marginTop: 10 }}>
        <TextField
          label={texts.courier}
          maxLength={60}
          value={shown.courier}
          onChangeText={(courier) => setTyped({ ...shown, courier })}
        />
        <TextField
          label={texts.number}
          hint={texts.trackingHint}
          maxLength={60}
          autoCapitalize="characters"
          autoCorrect={false}
          value={shown.number}
          onChangeText={(number) => setTyped({ ...shown, number })}
        />
      </View>
    ) : (
      <TrackingBox
        order={order}
        onChange={order.status === 'shipped' ? () => setTyped(shown) : undefined}
        undo={last === 'shipped' && undo}
      />
    );

  const packBy = next === 'packed' && order.shipBy ? texts.packBy(shortDate(order.shipBy)) : null;
  // The date on which a step was reached wins; the pack-by date stands at the current step, and
  // just while packing comes next. Undo goes under the last step, except for "shipped", where
  // TrackingBox has it already and a second button would appear.
  const steps = sellerSteps(order).map(({ step, at, state }) => ({
    title: market.steps[step],
    meta: at ? shortDate(at) : state === 'now' ? packBy : null,
    state,
    extra:
      step === 'shipped' ? shipping : step === last ? <View style={styles.undo}>{undo}</View> : undefined,
  }));

  // The money went back before it was posted, and nobody called off the courier.
  const isOver = order.status === 'refunded' || order.status === 'cancelled';
  const { pickupOn } = order.shipment ?? {};
  // A pickup for today still counts, one for yesterday does not. Once the parcel was shipped there
  // is nothing to call off, so the note stays away.
  const pickupInVain =
    isOver && !reachedAt(order, 'shipped') && pickupOn && pickupOn >= indiaDate(platformTime())
      ? pickupOn
      : null;

  // It would go out without its number, and nobody would have what was typed.
  const isHalf = next === 'shipped' && typed !== null && tracking.number !== '' && !isWhole;
  // Starts with the next move and may be replaced twice below, where the later case wins: a number
  // being changed goes before the next move, and a return on its way goes before both. A number
  // without a courier holds the button back; a courier without a number does not, and the order
  // then ships without tracking.
  let footer = next && (
    <ActionBar>
      <Button
        title={texts.mark[next]}
        whyNot={isHalf && texts.needsBoth}
        loading={call.isPending}
        onPress={ask}
      />
    </ActionBar>
  );
  // Cancel sets the typing to null, so the box comes back with the order's own values. Saving
  // needs both fields, as one call sends the pair.
  if (isMending)
    footer = (
      <ActionBar>
        <Button variant="secondary" title={common.cancel} onPress={() => setTyped(null)} />
        <Button
          title={texts.saveTracking}
          whyNot={!isWhole && texts.needsBoth}
          loading={call.isPending}
          onPress={sendTracking}
        />
      </ActionBar>
    );
  // For the seller's own order the footer stays as it was, even with a return on its way.
  if (order.return && isInTransit(order.return) && !isOwnOrder(order))
    footer = <ReceivedBar {...props} back={order.return} />;

  return (
    <OrderFrame
      pane={props.pane}
      title={market.orderTitle(orderNumber(order))}
      section={texts.crumb}
      communityId={communityId}
      purpose={order.return?.status === 'requested' ? community.orders.state.askedLine(creator) : undefined}
      footer={footer}
    >
      <Stack>
        <BuyerCard order={order} />
        <OrderItems order={order} packing />
        <OrderAnswers
          communityId={communityId}
          order={order}
          isAwaited={next !== null && order.status === 'paid'}
        />
        {order.return ? <ReasonCard back={order.return} /> : null}
        <Card>
          <StepLine big flushEnd steps={steps} />
        </Card>
        {props.pane && next && !isMending ? (
          <TextField label={texts.note} maxLength={500} value={note} onChangeText={setNote} />
        ) : null}
        {next === 'packed' || next === 'shipped' ? <ShipmentButton {...props} /> : null}
        {pickupInVain ? (
          <Note tone="gold" kitIcon="truck" text={texts.pickupInVain(shortDate(pickupInVain))} />
        ) : null}
        {order.shippingAddress ? <SendTo order={order} address={order.shippingAddress} /> : null}
        <OrderMoney order={order} />
      </Stack>
    </OrderFrame>
  );
}

const styles = StyleSheet.create({ undo: { flexDirection: 'row', marginTop: 6 } });
