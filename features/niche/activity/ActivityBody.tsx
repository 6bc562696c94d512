/*
 * Shows an activity post inside a group's feed as a short card with a button to its full page. The
 * payload is parsed first, and everything on the card apart from the files and the post's own body
 * comes from the parsed fields or the strings.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { isTempId } from '@/core/realtime/tempMessageId';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardTitle, FactRows, PostBody } from '@/kit/cards/nicheCard';

import { MiniAction } from '../recipe/MiniAction';
import { activityFields, activityName } from './activityFields';
import { activityHref } from './activityHref';

/** An activity among the posts of its group: enough to decide on it, and the way to its page. */
export function ActivityBody({ post, communityId, plain, files }: PostBodyProps) {
  const router = useRouter();
  const { nicheB, alertPosts } = useStrings();
  const { activity: words, p25 } = nicheB;
  const fields = activityFields(post.payload);
  // A payload that does not parse as an activity falls back to the plain body handed in by the
  // caller.
  if (!fields) return plain;
  // A missing value, or zero minutes, becomes an empty string, and the filter below then drops the
  // whole row.
  const facts = [
    { label: alertPosts.anatomy.time, value: fields.minutes ? p25.minutesTag(fields.minutes) : '' },
    { label: p25.builds, value: fields.builds ?? '' },
    { label: p25.youNeed, value: fields.materials.map(({ name }) => name).join(', ') },
  ];
  // A post that still has a temporary id gets no button, as its page could not be found under that
  // id.
  return (
    <>
      {files}
      <CardLabel icon="sparkle" text={words.title} extra={fields.ageBand} />
      <CardTitle text={activityName(fields.title)} />
      <PostBody />
      <FactRows rows={facts.filter(({ value }) => value)} />
      {isTempId(post.id) ? null : (
        <CardActions>
          <MiniAction solid title={words.open} onPress={() => router.push(activityHref(communityId, post))} />
        </CardActions>
      )}
    </>
  );
}
