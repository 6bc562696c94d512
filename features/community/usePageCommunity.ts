import type { CommunitySummary } from '@/contract/community';
import { useShared } from '@/core/cache/useShared';
import { useCommunity } from '@/core/communities/useCommunity';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { coverOf, logoOf } from '@/shell/communities/communityLook';
import { useNicheShort } from '@/shell/niche/nicheWords';

import type { HeaderInfo } from './header/HeaderInfo';

const withoutCounts = (community: MyCommunity): MyCommunity => ({ ...community, unread: undefined });

/** A community as its page shows it. My list of communities has nearly all of it before its own record comes. */
export function usePageCommunity(id: string) {
  const { home } = useStrings();
  const shortOf = useNicheShort();
  const { all, query } = useMyCommunities();
  const record = useCommunity(id);
  const mine = all.find((each) => each.id === id);
  // The page is long: a count that changes must not have all of it drawn again.
  const community = useShared<CommunitySummary | undefined>(mine ? withoutCounts(mine) : record.data);
  // A saved list may be from before the person joined.
  const isVisitor = !mine && query.isSuccess && (query.isFetchedAfterMount || !query.isFetching);
  const info = useShared<HeaderInfo | undefined>(
    community && {
      name: community.name,
      logoUri: logoOf(community),
      coverUri: coverOf(community),
      niche: community.niche,
      theme: community.theme,
      verified: community.creatorVerified,
      line: dotted(
        community.niche && shortOf(community.niche),
        !community.memberCountHidden && home.members(community.memberCount),
      ),
      creator: { name: community.creatorName, photoUri: publicAssetUrl(community.creatorAvatarKey) },
    },
  );
  return {
    community,
    info,
    mine,
    role: mine?.role ?? null,
    roleKnown: !query.isPending,
    isVisitor,
    record,
  };
}
