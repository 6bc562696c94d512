/*
 * Presents a creator to a signed-out person from two separate queries: the public creator, which
 * the page can't do without, and the fuller profile, which adds blocks and tells whether a
 * community can be joined freely. The page fills in as each answer arrives and still lists the
 * communities if the profile fails. Each way to sign-up first records a route, so that the person
 * can be taken there afterwards.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { PublicCreatorProfile } from '@/contract/join';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { creatorProfileQuery } from '@/core/queries/creators';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { creatorRecordLine } from '../community/creatorRecordLine';
import { publicCreatorQuery } from '../community/publicCommunity';
import { isGoneLink } from '../links/isGoneLink';
import { chooseRoute } from '../links/entryRoute';
import { LinkGone } from '../links/LinkGone';
import { CreatorBlocks } from './CreatorBlocks';
import { ForBrands } from './ForBrands';
import { WayInFoot } from './WayInFoot';
import { WayInTop } from './WayInTop';

interface SignedOutCreatorProps {
  handle: string;
  /** The creator's page in the app. */
  route: string;
}

/** A creator, for people who are not signed in. */
export function SignedOutCreator({ handle, route }: SignedOutCreatorProps) {
  const { redirectNL } = useStrings();
  const creator = useQuery({
    ...publicCreatorQuery(handle),
    // The count starts at 0, so a failing request is tried again after its first and second
    // failure, three attempts in all. An error that means the link is gone stops at once, since
    // trying again would only delay the LinkGone page.
    retry: (times, error) => times < 2 && !isGoneLink(error),
  });
  const { data: page, error: pageError } = useQuery(creatorProfileQuery(handle));
  // Only the public query can declare the link gone. Its other errors go to ListState below, and
  // an error of the profile merely leaves out the blocks.
  if (isGoneLink(creator.error)) return <LinkGone />;
  const { data } = creator;
  // Nobody is promised an open door before it is known.
  const isOpen = page?.communities.some(({ price, asksFirst }) => !price && !asksFirst);
  // The first community gives the foot button its name and also decides whether ForBrands appears.
  // It is undefined while loading and for a creator without communities.
  const [first] = data?.communities ?? [];
  // While the profile is still loading, neither form of the community list is drawn, so the list
  // doesn't appear alone and then move into CreatorBlocks. The foot button names the first
  // community until the profile shows one with no price and no approval step; with no community at
  // all it offers the free wording.
  return (
    <Screen style={styles.page}>
      <WayInTop route={route} />
      {data ? <Head creator={data} /> : <ListState query={creator} />}
      {data && page ? <CreatorBlocks creator={page} communities={<Communities creator={data} />} /> : null}
      {data && !page && pageError ? <Communities creator={data} /> : null}
      {first ? <ForBrands handle={handle} /> : null}
      <WayInFoot title={first && !isOpen ? redirectNL.join(first.name) : redirectNL.joinFree} route={route} />
    </Screen>
  );
}

function Head({ creator }: { creator: PublicCreatorProfile }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { displayName, avatarKey, tagline, experienceYears, city } = creator;
  const record = creatorRecordLine(strings, null, experienceYears ?? null, { city: city ?? undefined });
  return (
    <View style={styles.head}>
      <PersonPhoto name={displayName} uri={publicAssetUrl(avatarKey)} size={96} />
      <Text role="heading" style={[typeStyle('hero'), styles.centre]}>
        {displayName}
      </Text>
      {tagline ? <Text style={[styles.centre, { color: c.ink2 }]}>{tagline}</Text> : null}
      {record ? <Text style={[typeStyle('meta'), styles.centre, { color: c.meta }]}>{record}</Text> : null}
    </View>
  );
}

function Communities({ creator: { displayName, communities } }: { creator: PublicCreatorProfile }) {
  const router = useRouter();
  const strings = useStrings();
  // The chosen community replaces the creator's page as the place to go to after sign-up. It has
  // to be recorded before the push, as sign-up is opened without any parameters.
  const see = (communityHandle: string) => {
    chooseRoute(`/discover/${communityHandle}`);
    router.push('/sign-up');
  };
  // Without this an empty list would leave a heading above an empty card.
  if (!communities.length) return null;
  return (
    <View>
      <SectionLabel first text={strings.redirectNL.moreFrom(firstName(displayName))} />
      <Card kind="list" divided>
        {communities.map((community) => (
          <Row
            key={community.id}
            title={community.name}
            meta={community.memberCountHidden ? undefined : strings.shell.home.members(community.memberCount)}
            leading={
              <Logo
                uri={publicAssetUrl(community.avatarKey)}
                name={community.name}
                of={community}
                size={44}
              />
            }
            chevron
            onPress={() => see(community.handle)}
          />
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, maxWidth: 500 },
  head: { alignItems: 'center', gap: 8, paddingTop: 8 },
  centre: { textAlign: 'center' },
});
