import { useQuery } from '@tanstack/react-query';

import type { ModerationRecord } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { myRecordQuery } from '@/core/queries/studio';

/** The first decision about a post, when the automatic check made it. */
export function aiHoldOf(record: Pick<ModerationRecord, 'decisions'> | undefined, messageId: string) {
  const decision = record?.decisions.find(({ subjectId }) => subjectId === messageId);
  return decision?.decidedBy === 'model' && decision.ai && !decision.ai.down ? decision : null;
}

/** Why my own post is held, when no person has looked at it yet. */
export function useAiHold(communityId: string | null | undefined, messageId: string, mine: boolean) {
  const { data } = useQuery({ ...myRecordQuery(communityId ?? ''), enabled: Boolean(communityId) && mine });
  return mine && communityId ? aiHoldOf(data, messageId) : null;
}

/** Asks the team to look at a decision again. */
export const appealHold = (communityId: string, decisionId: string, text: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/moderation/decisions/{decisionId}/appeal', {
      params: { path: { communityId, decisionId } },
      body: { text: text.trim() },
    }),
  );
