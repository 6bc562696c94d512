import { useQuery } from '@tanstack/react-query';

import type { ReviewOutcome } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey, groupsKey } from '@/core/queries/keys';
import { moderationQueueQuery, todayInsightsQuery } from '@/core/queries/studio';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import type { GroupToolProps } from '../useGroupTool';
import { HeldPostRow } from './HeldPostRow';

interface HeldPostsProps extends GroupToolProps {
  onMute?: (membershipId: string, name: string) => void;
}

export function HeldPosts({ communityId, groupId, onMute }: HeldPostsProps) {
  const words = useStrings().modq;
  const read = moderationQueueQuery(communityId);
  const queue = useQuery({ ...read, refetchOnMount: 'always' });
  const held = queue.data?.filter(({ message }) => (message?.groupId ?? groupId) === groupId) ?? [];
  const review = useOptimisticMutation({
    mutationFn: ({ decisionId, outcome }: { decisionId: string; outcome: ReviewOutcome }) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/moderation/decisions/{decisionId}/review', {
          params: { path: { communityId, decisionId } },
          body: { outcome },
        }),
      ),
    keys: [read.queryKey],
    apply: (client, { decisionId }) =>
      editAnswer(client, read.queryKey, (all) => all.filter(({ decision }) => decision.id !== decisionId)),
    invalidate: [groupsKey(communityId), feedKey(groupId), todayInsightsQuery(communityId).queryKey],
    onSuccess: (_, { outcome }) => showToast(words.reviewed[outcome]),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <>
      <SectionLabel text={words.held} count={held.length || undefined} />
      {held.length > 0 ? (
        <Stack>
          {held.map((post) => (
            <HeldPostRow
              key={post.decision.id}
              post={post}
              onReview={(outcome) => review.mutate({ decisionId: post.decision.id, outcome })}
              onMute={onMute}
            />
          ))}
        </Stack>
      ) : (
        <ListState
          query={queue}
          empty={<EmptyState tight kitIcon="check" title={words.noneHeld} body={words.noneHeldBody} />}
        />
      )}
    </>
  );
}
