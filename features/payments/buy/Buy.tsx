import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';

import { ApiError } from '@/core/api/ApiError';
import { useCommunity } from '@/core/communities/useCommunity';
import { marketProductQuery } from '@/core/queries/market';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { pageGate } from '@/kit/states/pageGate';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { LoadFailed } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

import { OwnerPreview } from '../owner/OwnerPreview';
import { BuyView } from './BuyView';
import { type BuyParams, productForSaleQuery } from './productForSale';

/** The page on which one thing is bought: a group's plan, a course, credits. */
export function Buy(params: BuyParams) {
  const router = useRouter();
  const read = useQuery(productForSaleQuery(params.productId));
  const product = read.data;
  const communityId = product?.community?.id ?? params.communityId;
  useCommunityTheme(useCommunity(communityId).data);
  // Parcels, and what comes in sizes, are sold by the market's bag: their page there takes this one's place.
  const isMissing = !product && read.error instanceof ApiError && read.error.status === 404;
  const inMarket = useQuery({
    ...marketProductQuery(communityId ?? '', params.productId),
    enabled: isMissing && Boolean(communityId),
  });
  if (isMissing && communityId && inMarket.data)
    return <Redirect href={toHref(`/community/${communityId}/market/products/${params.productId}`)} />;
  const isLooking = isMissing && Boolean(communityId) && inMarket.isLoading;
  const back = () =>
    goBack(router, params.handle ? toHref(`/discover/${encodeURIComponent(params.handle)}`) : undefined);
  return (
    <OwnerPreview communityId={communityId}>
      {product ? (
        <BuyView
          key={product.id}
          product={product}
          params={params}
          isSaved={read.isFetching && !read.isFetchedAfterMount}
          onBack={back}
        />
      ) : (
        <Screen bar={<SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={back} />}>
          {isLooking || pageGate(read) === 'loading' ? (
            <SkeletonDetail />
          ) : (
            <LoadFailed error={read.error} onBack={back} onRetry={() => void read.refetch()} />
          )}
        </Screen>
      )}
    </OwnerPreview>
  );
}
