/*
 * Draws the top row of a channel's post: the writer's face, name and tick, a line of facts below
 * them, and a menu button at the end. The writer is worked out from the post and the reader's
 * strings, the creator's photo comes from the `PostPlace` above, and the topic's name from
 * `TopicNames`. Presses go to two separate handlers, one for the writer and one for the menu.
 */
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { isArchivedPost } from '../postingRules';
import { postedWords } from '../postedWords';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ChatFace } from '../author/ChatFace';
import { ChatTick } from '@/kit/chat/ChatTick';
import { usePostPlace } from '../card/PostPlace';
import { useTopicName } from '../card/TopicNames';
import { chatAuthorOf } from '../author/useChatAuthor';

/**
 * The handlers take no post, as the caller has bound it already. Without `onMenu` the button is
 * left out; without `onAuthor` the writer's part stays and is merely disabled.
 */
interface ChannelHeadProps {
  post: GroupMessage;
  onMenu?: () => void;
  onAuthor?: () => void;
}

/** Who posted in a channel, and when. */
export function ChannelHead({ post, onMenu, onAuthor }: ChannelHeadProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const author = chatAuthorOf(post.author, strings);
  // Undefined outside a `PostPlace` and null when the creator has no photo; the avatar is given
  // the name as well.
  const photo = usePostPlace()?.creatorPhoto;
  const topic = useTopicName(post.topicId);
  // Entries that do not apply are null, false or empty and are filtered out before joining, so no
  // stray dots appear. A post with a role and a topic but no edit reads: role · time · #topic. A
  // post without a publishing time shows when it was created.
  const facts = [
    author.role,
    postedWords(post.publishedAt ?? post.createdAt, strings),
    topic && `#${topic}`,
    post.editedAt && strings.postLines.edited,
    isArchivedPost(post.archiveAt) && strings.postLines.archivedMark,
  ];
  // The menu button stands beside the writer's `Press`, not inside it, so the two presses stay
  // apart.
  return (
    <View style={styles.head}>
      <Press
        role="button"
        accessibilityLabel={author.name}
        disabled={!onAuthor}
        onPress={onAuthor}
        style={styles.who}
      >
        {author.creator ? (
          <CreatorAvatar name={author.name} uri={photo} size={36} />
        ) : (
          <ChatFace author={author} />
        )}
        <View style={styles.words}>
          <View style={styles.line}>
            <ScaledText numberOfLines={1} style={[styles.name, { color: c.ink }]}>
              {author.name}
            </ScaledText>
            {post.author.verified ? <ChatTick size={15} /> : null}
          </View>
          <ScaledText numberOfLines={1} style={[styles.facts, { color: c.meta }]}>
            {facts.filter(Boolean).join(' · ')}
          </ScaledText>
        </View>
      </Press>
      {onMenu ? (
        <Press
          feel="round"
          role="button"
          accessibilityLabel={strings.common.more}
          hitSlop={6}
          onPress={onMenu}
          style={styles.more}
        >
          <KitIcon name="more" size={20} color={c.meta} />
        </Press>
      ) : null}
    </View>
  );
}

/**
 * The writer's part takes the free width and pushes the menu to the right end. A long name shrinks
 * to one line, which leaves the tick its place.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 11 },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...typeStyle('itemStrong'), flexShrink: 1 },
  facts: typeStyle('metaTight'),
  more: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
