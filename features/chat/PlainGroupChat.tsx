import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';

import { api, toApiError } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { shortDate } from '@/core/format/shortDate';
import { groupsQuery } from '@/core/queries/groups';
import { applyGroupEvent } from '@/core/realtime/applyGroupEvent';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useChatMe } from './feed/useChatMe';
import { useFeedActions } from './feed/useFeedActions';
import { useGroupFeed } from './feed/useGroupFeed';
import { ChatBackdrop } from './look/ChatBackdrop';
import { chatRuns } from './look/chatRuns';
import { ChatStamp } from './look/ChatStamp';
import { isBubblePost } from './look/isBubblePost';
import { PostCard } from './look/PostCard';
import { PostPlace } from './look/PostPlace';

interface ChatIds {
  communityId: string;
  groupId: string;
}

function SendBox({ communityId, groupId }: ChatIds) {
  const { c } = useTheme();
  const strings = useStrings();
  const client = useQueryClient();
  const [body, setBody] = useState('');
  const send = useMutation({
    mutationFn: async () => {
      const { data, error, response } = await api.POST(
        '/v1/communities/{communityId}/groups/{groupId}/messages',
        {
          params: { path: { communityId, groupId } },
          body: { kind: 'text', body: body.trim(), attachments: [], silent: false, commentsEnabled: true },
        },
      );
      if (!data) throw toApiError(response.status, error);
      return data;
    },
    onSuccess: (message) => {
      setBody('');
      applyGroupEvent(client, groupId, { type: 'message.created', message }, message.author.membershipId);
    },
  });
  const submit = () => {
    if (body.trim() && !send.isPending) send.mutate();
  };

  return (
    <View style={{ padding: space[3], gap: space[2] }}>
      {send.error && <Text accessibilityRole="alert">{send.error.message}</Text>}
      <View style={{ flexDirection: 'row', gap: space[2], alignItems: 'center' }}>
        <ScaledTextInput
          value={body}
          onChangeText={setBody}
          onSubmitEditing={submit}
          placeholder={strings.community.post.composer}
          accessibilityLabel={strings.community.post.composer}
          style={{
            flex: 1,
            backgroundColor: c.sheet,
            borderRadius: radius.inner,
            padding: space[3],
            fontSize: 16,
          }}
        />
        <Pressable accessibilityRole="button" onPress={submit} style={{ padding: space[3] }}>
          <Text weight="bold" style={{ color: c.primary }}>
            {strings.feed.post}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/** What is said in a group, newest at the bottom, with a box to answer. */
export function PlainGroupChat({ communityId, groupId }: ChatIds) {
  const strings = useStrings();
  const { membershipId } = useChatMe(communityId);
  const { query, rows } = useGroupFeed(communityId, groupId, membershipId);
  const { react, vote } = useFeedActions(communityId, groupId);
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  const isChannel = group?.type === 'broadcast';
  const items = rows.map((post) => ({
    id: post.id,
    at: post.publishedAt ?? post.createdAt,
    who: post.author.membershipId ?? post.author.alias,
    joins: isBubblePost(post),
    mine: post.author.isMe,
  }));
  const days = { today: strings.gammaChat.today, yesterday: strings.gammaChat.yesterday, older: shortDate };
  const marks = chatRuns(items, days, { run: 0, mine: 8, group: 8 });

  return (
    <PostPlace communityId={communityId}>
      <View style={{ flex: 1 }}>
        <ChatBackdrop />
        {!query.data && query.error && <Text>{query.error.message}</Text>}
        <FlatList
          inverted
          data={rows.toReversed()}
          keyExtractor={(message) => message.clientKey ?? message.id}
          onEndReached={() => query.hasNextPage && !query.isFetchingNextPage && void query.fetchNextPage()}
          renderItem={({ item }) => {
            const mark = marks.get(item.id);
            return (
              <View style={{ paddingTop: mark?.stamp || isChannel ? 0 : mark?.gap }}>
                {mark?.stamp && !isChannel ? <ChatStamp label={mark.stamp} /> : null}
                <PostCard
                  post={item}
                  communityId={communityId}
                  bleed={isChannel}
                  head={isChannel}
                  runFirst={mark?.first}
                  runLast={mark?.last}
                  onReact={(post, emoji) => void react(post.id, emoji)}
                  onVote={(post, option) => void vote(post.id, option)}
                  onReplies={() => undefined}
                  onLongPress={() => undefined}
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
