import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { memberGate } from '@/kit/states/pageGate';
import { SkeletonProducts } from '@/kit/states/SkeletonTiles';
import { usePaneBack } from '@/shell/usePaneBack';

import { FlowPage } from '../kit/FlowPage';
import { PhoneShop } from './PhoneShop';
import { ShopFrame } from './ShopFrame';

/** A community's market: the shop for those who are in it, the gate for everybody else. */
export function Market({ communityId }: { communityId: string }) {
  const back = usePaneBack();
  const { market } = useStrings();
  const { all, query } = useMyCommunities();
  const state = memberGate(
    query,
    all.some(({ id }) => id === communityId),
  );
  if (state === 'ready') return <PhoneShop communityId={communityId} />;
  return (
    <ShopFrame title={market.shopTitle} onBack={back}>
      <FlowPage bar={null}>
        {state === 'loading' ? (
          <SkeletonProducts />
        ) : (
          <MembersOnly state={state} communityId={communityId} onRetry={() => void query.refetch()} />
        )}
      </FlowPage>
    </ShopFrame>
  );
}
