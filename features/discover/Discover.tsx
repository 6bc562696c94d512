import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { findQuery } from '@/core/queries/search';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SearchField } from '@/kit/fields/SearchField';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubPage } from '@/shell/SubPage';

import { CommunityCards } from './CommunityCards';
import { MineResults } from './mine/MineResults';
import { PostsBy } from './mine/PostsBy';
import { type MineSearchAuthor, useMineSearch } from './mine/useMineSearch';
import { suggested } from './suggested';
import { useTopics } from './useTopics';

const TYPING_MS = 300;

function WhatsOnRow() {
  const words = useStrings().mineSearch;
  const router = useWarmRouter();
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile soft icon="cal" size={44} />}
        title={words.whatsOn}
        meta={words.whatsOnMeta}
        onPress={() => router.push('/(app)/discover?tab=whatson')}
      />
    </Card>
  );
}

/** An earlier answer stays while the next is on its way, so that the lists do not blank between letters. */
function Found({ term, onPostsBy }: { term: string; onPostsBy: (author: MineSearchAuthor) => void }) {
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
  const none = waits ? (
    <SkeletonList count={4} />
  ) : (
    <EmptyState kitIcon="search" title={term ? words.nothingFor(term) : words.noCommunities} />
  );
  return (
    <View>
      {term && communities.length ? <SectionLabel first text={words.communities} /> : null}
      <CommunityCards communities={communities} />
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

/** All communities that anyone may find, those on the person's topics first; a search also looks into their own. */
export function Discover({ initialQ = '' }: { initialQ?: string }) {
  const { discover, mineSearch, shell } = useStrings();
  const hasOwn = useMyCommunities().all.length > 0;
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
  return (
    <SubPage title={shell.five.find}>
      <View style={{ gap: 16 }}>
        <SearchField
          placeholder={hasOwn ? mineSearch.placeholder : discover.title}
          value={text}
          onChangeText={type}
        />
        {asked ? null : <WhatsOnRow />}
        {author ? (
          <PostsBy author={author} onLeave={() => setAuthor(undefined)} />
        ) : (
          <Found term={asked} onPostsBy={setAuthor} />
        )}
      </View>
    </SubPage>
  );
}
