/*
 * Lets a person look around for communities: a slot that opens the search, a row to what is on,
 * the topics, and the communities found. The chosen topic belongs to the caller; choosing another
 * calls onTopic, and the new value comes back as a prop and changes the query. The answer is
 * ordered by suggested and then split by membership. ListState takes over only while there are no
 * communities to show.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { findQuery } from '@/core/queries/search';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubPage } from '@/shell/SubPage';

import { suggested } from '../suggested';
import { useTopics } from '../useTopics';
import { CommunityHits } from './CommunityHits';
import { SearchSlot } from './SearchBar';
import { TopicRow } from './TopicRow';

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

interface BrowseProps {
  topic?: NicheKey;
  /**
   * Called with no argument it clears the topic, as the button of the empty state does.
   */
  onTopic: (topic?: NicheKey) => void;
  onSearch: () => void;
}

/** All communities that anyone may find, by topic; those that I am in come last. */
export function Browse({ topic, onTopic, onSearch }: BrowseProps) {
  const { discover, mineSearch: words, shell } = useStrings();
  // The empty term asks without any search text, so only the topic narrows the answer.
  const query = useQuery(findQuery('', topic));
  // A set, since each hit is looked up in it twice below.
  const mine = new Set(useMyCommunities().all.map(({ id }) => id));
  const hits = suggested(query.data?.results ?? [], useTopics());
  // Filtering keeps the suggested order within each part: from A, B and C with B already joined
  // come A and C, then B. A part without hits is dropped together with its heading.
  const sections = [
    { title: shell.five.suggested, hits: hits.filter(({ id }) => !mine.has(id)) },
    { title: words.alreadyIn, hits: hits.filter(({ id }) => mine.has(id)) },
  ].filter((section) => section.hits.length);
  // An empty topic offers the way back to all topics. With no topic chosen there is nothing to
  // widen, so that state has no action.
  const empty = topic ? (
    <EmptyState
      kitIcon="search"
      title={words.noneInTopic}
      action={words.allTopics}
      onAction={() => onTopic()}
    />
  ) : (
    <EmptyState kitIcon="search" title={words.noCommunities} />
  );
  // ListState depends on the hits and not on the query's state, so communities already on the page
  // stay there when a later refetch fails.
  return (
    <SubPage title={shell.five.find}>
      <View style={{ gap: 12 }}>
        <SearchSlot label={mine.size ? words.placeholder : discover.title} onPress={onSearch} />
        <WhatsOnRow />
        <TopicRow chosen={topic} onChoose={onTopic} />
        {hits.length ? null : <ListState query={query} empty={empty} />}
      </View>
      {sections.map((section) => (
        <View key={section.title}>
          <SectionLabel text={section.title} />
          <CommunityHits hits={section.hits} />
        </View>
      ))}
    </SubPage>
  );
}
