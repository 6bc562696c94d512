import { useIsFocused, useRouter } from 'expo-router';
import { useEffect } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { goBack } from '@/shell/goBack';

import type { CheckoutParams } from '../bag/checkoutHref';
import { useBag } from '../bag/useBag';
import { FlowPage } from '../kit/FlowPage';
import { ShopHead } from '../kit/ShopHead';
import { shopHref } from '../marketHrefs';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { ShopFrame } from '../shop/ShopFrame';
import { useShopTitle } from '../shop/useShopTitle';
import { AddressStep } from './AddressStep';
import { BagStep } from './BagStep';
import { GiftRows } from './GiftRows';
import { OrderEnd } from './OrderEnd';
import { ReviewStep } from './ReviewStep';
import { useCheckout } from './useCheckout';

interface CheckoutViewProps extends CheckoutParams {
  communityId: string;
  /** The order that was paid on this page, for when the browser loads it anew. */
  paid?: string;
  /** It stands in a pane, whose header has the title. */
  embedded?: boolean;
}

/** Turns a community's bag into a paid order: the bag, the address, the review. */
export function CheckoutView({ communityId, paid, embedded = false, ...params }: CheckoutViewProps) {
  const router = useRouter();
  const {
    checkout: { order: texts },
    community: { shop: words },
  } = useStrings();
  const { title: shop, communityName } = useShopTitle(communityId);
  const creatorName = useCommunityLookup()(communityId)?.creatorName ?? '';
  const hydrated = useBag((bag) => bag.hydrated);
  const isFocused = useIsFocused();
  const checkout = useCheckout(communityId, params);
  const {
    lines,
    step,
    before,
    goTo,
    payment: { state },
  } = checkout;
  useEffect(
    () => (before && isFocused ? onStepBack(() => goTo(before)) : undefined),
    [before, isFocused, goTo],
  );

  const paidNow = state.step === 'done' ? state.orderId : undefined;
  useEffect(() => {
    if (paidNow && isFocused) router.setParams({ paid: paidNow });
  }, [paidNow, isFocused, router]);

  const title = texts.titles[step];
  const sub = words.place(shop, communityName);
  const purpose = step === 'bag' ? words.bag.purpose(creatorName) : '';
  const head = embedded ? (
    purpose && <PurposeLine text={purpose} />
  ) : (
    <ShopHead title={title} sub={sub} purpose={purpose} />
  );

  function body() {
    if (state.step === 'done' || state.step === 'unconfirmed')
      return <OrderEnd communityId={communityId} orderId={state.orderId} isPaid={state.step === 'done'} />;
    if (lines.length === 0 && hydrated && paid)
      return <OrderEnd communityId={communityId} orderId={paid} isPaid />;
    if (lines.length === 0)
      return (
        <FlowPage bar={null}>
          {hydrated ? (
            <>
              <EmptyState
                kitIcon="bag"
                title={texts.empty}
                body={texts.emptyBody}
                action={words.edge.otherPicks}
                onAction={() => router.dismissTo(shopHref(communityId))}
              />
              <GiftRows communityId={communityId} physical={false} gift={null} />
            </>
          ) : null}
        </FlowPage>
      );
    if (step === 'address')
      return (
        <AddressStep
          head={head || null}
          lines={lines}
          delivery={checkout.delivery}
          onNext={checkout.confirmAddress}
        />
      );
    const Step = step === 'bag' ? BagStep : ReviewStep;
    return <Step head={head || null} checkout={checkout} />;
  }

  return (
    <ShopFrame
      title={embedded ? title : undefined}
      onBack={() => (before ? goTo(before) : goBack(router, shopHref(communityId)))}
    >
      {body()}
    </ShopFrame>
  );
}
