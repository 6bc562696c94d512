import { useQuery } from '@tanstack/react-query';
import { type Href, Stack, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { publicCreatorQuery } from '@/auth/community/publicCommunity';
import { useOwnProfile } from '@/auth/community/useOwnProfile';
import { isGoneLink } from '@/auth/links/isGoneLink';
import type { CreatorPublicProfile } from '@/contract/creator';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { creatorProfileQuery } from '@/core/queries/creators';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { Hair } from '@/kit/rows/Hair';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { ListState } from '@/kit/states/ListState';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goToTab } from '@/shell/goToTab';
import { SubPage } from '@/shell/SubPage';

import { About } from './About';
import { CommunityCard } from './CommunityCard';
import { communityPrice, shortName } from './profileWords';
import { Trust } from './Trust';

/** A creator as members and visitors see them. */
export function CreatorProfileView({ handle }: { handle: string }) {
  const { creatorProfile: texts } = useStrings();
  const query = useQuery({
    ...creatorProfileQuery(handle),
    retry: (times, failure) => times < 2 && !isGoneLink(failure),
  });
  const { data, error } = query;
  return (
    <>
      <Stack.Screen options={{ headerShown: false, title: data?.profile.displayName ?? '' }} />
      <SubPage title="">
        {data ? (
          <Profile creator={data} />
        ) : isGoneLink(error) ? (
          <EmptyState
            kitIcon="user"
            title={texts.notFound}
            body={texts.notFoundBody}
            action={texts.goHome}
            onAction={() => goToTab('/(app)/(tabs)')}
          />
        ) : (
          <ListState query={query} />
        )}
      </SubPage>
    </>
  );
}

function Profile({ creator }: { creator: CreatorPublicProfile }) {
  const { creatorProfile: texts } = useStrings();
  const { profile, languages, communities } = creator;
  return (
    <View style={styles.page}>
      <Head creator={creator} />
      {communities.length ? (
        <Communities communities={communities} />
      ) : (
        <EmptyState tight kitIcon="users" title={texts.nothingYet(shortName(profile.displayName ?? ''))} />
      )}
      <About profile={profile} languages={languages} />
      <Trust profile={profile} />
    </View>
  );
}

function Head({ creator: { handle, profile } }: { creator: CreatorPublicProfile }) {
  const { c } = useTheme();
  const { creatorProfile: texts } = useStrings();
  const shown = useQuery(publicCreatorQuery(handle)).data;
  const name = profile.displayName ?? `@${handle}`;
  const tagline = shown?.tagline === profile.bio ? null : shown?.tagline;
  return (
    <View style={styles.head}>
      <PersonPhoto name={name} uri={publicAssetUrl(shown?.avatarKey)} size={96} />
      <View style={styles.line}>
        <Text role="heading" style={[typeStyle('hero'), styles.name]}>
          {name}
        </Text>
        {profile.verified ? <VerifiedTick /> : null}
      </View>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{texts.sub(handle)}</Text>
      {tagline ? <Text style={[styles.centre, { color: c.ink2 }]}>{tagline}</Text> : null}
    </View>
  );
}

function Communities({ communities }: Pick<CreatorPublicProfile, 'communities'>) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  const { all } = useMyCommunities();
  const { runs } = useOwnProfile();
  const enter = useCurrentCommunity((current) => current.set);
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
          const isIn = all.some((mine) => mine.id === id);
          return (
            <InCommunityColour key={id} theme={theme}>
              {at > 0 ? <Hair inset={84} /> : null}
              <CommunityCard
                community={community}
                price={communityPrice(texts, community)}
                action={runs(id) ? 'manage' : isIn ? 'open' : 'join'}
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

const styles = StyleSheet.create({
  page: { gap: 24 },
  head: { alignItems: 'center', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, textAlign: 'center' },
  centre: { textAlign: 'center' },
});
