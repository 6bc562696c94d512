import { useLocalSearchParams, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useDay } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { postLine } from '@/core/posts/postLine';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { AssetImage } from '@/media/show/AssetImage';
import { AssetVideo } from '@/media/show/AssetVideo';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { pinMedia } from '../feed/pinLine';
import { useChatMe } from '@/features/posts/writing/useChatMe';
import { ListState } from '@/kit/states/ListState';
import { useGroupFeed } from '../feed/useGroupFeed';
import { usePinJump } from '../feed/usePinJump';
import { GroupPage } from '../room/GroupPage';
import { useUnpin } from './useUnpin';

/** Each may come with a photo. */
const AT_FIRST = 20;

/** All pinned posts of a group. */
export function PinnedMessages() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  const words = useStrings().groupChat;
  const router = useRouter();
  const me = useChatMe(id);
  const may = useMay(id, groupId);
  const { query, pinned } = useGroupFeed(id, groupId, me);
  const unpin = useUnpin(id, groupId);
  const chat = toHref(`/(app)/community/${id}/groups/${groupId}`);

  const show = (post: GroupMessage) => {
    usePinJump.getState().go(groupId, post.id);
    if (router.canGoBack()) router.back();
    else router.replace(chat);
  };
  return (
    <GroupPage communityId={id} groupId={groupId}>
      <SubPage title={words.pinnedTitle} fallback={chat}>
        {pinned.length ? null : (
          <ListState
            query={query}
            skeleton={<SkeletonRows count={3} />}
            empty={<EmptyState kitIcon="pin" title={words.pinnedEmpty} body={words.pinnedEmptyBody} />}
          />
        )}
        <View style={styles.list}>
          <FirstRows first={AT_FIRST} rows={pinned}>
            {(shown) =>
              shown.map((post) => (
                <Pinned
                  key={post.id}
                  post={post}
                  onShow={() => show(post)}
                  onUnpin={may('posts.manage') ? () => unpin(post.id) : undefined}
                />
              ))
            }
          </FirstRows>
        </View>
      </SubPage>
    </GroupPage>
  );
}

interface PinnedProps {
  post: GroupMessage;
  onShow: () => void;
  onUnpin?: () => void;
}

function Pinned({ post, onShow, onUnpin }: PinnedProps) {
  const { c } = useTheme();
  const { groupChat, feed } = useStrings();
  const { author, publishedAt, createdAt } = post;
  const time = chatTime(publishedAt ?? createdAt, undefined, useDay());
  const media = pinMedia(post);
  const text = postLine(post);
  return (
    <Card kind="bare" style={styles.card}>
      <View style={styles.head}>
        <View style={styles.who}>
          <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
            {author.displayName ?? author.alias}
          </Text>
          {author.verified ? <VerifiedTick /> : null}
        </View>
        <Text style={[typeStyle('rowMeta'), { color: c.meta }]}>{time}</Text>
      </View>
      {text ? <Text style={styles.below}>{text}</Text> : null}
      {media ? (
        <View style={[styles.below, styles.media]}>
          {media.kind === 'video' ? <AssetVideo {...media} /> : <AssetImage {...media} />}
        </View>
      ) : null}
      <View style={styles.actions}>
        <Button
          title={groupChat.showInChat}
          variant="mini"
          miniTone="soft"
          kitIcon="chat"
          full={false}
          onPress={onShow}
        />
        {onUnpin ? (
          <Button title={feed.unpin} variant="mini" miniTone="w" full={false} onPress={onUnpin} />
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: space[3] },
  card: { padding: 16 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  who: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...typeStyle('rowTitle'), fontFamily: font.rn.semibold, flexShrink: 1 },
  below: { marginTop: 10 },
  media: { borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
});
