/*
 * Shows a test series, which is identified by its productId and remounts with it.
 */
import { SeriesPage } from '@/features/tests/series/SeriesPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SeriesScreen() {
  const { productId = '' } = useCommunityParams();
  return <SeriesPage key={productId} productId={productId} />;
}
