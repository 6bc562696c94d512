/*
 * Runs the community search: Search holds the typed text, the term that is really asked for, and
 * an author whose posts were opened. Typed text becomes the term after a short pause, and Found
 * puts that term to the communities, the what's-on feed and the person's own communities, then
 * merges the three answers into one list. Picking an author in the results goes back up to Search,
 * which shows that author's posts in their place.
 */
import { keepPreviousData, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { NO_WHATS_ON_FILTERS, whatsOnFeedQuery } from '@/core/queries/whatsOnFeed';
import { announce } from '@/device/announce';
import { onStepBack } from '@/device/window/onStepBack';
import { useStatusInset } from '@/kit/layout/statusInset';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { pageX } from '@/kit/theme/sizes';
import { barTop } from '@/kit/top/TabTop';

import { MineResults } from '../mine/MineResults';
import { PostsBy } from '../mine/PostsBy';
import { type MineSearchAuthor, useMineSearch } from '../mine/useMineSearch';
import { suggested } from '../suggested';
import { useTopics } from '../useTopics';
import { CommunityHits } from './CommunityHits';
import { SearchBar } from './SearchBar';

const WhatsOnHits = lazyPart(async () => (await import('@/features/whatsOn/finder/WhatsOnHits')).WhatsOnHits);

/**
 * How long typing must rest before the text is asked for.
 */
const TYPING_MS = 300;

interface FoundProps {
  /**
   * Already trimmed. When empty, Found shows suggested communities and leaves out the other two
   * sources.
   */
  term: string;
  onPostsBy: (author: MineSearchAuthor) => void;
}

/** An earlier answer stays while the next is on its way, so that the lists do not blank between letters. */
function Found({ term, onPostsBy }: FoundProps) {
  const words = useStrings().mineSearch;
  const topics = useTopics();
  const { all } = useMyCommunities();
  // Without a term or without any community there is nothing of one's own to search. The flag is
  // handed to the query and also decides below whether its answer counts.
  const searchesMine = term !== '' && all.length > 0;
  const open = useQuery({ ...findQuery(term), placeholderData: keepPreviousData });
  const mine = useMineSearch(term, 'all', undefined, undefined, searchesMine);

  const soon = useInfiniteQuery({
    ...whatsOnFeedQuery({ ...NO_WHATS_ON_FILTERS, q: term }),
    placeholderData: keepPreviousData,
    enabled: term !== '',
  });

  const found = open.data?.results ?? [];
  // Whoever searches has the best hits first, in the platform's order.
  const communities = term ? found : suggested(found, topics);
  // The earlier answer can stay as placeholder data even while the query is switched off, so an
  // emptied term has to hide it here. The own results are held back in the same way.
  const whatsOn = term ? soon.data?.pages[0] : undefined;
  const hasWhatsOn = whatsOn !== undefined && whatsOn.groups.length > 0;
  const own = searchesMine ? mine.data : undefined;
  const hasOwn = own !== undefined && own.posts.length + own.groups.length + own.people.length > 0;
  // Only the sources that take part are listed. A query that is switched off may have no data, and
  // counting it would keep the page waiting for good.
  const reads = [open, ...(term ? [soon] : []), ...(searchesMine ? [mine] : [])];
  // A source counts as failed only when it has nothing to show; an error on a refetch with data
  // still at hand is passed over.
  const failed = reads.filter(({ data, error }) => error && !data);
  // Placeholder data counts as waiting, so "nothing found" is not claimed from the answer to an
  // earlier term. A failed source has no data and counts as waiting too, which is why the failure
  // is checked before the skeleton is drawn.
  const waits = reads.some(({ data, isPlaceholderData }) => !data || isPlaceholderData);
  const hasSome = hasOwn || hasWhatsOn || communities.length > 0;
  const hasNone = !waits && !failed[0] && !hasSome;
  const nothing = hasNone && term ? words.nothingFor(term) : null;
  // The effect depends on the finished sentence, so it is announced when it changes and not on
  // each render. An empty term gives null and stays silent.
  useEffect(() => {
    if (nothing) announce(nothing);
  }, [nothing]);
  const none = waits ? (
    <SkeletonList count={4} />
  ) : (
    <EmptyState
      kitIcon="search"
      title={term ? words.nothingFor(term) : words.noCommunities}
      body={term ? words.nothingHint : null}
    />
  );
  // The flag first goes to whichever section really leads: with no communities but some events,
  // WhatsOnHits gets it and MineResults does not. What was found stays visible above a failure,
  // and trying again repeats only the sources that failed.
  return (
    <View>
      {term && communities.length ? <SectionLabel first text={words.communities} /> : null}
      <CommunityHits compact hits={communities} />
      {hasWhatsOn ? <WhatsOnHits feed={whatsOn} term={term} first={!communities.length} /> : null}
      {hasOwn ? (
        <MineResults
          found={own}
          term={term}
          first={!communities.length && !hasWhatsOn}
          showCommunity={all.length > 1}
          onPostsBy={onPostsBy}
        />
      ) : null}
      {failed[0] ? (
        <View style={hasSome && { marginTop: 16 }}>
          <ReadFailed
            error={failed[0].error}
            onRetry={() => failed.forEach(({ refetch }) => void refetch())}
          />
        </View>
      ) : null}
      {failed[0] || hasSome ? null : none}
    </View>
  );
}

/** Looks for communities, for what they offer, and into the posts, groups and people of the person's own. */
export function Search({ initialQ, onBack }: { initialQ: string; onBack: () => void }) {
  const { discover, mineSearch } = useStrings();
  const hasOwn = useMyCommunities().all.length > 0;
  const status = useStatusInset();
  const [text, setText] = useState(initialQ);
  // Starts from the opening text, so a search that comes with a term is asked at once and not
  // after the pause.
  const [asked, setAsked] = useState(initialQ.trim());
  const [author, setAuthor] = useState<MineSearchAuthor>();
  // Each change clears the timer before it, so only the text that rests is asked for: "yo"
  // followed 100 ms later by "yog" asks for "yog" alone.
  useEffect(() => {
    const timer = setTimeout(() => setAsked(text.trim()), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text]);
  // A member's posts lie over the results: going back leads to these.
  const isOver = author !== undefined;
  // The callback is memoised on a boolean, because useFocusEffect runs again whenever it gets a
  // new function. The step back is thus taken over only while an author is open and the page has
  // focus.
  useFocusEffect(useCallback(() => (isOver ? onStepBack(() => setAuthor(undefined)) : undefined), [isOver]));
  // Typing also closes an open author, so that the results for the new text can be seen.
  const type = (typed: string) => {
    setText(typed);
    setAuthor(undefined);
  };
  // Submitting skips the pause; the timer may still fire afterwards, but it sets the same term.
  // The bar's back button closes an open author first and leaves the search only when there is
  // none.
  const bar = (
    <View style={[styles.bar, { paddingTop: barTop(status) }]}>
      <SearchBar
        value={text}
        placeholder={hasOwn ? mineSearch.placeholder : discover.title}
        onChange={type}
        onSubmit={() => setAsked(text.trim())}
        onBack={author ? () => setAuthor(undefined) : onBack}
      />
    </View>
  );
  return (
    <Screen bar={bar}>
      {author ? (
        <PostsBy author={author} onLeave={() => setAuthor(undefined)} />
      ) : (
        <Found term={asked} onPostsBy={setAuthor} />
      )}
    </Screen>
  );
}

/**
 * On a wide window the bar stays one column wide and centred.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: ONE_COLUMN_MAX,
    alignSelf: 'center',
    paddingHorizontal: pageX,
    paddingBottom: 12,
  },
});
