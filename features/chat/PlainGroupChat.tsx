import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { feedRowKey } from '@/core/realtime/feedRows';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { groupDraftKey, readDraft } from './drafts/textDrafts';
import { useTextDraft } from './drafts/useTextDraft';
import { newestSentId } from './feed/feedOrder';
import { useChatMe } from './feed/useChatMe';
import { useGroupFeed } from './feed/useGroupFeed';
import { useReading } from './feed/useReading';
import { useSendMessage } from './feed/useSendMessage';

interface ChatIds {
  communityId: string;
  groupId: string;
}

function SendBox({ communityId, groupId }: ChatIds) {
  const { c } = useTheme();
  const strings = useStrings();
  const draftKey = groupDraftKey(groupId);
  const [body, setBody] = useState(() => readDraft(draftKey));
  const [isSending, setSending] = useState(false);
  useTextDraft(draftKey, body, setBody);
  const { send, note } = useSendMessage({ communityId, groupId, chat: true });
  async function submit() {
    if (!body.trim() || isSending) return;
    setSending(true);
    const isSent = await send({
      body: body.trim(),
      attachments: [],
      silent: false,
      commentsEnabled: true,
      pinAfterSending: false,
    });
    setSending(false);
    if (isSent) setBody((now) => (now === body ? '' : now));
  }

  return (
    <View style={{ padding: space[3], gap: space[2] }}>
      {note !== null && <Text accessibilityRole="alert">{note}</Text>}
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
  const { membershipId } = useChatMe(communityId);
  const { query, pages, rows } = useGroupFeed(communityId, groupId, membershipId);
  const newestId = newestSentId(pages);
  const unreadId = useReading({ communityId, groupId, rows, newestId, isFresh: query.isFetchedAfterMount });
  const words = useStrings().chatOrder;

  return (
    <View style={{ flex: 1, backgroundColor: c.bg }}>
      {!query.data && query.error && <Text>{query.error.message}</Text>}
      <FlatList
        inverted
        data={rows.toReversed()}
        keyExtractor={feedRowKey}
        onEndReached={() => query.hasNextPage && !query.isFetchingNextPage && void query.fetchNextPage()}
        renderItem={({ item }) => (
          <View
            style={{
              paddingHorizontal: space[4],
              paddingVertical: space[2],
              opacity: item.sending ? 0.6 : 1,
            }}
          >
            {item.id === unreadId && <Text role="heading">{words.unread}</Text>}
            <Text tone="muted">{item.author.displayName ?? item.author.alias}</Text>
            <Text>{item.body}</Text>
          </View>
        )}
      />
      <SendBox communityId={communityId} groupId={groupId} />
    </View>
  );
}
