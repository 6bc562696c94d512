/*
 * Draws the top bar of the gift pages, with the community's name under the title and a way back
 * that is given the shop's address.
 */
import { useRouter } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { shopHref } from '../marketHrefs';

export function GiftTop({ communityId, title }: { communityId: string; title: string }) {
  const router = useRouter();
  // Undefined until the community is read, so the subtitle is empty meanwhile.
  const community = useCommunity(communityId).data;
  useKeepTabBar(false);
  return (
    <SubTop
      title={title}
      subtitle={community?.name}
      maxWidth={ONE_COLUMN_MAX}
      onBack={() => goBack(router, shopHref(communityId))}
    />
  );
}
