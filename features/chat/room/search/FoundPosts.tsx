/*
 * Searches a group's feed for a text and lists the posts that match, page by page. FoundPosts
 * picks between an empty space, a loading or failure state and the list, and each row is drawn by
 * Found. A row chooses the line of its post that best explains the match, cuts it to a snippet and
 * marks the found words in bold. Tapping a row hands the post's id to onPick.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useDay } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import { postLine } from '@/core/posts/postLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { Press } from '@/kit/press/Press';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useFeedSearch } from '../../feed/useGroupFeed';
import { ChatFace } from '@/features/posts/author/ChatFace';
import { chatAuthorOf } from '@/features/posts/author/useChatAuthor';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { BoldPieces } from '../../rows/BoldPieces';
import { boldSpans } from '../../rows/boldSpans';
import { bestLine, foundAt, snippetOf } from './foundWords';

interface FoundPostsProps {
  communityId: string;
  groupId: string;
  /**
   * As typed, spaces included: the search gets it unchanged, while the blank check and the rows
   * use it trimmed.
   */
  text: string;
  onPick: (messageId: string) => void;
}

/** The messages that hold a text, the newest first. */
export function FoundPosts({ communityId, groupId, text, onPick }: FoundPostsProps) {
  const { groupChat } = useStrings();
  // Stands above the early returns because hooks must run in the same order on every render, even
  // when the text is blank.
  const found = useFeedSearch(communityId, groupId, text);
  // Comes before the data check, so a blank field shows neither a skeleton nor an error.
  if (!text.trim()) return <View style={styles.fill} />;
  // Covers the first page only. Once there is data the list stays, and its foot gets the query to
  // tell how later pages are doing.
  if (!found.data) return <ListState query={found} skeleton={<SkeletonRows count={5} />} />;
  return (
    <FlatList
      style={styles.fill}
      data={found.data.pages.flatMap(({ messages }) => messages)}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      onEndReached={() => loadNextPage(found)}
      ListFooterComponent={<NextPageFoot query={found} />}
      contentContainerStyle={styles.list}
      ListEmptyComponent={
        <EmptyState bare kitIcon="search" title={groupChat.nothingFound} body={groupChat.nothingFoundBody} />
      }
      renderItem={({ item }) => <Found post={item} text={text.trim()} onPress={() => onPick(item.id)} />}
    />
  );
}

function Found({ post, text, onPress }: { post: GroupMessage; text: string; onPress: () => void }) {
  const { c } = useTheme();
  const author = chatAuthorOf(post.author, useStrings());
  const now = useDay();
  // A card with words of its own may be found by its title alone, or by what a market note says, and a file by its name.
  const title = postLine({ ...post, body: null, poll: null });
  // Without a rationale this is an empty line, which holds no word and so can never win over
  // another line in bestLine.
  const said = textOf(fieldsOf(post.payload?.marketNote).rationale) ?? '';
  const files = post.attachments.map(({ name = '' }) => name);
  // The order matters: on a tie bestLine keeps the earlier line, so the usual line of the post
  // stays unless another holds more of the typed words. For "heat power", "Tata Power" holds one
  // word and a rationale "Power demand rises with the heat" holds two, so the rationale is shown.
  // The bold places are looked up again in the snippet, since collapsed spaces and the leading
  // ellipsis shift them.
  const snippet = snippetOf(bestLine([postLine(post), title, said, ...files], text), text);
  return (
    <Press feel="row" role="button" onPress={onPress} style={styles.row}>
      <ChatFace author={author} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typeStyle('row'), styles.name, { color: c.ink }]}>
            {author.name}
          </Text>
          <Text style={[typeStyle('metaSm'), { color: c.meta }]}>
            {chatTime(post.publishedAt ?? post.createdAt, undefined, now)}
          </Text>
        </View>
        <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
          <BoldPieces pieces={boldSpans(snippet, foundAt(snippet, text))} color={c.ink} />
        </Text>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: 8, paddingVertical: 8, flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 10,
    paddingVertical: 11,
    borderRadius: 16,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flex: 1 },
});
