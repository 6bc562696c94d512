import type { ReactNode } from 'react';

import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { memberGate } from '@/kit/states/pageGate';
import { SkeletonProducts } from '@/kit/states/SkeletonTiles';
import { usePaneBack } from '@/shell/usePaneBack';

import { FlowPage } from '../kit/FlowPage';
import { PhoneShop } from './PhoneShop';
import { ShopFrame } from './ShopFrame';

interface MarketProps {
  communityId: string;
  forTeam: ReactNode;
  /** Those who help the creator may look at the shop and buy there, too. */
  asMember?: boolean;
  /** Only the first place of a shop that its niche splits in two. */
  isFirstPlace?: boolean;
}

/** A community's market: the shop for its members, `forTeam` for those who run it, the gate for everybody else. */
export function Market({ communityId, forTeam, asMember = false, isFirstPlace }: MarketProps) {
  const back = usePaneBack();
  const { market } = useStrings();
  const { all, query } = useMyCommunities();
  const mine = all.find(({ id }) => id === communityId);
  const state = memberGate(query, mine !== undefined);
  const closed = useCommunity(state === 'members-only' ? communityId : null);
  if (mayIn(mine, asMember ? 'creator' : 'team')) return forTeam;
  if (state === 'ready') return <PhoneShop {...{ communityId, isFirstPlace }} />;
  return (
    <ShopFrame title={market.shopTitle} onBack={back}>
      <FlowPage bar={null}>
        {state === 'loading' || closed.isLoading ? (
          <SkeletonProducts />
        ) : (
          <MembersOnly
            state={state}
            communityId={communityId}
            communityName={closed.data?.name}
            onRetry={() => void query.refetch()}
          />
        )}
      </FlowPage>
    </ShopFrame>
  );
}
