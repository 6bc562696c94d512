/*
 * Draws the finder as one flat list: the chosen filters, or the search that replaces them, go to
 * useFinderReads, its answers go through finderItems, and draw turns each resulting entry into a
 * view. The filter controls and empty-state shortcuts feed back through change, which merges their
 * part into the chosen filters and so starts the next round. Scrolling loads further pages only
 * while the list holds a "more" entry. Card presses are handled by useCardActions, whose sheets
 * are mounted beside the list, not in a row.
 */
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { WhatsOnFilters } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { NO_WHATS_ON_FILTERS } from '@/core/queries/whatsOnFeed';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { List, type ListHandle } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { pageX } from '@/kit/theme/sizes';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';

import { detailHref } from '../itemHref';
import { useCardActions } from '../join/useCardActions';
import { useTopicWord } from '../useTopicWord';
import { EmptyBlock, FollowRow } from './EmptyBlock';
import { CardsEntry, HeadEntry, RowsEntry } from './entries';
import { type FinderItem, finderItems } from './finderItems';
import { FinderLead, type FinderSheet, FinderSheets } from './FinderLead';
import { FinderTop } from './FinderTop';
import { KindChips } from './KindChips';
import { SearchCommunities } from './SearchCommunities';
import { useFinderReads } from './useFinderReads';

/**
 * Both the number of talks shown at first and the step by which each press on the button raises
 * it: 10, 20, 30.
 */
const MORE_TALKS = 10;
/**
 * The row style sets this width and the side padding on the same view, and padding counts towards
 * the width, so 820 is what remains for the content.
 */
const MAX_WIDTH = 820 + 2 * pageX;

/**
 * Also passed as the empty view of ListState, because a loading entry can stand in the list when
 * the feed has already answered and just the overview is missing.
 */
const waiting = <SkeletonList variant="card" count={3} />;

interface WhatsOnFindProps {
  initialQ: string;
  /** An item whose page opens over the finder at once. */
  openKey: string | null;
}

/** What is happening in all communities, day by day. */
export function WhatsOnFind({ initialQ, openKey }: WhatsOnFindProps) {
  useAccountTheme();
  const words = useStrings().whatsOn;
  const router = useRouter();
  const topicWord = useTopicWord();
  const list = useRef<ListHandle>(null);
  const [chosen, setChosen] = useState(NO_WHATS_ON_FILTERS);
  // Null means no search. An empty initialQ is turned into null here, while an empty string set
  // later still counts as searching.
  const [search, setSearch] = useState(initialQ || null);
  const [sheet, setSheet] = useState<FinderSheet | null>(null);
  const [talkAllotment, setTalkAllotment] = useState(MORE_TALKS);
  const { actions, sheets } = useCardActions();
  const columns = useWindowDimensions().width >= 1000 ? 2 : 1;

  // A search looks through everything: the chips that would explain a narrower one are out of sight.
  const isSearching = search !== null;
  // The chosen filters are put aside, not overwritten, so they apply again as soon as search
  // returns to null.
  const filters = isSearching ? { ...NO_WHATS_ON_FILTERS, q: search } : chosen;
  // Names the first topic only; the follow row in draw therefore also checks that exactly one is
  // chosen.
  const topic = filters.topics[0] ? topicWord(filters.topics[0]) : null;
  const { query, answers, refresh, refreshing } = useFinderReads(filters, isSearching);
  const items = finderItems({ words, filters, isSearching, topic, columns, talkAllotment, ...answers });

  const isEmpty = items.some(({ k }) => k === 'empty');

  // The parameter is cleared before the push, while this screen is still the current route that
  // setParams addresses. Left in place, it could open the item again when the finder is mounted
  // anew.
  useEffect(() => {
    if (!openKey) return;
    router.setParams({ open: undefined });
    router.push(detailHref({ key: openKey }));
  }, [openKey, router]);

  // Fields that are absent from changes keep their value, so { type } leaves topics, place and day
  // alone. The list goes back to its top because its entries are about to be different ones.
  const change = (changes: Partial<WhatsOnFilters>) => {
    setChosen((before) => ({ ...before, ...changes }));
    list.current?.scrollToTop();
  };
  // Raises the limit and asks for the next page in one press, as the talks read so far may not
  // fill the new limit.
  const moreTalks = () => {
    setTalkAllotment(talkAllotment + MORE_TALKS);
    loadNextPage(query);
  };

  const draw = (entry: FinderItem) => {
    switch (entry.k) {
      case 'lead':
        // The lead entry is in the list during a search too, but draws nothing then.
        if (isSearching) return null;
        return (
          <>
            <FinderLead filters={filters} onChange={change} onOpen={setSheet} />
            {topic && filters.topics.length === 1 && !isEmpty ? (
              <Card kind="list" style={styles.follow}>
                <FollowRow f={filters} topic={topic} />
              </Card>
            ) : null}
          </>
        );
      case 'chips':
        return <KindChips value={filters.type} onPick={(type) => change({ type })} />;
      case 'loading':
        return (
          <View style={styles.apart}>
            <ListState query={query} skeleton={waiting} empty={waiting} />
          </View>
        );
      case 'head':
        return <HeadEntry entry={entry} onSee={change} />;
      case 'cards':
        return <CardsEntry entry={entry} columns={columns} actions={actions} />;
      case 'rows':
        return <RowsEntry entry={entry} actions={actions} />;
      case 'moreTalk':
        return <Button variant="secondary" title={words.seeMoreCreators} onPress={moreTalks} />;
      // This entry also switches on onNearEnd below. A talk list that has reached its limit
      // carries "moreTalk" in its place, so there the button decides and scrolling loads nothing.
      case 'more':
        return <NextPageFoot query={query} />;
      case 'communities':
        return <SearchCommunities feed={entry.feed} />;
      // Of the kinds in FinderItem only "empty" is left here; a newly added kind would also land
      // in this branch unless it gets a case.
      default:
        return (
          <View style={styles.apart}>
            {isSearching ? (
              <EmptyState kitIcon="search" title={words.noneFor(search)} body={words.noneForBody} />
            ) : (
              <EmptyBlock
                f={filters}
                topic={topic}
                onWeek={() => change({ when: 'this_week', time: 'any' })}
                onEverything={() => change(NO_WHATS_ON_FILTERS)}
                onOpen={actions.onOpen}
                onRemind={actions.onRemind}
              />
            )}
          </View>
        );
    }
  };

  return (
    <Screen
      wide
      scroll={false}
      padded={false}
      style={styles.page}
      bar={
        <View style={styles.column}>
          <FinderTop initialQ={search ?? ''} isSearching={isSearching} onSearch={setSearch} />
        </View>
      }
    >
      <List
        ref={list}
        rows={items}
        keyOf={({ id }) => id}
        kindOf={({ k }) => k}
        draw={draw}
        rowStyle={[styles.column, styles.padded]}
        contentStyle={styles.content}
        onNearEnd={items.some(({ k }) => k === 'more') ? () => loadNextPage(query) : undefined}
        onRefresh={refresh}
        refreshing={refreshing}
      />
      <FinderSheets sheet={sheet} filters={chosen} onChange={change} onOpen={setSheet} />
      {sheets}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  column: { width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center' },
  padded: { paddingHorizontal: pageX },
  content: { paddingBottom: 48 },
  apart: { paddingTop: 16 },
  follow: { marginTop: 12 },
});
