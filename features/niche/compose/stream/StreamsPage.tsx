/*
 * Lists a community's streams, recent ones as large cards with a watch button and older ones as
 * plain rows. The groups load first, the stream group is found among them, and only then are its
 * posts fetched. The result is sorted once and cut in two by age against a shared `now`. Addresses
 * open in the browser, and those with the 'team' permission also get a button to announce a new
 * stream.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { byText } from '@/core/format/byText';
import { firstName } from '@/core/format/firstName';
import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { streamsQuery, useStreamGroup } from './streams';

/** Nobody says when a stream ends: for this long it may still be on. */
const MAY_BE_ON_MS = 7_200_000;

/** A community's streams: those that have just begun, then the earlier ones. */
export function StreamsPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { c } = useTheme();
  const { hubLinks, lightKinds } = useStrings();
  const words = lightKinds.streamPost;
  const community = useCommunity(communityId).data;
  const mine = useMine(communityId);
  // Needed besides `useStreamGroup`, which gives only the group: the list state below has to know
  // whether the groups are still loading or failed.
  const groups = useQuery(groupsQuery(communityId));
  const group = useStreamGroup(communityId);
  // Off while there is no group, so the fallback id is there to complete the query's key and is
  // not fetched with.
  const query = useQuery({ ...streamsQuery(communityId, group?.id ?? ''), enabled: group !== null });
  // A single reading serves both the split and the "time ago" lines, so they cannot disagree
  // within a render.
  const now = useNow();

  // `toSorted` returns a new array; sorting in place would change the array held by the query.
  // Swapping `a` and `b` puts the newest first.
  const streams = (query.data ?? []).toSorted((a, b) => byText(b.at, a.at));
  // The limit is strict: a stream that began exactly two hours ago already counts as earlier.
  const fresh = streams.filter(({ at }) => now - Date.parse(at) < MAY_BE_ON_MS);
  // Works only because the list is newest first, which puts the fresh ones at its front. With
  // streams 30 minutes, 90 minutes and 3 hours old, `fresh` has two and the slice from 2 leaves
  // the third.
  const earlier = streams.slice(fresh.length);
  const creatorFirst = firstName(mine?.creatorName);
  const coverUrl = publicAssetUrl(community?.coverKey);
  // Filtering drops a missing name together with its separator, leaving the time alone.
  const lineOf = (at: string) => [creatorFirst, timeAgo(at, now)].filter(Boolean).join(' · ');
  const create = {
    title: words.title,
    // The page only navigates; the alert is composed on its own route.
    onPress: () => router.push(toHref(`/community/${communityId}/streams/new`)),
  };

  // With no streams, the state shown comes from the query that matters: the groups while no stream
  // group is known, then the posts. A disabled posts query would stay pending and never reach the
  // empty state.
  return (
    <Screen
      bar={<SubTop title={words.listTitle} subtitle={community?.name} onBack={usePaneBack()} />}
      create={mayIn(mine, 'team') ? create : null}
    >
      <Stack style={styles.page}>
        {fresh.map(({ id, title, url, at }) => (
          <Card key={id} kind="bare">
            {coverUrl ? <Img uri={coverUrl} w={640} h={160} style={styles.cover} /> : null}
            <View style={styles.words}>
              <Text style={[typeStyle('heading'), { color: c.ink }]}>{title || hubLinks.stream.kicker}</Text>
              <Text style={[typeStyle('meta'), styles.line, { color: c.meta }]}>{lineOf(at)}</Text>
              <Button title={hubLinks.stream.watch} kitIcon="play" onPress={() => void openInBrowser(url)} />
            </View>
          </Card>
        ))}
        {fresh.length && earlier.length ? <SectionLabel text={words.earlier} /> : null}
        {earlier.length ? (
          <Card kind="list">
            {earlier.map(({ id, title, url, at }) => (
              <Row
                key={id}
                wrap
                leading={<KitTile icon="video" />}
                title={title || hubLinks.stream.kicker}
                meta={lineOf(at)}
                chevron
                onPress={() => void openInBrowser(url)}
              />
            ))}
          </Card>
        ) : null}
        {streams.length ? null : (
          <ListState
            query={group ? query : groups}
            empty={<EmptyState kitIcon="video" title={words.none} body={words.noneBody} />}
          />
        )}
      </Stack>
    </Screen>
  );
}

/**
 * The cover's height matches the 160 asked of `Img`, while its width follows the card.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 16 },
  cover: { width: '100%', height: 160 },
  words: { padding: 16, gap: 2 },
  line: { marginBottom: 12 },
});
