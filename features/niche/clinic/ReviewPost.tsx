/*
 * Lays out a review post: label, title, summary and verdicts, with the notes added on the post's
 * own page. The page context decides between list and page, and that one value steers both
 * `ReviewCard` and `ReviewNotes`, so the notes appear in one place only.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardTitle, PostBody } from '@/kit/cards/nicheCard';
import { PostPageContext } from '@/kit/cards/nichePost';
import { Text } from '@/kit/text/Text';

import { ReviewCard, ReviewNotes } from './ReviewCard';
import { reviewOf } from './reviewOf';

/** Tools that were tried on the same job, each with its verdict. */
export function ReviewPost({ post, plain, words }: PostBodyProps) {
  const { reviewChoice } = useStrings().nicheB.p25;
  const thread = useContext(PostPageContext);
  const review = reviewOf(post);
  // A post that cannot be read as a review keeps its plain form.
  if (!review) return plain;
  // Photos come together with the post's text, which is the title.
  const hasFiles = post.attachments.length > 0;
  // With attachments `words` takes the place of both the title and the body, since showing the
  // title as well would repeat it.
  return (
    <View style={{ gap: 10 }}>
      <CardLabel icon="star" text={reviewChoice} extra={review.testedOn} />
      {hasFiles ? words : <CardTitle text={review.title} />}
      {hasFiles ? null : <PostBody />}
      {review.summary ? <Text>{review.summary}</Text> : null}
      <ReviewCard review={review} thread={thread} />
      {thread ? <ReviewNotes review={review} /> : null}
    </View>
  );
}
