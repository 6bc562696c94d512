/*
 * Shows the rows of the home page with the signed-in person's own communities and chats. One list
 * and its lookup by id feed the circles, the creators row and the communities card, and also yield
 * the post that is shown with its actions. Circle selection and topic choice are local state, so
 * they are lost when the section unmounts.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { NICHE_ORDER } from '@/core/niches';
import { latestPostQuery } from '@/core/queries/latestPost';
import { useMyChats } from '@/features/chats/useMyChats';
import { CommunityRowsCard } from '@/features/home/rows/CommunityRowsCard';
import { type CreatorPost, creatorPosts } from '@/features/home/rows/creatorPosts';
import { FindCommunitiesRow } from '@/features/home/rows/FindCommunitiesRow';
import { FromYourCreators } from '@/features/home/rows/FromYourCreators';
import { HomeCircles, YourCommunitiesCircles } from '@/features/home/rows/HomeCircles';
import { LinkRow } from '../pieces/home/LinkRow';
import { NewMemberSuggestions } from '@/features/home/rows/NewMemberSuggestions';
import { TopicChips } from '@/features/home/rows/TopicChips';
import { NewPostActions } from '@/features/posts/reactions/NewPostActions';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { Text } from '@/kit/text/Text';

/**
 * A component of its own, so that its query runs only once there is a community and group to ask
 * for. It draws nothing until the post has arrived.
 */
function LatestPost({ post: { community, group } }: { post: CreatorPost }) {
  const { data } = useQuery(latestPostQuery(community.id, group.id));
  if (!data) return null;
  return (
    <Card>
      <Text numberOfLines={2}>{data.body}</Text>
      <NewPostActions community={community} groupId={group.id} post={data} />
    </Card>
  );
}

function Samples() {
  const { shell, final1121Home } = useStrings();
  const { communities: list, byId } = useMyChats();
  // Starts undefined, so no circle is selected until one is pressed.
  const [selectedId, select] = useState<string>();
  const [picked, setPicked] = useState<NicheKey[]>(['fitness']);
  // Takes the first entry in the order the helper returns. With no entries it is undefined, and
  // the post card below is left out.
  const [newest] = creatorPosts(list, byId);
  // Both sets of chips spread this object, so a topic pressed in one changes in the other too.
  // Only the first six topics of the order are offered.
  const topics = {
    kinds: NICHE_ORDER.slice(0, 6),
    picked,
    // Builds a new array each time, because React skips the update if the same array is handed
    // back. From ['fitness'], pressing fitness gives an empty list, and pressing another topic
    // adds it at the end.
    onToggle: (kind: NicheKey) =>
      setPicked(picked.includes(kind) ? picked.filter((each) => each !== kind) : [...picked, kind]),
  };
  return (
    <View>
      <Sample label="Circles to choose from">
        <HomeCircles list={list} byId={byId} selectedId={selectedId} onPick={({ id }) => select(id)} />
      </Sample>
      <YourCommunitiesCircles list={list} byId={byId} />
      <FromYourCreators list={list} byId={byId} />
      <CommunityRowsCard title={final1121Home.yourCommunities} list={list} byId={byId} max={2} />
      <FindCommunitiesRow start />
      <NewMemberSuggestions title={shell.five.suggested} />
      <View style={{ gap: 16, marginTop: 24 }}>
        {newest ? <LatestPost post={newest} /> : null}
        <Card kind="list">
          <LinkRow
            icon="plus"
            title={shell.tabPages.joinTitle}
            meta={shell.tabPages.joinMeta}
            act={final1121Home.join}
            onPress={() => showToast(final1121Home.join)}
          />
        </Card>
        <TopicChips {...topics} />
        <Card>
          <TopicChips {...topics} inCard />
        </Card>
      </View>
    </View>
  );
}

export const section: GallerySection = { title: 'HomeRows', Samples };
