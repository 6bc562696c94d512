import { useQuery } from '@tanstack/react-query';
import { FlatList, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { feedRowKey } from '@/core/realtime/feedRows';
import { Text } from '@/kit/text/Text';

import { GroupComposer } from './composer/GroupComposer';
import { newestSentId } from './feed/feedOrder';
import { useChatMe } from './feed/useChatMe';
import { useFeedActions } from './feed/useFeedActions';
import { useGroupFeed } from './feed/useGroupFeed';
import { useReading } from './feed/useReading';
import { useSendMessage } from './feed/useSendMessage';
import { ChatBackdrop } from './look/ChatBackdrop';
import { CHAT_GAPS } from './look/chatGaps';
import { chatRuns } from './look/chatRuns';
import { ChatStamp } from './look/ChatStamp';
import { isBubblePost } from './look/isBubblePost';
import { PostCard } from './look/PostCard';
import { PostPlace } from './look/PostPlace';

interface ChatIds {
  communityId: string;
  groupId: string;
}

/** Apart from the list: a message on its way draws no row anew but its own. */
function SendBox({ communityId, groupId }: ChatIds) {
  const { send, note } = useSendMessage({ communityId, groupId, chat: true });
  return <GroupComposer communityId={communityId} groupId={groupId} onSubmit={send} error={note} />;
}

/** What is said in a group, newest at the bottom, with a box to answer. */
export function PlainGroupChat({ communityId, groupId }: ChatIds) {
  const { membershipId } = useChatMe(communityId);
  const { query, pages, rows, isFresh } = useGroupFeed(communityId, groupId, membershipId);
  const { react, vote } = useFeedActions(communityId, groupId);
  const newestId = newestSentId(pages);
  const unreadId = useReading({ communityId, groupId, rows, newestId, isFresh });
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  const { chatOrder, gammaChat } = useStrings();
  const isChannel = group?.type === 'broadcast';
  const items = rows.map((post) => ({
    id: post.id,
    at: post.publishedAt ?? post.createdAt,
    who: post.author.membershipId ?? post.author.alias,
    joins: isBubblePost(post),
    mine: post.author.isMe,
  }));
  const days = { today: gammaChat.today, yesterday: gammaChat.yesterday, older: shortDate };
  const marks = chatRuns(items, days, CHAT_GAPS);

  return (
    <PostPlace communityId={communityId}>
      <View style={{ flex: 1 }}>
        <ChatBackdrop />
        {!query.data && query.error && <Text>{query.error.message}</Text>}
        <FlatList
          inverted
          data={rows.toReversed()}
          keyExtractor={feedRowKey}
          onEndReached={() => query.hasNextPage && !query.isFetchingNextPage && void query.fetchNextPage()}
          renderItem={({ item }) => {
            const mark = marks.get(item.id);
            const stamp = isChannel ? null : mark?.stamp;
            return (
              <View style={{ paddingTop: isChannel || stamp ? 0 : mark?.gap }}>
                {stamp ? <ChatStamp label={stamp} /> : null}
                {item.id === unreadId && <Text role="heading">{chatOrder.unread}</Text>}
                <PostCard
                  post={item}
                  communityId={communityId}
                  bleed={isChannel}
                  head={isChannel}
                  runFirst={mark?.first}
                  runLast={mark?.last}
                  onReact={(post, emoji) => void react(post.id, emoji)}
                  onVote={(post, option) => void vote(post.id, option)}
                />
              </View>
            );
          }}
        />
        <SendBox communityId={communityId} groupId={groupId} />
      </View>
    </PostPlace>
  );
}
