/*
 * Shows community pieces filled with the signed-in person's own communities, so the content
 * depends on the account. The same list feeds the story row and picks the community for the groups
 * pane, which is left out when the list is empty.
 */
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { coverOf } from '@/shell/communities/communityLook';

import { BrandMark } from '../pieces/community/BrandMark';
import { GroupsPane } from '../../community/groups/GroupsPane';
import { StoryRow } from '../pieces/community/StoryRow';

const nothing = () => undefined;

function Samples() {
  const { all } = useMyCommunities();
  // Seen is set by position, not by real viewing: indexes 0 and 1 stay unseen and the rest count
  // as seen, so three communities show both looks.
  const stories = all.map((community, at) => ({
    key: community.id,
    label: community.name,
    uri: coverOf(community),
    seen: at > 1,
    onPress: nothing,
  }));
  return (
    <>
      <Sample label="Stories">
        <StoryRow stories={[{ key: 'add', label: 'Add', add: true, onPress: nothing }, ...stories]} />
      </Sample>
      <Sample label="Work with brands">
        <BrandMark />
      </Sample>
      <Sample label="Groups beside a page">
        <View style={{ height: 520 }}>
          {all[0] ? <GroupsPane communityId={all[0].id} onOpenGroup={nothing} /> : null}
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'CommunityPieces', Samples };
