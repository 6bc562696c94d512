/*
 * Puts the chat tab on screen as one list. The chats and the reader's choice go through
 * chatEntries, which returns a flat run of entries, and draw turns each entry into its component
 * by its t. Choices made at the top or in a community's row go up through onChoose and come back
 * as a new choice. The head holds tabs, chips and storage notes; the foot holds what is missing
 * and the tip. Paging follows the choice: the start view pages through older, a narrowed one
 * through chosen.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';
import { draftsHref } from '@/features/inbox/inboxHrefs';
import { CardCell } from '@/kit/cards/CardCell';
import { Note } from '@/kit/cards/Note';
import { useOneColumn, useWideShell } from '@/kit/layout/windowKind';
import { List, type ListHandle } from '@/kit/list/List';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { pageX } from '@/kit/theme/sizes';
import { NoteWords } from '@/shell/rows/NoteWords';
import { useFindCommunities } from '@/shell/tabPage/EmptyNote';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { WIDE_TOP } from '@/shell/tabPage/TabScroll';
import { useTabTop } from '@/shell/tabPage/useTabTop';
import { toHref } from '@/shell/toHref';

import { ArchivedRow } from '../archive/ArchivedRow';
import { SeeAllPaid } from '../paid/SeeAllPaid';
import { ChatRow, type ChatRowsProps } from '../rows/ChatRow';
import { CommunityChatsRow } from '../rows/CommunityChatsRow';
import { DraftsRow } from '../rows/DraftsRow';
import type { Chats } from '../useChats';
import { chatEntries, type ChatListEntry, type ChatsChoice } from './chatEntries';
import { ChatsHead } from './ChatsHead';
import { ChatsMissing } from './ChatsMissing';
import { ChatsTip, useChatsTip } from './ChatsTip';
import { ChatsTop } from './ChatsTop';
import { InfoCard } from './InfoCard';
import { MoreLine } from './MoreLine';
import { StorageNote } from './StorageNote';

interface ChatsScreenBodyProps extends ChatRowsProps {
  chats: Chats;
  choice: ChatsChoice;
  onChoose: (choice: ChatsChoice) => void;
}

const keyOf = ({ key }: ChatListEntry) => key;
/**
 * Chat entries report the kind of their item and not 'chat', so the list can tell direct, member
 * and group rows apart.
 */
const kindOf = (entry: ChatListEntry) => (entry.t === 'chat' ? entry.item.kind : entry.t);

export function ChatsScreenBody(props: ChatsScreenBodyProps) {
  const { chats, choice, onChoose, now, paned, opened, onOpen, onAct } = props;
  const { live, archived, running, totals, older, chosen, loading, error, outdated } = chats;
  const strings = useStrings();
  const words = strings.homeChats;
  const router = useWarmRouter();
  const onPrefetch = usePrefetch();
  const find = useFindCommunities();
  const ref = useTabTop<ListHandle>();
  const column = useOneColumn();
  const top = useWideShell() ? WIDE_TOP : 0;
  const { bottom } = useSafeAreaInsets();

  const hasInbox = running.length > 0;
  // An empty result is final only after loading, without an error or outdated data, and with no
  // page left. The cards that say there are no messages or no groups wait for this.
  const isWhole = !loading && !error && !outdated && !chosen.hasMore;
  const entries = chatEntries({ live, archived, hasInbox, totals, older, isWhole }, choice, strings);
  // The chats view with nothing narrowed. The storage notes, the tip and paging through older
  // belong to it alone.
  const isStart = choice.view === 'chats' && choice.filter === 'all' && !choice.communityId;
  const tip = useChatsTip(isWhole && !hasInbox && live.length > 0);
  const page = isStart ? older : chosen;
  // An empty list has no end that one could reach.
  const isSeeking = entries.length === 0 && chosen.hasMore && !chosen.loading && !chosen.failed;
  // As an effect event this calls the current chosen.more without being a dependency; listed as
  // one, a new function on a render would run the effect again.
  const seek = useEffectEvent(() => chosen.more());
  // When a page brings no matching row, its loading turns isSeeking off and its end turns it on
  // again, and that change runs the effect for the next page. The search stops at the first entry,
  // at the last page or at a failure, where ChatsMissing offers the retry.
  useEffect(() => {
    if (isSeeking) seek();
  }, [isSeeking]);
  // The filter goes back to all, since a filter such as waiting has no chip in the groups view and
  // could not be taken off there.
  const showGroups = (communityId: string | null) => onChoose({ view: 'groups', filter: 'all', communityId });

  function draw(entry: ChatListEntry) {
    switch (entry.t) {
      case 'head':
        return (
          <ChatsHead title={entry.title} line={entry.line} community={entry.community} first={entry.first} />
        );
      // A row is marked as selected only beside an open chat; elsewhere sel is undefined and not
      // false. The first row has no hairline, as nothing stands above it in its card.
      case 'chat':
        return (
          <CardCell first={entry.first} last={entry.last}>
            <ChatRow
              {...{ now, onOpen, onPrefetch, onAct }}
              item={entry.item}
              paid={entry.paid}
              hair={!entry.first}
              sel={paned ? entry.key === opened : undefined}
            />
          </CardCell>
        );
      case 'community':
        return (
          <CardCell first={entry.first} last={entry.last}>
            <CommunityChatsRow
              community={entry.community}
              line={entry.line}
              unread={entry.unread}
              hair={!entry.first}
              // Beside an open chat the list stays, and shows that community's groups.
              onPress={() =>
                paned
                  ? showGroups(entry.community.id)
                  : router.push(`/(app)/community/${entry.community.id}/groups`)
              }
            />
          </CardCell>
        );
      // Closes the card of paid questions without ever opening one: chatEntries adds this entry
      // only when a paid row comes before it.
      case 'seePaid':
        return (
          <CardCell last>
            <SeeAllPaid n={entry.n} onPress={() => router.push(toHref('/(app)/paid-questions'))} />
          </CardCell>
        );
      case 'archived':
        return (
          <CardCell first={entry.first} last={entry.last}>
            <ArchivedRow count={entry.count} first={entry.first} />
          </CardCell>
        );
      case 'drafts':
        return (
          <CardCell first={entry.first} last={entry.last}>
            <DraftsRow
              n={entry.n}
              first={entry.first}
              onPress={() => router.push(draftsHref(entry.communityId))}
            />
          </CardCell>
        );
      // A failed read of older chats puts its retry where the line stood, inside the list and not
      // in its foot.
      case 'more':
        return older.failed ? (
          <ReadFailed bare tight onRetry={older.more} />
        ) : (
          <MoreLine loading={entry.loading} />
        );
      // A reader without communities is led to those first, whatever the entry says. Otherwise the
      // action 'groups' switches the view, and 'find' goes looking for a community.
      case 'empty': {
        if (chats.communities.length === 0) return <NoCommunities chats />;
        const groups = { label: words.seeGroups, icon: 'users', onPress: () => showGroups(null) } as const;
        const action = entry.action === 'groups' ? groups : { label: words.emptyFind, onPress: find };
        return <InfoCard title={entry.title} body={entry.body} action={action} />;
      }
      // A note without text is drawn as a gap of 16 between cards.
      case 'note':
        if (!entry.text) return <View style={styles.gap} />;
        return <Note kitIcon="check" tone="mint" text={<NoteWords text={entry.text} />} />;
    }
  }

  // Near the end a failed page is not asked for again, so scrolling cannot repeat a failing read
  // over and over; the retry buttons do it on a press.
  return (
    <List
      ref={ref}
      rows={entries}
      {...{ keyOf, kindOf, draw }}
      scrollBar={false}
      rowStyle={[column, styles.entry]}
      contentStyle={{ paddingTop: top, paddingBottom: bottom + 12 }}
      onRefresh={chats.readAgain}
      onNearEnd={() => !page.failed && page.more()}
      head={
        <>
          <ChatsTop {...{ chats, choice, onChoose }} />
          {isStart
            ? running.map((community) => <StorageNote key={community.id} community={community} />)
            : null}
        </>
      }
      foot={
        <>
          <ChatsMissing chats={chats} hasRows={entries.length > 0} />
          {isStart && tip.show ? <ChatsTip onClose={tip.close} /> : null}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ entry: { paddingHorizontal: pageX }, gap: { height: 16 } });
