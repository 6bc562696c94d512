import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { CommunityLatestRow } from '@/shell/rows/CommunityLatestRow';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';

import type { HomeBodyProps } from '../HomeBodyProps';

interface AllCommunitiesProps extends HomeBodyProps {
  /** The list is an old one, whose counts would be wrong. */
  saved?: boolean;
  first?: boolean;
}

/** Every community with its latest message. */
export function AllCommunities({ all, byId, saved = false, first = false }: AllCommunitiesProps) {
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  const prefetch = usePrefetch();
  const row = (community: MyCommunity) => {
    const { id, communityStatus } = community;
    if (communityStatus === 'suspended') return <SuspendedRow key={id} community={community} />;
    return (
      <CommunityLatestRow
        key={id}
        community={community}
        groups={saved ? byId[id]?.map((group) => ({ ...group, unreadCount: 0 })) : byId[id]}
        onPressIn={() => prefetch(`/(app)/community/${id}`)}
        onPress={() => router.push(`/(app)/community/${id}`)}
      />
    );
  };
  return (
    <View>
      <SectionLabel first={first} text={home.yourCommunities(all.length)} />
      <Card kind="list">{all.map(row)}</Card>
    </View>
  );
}
