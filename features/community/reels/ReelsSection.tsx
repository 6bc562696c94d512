import { useRouter } from 'expo-router';

import type { CommunitySummary } from '@/contract/community';
import { useStrings } from '@/core/locale/useStrings';
import { SectionHead } from '@/kit/page/SectionHead';
import { toHref } from '@/shell/toHref';

import { ReelsStrip } from './ReelsStrip';
import type { ReelList } from './useCommunityReelList';

interface ReelsSectionProps {
  community: CommunitySummary;
  creator: boolean;
  list: ReelList;
}

export function ReelsSection({ community, creator, list }: ReelsSectionProps) {
  const { buy, circles } = useStrings().community;
  const router = useRouter();
  const { id, name, creatorName, coverKey } = community;
  const count = list.reels.length;
  const open = () => router.push(toHref(`/(app)/community/${id}/reels`));
  const seeAll = list.more ? buy.seeAll : buy.seeAllN(count);
  return (
    <>
      <SectionHead
        title={circles.reels}
        count={count}
        manage={creator ? { label: buy.manage, onPress: open } : undefined}
        action={count > 0 ? seeAll : undefined}
        onAction={open}
      />
      <ReelsStrip
        bleed
        communityId={id}
        creator={creator}
        creatorName={creatorName}
        communityName={name}
        list={list}
        bannerKey={coverKey}
      />
    </>
  );
}
