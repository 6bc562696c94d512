import { horoscopeOf } from '@/features/cards/adapters/horoscopeOf';
import type { PostBodyProps } from '@/features/cards/PostBody';

import { HoroscopeCard } from './HoroscopeCard';

/** A post hands over its own day and texts: it must not show those of another one. */
export function HoroscopePost({ post: { payload, publishedAt }, communityId, plain }: PostBodyProps) {
  const post = horoscopeOf(payload);
  if (!post) return plain;
  return (
    <HoroscopeCard
      communityId={communityId}
      date={post.date}
      period={post.period}
      post={post}
      postedAt={publishedAt}
    />
  );
}
