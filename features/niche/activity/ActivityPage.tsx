/*
 * Looks up the community and hands the activity page its name, its cover and a way to share.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { coverOf } from '@/shell/communities/communityLook';
import { pageUrlOf } from '@/shell/menu/linkPage';

import { ActivityPost } from './ActivityPost';

export function ActivityPage(props: { communityId: string; messageId: string; groupId?: string }) {
  const words = useStrings().nicheB.activity;
  const community = useCommunity(props.communityId).data;
  // Empty until the community is loaded; the post does not wait for it.
  const name = community?.name ?? '';
  // Null becomes undefined here, so without a page address the message is shared with no url.
  const url = pageUrlOf(community?.handle) ?? undefined;
  return (
    <ActivityPost
      {...props}
      communityName={name}
      cover={community && coverOf(community)}
      share={(title) => void shareOrCopy({ message: words.shareMessage(title, name), url })}
    />
  );
}
