/*
 * Lists the communities that came with a page of search results, under a heading with their count.
 * Each is reshaped for the row borrowed from the discover feature and wrapped in its own theme, so
 * colours differ from row to row. Tapping the row and tapping its button do the same thing: open
 * the community's page.
 */
import type { WhatsOnFeedPage } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Home10Row as FoundCommunity } from '@/features/discover/Home10';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { communityPageHref } from '../itemHref';
import { woImg } from '../woImg';

/**
 * A page without `communities` is treated as an empty list, so the count and the mapping below
 * need no further test.
 */
export function SearchCommunities({ feed: { communities = [] } }: { feed: WhatsOnFeedPage }) {
  const words = useStrings().whatsOn;
  const router = useWarmRouter();
  return (
    <>
      <SectionLabel text={words.communitiesN(communities.length)} />
      <Card kind="list" divided>
        {communities.map((community) => {
          // A hidden member count is passed on as 0, the same as a missing one, so the real number
          // doesn't reach the wording.
          const { id, name, theme, avatarKey, creator, memberCount, memberCountHidden } = community;
          const open = () => router.push(communityPageHref(community));
          return (
            <InCommunityColour key={id} theme={theme}>
              <FoundCommunity
                it={{
                  text: name,
                  meta: words.membersLine(creator.name ?? '', memberCountHidden ? 0 : (memberCount ?? 0)),
                  verified: creator.verified,
                  lead: { k: 'logo', name, uri: woImg(avatarKey) },
                  action: { label: words.open },
                }}
                accessibilityLabel={name}
                onOpen={open}
                onAction={open}
              />
            </InCommunityColour>
          );
        })}
      </Card>
    </>
  );
}
