import { useInfiniteQuery, useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';

import { api, toApiError } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { applyGroupEvent } from '@/core/realtime/applyGroupEvent';
import { channels } from '@/core/realtime/channels';
import { useChannel } from '@/core/realtime/useChannel';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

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
  const { c } = useTheme();
  const client = useQueryClient();
  const feed = useInfiniteQuery(groupFeedQuery(communityId, groupId));
  useChannel(channels.group(groupId), (event) => applyGroupEvent(client, groupId, event, null));

  return (
    <View style={{ flex: 1, backgroundColor: c.bg }}>
      {!feed.data && feed.error && <Text>{feed.error.message}</Text>}
      <FlatList
        inverted
        data={feed.data?.pages.flatMap((page) => page.messages) ?? []}
        keyExtractor={(message) => message.clientKey ?? message.id}
        onEndReached={() => feed.hasNextPage && !feed.isFetchingNextPage && void feed.fetchNextPage()}
        renderItem={({ item }) => (
          <View style={{ paddingHorizontal: space[4], paddingVertical: space[2] }}>
            <Text tone="muted">{item.author.displayName ?? item.author.alias}</Text>
            <Text>{item.body}</Text>
          </View>
        )}
      />
      <SendBox communityId={communityId} groupId={groupId} />
    </View>
  );
}
