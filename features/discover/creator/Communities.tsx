/*
 * Lists a creator's communities in one card, each in its own colours, and works out what the
 * viewer can do with each. The viewer's own memberships and the communities they run decide the
 * button and the route. In preview both are ignored, so each button and route is the one for
 * somebody who is not a member.
 */
import { type Href, useRouter } from 'expo-router';
import { View } from 'react-native';

import { useOwnProfile } from '@/auth/community/useOwnProfile';
import type { CreatorPublicProfile } from '@/contract/creator';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Hair } from '@/kit/rows/Hair';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goToTab } from '@/shell/goToTab';

import { CommunityCard } from './CommunityCard';
import { communityPrice } from './profileWords';

interface CommunitiesProps extends Pick<CreatorPublicProfile, 'communities'> {
  /** Their creator looks at them as a stranger would. */
  isPreview: boolean;
}

/** What the creator runs, each with the way in. */
export function Communities({ communities, isPreview }: CommunitiesProps) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  const { all } = useMyCommunities();
  const { runs } = useOwnProfile();
  const enter = useCurrentCommunity((current) => current.set);
  // The community has to be set first: the studio route carries no id, so nothing in the address
  // says which one to manage.
  const manage = (id: string) => {
    enter(id);
    goToTab('/(app)/(tabs)/studio');
  };
  return (
    <View>
      <SectionLabel first text={texts.communities(communities.length)} />
      <Card kind="list">
        {communities.map((community, at) => {
          const { id, theme } = community;
          const isIn = !isPreview && all.some((mine) => mine.id === id);
          // Running a community goes before being in it when the button is chosen. The route
          // depends on `isIn` alone: for the id 'a' a member goes to `community/a` and anybody
          // else to `discover/a`. The hairline is drawn above each row but the first.
          return (
            <InCommunityColour key={id} theme={theme}>
              {at > 0 ? <Hair inset={84} /> : null}
              <CommunityCard
                community={community}
                price={communityPrice(texts, community)}
                action={!isPreview && runs(id) ? 'manage' : isIn ? 'open' : 'join'}
                onManage={() => manage(id)}
                onPress={() => router.push(`/(app)/${isIn ? 'community' : 'discover'}/${id}` as Href)}
              />
            </InCommunityColour>
          );
        })}
      </Card>
    </View>
  );
}
