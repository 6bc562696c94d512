import type { ReactNode } from 'react';
import { View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { AddressLines } from '@/kit/forms/AddressLines';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap } from '@/kit/theme/sizes';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import { bagCount, linesInStock } from '../bag/bagLines';
import { FlowPage } from '../kit/FlowPage';
import { BagRows } from './BagRows';
import { Bill } from './Bill';
import { CouponField } from './CouponField';
import { invoiceBuyerOf, PayChoices } from './PayChoices';
import { QuoteNotes } from './QuoteNotes';
import { UnconfirmedNote } from './UnconfirmedNote';
import type { BagCheckout } from './useCheckout';

function PayBar({ checkout }: { checkout: BagCheckout }) {
  const { buy, checkout: texts } = useStrings();
  const { lines, shown, choice, canGoOn, payment, pay } = checkout;
  const { state, isBusy } = payment;
  const isFree = shown?.totalPaise === 0;
  // Who pressed "Buy" on one page may have forgotten what else lies in the bag.
  const count = bagCount(linesInStock(lines, shown));
  const payFor = (amount: string) => (count > 1 ? texts.order.payFor(amount, count) : buy.pay(amount));
  const price = shown ? payFor(rupees(shown.totalPaise)) : buy.working;
  const atWork = state.step === 'waiting' ? texts.waiting : isFree ? buy.working : texts.opening;
  return (
    <View style={{ gap: 10 }}>
      {state.step === 'failed' ? <Note tone="red" kitIcon="alert" text={state.message} /> : null}
      <Button
        title={isBusy ? atWork : isFree ? texts.order.place : price}
        disabled={isBusy || !canGoOn}
        whyNot={!isFree && choice.wantsInvoice && !invoiceBuyerOf(choice) && texts.order.invoiceIncomplete}
        onPress={pay}
        send
      />
    </View>
  );
}

export function ReviewStep({ head, checkout }: { head: ReactNode; checkout: BagCheckout }) {
  const {
    checkout: { order: texts },
    community: { shop },
  } = useStrings();
  const { communityId, lines, physical, gift, delivery, read, shown, quote, payment, goTo } = checkout;
  const action = payment.isBusy ? undefined : texts.change;
  const hasPrice = !!shown && shown.itemsPaise > 0;
  return (
    <FlowPage
      sum={shop.bag.totalGst}
      amount={shown && rupees(shown.totalPaise)}
      bar={<PayBar checkout={checkout} />}
    >
      {head}
      <SuspendedNotice communityId={communityId} />
      <UnconfirmedNote communityId={communityId} payment={payment} />
      <SectionLabel
        tight
        parentGap={gap.block}
        text={texts.yourOrder}
        action={action}
        onAction={() => goTo('bag')}
      />
      <BagRows lines={lines} quote={shown} fixed removable={lines.length > 1 && !payment.isBusy} />
      {payment.isBusy ? null : <QuoteNotes lines={lines} read={read} leftOut={checkout.leftOut} />}
      {physical ? (
        <>
          <SectionLabel
            parentGap={gap.block}
            tight
            text={gift ? texts.giftTo : texts.deliverTo}
            action={action}
            onAction={() => goTo('address')}
          />
          <Card>
            <AddressLines a={delivery.address} />
          </Card>
        </>
      ) : null}
      {hasPrice && !payment.isBusy ? (
        <CouponField
          code={checkout.couponCode}
          onChange={checkout.setCouponCode}
          quote={quote}
          checking={read.isPlaceholderData}
        />
      ) : null}
      {shown ? <Bill lines={lines} quote={shown} /> : null}
      {shown?.totalPaise && !payment.isBusy ? (
        <PayChoices
          value={checkout.choice}
          onChange={checkout.setChoice}
          sellerHasGstin={shown.sellerHasGstin}
        />
      ) : null}
    </FlowPage>
  );
}
