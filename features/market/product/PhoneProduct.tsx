/*
 * Decides what the page of a product shows: the product itself, a notice about why it cannot be
 * had, or a loading or failed state. The product read comes first, and a 403 or 404 from it counts
 * as a refusal that outweighs saved data. A 404 starts a second read, which tells whether the
 * product was once sold here. What remains is drawn in the shop's frame, with sharing and the bag
 * at the top.
 */
import { useRouter } from 'expo-router';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { useShareItem } from '@/features/share/useShareItem';
import { TopButton } from '@/kit/buttons/TopButton';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { pageGate } from '@/kit/states/pageGate';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { goBack } from '@/shell/goBack';
import { LoadFailed } from '@/shell/LoadFailed';

import { BagTop } from '../bag/BagButton';
import { FlowPage } from '../kit/FlowPage';
import { shopHref } from '../marketHrefs';
import { useMarketProduct, useRetiredProduct } from '../marketReads';
import { NoLongerSold } from '../notes/NoLongerSold';
import { PaidOnly } from '../notes/PaidOnly';
import { ShopFrame } from '../shop/ShopFrame';
import { useShopTitle } from '../shop/useShopTitle';
import { ProductView } from './ProductView';

interface PhoneProductProps {
  communityId: string;
  productId: string;
  coupon?: string;
  isPreview: boolean;
}

/** The page of one product, or why there is none. */
export function PhoneProduct({ productId, ...page }: PhoneProductProps) {
  const { communityId, coupon } = page;
  const router = useRouter();
  const { shareItem } = useStrings();
  const { title, communityName } = useShopTitle(communityId);
  const share = useShareItem(communityId);
  const read = useMarketProduct(communityId, productId);
  // A refusal is news, also for a product that was saved days ago.
  const refusal =
    read.error instanceof ApiError && [403, 404].includes(read.error.status) ? read.error : null;
  // Passing null for anything but a 404 keeps this lookup for products that were not found.
  const retired = useRetiredProduct(communityId, refusal?.status === 404 ? productId : null);
  // The query keeps its last data when a later read fails, so a refusal has to clear it here.
  // Other errors, such as a lost connection, leave the saved product on the page.
  const product = refusal ? undefined : read.data;

  // This has to come before the general 403 in missing(), which would show the plain notice for
  // members instead.
  if (refusal?.code === 'market.members_only') return <PaidOnly communityId={communityId} />;
  if (refusal && retired.data) return <NoLongerSold communityId={communityId} product={retired.data} />;

  const back = () => goBack(router, shopHref(communityId));
  function missing() {
    if (refusal?.status === 403) return <MembersOnly state="members-only" communityId={communityId} />;
    // After a 404 the skeleton stays until the second read has settled, so the failed state does
    // not flash up before the notice that the product is no longer sold.
    if (refusal ? retired.isPending : pageGate(read) === 'loading') return <SkeletonDetail />;
    return <LoadFailed error={read.error} onBack={back} onRetry={() => void read.refetch()} />;
  }
  // Sharing is offered only for a product that everyone may see, and not before it has loaded.
  const right = (
    <>
      {share && product?.visibility === 'everyone' ? (
        <TopButton
          kitIcon="shareArrow"
          label={shareItem.share}
          onPress={() => void share({ slug: 'product', id: productId, title: product.name })}
        />
      ) : null}
      <BagTop communityId={communityId} coupon={coupon} />
    </>
  );
  // The key makes React build a new ProductView for another product, so state kept inside it does
  // not carry over.
  return (
    <ShopFrame title={title} pageName={product?.name} subtitle={communityName} onBack={back} right={right}>
      {product ? (
        <ProductView key={productId} {...page} product={product} onRefresh={read.refetch} />
      ) : (
        <FlowPage bar={null}>{missing()}</FlowPage>
      )}
    </ShopFrame>
  );
}
