/*
 * Puts together the first page of the checkout, where the bag can still be changed. It computes
 * next to nothing itself: lines, quote, gift and payment come from the `checkout` object, and its
 * `goTo` leads on.
 */
import type { ReactNode } from 'react';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import { FlowPage } from '../kit/FlowPage';
import { BagRows } from './BagRows';
import { Bill } from './Bill';
import { GiftRows } from './GiftRows';
import { QuoteNotes } from './QuoteNotes';
import { UnconfirmedNote } from './UnconfirmedNote';
import type { BagCheckout } from './useCheckout';

export function BagStep({ head, checkout }: { head: ReactNode; checkout: BagCheckout }) {
  const { bag } = useStrings().community.shop;
  const { communityId, lines, physical, gift, read, shown, canGoOn, payment, goTo } = checkout;
  // Empty until there is a quote to show; the bill is left out for as long.
  const amount = shown ? rupees(shown.totalPaise) : '';
  return (
    <FlowPage
      sum={bag.totalGst}
      amount={amount}
      bar={
        <Button
          title={bag.checkout(amount)}
          disabled={!canGoOn}
          onPress={() => goTo(physical ? 'address' : 'review')}
        />
      }
    >
      {head}
      <SuspendedNotice communityId={communityId} />
      <UnconfirmedNote communityId={communityId} payment={payment} />
      <BagRows lines={lines} quote={shown} />
      <QuoteNotes lines={lines} read={read} leftOut={checkout.leftOut} />
      {shown ? <Bill lines={lines} quote={shown} /> : null}
      <GiftRows communityId={communityId} physical={physical} gift={gift} />
    </FlowPage>
  );
}
