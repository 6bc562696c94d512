/*
 * Shows the posts of one group that wait for a decision, picked out of the queue of the whole
 * community. Decisions go through useReview one post at a time, and muting is left to the owner of
 * onMute.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { moderationQueueQuery } from '@/core/queries/studio';
import { useReview } from '@/features/desk/held/useReview';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StillRows } from '@/kit/press/StillRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import type { GroupToolProps } from '../useGroupTool';
import { HeldPostRow } from './HeldPostRow';

interface HeldPostsProps extends GroupToolProps {
  /**
   * Handed on to each row unchanged; when it is left out, the rows have no mute button.
   */
  onMute?: (membershipId: string, name: string) => void;
}

export function HeldPosts({ communityId, groupId, onMute }: HeldPostsProps) {
  const words = useStrings().modq;
  // Fetches on every mount, even if the cached queue still counts as fresh.
  const queue = useQuery({ ...moderationQueueQuery(communityId), refetchOnMount: 'always' });
  // An item without a message, or whose message names no group, falls back to this group's id and
  // so passes the filter. A post of group A shows only in A, but one without a group shows in A
  // and B alike.
  const held = queue.data?.filter(({ message }) => (message?.groupId ?? groupId) === groupId) ?? [];
  const review = useReview(communityId);
  return (
    <>
      <SectionLabel text={words.held} count={held.length || undefined} />
      {held.length > 0 ? (
        <StillRows rows={held.map(({ decision }) => decision.id)}>
          <Stack>
            {held.map((post) => (
              <HeldPostRow
                key={post.decision.id}
                post={post}
                onReview={(outcome) => review.mutate({ items: [post], outcome })}
                onMute={onMute}
              />
            ))}
          </Stack>
        </StillRows>
      ) : (
        <ListState
          query={queue}
          empty={<EmptyState tight kitIcon="check" title={words.noneHeld} body={words.noneHeldBody} />}
        />
      )}
    </>
  );
}
