import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useDay } from '@/core/clock/useTimely';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { postLine } from '@/core/posts/postLine';

import { Comm25Section1 as GoingOutLater } from '../look/Comm25';
import { useCreatorPhoto } from '@/features/posts/author/useCreatorPhoto';
import { goesOutWords } from '../schedule/goesOutWords';
import { goesOutSoon } from './goesOutSoon';

interface ScheduledBlockProps {
  communityId: string;
  posts: readonly GroupMessage[];
  mayChange: (post: GroupMessage) => boolean;
  mayCancel: (post: GroupMessage) => boolean;
  onEdit: (post: GroupMessage) => void;
  onPostNow: (post: GroupMessage) => void;
  onCancel: (post: GroupMessage) => void;
}

/** The posts that wait for their time, as only the team sees them. */
export function ScheduledBlock(props: ScheduledBlockProps) {
  const { communityId, posts, mayChange, mayCancel, onEdit, onPostNow, onCancel } = props;
  const { community: texts, chatLines } = useStrings();
  const words = texts.scheduled;
  const { data: community } = useCommunity(communityId);
  const photo = useCreatorPhoto(communityId);
  const now = useDay();
  return (
    <View style={styles.block}>
      {posts.map((post, at) => (
        <GoingOutLater
          key={`sched-${post.id}`}
          first={at === 0}
          note={words.note}
          imageAstroCreator2={photo}
          h2={community?.creatorName ?? ''}
          type={
            post.waits && post.scheduledAt
              ? `${words.waits} · ${goesOutWords(new Date(post.scheduledAt), chatLines.locale)}`
              : words.when(goesOutSoon(post.scheduledAt, chatLines.locale, now))
          }
          body2={postLine(post)}
          edit={words.edit}
          postNow={words.postNow}
          cancel={words.cancelCta}
          {...(mayChange(post) && {
            onEdit: () => onEdit(post),
            onPostNow: () => onPostNow(post),
          })}
          {...(mayCancel(post) && { onCancel: () => onCancel(post) })}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: 12,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
});
