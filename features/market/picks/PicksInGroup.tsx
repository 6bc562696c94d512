/*
 * Frames the list of picks as a page, with a top bar that goes back or shares. The lists, their
 * loading and their empty state are left to PicksSection. Group chips appear only when no group is
 * given, since a given group has already narrowed the list.
 */
import { useRouter } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { goBack } from '@/shell/goBack';

import { useCommunityLookup } from '../orders/useCommunityLookup';
import { PicksSection } from './PicksSection';

/** The picks of a community, or of one of its groups. */
export function PicksInGroup({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const strings = useStrings();
  const router = useRouter();
  const community = useCommunity(communityId).data;
  // Empty until the lookup knows the community, so the title is then built from an empty name.
  const creatorName = useCommunityLookup()(communityId)?.creatorName ?? '';
  // Falls back to the whole name if no first name comes out of it.
  const title = strings.community.picks.title(firstName(creatorName) || creatorName);
  // Shares words only, without a link; a community name that hasn't loaded is left out together
  // with its dot.
  const share = () => void shareOrCopy({ message: [title, community?.name].filter(Boolean).join(' · ') });
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={
        <SubTop
          title={title}
          subtitle={community && strings.commerce.hubCrumb(community.name)}
          maxWidth={ONE_COLUMN_MAX}
          onBack={() => goBack(router)}
          right={<TopButton kitIcon="shareArrow" label={strings.events.share} onPress={share} />}
        />
      }
    >
      <PicksSection communityId={communityId} groupId={groupId} showGroupChips={!groupId} kit />
    </Screen>
  );
}
