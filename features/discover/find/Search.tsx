import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { announce } from '@/device/announce';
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

const TYPING_MS = 300;

interface FoundProps {
  term: string;
  onPostsBy: (author: MineSearchAuthor) => void;
  /** Leaves the search for the communities by topic. */
  onTopics: () => void;
}

/** An earlier answer stays while the next is on its way, so that the lists do not blank between letters. */
function Found({ term, onPostsBy, onTopics }: FoundProps) {
  const words = useStrings().mineSearch;
  const topics = useTopics();
  const { all } = useMyCommunities();
  const searchesMine = term !== '' && all.length > 0;
  const open = useQuery({ ...findQuery(term), placeholderData: keepPreviousData });
  const mine = useMineSearch(term, 'all', undefined, undefined, searchesMine);

  const communities = suggested(open.data?.results ?? [], topics);
  const own = searchesMine ? mine.data : undefined;
  const hasOwn = own !== undefined && own.posts.length + own.groups.length + own.people.length > 0;
  const reads = searchesMine ? [open, mine] : [open];
  const failed = reads.filter(({ data, error }) => error && !data);
  const waits = reads.some(({ data, isPlaceholderData }) => !data || isPlaceholderData);
  const hasNone = !waits && !failed[0] && !hasOwn && !communities.length;
  const nothing = hasNone && term ? words.nothingFor(term) : null;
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
      action={term ? words.allTopics : null}
      onAction={onTopics}
    />
  );
  return (
    <View>
      {term && communities.length ? <SectionLabel first text={words.communities} /> : null}
      <CommunityHits compact hits={communities} />
      {hasOwn ? (
        <MineResults
          found={own}
          term={term}
          first={!communities.length}
          showCommunity={all.length > 1}
          onPostsBy={onPostsBy}
        />
      ) : null}
      {failed[0] ? (
        <View style={(hasOwn || communities.length > 0) && { marginTop: 16 }}>
          <ReadFailed
            error={failed[0].error}
            onRetry={() => failed.forEach(({ refetch }) => void refetch())}
          />
        </View>
      ) : null}
      {failed[0] || hasOwn || communities.length ? null : none}
    </View>
  );
}

/** Looks for communities, and into the posts, groups and people of the person's own. */
export function Search({ initialQ, onBack }: { initialQ: string; onBack: () => void }) {
  const { discover, mineSearch } = useStrings();
  const hasOwn = useMyCommunities().all.length > 0;
  const status = useStatusInset();
  const [text, setText] = useState(initialQ);
  const [asked, setAsked] = useState(initialQ.trim());
  const [author, setAuthor] = useState<MineSearchAuthor>();
  useEffect(() => {
    const timer = setTimeout(() => setAsked(text.trim()), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text]);
  const type = (typed: string) => {
    setText(typed);
    setAuthor(undefined);
  };
  const bar = (
    <View style={[styles.bar, { paddingTop: barTop(status) }]}>
      <SearchBar
        value={text}
        placeholder={hasOwn ? mineSearch.placeholder : discover.title}
        onChange={type}
        onSubmit={() => setAsked(text.trim())}
        onBack={onBack}
      />
    </View>
  );
  return (
    <Screen bar={bar}>
      {author ? (
        <PostsBy author={author} onLeave={() => setAuthor(undefined)} />
      ) : (
        <Found term={asked} onPostsBy={setAuthor} onTopics={onBack} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: ONE_COLUMN_MAX,
    alignSelf: 'center',
    paddingHorizontal: pageX,
    paddingBottom: 12,
  },
});
