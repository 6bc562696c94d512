/*
 * Puts a whole group chat together: hooks load the group, its messages, topics and reading place,
 * and the result is drawn as a head, a list or empty state, a foot and the windows above them.
 * Messages run from the feed through the topic filter into feedRows, which makes the rows that
 * FeedList draws. The head, the catch-up, the search and the rows share one jump function, which
 * scrolls the list through its ref. State kept here ties the parts together, such as the picked
 * topic, the search and the open post window.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useSteady } from '@/core/boot/useSteady';
import { shouldRetry } from '@/core/cache/retry';
import { useDay } from '@/core/clock/useTimely';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { hasKeyboard } from '@/device/window/hasKeyboard';
import { isTeamAuthor } from '@/features/posts/author/isTeamAuthor';
import type { EndListHandle } from '@/kit/list/EndList';
import { canPostIn } from '@/features/posts/postingRules';
import { showToast } from '@/kit/dialogs/showToast';
import { useSettled } from '@/core/launch/useSettled';

import { MANY_MISSED } from '../catchUp/manyMissed';
import { newestSentId } from '../feed/feedOrder';
import { ReadMarkAt } from '../feed/ReadMarkAt';
import { useFeedActions } from '@/features/posts/actions/useFeedActions';
import { useGroupFeed } from '../feed/useGroupFeed';
import { useJump } from '../feed/useJump';
import { useReading } from '../feed/useReading';
import { useSendMessage } from '../feed/useSendMessage';
import { ChatBackdrop } from '../look/ChatBackdrop';
import { PostPlace } from '@/features/posts/card/PostPlace';
import { TopicNames } from '@/features/posts/card/TopicNames';
import { quoteWordsOf } from '@/features/posts/content/quoteWordsOf';
import { mayEdit, useSilence } from '@/features/posts/writing/useSilence';
import { swipeWith } from '../look/SwipeReply';
import { useSayNewest } from '../look/useSayNewest';
import { FeedPlaceContext } from '../rows/FeedPlace';
import type { FeedRow } from '../rows/FeedRow';
import { feedRows } from '../rows/feedRows';
import { topicCountsQuery } from '../topics/topicCountsQuery';
import { ChatHead } from './ChatHead';
import { EmptyFeed } from './EmptyFeed';
import { FeedFoot } from './foot/FeedFoot';
import { FeedList } from './FeedList';
import type { OpenPost } from './PostWindows';
import { useChatGroup } from './useChatGroup';
import { useChatSearch } from './search/useChatSearch';
import type { Topic } from './TopicPicker';
import { useReports } from './useReports';
import { useRowContext } from './useRowContext';
import { useTopicFilter } from './useTopicFilter';

export interface GroupFeedViewProps {
  communityId: string;
  groupId: string;
  scheduleOnOpen?: boolean;
  offerOnOpen?: boolean;
  /** Drawn inside a pane. */
  embedded?: boolean;
  /** Given by a host that opens the group's settings itself. */
  onOpenSettings?: () => void;
}

/**
 * One shared array for renders without topics: a new literal each time would look like a change to
 * anything that compares by reference.
 */
const NO_TOPICS: readonly Topic[] = [];
const CatchUp = lazyPart(async () => (await import('../catchUp/CatchUp')).CatchUp);
/**
 * The swiper is handed over before the part is returned, so swiping is set up by the time the
 * windows can be drawn. The search, the check sheet and the post windows all come with this one
 * import.
 */
const loadOver = async () => {
  const over = await import('./overChat');
  swipeWith(over.swiper);
  return over;
};
/**
 * Kept outside the component, so that useFeedActions gets the same function on each render.
 */
const toastFailed = (error: Error) => showToast(error, { tone: 'failed' });

/** The chat of one group. */
export function GroupFeedView(props: GroupFeedViewProps) {
  const { communityId, groupId, scheduleOnOpen = false, offerOnOpen, onOpenSettings } = props;
  const strings = useStrings();
  const place = useChatGroup(communityId, groupId);
  const { me, group, chat } = place;
  // The feed's own rows are called posts here, because rows further down are the drawn ones that
  // feedRows builds from them.
  const { query, pages, rows: posts, pinned, scheduled } = useGroupFeed(communityId, groupId, me);
  /** Whoever has just lost a chat reads why, not its old messages. Without a network they stay. */
  const isLost = query.error !== null && !shouldRetry(0, query.error);
  const newestId = newestSentId(pages);
  const { unreadId, startId, missed, isRead } = useReading({
    communityId,
    groupId,
    rows: posts,
    newestId,
    feed: query,
  });
  const { data: topics = NO_TOPICS } = useQuery(topicCountsQuery(communityId, groupId));
  const actions = useFeedActions(communityId, groupId, toastFailed);
  const { reported, onShow, onReported } = useReports();

  // Fetches one more page of older messages, and does nothing when there is none or one is on its
  // way. A refresh that is running or has failed is settled first. If it fails again, say without
  // a network, the older page is still tried, and as its success would clear the error, the
  // refresh is started once more afterwards.
  const readOlder = useSteady(async () => {
    if (!query.hasNextPage || query.isFetchingNextPage) return;
    // A refresh brings what was missed: an older page would end it, or hide that it failed.
    const isBehind =
      (query.isFetching || query.isRefetchError) && (await query.refetch({ cancelRefetch: false })).isError;
    // With cancelRefetch off, a fetch that is already running is kept and not broken off for this
    // one.
    await query.fetchNextPage({ cancelRefetch: false });
    if (isBehind) void query.refetch();
  });
  // Where older is given it stands in for the main query: the list asks it for older messages, its
  // reading state is shown, and its error appears when the query has none.
  const { filter, setFilter, shown, isChosen, older } = useTopicFilter({
    communityId,
    groupId,
    posts,
    topics,
  });
  /** The topic picked above the composer. */
  const [picked, setPicked] = useState<string | null>();
  // What is written in a chat that shows one topic belongs there.
  const topicId = picked === undefined && filter !== 'all' ? filter : (picked ?? null);
  // The topicId above rests on three states of picked: undefined means no choice, so the filter
  // decides; null means no topic; a string is that topic. With the filter on topic a, undefined
  // gives a, null gives null, and b gives b.
  const sender = useSendMessage({ communityId, groupId, chat, topicId });

  const list = useRef<EndListHandle<FeedRow>>(null);
  const { jump, flash } = useJump({
    communityId,
    groupId,
    shown,
    loaded: posts,
    isRead,
    // A jump can be asked for a message that the chosen topic hides, so it needs a way back to all
    // of them.
    showAll: () => setFilter('all'),
    // The ref is null while EmptyFeed is drawn, and the scroll then does nothing.
    scrollTo: (messageId) => list.current?.toRow(({ item }) => item.id === messageId),
  });

  const { search, setSearch } = useChatSearch();
  const [openPost, setOpenPost] = useState<OpenPost | null>(null);
  const isSettled = useSettled(query.isSuccess);
  // Any of these three needs the windows at once, so they are loaded even before the chat has
  // settled. Otherwise the import waits for that.
  const isOverWanted = search !== 'closed' || openPost !== null || sender.check !== null;
  const over = useLoadedPart(isSettled || isOverWanted, loadOver);
  // With keys at hand a chat opens ready for writing; on a phone the keyboard would hide half of it.
  const [focusNonce, setFocusNonce] = useState(() =>
    hasKeyboard() && !scheduleOnOpen && !offerOnOpen ? 1 : 0,
  );

  /** The group in which the keyboard was open: it needs the room for what is said, and keeps it. */
  const [writesIn, setWritesIn] = useState<string>();

  // A silence takes away answering just below, while mayEdit decides from the same value whether
  // editing stays on offer.
  const silence = useSilence(communityId, group, me.isStaff);
  // In a channel an answer would be a post of its own, for everybody.
  const mayAnswer = chat && canPostIn(group, me.isStaff) && !silence;
  const answer = (post: GroupMessage) => {
    const { id, author } = post;
    sender.setReplyTo({ id, name: author.displayName ?? author.alias, words: quoteWordsOf(post, strings) });
    // The clock gives another number than before, so answering a second post asks for the focus
    // again.
    setFocusNonce(Date.now());
  };
  // Takes the kind of window first and gives back the handler for a post, so one function serves
  // the menu, editing, sharing and the list of who has seen a post.
  const opens = (kind: OpenPost['kind']) => (post: GroupMessage) => setOpenPost({ kind, post });
  // Answering and editing are passed as undefined when they are not allowed. The post windows then
  // fall back from onReply to onReplies.
  const ctx = useRowContext({
    place,
    communityId,
    groupId,
    scheduled,
    actions,
    onReply: mayAnswer ? answer : undefined,
    onShow,
    onMenu: opens('menu'),
    onEdit: mayEdit(silence) ? opens('edit') : undefined,
    onShare: opens('share'),
  });

  // Works on the shown messages, not on all that are loaded, so with a topic chosen a message
  // elsewhere does not count.
  useSayNewest(shown, (post) => ({
    mine: post.author.isMe,
    who: post.author.displayName ?? post.author.alias,
    words: quoteWordsOf(post, strings),
  }));

  // In a chat that shows one topic alone, its posts need not name it.
  const named = filter === 'all' ? topics : NO_TOPICS;
  const { today, yesterday } = strings.gammaChat;
  const now = useDay();
  // hasQuiz goes off in the group where writing began with no keys at hand. Because writesIn holds
  // a group id and not a flag, it stops counting by itself when groupId changes.
  const rows = feedRows(shown, {
    chat,
    words: { today, yesterday, older: shortDate },
    now,
    unreadId,
    flash,
    reported,
    hasQuiz: writesIn !== groupId,
    isStaff: me.isStaff,
  });

  // The list is drawn only when there are rows and the chat is not lost; a lost one goes to
  // EmptyFeed with its error, although old messages may still be loaded. A retry goes to the main
  // query if that failed, and otherwise to older if it is there. The windows come last in the
  // tree, so that they lie above the chat.
  return (
    <PostPlace communityId={communityId}>
      <View style={styles.fill}>
        <ChatBackdrop />
        <ChatHead
          {...{ communityId, groupId, place, pinned, topics, filter, onOpenSettings }}
          onFilter={(key) => {
            // A new filter also forgets the topic picked for the composer, so what is written next
            // belongs to the topic now shown.
            setFilter(key);
            setPicked(undefined);
          }}
          onSearch={() => setSearch('open')}
          onBack={search === 'aside' ? () => setSearch('open') : undefined}
          onJump={jump}
        />
        {missed >= MANY_MISSED ? (
          <CatchUp
            communityId={communityId}
            groupId={groupId}
            missed={missed}
            firstId={unreadId}
            readOlder={query.hasNextPage && !query.isFetchingNextPage ? readOlder : undefined}
            onFirst={jump}
          />
        ) : null}
        <FeedPlaceContext
          value={{ jump, communityId, groupId, isStaff: me.isStaff, showSeen: opens('seen') }}
        >
          <TopicNames value={new Map(named.map((topic) => [topic.topicId, topic.title]))}>
            <ReadMarkAt value={posts.findLast(({ seenCount }) => seenCount)?.id ?? 'none'}>
              {rows.length && !isLost ? (
                <FeedList
                  // Another topic is another list: it opens at its end.
                  key={filter}
                  list={list}
                  rows={rows}
                  ctx={ctx}
                  // A chat opens there once, not whenever it is looked at through another topic.
                  startId={isChosen ? null : startId}
                  onNearStart={older?.readOlder ?? readOlder}
                  isSeeking={older?.isReading ?? false}
                />
              ) : (
                <EmptyFeed
                  error={query.error ?? older?.error ?? null}
                  isPending={query.isPending || (older?.isReading ?? query.isFetchingNextPage)}
                  onRetry={() => void (query.error ? query : (older ?? query)).refetch()}
                  chat={chat}
                  inTopic={filter !== 'all'}
                  creatorFirst={place.creatorFirst}
                >
                  {filter === 'all' ? ctx.groupTasks : null}
                  {ctx.scheduledBlock}
                </EmptyFeed>
              )}
            </ReadMarkAt>
          </TopicNames>
        </FeedPlaceContext>
        <FeedFoot
          {...{
            communityId,
            groupId,
            place,
            sender,
            topics,
            topicId,
            scheduleOnOpen,
            offerOnOpen,
            focusNonce,
          }}
          onFocus={() => hasKeyboard() || setWritesIn(groupId)}
          onTopic={setPicked}
          teamPosts={posts.some(({ author }) => isTeamAuthor(author))}
          isEmpty={query.isSuccess && !posts.length}
        />
        {search !== 'closed' && over ? (
          <over.ChatSearch
            {...{ communityId, groupId }}
            isAside={search === 'aside'}
            onClose={() => setSearch('closed')}
            onPick={(messageId) => {
              // One that is not loaded opens on a page of its own, over the search.
              if (posts.some(({ id }) => id === messageId)) setSearch('aside');
              // Called for loaded and unloaded messages alike. For a loaded one the search is set
              // aside as well, and the head's back button then opens it again.
              jump(messageId);
            }}
          />
        ) : null}
        {over ? (
          <>
            <over.CheckSheet check={sender.check} />
            <over.PostWindows
              {...{ communityId, groupId, onReported }}
              open={openPost}
              onOpen={setOpenPost}
              onClose={() => setOpenPost(null)}
              onReply={ctx.onReply ?? ctx.on.onReplies}
              onReact={ctx.on.onReact}
              onChange={actions.change}
            />
          </>
        ) : null}
      </View>
    </PostPlace>
  );
}

/**
 * With minHeight at 0 the column may be smaller than its content, so on the web the list scrolls
 * inside it and does not stretch it.
 */
const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 } });
