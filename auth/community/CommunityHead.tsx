/*
 * Introduces a community: its name and tick, a line on its people, its description, and a row for
 * its creator that leads to their profile. Most of it comes straight from the page passed in,
 * while the creator's record needs a query of its own and fills in later. Between the two stands a
 * note for a person whose membership is pending or banned. Nothing here joins or changes a
 * membership.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { creatorRecordLine } from './creatorRecordLine';
import { publicCreatorQuery } from './publicCommunity';
import { useOwnProfile } from './useOwnProfile';
import { useWhoLine } from './useWhoLine';

/** Who a community is: name, people, what it says of itself, and who runs it. */
export function CommunityHead({ page }: { page: PublicCommunityPage }) {
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const who = useWhoLine(page);
  const { isMe, openMe } = useOwnProfile();
  const { creator, name, description } = page;
  // Only the tagline and the years of experience are taken from this query. While it loads, or if
  // it fails, both go on as null, and a null record makes the row below fall back to the plain
  // word for a creator.
  const profile = useQuery(publicCreatorQuery(creator.handle)).data;
  const record = creatorRecordLine(strings, profile?.tagline ?? null, profile?.experienceYears ?? null);
  // Creators who tap their own row go to their own profile instead of the public one. The other
  // route is built from the handle, so the row gets this handler and its chevron only when the
  // creator has a handle.
  const seeCreator = () =>
    isMe(creator.id)
      ? openMe()
      : router.push({ pathname: '/(app)/discover/creator/[handle]', params: { handle: creator.handle } });
  return (
    <View style={styles.head}>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text role="heading" style={[typeStyle('hero'), styles.name]}>
            {name}
          </Text>
          {creator.verified ? <VerifiedTick /> : null}
        </View>
        {who ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{who}</Text> : null}
      </View>
      <Standing page={page} />
      {description ? <Text style={{ color: c.ink2 }}>{description}</Text> : null}
      <Card kind="list">
        <Row
          leading={<PersonPhoto name={creator.displayName} uri={publicAssetUrl(creator.avatarKey)} />}
          title={creator.displayName}
          meta={record ?? strings.shell.join.creator}
          chevron={Boolean(creator.handle)}
          onPress={creator.handle ? seeCreator : undefined}
        />
      </Card>
    </View>
  );
}

/** What keeps the person from joining now. */
function Standing({ page }: { page: PublicCommunityPage }) {
  // The status is read from the page, so the note changes as soon as the page's data does.
  const router = useRouter();
  const { discover } = useStrings();
  // The route calls its parameter id, but what it is given here is the community's handle.
  const why = () => router.push({ pathname: '/(app)/community-banned/[id]', params: { id: page.handle } });
  switch (page.membership?.status) {
    case 'pending':
      return <Note tone="mint" kitIcon="check" title={discover.askedTitle} text={discover.pending} />;
    case 'banned':
      return (
        <Note
          tone="red"
          kitIcon="lock"
          text={discover.banned}
          action={<Button variant="mini" miniTone="w" title={discover.readWhy} onPress={why} />}
        />
      );
    // Covers members who are active or muted, and also people with no membership, for whom the
    // status is undefined.
    default:
      return null;
  }
}

/**
 * The name may shrink, so a long one wraps and leaves room for the tick beside it.
 */
const styles = StyleSheet.create({
  head: { gap: 16, paddingTop: 12 },
  words: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 26, lineHeight: 32 },
});
