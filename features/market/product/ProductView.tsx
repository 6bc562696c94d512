import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';

import { mayIn } from '@/core/communities/mayIn';
import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { IncludesAccess } from '@/features/payments/included/IncludesAccess';
import { useProductIncludedGroups } from '@/features/payments/included/includedReads';
import { useSeriesOfProduct } from '@/features/tests/useSeriesOfProduct';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { toHref } from '@/shell/toHref';

import { quoteQuery } from '../checkout/checkoutReads';
import { useShipsToMe } from '../checkout/shipsTo';
import { FlowPage } from '../kit/FlowPage';
import { HeldForMe, useHeldForMe } from '../notes/HeldForMe';
import { restockDay } from '../notes/restockDay';
import { StillInStock } from '../notes/StillInStock';
import { TellMe } from '../notes/TellMe';
import {
  UnlocksProgram,
  UnlocksReview,
  UnlocksTests,
  useProgramOfProduct,
  useTaskOfProduct,
} from '../notes/unlocks';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { usePull } from '../shop/usePull';
import { BundleOpens } from './BundleOpens';
import { ChoiceSheet, GoneChoice, OptionLists } from './ChoiceSheet';
import { FoodLabelCard } from './FoodLabelCard';
import { PackTop } from './PackTop';
import { PhotoPages } from './PhotoPages';
import { HowYouGet, ProductAbout } from './ProductAbout';
import { ProductBar } from './ProductBar';
import { ProductHead } from './ProductHead';
import { useChoice } from './useChoice';
import { type OpenProduct, type PurchaseMode, usePurchaseStep } from './usePurchaseStep';

/** What the offer that led here takes off: its card has named a lower price than the shop. */
function useOffered({ communityId, product, coupon, choice }: OpenProduct) {
  const { variant, quantity, unitPaise } = choice;
  const item = { productId: product.id, variantId: variant?.id, quantity };
  const { data } = useQuery({
    ...quoteQuery(communityId, { items: [item], couponCode: coupon }),
    enabled: !!coupon && unitPaise > 0,
  });
  return data?.coupon.applied ? data.discountPaise : 0;
}

interface ProductViewProps extends Omit<OpenProduct, 'choice'> {
  onRefresh: () => Promise<unknown>;
}

export function ProductView({ onRefresh, ...given }: ProductViewProps) {
  const { communityId, product, isPreview } = given;
  const { c } = useTheme();
  const router = useRouter();
  const {
    community: { shop },
    market,
    modMarket,
  } = useStrings();
  const community = useCommunityLookup()(communityId);
  const program = useProgramOfProduct(communityId, product.id);
  const series = useSeriesOfProduct(communityId, product.id);
  const task = useTaskOfProduct(communityId, product.id);
  const included = useProductIncludedGroups(communityId, product.id).data;
  const held = useHeldForMe(communityId, product);
  const pull = usePull(onRefresh);
  const choice = useChoice(product);
  const [sheet, setSheet] = useState<PurchaseMode | null>(null);
  const page = { ...given, choice };
  const purchase = usePurchaseStep(page, () => setSheet(null));
  const undeliverable = !useShipsToMe() && choice.physical;

  const ids = { communityId, productId: product.id };
  const { soldOut, unitPaise, mrpPaise, quantity } = choice;
  const opensProgram = !!program && !!product.bundle;
  const pack = community?.niche === 'ai_tools' ? product.pack : undefined;
  const isMine = product.owned && !isPreview;
  // A group that is given away for some days: nobody sends anything.
  const isFreePass = product.pricePaise === 0 && !!included?.groups.length;
  const facts = { undeliverable, opensProgram };
  const offeredPaise = useOffered(page);
  const allTaxes = quantity > 1 ? shop.bag.items(quantity) : modMarket.product.withGst;
  const sum = offeredPaise > 0 ? modMarket.product.comesOff(rupees(offeredPaise)) : allTaxes;
  return (
    <>
      <FlowPage
        refreshControl={<RefreshControl {...pull} tintColor={c.primary} />}
        sum={isMine || unitPaise === 0 ? undefined : sum}
        amount={isMine || unitPaise === 0 ? undefined : rupees(unitPaise * quantity)}
        bar={
          <ProductBar
            {...page}
            {...facts}
            isPack={!!pack}
            creatorName={community?.creatorName}
            onSheet={setSheet}
            onPurchase={purchase}
          />
        }
      >
        {pack ? (
          <PackTop
            name={product.name}
            price={rupees(unitPaise)}
            was={mrpPaise && mrpPaise > unitPaise ? rupees(mrpPaise) : null}
            off={percentOff(unitPaise, mrpPaise)}
            pack={pack}
            photos={
              product.imageKeys.length > 0 ? <PhotoPages keys={product.imageKeys} seed={product.id} /> : null
            }
          />
        ) : (
          <ProductHead product={product} choice={choice} communityName={community?.name ?? ''} {...facts} />
        )}
        {pack && mayIn(community, 'creator') ? (
          <Button
            variant="mini"
            title={market.promptsAndVersions}
            onPress={() => router.push(toHref(`/community/${communityId}/market/prompts/${product.id}`))}
          />
        ) : null}
        <SuspendedNotice communityId={communityId} />
        {held ? <HeldForMe communityId={communityId} order={held} /> : null}
        {soldOut && !held && product.variants.length === 0 ? (
          <Note
            tone="meta"
            kitIcon="bell"
            text={shop.edge.whenBack(product.restockOn && restockDay(product.restockOn))}
            action={<TellMe {...ids} on={product.alertOn} />}
          />
        ) : null}
        {soldOut ? <OptionLists {...page} /> : null}
        <BundleOpens
          communityId={communityId}
          product={product}
          program={opensProgram ? program : undefined}
        />
        <GoneChoice {...page} />
        <ProductAbout product={product} />
        <Together due skeleton={null}>
          <View style={styles.blocks}>
            {opensProgram ? null : <UnlocksProgram {...ids} />}
            <UnlocksTests {...ids} owned={isMine} />
            <UnlocksReview {...ids} />
            {isMine || soldOut ? null : (
              <HowYouGet
                product={product}
                creatorName={community?.creatorName}
                unlocks={
                  isFreePass || !!(program ?? series ?? task ?? product.bundle ?? product.pack?.promptCount)
                }
              />
            )}
            <IncludesAccess {...ids} toPay={!product.owned && product.pricePaise > 0} />
            {product.foodLabel ? <FoodLabelCard label={product.foodLabel} /> : null}
            {soldOut ? <StillInStock communityId={communityId} except={product.id} /> : null}
          </View>
        </Together>
      </FlowPage>
      <ChoiceSheet {...page} mode={sheet} onClose={() => setSheet(null)} onConfirm={purchase} />
    </>
  );
}

const styles = StyleSheet.create({ blocks: { gap: gap.block } });
