/*
 * Lets a seller answer a buyer's wish to return an order. What was typed is laid over defaults to
 * make `form`, and `returnOptions` says what money can still go back. From these two
 * `returnAnswer` makes either the answer to send or the name of the field that is wrong. That one
 * result decides the error at a field, the toast and the call, so they can't disagree. The footer
 * keeps a single button, whose title follows the choice.
 */
import { useState } from 'react';

import type { OrderReturn } from '@/contract/marketOrders';
import { firstName } from '@/core/format/firstName';
import { toPaise } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { useProductPhotos } from '@/features/market/marketReads';
import { useManageOrders } from '@/features/market/sellerReads';
import { orderNumber } from '@/features/market/tracking/orderNumber';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import {
  ManageSell31ActionBar as AnswerReturn,
  ManageSell31Card as ReturnedItems,
} from '../designs/ManageSell31';
import { OrderMoney, ReasonCard } from './OrderCards';
import { OrderFrame } from './OrderFrame';
import { reachedAt } from './orderList';
import { ITEM_BACK, partRefundOk, returnAnswer, type ReturnForm, returnOptions } from './returnAnswer';
import { type OrderProps, useOrderCall } from './useOrderCall';

/** A buyer asks to return an order: all of the money, a part of it, or no. */
export function ReturnDecision({ back, ...props }: OrderProps & { back: OrderReturn }) {
  const { communityId, order } = props;
  const { community } = useStrings();
  const texts = community.sell.returns;
  const call = useOrderCall(props);
  const photoOf = useProductPhotos(communityId);
  // Looks through the shop's returns for the first one with a return address, to save typing it
  // again. While they are unread, or if none has one, the field starts empty.
  const earlier = useManageOrders(communityId, 'returns').data?.orders.find(
    (each) => each.return?.returnAddress,
  );
  // Holds just the fields that the seller has touched; the rest come from the defaults in `form`.
  const [typed, setTyped] = useState<Partial<ReturnForm>>({});
  // Errors at the fields wait for the first press of the button and follow the typing from then
  // on.
  const [isTried, setTried] = useState(false);
  const change = (fields: Partial<ReturnForm>) => setTyped((now) => ({ ...now, ...fields }));
  const address = earlier?.return?.returnAddress ?? '';
  // `typed` is spread last, so an earlier address that arrives late fills the field just as long
  // as the seller has not touched it. A field that was emptied by hand stays empty, as its '' goes
  // over the default.
  const form: ReturnForm = { choice: 'full', amount: '', itemBack: 'wait', address, note: '', ...typed };
  // The earlier address may come late, and is nobody's typing.
  useLeaveGuard({ ...form, address: form.address !== address }, { disabled: call.isSuccess });
  // Gets the sum refunded earlier besides the total, since a full refund now can give back no more
  // than what is left.
  const options = returnOptions(order.totalPaise, order.refundedPaise);
  const left = rupees(options.left);
  // An amount that can't be read counts as 0. This value serves the button's title alone; the
  // answer is worked out from `form`.
  const part = toPaise(form.amount) ?? 0;
  // A string names the wrong field, anything else is the answer itself; `send` tells them apart by
  // that.
  const answer = returnAnswer(form, options);
  const problems = { amount: texts.amountWrong(left), address: texts.needsAddress };
  const problemOf = (field: 'amount' | 'address') => isTried && answer === field && problems[field];
  const approves = form.choice !== 'decline';
  // Adds up quantities and not rows: two of one item and one of another make 3 pieces.
  const pieces = order.items.reduce((sum, { quantity }) => sum + quantity, 0);
  // Asks the seller to say which pieces should come back. With a single piece, a full refund or a
  // buyer who keeps the goods there is nothing to tell apart.
  const isForSome = form.choice === 'part' && form.itemBack !== 'keep' && pieces > 1;

  // With a wrong field nothing is sent: the toast names the problem, and `isTried` brings the same
  // text to the field.
  function send() {
    setTried(true);
    if (typeof answer === 'string') showToast(problems[answer]);
    else call.mutate({ kind: 'decision', answer });
  }

  const { name, avatarKey } = order.buyer;
  const deliveredAt = reachedAt(order, 'delivered');
  // The buyer comes first, then a row for each item. A missing delivery date is filtered out
  // before joining, so no lone separator is left in front of the date of the request.
  const rows: RowItem[] = [
    {
      text: `${name} · ${orderNumber(order)}`,
      meta: [
        deliveredAt && texts.deliveredOn(shortDate(deliveredAt)),
        texts.askedOn(shortDate(back.createdAt)),
      ]
        .filter(Boolean)
        .join(' · '),
      lead: { k: 'photo', name, uri: publicAssetUrl(avatarKey) },
    },
    ...order.items.map((item): RowItem => {
      // Without a photo there is just the box tile. The price at the end is for the whole row:
      // 25000 paise times 2 gives 50000, shown as 500 rupees.
      const photo = photoOf(item);
      return {
        text: item.name,
        meta: community.orders.itemMeta(item.variantLabel, item.quantity),
        lead: { k: 'tile', icon: 'box' },
        leadNode: photo && <ProductImage assetId={photo} size={40} />,
        ends: [{ k: 'val-out', text: rupees(item.unitPricePaise * item.quantity) }],
      };
    }),
  ];
  const choice = (key: ReturnForm['choice']) => ({
    on: form.choice === key,
    // Changes the choice alone. An amount or address typed before stays in `typed` and is back
    // when the seller returns to that choice.
    onPress: () => change({ choice: key }),
  });
  // After an earlier refund the full choice gives back the rest and not the whole price, so its
  // text says so.
  const fullMeta = options.afterEarlier ? texts.restMeta : texts.fullMeta;
  // That the buyer has to post it back first stands further down, and would ask for a thing that never came.
  const approve = form.itemBack === 'wait' ? texts.approveOnceBack : texts.approveSum;
  // The three titles are worked out and the choice picks one. A part names its sum once
  // `partRefundOk` accepts it; before that the title stays general, so the button doesn't promise
  // a sum that can't be approved.
  const title = {
    full: options.full ? approve(left) : texts.noMoney,
    part: partRefundOk(part, options) ? approve(rupees(part)) : texts.approvePart,
    decline: texts.declineIt,
  }[form.choice];

  // The fields follow the choice: an amount for a part refund, the question about the goods unless
  // the return is declined, and an address unless the buyer also keeps them.
  return (
    <OrderFrame
      pane={props.pane}
      title={texts.title(name)}
      communityId={communityId}
      section={community.sell.order.crumb}
      purpose={texts.purpose(firstName(name))}
      footer={
        <AnswerReturn
          onApproveFullRefund={send}
          buttons={{ onApproveFullRefund: { title, loading: call.isPending } }}
        />
      }
    >
      <Stack>
        <ReturnedItems rows1={rows} />
        {/* For a part refund: the rows name prices, and less was paid. */}
        {order.discountPaise > 0 ? <OrderMoney order={order} /> : null}
        <ReasonCard back={back} />
        <SectionLabel text={texts.yourAnswer} />
        <ChooseOne>
          <Option
            title={options.full ? texts.full(left) : texts.noMoney}
            meta={options.full ? fullMeta : texts.noMoneyMeta}
            {...choice('full')}
          />
          {options.partMax > 0 ? (
            <Option title={texts.part} meta={texts.partMeta} {...choice('part')} />
          ) : null}
          <Option title={texts.decline} meta={texts.declineMeta} {...choice('decline')} />
        </ChooseOne>
        {form.choice === 'part' ? (
          <FormRow label={texts.amount} error={problemOf('amount')}>
            <MoneyInput
              aria-label={texts.amount}
              value={form.amount}
              onChangeText={(amount) => change({ amount })}
            />
          </FormRow>
        ) : null}
        {approves ? <SectionLabel text={texts.item} /> : null}
        {approves ? (
          <ChooseOne>
            {ITEM_BACK.map((itemBack) => (
              <Option
                key={itemBack}
                tight
                title={texts.back[itemBack]}
                on={form.itemBack === itemBack}
                onPress={() => change({ itemBack })}
              />
            ))}
          </ChooseOne>
        ) : null}
        {approves && form.itemBack !== 'keep' ? (
          <TextField
            multiline
            label={texts.address}
            maxLength={300}
            value={form.address}
            onChangeText={(text) => change({ address: text })}
            error={problemOf('address')}
          />
        ) : null}
        <TextField
          multiline
          label={texts.note}
          hint={isForSome && texts.whichBack}
          maxLength={500}
          value={form.note}
          onChangeText={(note) => change({ note })}
        />
      </Stack>
    </OrderFrame>
  );
}
