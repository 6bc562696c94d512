import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProductForSale } from '@/contract/checkout';
import type { IntakeOwner } from '@/contract/intake';
import { useMine } from '@/core/communities/useMine';
import { mayIn } from '@/core/communities/mayIn';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { askedFor } from '@/features/intake/askedFor';
import { IntakePrompt } from '@/features/intake/IntakePrompt';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goToTab } from '@/shell/goToTab';
import { toHref } from '@/shell/toHref';

import { useHeldPlan } from '../useHeldPlan';
import { useRefusalText } from '../useRefusalText';
import { IncludesAccess } from '../included/IncludesAccess';
import { YoureIn } from '../included/YoureIn';
import type { AppliedCoupon } from './CouponBox';
import { CouponEntry } from './CouponEntry';
import { CreditsAdded } from './CreditsAdded';
import { GivePlan } from './GivePlan';
import { GroupFacts } from './GroupFacts';
import { BoughtNote, PurchaseNote } from './PurchaseNote';
import { PaidElsewhere } from './PaidElsewhere';
import { PayButton } from './PayButton';
import { type BuyParams, editorOf, purchaseKindOf, targetOf } from './productForSale';
import { ProductSummary } from './ProductSummary';
import { usePurchase } from './usePurchase';

interface BuyViewProps {
  product: ProductForSale;
  params: BuyParams;
  /** The product is an answer of earlier: its price may have changed. */
  isSaved: boolean;
  onBack: () => void;
}

const ownersOf = ({ id, groupId, bundled }: ProductForSale): IntakeOwner[] => [
  ...askedFor([{ productId: id, bundled }]),
  ...(groupId ? [{ ownerType: 'group', ownerId: groupId } as const] : []),
];

export function BuyView({ product, params, isSaved, onBack }: BuyViewProps) {
  const { c } = useTheme();
  const router = useRouter();
  const { buy, suspended } = useStrings();
  const kind = purchaseKindOf(product, params);
  const purchase = usePurchase(product, kind);
  const held = useHeldPlan(kind === 'subscription' ? product.id : null);
  const refused = useRefusalText()(product.refusal);
  const [coupon, setCoupon] = useState<AppliedCoupon | null>(null);
  // Included groups are told only to those who are in the community.
  const mine = useMine(product.community?.id);
  const isOwner = mine && mayIn(mine, 'creator');
  const gate = useIntakeGate(isOwner ? null : product.community?.id, ownersOf(product));

  const { state, outcome } = purchase;
  const isAwaited = purchase.earlier === 'awaited';
  const hasAccess = purchase.isBought || (product.owned && !isOwner);
  // The store charges its own price and knows none of our discounts.
  const discountPaise = purchase.buyInStore ? 0 : ((coupon ?? product).discountPaise ?? 0);
  const pricePaise = product.pricePaise - discountPaise;

  const payLabel =
    kind === 'subscription'
      ? buy.joinFor(rupees(pricePaise))
      : pricePaise > 0
        ? buy.pay(rupees(pricePaise))
        : buy.getFree;

  function openTarget() {
    // A course that waits for them opens once they have joined: its own page would sell it again.
    const target = product.courseId && !hasAccess ? null : targetOf(product, kind, params.returnTo);
    // Back to the page that asked for credits, which still lies beneath.
    if (target && (params.returnTo || kind === 'credits')) return router.dismissTo(target);
    if (target) return router.replace(target);
    // Whoever has left a community that they still pay for comes back in by its page.
    if (!hasAccess && product.community) return router.replace(toHref(`/community/${product.community.id}`));
    if (product.community) useCurrentCommunity.getState().set(product.community.id);
    return goToTab('/(app)/(tabs)');
  }

  function action() {
    const title =
      product.groupId && !params.returnTo ? buy.openGroup : product.courseId ? buy.openCourse : buy.goOn;
    const goIn = <Button title={title} onPress={openTarget} />;
    if (hasAccess) return goIn;
    if (product.community?.suspended)
      return <Note tone="red" icon="alert-triangle" title={suspended.title} text={suspended.noBuy} />;
    if (held && !isOwner && !isAwaited && !purchase.isBusy)
      return (
        <>
          <Note kitIcon="info" text={held.note} />
          <Button title={held.title} onPress={held.open} />
        </>
      );
    // It is full, or closed to this reader: a press would only be told so.
    if (refused && !isOwner && !isAwaited && !purchase.isBusy && outcome !== 'unconfirmed')
      return (
        <>
          <Note kitIcon="info" text={refused} />
          {product.refusal?.code === 'subscription.already_active' ? goIn : null}
        </>
      );
    return (
      <>
        <PurchaseNote state={state} earlier={purchase.earlier} />
        {outcome === 'unconfirmed' && !purchase.earlier ? null : (
          <PayButton
            label={payLabel}
            step={gate.isAsking ? 'looking' : state.step}
            again={isAwaited}
            ready={purchase.isRouteKnown && !isSaved}
            onPay={() => gate.run(() => void purchase.pay(pricePaise, coupon?.code))}
            onBuyInStore={purchase.buyInStore}
          />
        )}
      </>
    );
  }

  const renewsAt = hasAccess ? product.renewsAt : null;
  const edit = isOwner && (
    <Button
      variant="mini"
      kitIcon="edit"
      title={buy.owner.edit}
      onPress={() => router.push(editorOf(product, mine.id))}
    />
  );
  return (
    <ActionScreen
      top={
        <SubTop title={buy.title[kind]} line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} right={edit} />
      }
      bar={
        <View style={styles.action}>
          {action()}
          {renewsAt ? (
            <Text style={[typeStyle('meta'), styles.renews, { color: c.meta }]}>
              {buy.renewsOn(shortDate(renewsAt))}
            </Text>
          ) : null}
        </View>
      }
    >
      {hasAccess && kind === 'credits' ? (
        <CreditsAdded />
      ) : (
        <View style={styles.blocks}>
          {hasAccess ? <BoughtNote justPaid={outcome === 'paid' && pricePaise > 0} /> : null}
          <ProductSummary product={product} pricePaise={hasAccess && !product.interval ? null : pricePaise} />
          {!hasAccess && !isOwner && product.awaitsNumber ? <PaidElsewhere /> : null}
          {!hasAccess && mine && product.groupId ? (
            <GroupFacts community={mine} groupId={product.groupId} />
          ) : null}
          {hasAccess ? <YoureIn orderId={purchase.orderId} productId={product.id} /> : null}
          {hasAccess ? (
            <IntakePrompt
              communityId={product.community?.id}
              owners={ownersOf(product)}
              orderId={purchase.orderId}
            />
          ) : null}
          {!hasAccess && mine ? (
            <IncludesAccess communityId={mine.id} productId={product.id} toPay={pricePaise > 0} />
          ) : null}
          {mine && !isOwner && kind === 'subscription' && !refused && !purchase.buyInStore ? (
            <GivePlan communityId={mine.id} productId={product.id} />
          ) : null}
          {!hasAccess && product.community && kind !== 'subscription' && !purchase.buyInStore ? (
            <CouponEntry
              productId={product.id}
              offered={params.coupon}
              applied={coupon}
              onChange={setCoupon}
              locked={purchase.isBusy || gate.isAsking || outcome === 'unconfirmed'}
              isRefused={state.step === 'refused'}
            />
          ) : null}
        </View>
      )}
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 16, paddingTop: 12 },
  action: { gap: 10 },
  renews: { textAlign: 'center' },
});
