import { oneOf, textOf } from '@/core/posts/payloadFields';
import type { PostBodyProps } from '@/features/cards/PostBody';

import { HoroscopeCard } from './HoroscopeCard';

/** A post hands over its own day: an old one must not show today's reading. */
export function HoroscopePost({ post: { payload, publishedAt }, communityId, plain }: PostBodyProps) {
  const date = textOf(payload?.date);
  if (!date) return plain;
  return (
    <HoroscopeCard
      communityId={communityId}
      date={date}
      period={oneOf(['week', 'month'], payload?.period)}
      postedAt={publishedAt}
    />
  );
}
