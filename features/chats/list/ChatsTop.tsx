/*
 * Draws the top of the chat tab: the title with its buttons, the two views with their counts, and
 * the chips. It keeps no choice of its own; a press builds the next one and hands it to onChoose.
 * Counts and offered communities come from all live chats and not from the narrowed list, so they
 * hold still while the filters change.
 */
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { isGroupMuted } from '@/features/chat/groups/isGroupMuted';
import { TopButton } from '@/kit/buttons/TopButton';
import { ChipRow } from '@/kit/choices/ChipRow';
import { WordTabs } from '@/kit/choices/WordTabs';
import { TabTop } from '@/kit/top/TabTop';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import type { Chats } from '../useChats';
import type { ChatFilter, ChatsChoice } from './chatEntries';
import { FilterChip } from './FilterChip';

interface ChatsTopProps {
  chats: Chats;
  choice: ChatsChoice;
  onChoose: (choice: ChatsChoice) => void;
}

/**
 * Among groups the unread chip needs a chosen community, because the overview of communities is
 * not filtered. For the same reason, taking the community off in that view also sets the filter
 * back to all. Waiting and paid are offered only to those who run a community.
 */
function filtersOf({ view, communityId }: ChatsChoice, hasInbox: boolean): ChatFilter[] {
  if (view === 'groups') return communityId ? ['unread'] : [];
  return hasInbox ? ['unread', 'waiting', 'paid'] : ['unread'];
}

/** The tab's title, its two views, and the chips that narrow them. */
export function ChatsTop({ chats: { communities, running, live }, choice, onChoose }: ChatsTopProps) {
  const { homeChats: words, shell } = useStrings();
  const router = useWarmRouter();
  const now = useNow();
  const { view, filter, communityId } = choice;
  // Whatever is not a group falls under chats, so member threads and direct ones share a tab.
  const items = {
    chats: live.filter(({ kind }) => kind !== 'group'),
    groups: live.filter(({ kind }) => kind === 'group'),
  };
  const communitiesOf = (shown: ChatsChoice['view']) =>
    communities.filter(({ id }) => items[shown].some((item) => item.communityId === id));
  // An inbox may be longer than what is read of it: the platform has counted it.
  const inInboxes = running.reduce((sum, { unread }) => sum + (unread?.inbox ?? 0), 0);
  // Member threads are left out of the live count because inInboxes has them already. With 4 and 1
  // unread in two inboxes and 2 unread direct chats, the chats tab shows 7. The groups tab counts
  // groups and not messages, and passes over muted ones.
  const count = {
    chats: inInboxes + items.chats.filter(({ kind, unread }) => kind === 'dm' && unread).length,
    groups: items.groups.filter(
      ({ unread, row }) => unread && !(row.kind === 'group' && isGroupMuted(row.group, now)),
    ).length,
  };
  const tabs = (['chats', 'groups'] as const).map((key) => ({
    key,
    label: words.views[key],
    count: count[key],
  }));

  function show(next: ChatsChoice['view']) {
    // An overview of one community would be a press for nothing.
    const [only, other] = next === 'groups' ? communitiesOf(next) : [];
    // Exactly one community with groups opens at once; with two or more, other is set and the
    // overview shows. Going to chats gives an empty list above, so that view starts with no
    // community. The filter is reset both ways.
    onChoose({ view: next, filter: 'all', communityId: only && !other ? only.id : null });
  }

  const inView = communitiesOf(view);
  // A single community leaves nothing to choose, so it gets no chip. A chosen one keeps its chip
  // even then, since pressing it takes the choice off.
  const offered = inView.length > 1 ? inView : communities.filter(({ id }) => id === communityId);
  // The settings button follows the chosen community if the reader runs it, and else takes the
  // first one they run. Without one there is no button.
  const inbox = running.find(({ id }) => id === communityId) ?? running[0];
  // An empty view needs no chips, unless a filter or a community is still set: then they are the
  // way back.
  const hasChips = items[view].length > 0 || filter !== 'all' || communityId !== null;
  // The chip row has the view as its key, so a change of view mounts a new row and carries no
  // state over. A press on a selected filter or community takes it off again.
  return (
    <>
      <TabTop
        title={shell.chats.title}
        right={
          <>
            {inbox ? (
              <TopButton
                kitIcon="sliders"
                label={words.settings}
                onPress={() => router.push(toHref(`/(app)/community/${inbox.id}/inbox/settings`))}
              />
            ) : null}
            <TopButton
              kitIcon="search"
              label={shell.home.search}
              onPress={() => router.push('/(app)/discover')}
            />
          </>
        }
      />
      <WordTabs tabs={tabs} value={view} onChange={show} style={styles.views} />
      {hasChips ? (
        <ChipRow key={view} style={styles.chips}>
          <FilterChip
            label={shell.tabPages.everything}
            selected={filter === 'all' && !communityId}
            onPress={() => onChoose({ view, filter: 'all', communityId: null })}
          />
          {filtersOf(choice, running.length > 0).map((key) => (
            <FilterChip
              key={key}
              label={key === 'waiting' || key === 'paid' ? words.filters[key] : shell.tabPages.unread}
              selected={filter === key}
              onPress={() => onChoose({ ...choice, filter: filter === key ? 'all' : key })}
            />
          ))}
          {offered.map((community) => (
            <FilterChip
              key={community.id}
              plain
              community={community}
              label={community.name}
              accessibilityLabel={community.name}
              selected={community.id === communityId}
              onPress={() =>
                onChoose(
                  community.id === communityId
                    ? { view, filter: view === 'groups' ? 'all' : filter, communityId: null }
                    : { ...choice, communityId: community.id },
                )
              }
            />
          ))}
        </ChipRow>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  views: { marginTop: 6, marginBottom: 12 },
  chips: { marginBottom: 10 },
});
