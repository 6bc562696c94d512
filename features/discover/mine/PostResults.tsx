import { View } from 'react-native';

import type { MineSearchPost } from '@/contract/mineSearch';
import { useDay } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { GroupMark } from '@/kit/people/GroupMark';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { ResultRow, type ResultsProps } from './ResultRow';

interface PostResultsProps extends ResultsProps {
  posts: readonly MineSearchPost[];
  /** In place of the count; it stands also without posts. */
  label?: string;
  action?: string;
  onAction?: () => void;
}

export function PostResults({
  posts,
  term,
  first,
  showCommunity,
  label,
  action,
  onAction,
  onOpened,
}: PostResultsProps) {
  const words = useStrings().shell.find;
  const router = useWarmRouter();
  const now = useDay();
  if (!posts.length && !label) return null;
  const rows = posts.map((post) => {
    const { id, communityId, groupId, groupName } = post;
    const text = post.snippet || post.title || words.untitledPost;
    const badge = showCommunity ? publicAssetUrl(post.communityAvatarKey) : null;
    return (
      <ResultRow
        key={id}
        theme={post.communityTheme}
        leading={<GroupMark size={48} name={groupName} badgeUri={badge} />}
        text={text}
        term={term}
        meta={[
          groupName,
          showCommunity && post.communityName,
          post.held ? words.held : chatTime(post.publishedAt, undefined, now),
        ]}
        label={text}
        onPress={() => {
          onOpened?.();
          router.push(`/(app)/community/${communityId}/groups/${groupId}/post/${id}`);
        }}
      />
    );
  });
  return (
    <View>
      <SectionLabel
        first={first}
        text={label ?? words.postsN(posts.length)}
        action={action}
        onAction={onAction}
      />
      {rows.length ? <Card kind="list">{rows}</Card> : null}
    </View>
  );
}
