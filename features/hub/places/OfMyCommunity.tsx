import { Fragment, type ReactNode } from 'react';

import type { NicheKey } from '@/contract/niche';
import { useChosen } from '@/core/communities/useCurrent';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { usePaneBack } from '@/shell/usePaneBack';

import { NoPlaceYet } from './NoPlaceYet';
import { PlaceFailed } from './PlaceFailed';
import { PlaceLoading } from './PlaceLoading';

/** What every place is told of its community. */
export interface PlaceCommunity {
  communityId: string;
  communityName: string;
  creatorName: string | null;
  niche: NicheKey | null;
  creator: boolean;
  onBack: () => void;
}

interface OfMyCommunityProps {
  /** Left out: the current one. */
  communityId?: string;
  children: (community: PlaceCommunity) => ReactNode;
}

/** Waits until it is known which community is meant and who I am there, and draws in its colours. */
export function OfMyCommunity({ communityId, children }: OfMyCommunityProps) {
  const onBack = usePaneBack();
  const { current, all, query } = useChosen();
  const isKnown = useCurrentCommunity((state) => state.hydrated);
  const community = communityId ? all.find(({ id }) => id === communityId) : current;
  useCommunityTheme(community);
  if (query.isPending || !isKnown || (!community && query.isFetching))
    return <PlaceLoading onBack={onBack} />;
  if (!community && !communityId && query.data) return <NoPlaceYet onBack={onBack} />;
  if (!community) return <PlaceFailed error={query.error} onRetry={query.refetch} />;
  const { id, name, creatorName, niche, role } = community;
  return (
    <Fragment key={id}>
      {children({
        communityId: id,
        communityName: name,
        creatorName: creatorName ?? null,
        niche: niche ?? null,
        creator: role === 'creator',
        onBack,
      })}
    </Fragment>
  );
}
