/*
 * Keeps the state of an appeal form and sends the appeal, showing it in the cached record before
 * the platform answers. `send` empties the form and starts the mutation, which writes a
 * provisional appeal from `sentAppeal`; the answer then takes its place. On failure the text and
 * the open decision come back together with an error message. The text travels inside the
 * mutation's variables, since the form's own copy is already cleared by then.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ModerationAppeal, ModerationDecision } from '@/contract/moderation';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { myRecordQuery } from '@/core/queries/studio';
import { appealHold } from '@/features/posts/useAiHold';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { sentAppeal } from './appealable';

interface Filing {
  decisionId: string;
  text: string;
}

/** Asks once. When the answer was lost, or an earlier try had arrived, the platform's record tells. */
async function fileAppeal(communityId: string, { decisionId, text }: Filing) {
  try {
    return await appealHold(communityId, decisionId, text);
  } catch (error) {
    const isKnown = error instanceof ApiError && error.code === 'decision.not_appealable';
    // Two failures leave open whether an appeal exists: the platform says this decision can't be
    // appealed, or the outcome is unclear. Others are passed on without a second request.
    if (!isKnown && !isUnclear(error)) throw error;
    const { data } = await api.GET('/v1/communities/{communityId}/moderation/me', {
      params: { path: { communityId } },
    });
    const filed = data?.decisions.find(({ id }) => id === decisionId)?.appeal;
    // With no record, or no appeal in it, the caller gets the first failure, not one about this
    // lookup.
    if (!filed) throw error;
    return filed;
  }
}

interface AppealOptions {
  communityId: string;
  /** The decision whose form is open at first. */
  first?: string | null;
  onFailed?: () => void;
}

/** The form with which somebody asks for another look at a decision about them. */
export function useAppeals({ communityId, first = null, onFailed }: AppealOptions) {
  const client = useQueryClient();
  const explain = useErrorText();
  const { queryKey } = myRecordQuery(communityId);
  const [appealing, setAppealing] = useState(first);
  const [text, setText] = useState('');
  const [error, setError] = useState<string | null>(null);

  // Replaces the appeal of one decision in the cached record; the other decisions keep their
  // objects. `appealOf` gets the decision because `sentAppeal` copies fields from it.
  const write = (id: string, appealOf: (decision: ModerationDecision) => ModerationAppeal) =>
    editAnswer(client, queryKey, (record) => ({
      ...record,
      decisions: record.decisions.map((each) =>
        each.id === id ? { ...each, appeal: appealOf(each) } : each,
      ),
    }));
  const sending = useOptimisticMutation<ModerationAppeal, Filing>({
    mutationFn: (filing) => fileAppeal(communityId, filing),
    keys: [queryKey],
    apply: (_, { decisionId, text: sent }) => write(decisionId, (decision) => sentAppeal(decision, sent)),
    reconcile: (_, appeal, { decisionId }) => write(decisionId, () => appeal),
    onError(failure, { decisionId, text: sent }) {
      setAppealing(decisionId);
      setText(sent);
      setError(explain(failure));
      onFailed?.();
    },
  });
  const { isPending, isSuccess } = sending;
  // What is on its way may still come back.
  useLeaveGuard(text.trim() || isPending);

  return {
    appealing,
    text,
    error,
    isPending,
    isSent: isSuccess,
    setText,
    // Leaves the typed text alone, so the words can move along to another decision; the old error
    // would not fit there and goes.
    open(decisionId: string | null) {
      setAppealing(decisionId);
      setError(null);
    },
    send(decisionId: string, said: string) {
      setAppealing(null);
      setText('');
      setError(null);
      sending.mutate({ decisionId, text: said });
    },
  };
}
